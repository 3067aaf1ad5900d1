import {StyleSheet, View} from 'react-native';
import {serviceAddresses} from '@/platform/serviceAddresses';
import {WebPage} from '@/platform/webView';
import {useInsets} from '@/ui/theme/useInsets';
import type {AssetProps} from '../assetViewers';
import {AssetUnknown} from './AssetUnknown';

/** Texts, tables and slides, as an online viewer shows them. */
export const AssetOfficeViewer = ({page: {dataUrl, name}}: AssetProps) => {
  const {top, right, bottom, left} = useInsets();
  if (!dataUrl) {
    return <AssetUnknown />;
  }
  const padding = {paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left};
  return (
    <View style={[styles.area, padding]}>
      <WebPage
        address={`${serviceAddresses.officeViewerLink}?src=${encodeURIComponent(dataUrl)}`}
        title={name || 'Document'}
      />
    </View>
  );
};

const styles = StyleSheet.create({area: {flex: 1}});
