export {default} from './CheckboxModalFilterContainer';
export {useCheckBoxModalFilter} from './useCheckBoxModalFilter';
