import {useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {configService} from '@/core/services';
import {useAppDispatch} from '@/core/store/hooks';
import {WebPage} from '@/platform/webView';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {pageRequests} from '../../pageRequests';
import {GET_PAGE_FAILED_MESAGE} from '../../pagesMessages';
import type {AssetProps} from '../assetViewers';
import {BesideCloseButton} from './BesideCloseButton';
import {answerMediaViewer} from './mediaViewerMessages';

/** A 3D model or a scan, drawn by a page of the web. */
export const AssetThreeD = ({page, closePage}: AssetProps) => {
  const {pageId, dataUrl, assetList, name} = page;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const latestClose = useLatest(closePage);
  const [addresses, setAddresses] = useState<{viewer: string; data: string}>();
  const isInParts = Boolean(assetList);

  useEffect(() => {
    const leaving = new AbortController();
    const getDataAddress = async () => {
      if (!dataUrl) {
        throw new Error('The model has no address');
      }
      if (!isInParts) {
        return dataUrl;
      }
      // One signature opens all files of the scan.
      const request = pageRequests.getPotreePointCloudSas({pageId});
      const {data} = await apiFetch(request, leaving.signal);
      const signature = (data as {SasRead?: string} | null)?.SasRead;
      if (!signature) {
        throw new Error('The scan has no signature');
      }
      return `${dataUrl.split(/[?#]/)[0]}${signature}`;
    };
    Promise.all([configService.get(), getDataAddress()]).then(
      ([{mediaViewerLink}, data]) =>
        leaving.signal.aborted || setAddresses({viewer: mediaViewerLink, data}),
      error => {
        if (!leaving.signal.aborted) {
          console.warn(`The model of page ${pageId} could not be opened`, error);
          latestClose.current();
          dispatch(addNotification({text: GET_PAGE_FAILED_MESAGE}));
        }
      },
    );
    return () => leaving.abort();
  }, [pageId, dataUrl, isInParts, apiFetch, dispatch, latestClose]);

  return (
    <BesideCloseButton color="#fff">
      <LoadingView isLoading={!addresses}>
        {addresses && (
          <WebPage
            address={addresses.viewer}
            title={name || '3D model'}
            onMessage={text => answerMediaViewer(text, {assetList, dataAddress: addresses.data})}
          />
        )}
      </LoadingView>
    </BesideCloseButton>
  );
};
