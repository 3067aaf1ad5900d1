import type {ComponentType} from 'react';
import type {OpenedPage} from './openedPage';

/** What a viewer of one kind of page is given. */
export type AssetProps = {
  page: OpenedPage;
  isAnnotationsVisible: boolean;
  closePage: () => void;
};

export type AssetViewer = ComponentType<AssetProps>;
