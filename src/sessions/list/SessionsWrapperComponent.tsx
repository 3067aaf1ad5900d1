import {useMemo} from 'react';
import {DisplayOptionsDropDownContainer} from './DisplayOptionsDropDownContainer';
import type {SessionsDisplayOptions} from './displayOptions';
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
  return <SessionsListContainer additionalHeader={displayOptions} withGoBack={withGoBack} />;
};
