export {FolderItem} from './FolderItem';
export {FoldersHeader} from './FoldersHeader';
export {FoldersSection} from './FoldersSection';
export {type Folder, type MainFolder, mainFolder} from './folder';
export {MoveToAlertContainer as MoveToAlert} from './MoveToAlertContainer';
export {SetNameAlert} from './SetNameAlert';
export {type UseFoldersProps, useFolders} from './useFolders';
