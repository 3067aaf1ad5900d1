import {Children, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {HOME_PAGE_WIDTH} from '../homePageWidth';
import {createTilesGrid} from './createTilesGrid';

/** Width to height of a row. */
const ratio = {upright: 3.5, sideways: 6.5};
const SIDE_MARGIN = 14;

/** Two tiles side by side. The last one of an odd number takes the whole row. */
export const TileList = ({childrenList}: {childrenList: ReactElement[]}) => {
  const {width, height} = useWindowDimensions();
  const gridWidth = Math.min(width, HOME_PAGE_WIDTH) - 2 * SIDE_MARGIN;
  // A row grows with its letters, and with them alone: an aspect ratio would make it wider, too.
  const minHeight = gridWidth / (width > height ? ratio.sideways : ratio.upright);
  return (
    <View style={styles.grid}>
      {createTilesGrid(childrenList).map(tiles => (
        <View key={tiles[0].key} style={[styles.row, {minHeight}]}>
          {tiles}
        </View>
      ))}
    </View>
  );
};

export const TileListContainer = ({children}: {children: ReactNode}) => (
  <TileList childrenList={Children.toArray(children) as ReactElement[]} />
);

const styles = StyleSheet.create({
  grid: {marginHorizontal: SIDE_MARGIN, marginBottom: 15},
  row: {flexDirection: 'row'},
});
