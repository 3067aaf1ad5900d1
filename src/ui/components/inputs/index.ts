export {MultipleSelect, Select, SelectCheckBox, SelectText} from '../selects';
export {DateTimeInputContainer as DateTimeInput} from './DateTimeInputContainer';
export {DateTimePicker} from './DateTimePicker';
export {FormikDateTimeInput} from './FormikDateTimeInput';
export {FormikInput} from './FormikInput';
export {FormikSelect} from './FormikSelect';
export {InputContainer as Input} from './InputContainer';
export {SearchBox} from './SearchBox';
export {useValidatedForm} from './useValidatedForm';
