export {CheckboxModalFilter} from './CheckboxModalFilter';
export {default} from './CheckboxModalFilterContainer';
export {useCheckBoxModalFilter} from './useCheckBoxModalFilter';
