import {serviceAddresses} from '@/platform/serviceAddresses';
import {WebPage} from '@/platform/webView';
import type {AssetProps} from '../assetViewers';
import {AssetUnknown} from './AssetUnknown';
import {BesideCloseButton} from './BesideCloseButton';

/** Texts, tables and slides, as an online viewer shows them. */
export const AssetOfficeViewer = ({page: {dataUrl, name}}: AssetProps) =>
  dataUrl ? (
    <BesideCloseButton color="#fff">
      <WebPage
        address={`${serviceAddresses.officeViewerLink}?src=${encodeURIComponent(dataUrl)}`}
        title={name || 'Document'}
      />
    </BesideCloseButton>
  ) : (
    <AssetUnknown />
  );
