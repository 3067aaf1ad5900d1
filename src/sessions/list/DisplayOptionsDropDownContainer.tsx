import {useState} from 'react';
import {DisplayOptionsDropDownComponent} from './DisplayOptionsDropDownComponent';
import type {SessionsDisplayOptions} from './displayOptions';

type DisplayOptionsDropDownContainerProps = {
  selectedDisplayOption: SessionsDisplayOptions;
  changeDisplayOption: (option: SessionsDisplayOptions) => void;
};

export const DisplayOptionsDropDownContainer = (props: DisplayOptionsDropDownContainerProps) => {
  const [isDropDownOpen, changeIsDropDownOpen] = useState(false);
  return (
    <DisplayOptionsDropDownComponent
      {...props}
      isDropDownOpen={isDropDownOpen}
      changeIsDropDownOpen={changeIsDropDownOpen}
    />
  );
};
