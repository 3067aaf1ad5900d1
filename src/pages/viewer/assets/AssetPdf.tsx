import {GET_PAGE_FAILED_MESAGE} from '../../pagesMessages';
import type {AssetProps} from '../assetViewers';
import {AssetNotice} from './AssetNotice';
import {BesideCloseButton} from './BesideCloseButton';
import {PdfViewerContainer} from './PdfViewerContainer';

/** A document, opened at one of its pages. */
export const AssetPdf = ({page: {dataUrl, pdfIndex}}: AssetProps) => (
  <PdfViewerContainer
    address={dataUrl}
    page={pdfIndex ?? 1}
    failure={<AssetNotice text={GET_PAGE_FAILED_MESAGE} />}
    renderFrame={document => <BesideCloseButton color="#E1E5E9">{document}</BesideCloseButton>}
  />
);
