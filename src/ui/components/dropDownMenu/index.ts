export {DropDown, DropDownItem} from './DropDown';
