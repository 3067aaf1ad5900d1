import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ImageElement} from '@/platform/image';
import type {AssetProps} from '../assetViewers';
import {AssetUnknown} from './AssetUnknown';

/** A picture, as large as the screen allows. */
export const AssetImage = ({page}: AssetProps) => {
  const [isBroken, setIsBroken] = useState(false);
  return page.dataUrl && !isBroken ? (
    <View style={styles.area}>
      <ImageElement
        source={page.dataUrl}
        fit="contain"
        label={page.name || 'Picture'}
        style={StyleSheet.absoluteFill}
        onError={() => setIsBroken(true)}
      />
    </View>
  ) : (
    <AssetUnknown />
  );
};

const styles = StyleSheet.create({area: {flex: 1}});
