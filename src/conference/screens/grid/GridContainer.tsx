import {type ReactNode, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {ACTION_BAR_CONTENT_HEIGHT, HEADER_CONTENT_HEIGHT} from '@/conference/stageConstants';
import {useInsets} from '@/ui/theme/useInsets';
import {divideItems, placeCells, type Size} from './gridLayout';

type GridContainerProps<Item> = {
  items: Item[];
  maxRenderCount: number;
  keyExtractor: (item: Item) => string;
  renderItem: (item: Item) => ReactNode;
  /** The last cell, where there are more items than cells; `count` of them stand behind it. */
  renderRestItems: (item: Item, count: number) => ReactNode;
};

/** Shares out the room between header and action bar. */
export const GridContainer = <Item,>({
  items,
  maxRenderCount,
  keyExtractor,
  renderItem,
  renderRestItems,
}: GridContainerProps<Item>) => {
  const window = useWindowDimensions();
  const {top, bottom} = useInsets();
  const [area, setArea] = useState<Size>({width: 0, height: 0});
  const {shown, rest} = divideItems(items, maxRenderCount);
  // Live video needs its size from the start.
  const places =
    area.width && area.height ? placeCells(Math.min(items.length, maxRenderCount), area) : [];
  const room = {
    marginTop: top + HEADER_CONTENT_HEIGHT,
    marginBottom: bottom + ACTION_BAR_CONTENT_HEIGHT,
    maxWidth: Math.min(window.width, window.height),
  };
  return (
    <View onLayout={({nativeEvent}) => setArea(nativeEvent.layout)} style={[styles.area, room]}>
      {places.map((place, index) => {
        const item = shown[index];
        return (
          <View key={item ? keyExtractor(item) : 'rest'} style={[styles.cell, place]}>
            {item ? renderItem(item) : rest && renderRestItems(rest, items.length - shown.length)}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, width: '100%', alignSelf: 'center', overflow: 'hidden'},
  cell: {position: 'absolute', padding: 1},
});
