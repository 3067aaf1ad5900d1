import {StatusBar} from 'expo-status-bar';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useInsets} from '@/ui/theme/useInsets';
import {CloseButton} from './CloseButton';
import {PreCallMessageContainer} from './PreCallMessageContainer';
import {PreCallSetingsContainer} from './PreCallSetingsContainer';

type SessionPreCallProps = {isStartAsPresenter: boolean; closePrecall: () => void};

/** Tablets have room for both parts one above the other, however they are held. */
const SMALLEST_TABLET = 600;

export const SessionPreCall = ({isStartAsPresenter, closePrecall}: SessionPreCallProps) => {
  const {width, height} = useWindowDimensions();
  const {bottom, left, right} = useInsets();
  const isSideways = width > height && height < SMALLEST_TABLET;
  return (
    <View style={[styles.screen, {paddingBottom: bottom, paddingLeft: left, paddingRight: right}]}>
      <StatusBar hidden />
      <CloseButton closePrecall={closePrecall} />
      <View style={[styles.parts, isSideways && styles.sideways]}>
        <PreCallSetingsContainer />
        <PreCallMessageContainer isStartAsPresenter={isStartAsPresenter} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#333'},
  parts: {
    flex: 1,
    width: '100%',
    maxHeight: 1000,
    marginTop: 20,
    paddingHorizontal: 10,
    paddingBottom: 10,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sideways: {flexDirection: 'row', alignItems: 'stretch'},
});
