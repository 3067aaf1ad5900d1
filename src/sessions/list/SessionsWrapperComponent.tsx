import {useMemo} from 'react';
import {DisplayOptionsDropDown} from '@/ui/components/dropDownMenu';
import SessionsTrashListContainer from '../trash';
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
      <DisplayOptionsDropDown
        options={Object.values(SessionsDisplayOptions)}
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
