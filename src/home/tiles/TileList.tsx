import {Children, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {createTilesGrid} from './createTilesGrid';

/** Width to height of a row. */
const ratio = {upright: 3.5, sideways: 6.5};

/** Two tiles side by side. The last one of an odd number takes the whole row. */
export const TileList = ({childrenList}: {childrenList: ReactElement[]}) => {
  const {width, height} = useWindowDimensions();
  const row = [styles.row, {aspectRatio: width > height ? ratio.sideways : ratio.upright}];
  return (
    <View style={styles.grid}>
      {createTilesGrid(childrenList).map(tiles => (
        <View key={tiles[0].key} style={row}>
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
  grid: {marginHorizontal: 14, marginBottom: 15},
  // A row grows with its letters.
  row: {flexDirection: 'row', minHeight: 90},
});
