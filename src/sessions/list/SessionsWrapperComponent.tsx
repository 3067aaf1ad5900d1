import {useMemo} from 'react';
import SessionsTrashListContainer from '../trash';
import {DisplayOptionsDropDownContainer} from './DisplayOptionsDropDownContainer';
import {SessionsDisplayOptions} from './displayOptions';
import {SessionsListContainer} from './SessionsListContainer';

type SessionsWrapperComponentProps = {
  selectedDisplayOption: SessionsDisplayOptions;
  changeDisplayOption: (option: SessionsDisplayOptions) => void;
  withGoBack?: boolean;
};

export const SessionsWrapperComponent = ({
  selectedDisplayOption,
  changeDisplayOption,
  withGoBack,
}: SessionsWrapperComponentProps) => {
  const displayOptions = useMemo(
    () => (
      <DisplayOptionsDropDownContainer
        selectedDisplayOption={selectedDisplayOption}
        changeDisplayOption={changeDisplayOption}
      />
    ),
    [selectedDisplayOption, changeDisplayOption],
  );
  const isTrash = selectedDisplayOption === SessionsDisplayOptions.Trash;
  const List = isTrash ? SessionsTrashListContainer : SessionsListContainer;
  return <List additionalHeader={displayOptions} withGoBack={withGoBack} />;
};
