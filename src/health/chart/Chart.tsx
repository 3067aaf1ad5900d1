import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {ChartArea} from './ChartArea';
import type {ChartContent} from './ChartContainer';
import {ChartHeaderContainer} from './ChartHeaderContainer';
import type {ChartDomain, ChartZoomLevel} from './chartData';
import {ZoomLevels} from './ZoomLevels';

type ChartProps = Omit<ChartContent, 'isWhole' | 'onDomainChange'> & {
  domain: ChartDomain;
  zoomLevel: ChartZoomLevel;
  onUpdateZoomLevel: (level: ChartZoomLevel) => void;
  onPan: (domain: ChartDomain) => void;
};

export const Chart = ({zoomLevel, onUpdateZoomLevel, onPan, ...content}: ChartProps) => {
  const [size, setSize] = useState({width: 0, height: 0});
  const window = useWindowDimensions();
  /** A phone that is held sideways has little height: what stands above the chart shares a line. */
  const isSideways = window.height < window.width;
  return (
    <View style={styles.screen}>
      <View style={isSideways && styles.sideBySide}>
        <View style={isSideways && styles.half}>
          <ZoomLevels selected={zoomLevel} onSelect={onUpdateZoomLevel} />
        </View>
        <View style={isSideways && styles.half}>
          {/* A press is answered at once; only a pan waits for the finger to rest. */}
          <ChartHeaderContainer key={zoomLevel} {...content} />
        </View>
      </View>
      <View
        style={styles.area}
        onLayout={({nativeEvent}) => {
          const {width, height} = nativeEvent.layout;
          setSize({width, height});
        }}
      >
        {size.width > 0 && <ChartArea {...content} {...size} onPan={onPan} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  sideBySide: {flexDirection: 'row', alignItems: 'center'},
  half: {flex: 1},
  // Its own size never holds the area open when the phone is turned.
  area: {flex: 1, overflow: 'hidden'},
});
