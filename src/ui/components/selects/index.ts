export {FormInputContainer} from './FormInputContainer';
export * from './inputColors';
export {MultipleSelectContainer as MultipleSelect} from './MultipleSelectContainer';
export {SelectCheckBox} from './SelectCheckBox';
export {SelectContainer as Select} from './SelectContainer';
export {getTextStyle, SelectText} from './SelectText';
