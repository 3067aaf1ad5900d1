export * from './inputColors';
export {MultipleSelectContainer as MultipleSelect} from './MultipleSelectContainer';
export {SelectCheckBox} from './SelectCheckBox';
export {SelectContainer as Select} from './SelectContainer';
export {SelectText} from './SelectText';
