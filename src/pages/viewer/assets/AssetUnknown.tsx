import {AssetNotice} from './AssetNotice';

export const AssetUnknown = () => <AssetNotice text="No preview available." />;
