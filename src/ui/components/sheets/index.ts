export {ActionSheet} from './ActionSheet';
export {ActionSheetModal} from './ActionSheetModal';
export {ActionSheetItem, ActionSheetModalItem} from './actionSheetItems';
export {BaseListItem} from './BaseListItem';
export {Modal} from './Modal';
export {PageModal} from './PageModal';
