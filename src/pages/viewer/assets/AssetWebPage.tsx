import {useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import {links} from '@/platform/links';
import {serviceAddresses} from '@/platform/serviceAddresses';
import {RaisedButton} from '@/ui/components/buttons';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {pageRequests} from '../../pageRequests';
import {GET_PAGE_FAILED_MESAGE} from '../../pagesMessages';
import type {AssetProps} from '../assetViewers';
import {readWebAddress} from './readWebAddress';

/** Hands a page of the web to the browser, and is gone when the user comes back. */
export const AssetWebPage = ({page: {pageId, dataUrl, name}, closePage}: AssetProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const latestClose = useLatest(closePage);
  const [isHeldBack, setIsHeldBack] = useState(false);
  const {address, isTour} = readWebAddress(dataUrl, serviceAddresses.tourHost);

  useEffect(() => {
    let isOpen = true;
    const open = async () => {
      if (!address) {
        latestClose.current();
        dispatch(addNotification({text: GET_PAGE_FAILED_MESAGE}));
        return;
      }
      if (isTour) {
        await apiFetch(pageRequests.unarchiveMatterportWebPageRequest({pageId})).catch(error =>
          console.warn(`The tour of page ${pageId} was not made ready`, error),
        );
      }
      if (isOpen) {
        await links.openPage(address);
        latestClose.current();
      }
    };
    // Browsers let nobody open a window long after a press.
    open().catch(() => isOpen && setIsHeldBack(true));
    return () => {
      isOpen = false;
    };
  }, [pageId, address, isTour, apiFetch, dispatch, latestClose]);

  return (
    <View style={styles.area}>
      {isHeldBack && address ? (
        <RaisedButton
          title={`Open ${name || 'the web page'}`}
          onPress={() => links.openPage(address).then(closePage, () => undefined)}
        />
      ) : (
        <ActivityIndicator size="large" color="#fff" accessibilityLabel="Loading" />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40},
});
