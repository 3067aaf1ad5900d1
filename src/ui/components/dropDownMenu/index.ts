export {DisplayOptionsDropDown} from './DisplayOptionsDropDown';
export {DropDown, DropDownItem} from './DropDown';
