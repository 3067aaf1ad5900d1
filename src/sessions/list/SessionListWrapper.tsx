import {useEffect, useState} from 'react';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useFolders} from '@/folders';
import {FoldersPropsProvider} from '../folders/foldersProps';
import {getSessionsFoldersRequest} from '../state/sessionsActions';
import {sessionsFoldersSelector} from '../state/sessionsSelectors';
import {SessionsDisplayOptions} from './displayOptions';
import {SessionsWrapperComponent} from './SessionsWrapperComponent';

type SessionListWrapperProps = {route: {params?: {withGoBack?: boolean}}};

/** The screen of the user's sessions. Where the user is in the folders outlives a look at the trash. */
const SessionListWrapper = ({route}: SessionListWrapperProps) => {
  const dispatch = useAppDispatch();
  const folders = useFolders(useAppSelector(sessionsFoldersSelector));
  const [selectedDisplayOption, changeDisplayOption] = useState(SessionsDisplayOptions.Main);

  useEffect(() => {
    dispatch(getSessionsFoldersRequest());
  }, [dispatch]);

  return (
    <FoldersPropsProvider value={folders}>
      <SessionsWrapperComponent
        selectedDisplayOption={selectedDisplayOption}
        changeDisplayOption={changeDisplayOption}
        withGoBack={route.params?.withGoBack}
      />
    </FoldersPropsProvider>
  );
};

export default SessionListWrapper;
