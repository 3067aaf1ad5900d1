/*
 * Draws a bottom sheet with one checkbox row per item. It holds no state: presses go to functions
 * from `useCheckBoxModalFilter`, which changes its selection, and the next draw asks
 * `getIsChecked` again. "Apply" is the one way out that hands the selection to the screen; the
 * swipe, the back button and the backdrop all close without applying.
 */
import {FlatList, StyleSheet, View} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import CheckBox from '../display/CheckBox';
import Text from '../display/Text';
import {BaseListItem} from '../sheets/BaseListItem';
import {Modal} from '../sheets/Modal';
import {SheetPanel} from '../sheets/SheetPanel';
import type {useCheckBoxModalFilter} from './useCheckBoxModalFilter';

/**
 * Picked from the hook's return type, so a change of a signature there shows here when types are
 * checked. Visibility is a separate prop because the container takes it from the screen and not
 * from the hook's own `isModalVisible`.
 */
type CheckboxModalFilterProps<Item> = Pick<
  ReturnType<typeof useCheckBoxModalFilter<Item>>,
  | 'isAllItemsSelected'
  | 'isEmpty'
  | 'applyFilters'
  | 'closeFilterModalWithoutApply'
  | 'getIsChecked'
  | 'selectAllItems'
  | 'toggleCheckedItem'
  | 'unselectAllItems'
> & {items: readonly Item[]; isFilterModalVisible: boolean};

/** Three texts share one line. */
const TOP_LINE_SCALE = 1.5;

type TextActionProps = {title: string; onPress: () => void; disabled?: boolean};

/**
 * A text that acts as a button in the top line. `disabled` goes to the `Touchable` and also greys
 * the title, which then no longer takes the theme's colour.
 */
const TextAction = ({title, onPress, disabled}: TextActionProps) => {
  const {primary} = useTheme().colors;
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      drawnSize={20}
      style={styles.action}
      pressedStyle={styles.pressedAction}
    >
      <Text
        maxFontSizeMultiplier={TOP_LINE_SCALE}
        style={[styles.actionTitle, {color: disabled ? '#CCC' : toInk(primary)}]}
      >
        {title}
      </Text>
    </Touchable>
  );
};

/** The sheet on which the values of a filter are ticked. */
export const CheckboxModalFilter = <Item,>({
  items,
  isFilterModalVisible,
  isAllItemsSelected,
  isEmpty,
  applyFilters,
  closeFilterModalWithoutApply,
  getIsChecked,
  selectAllItems,
  toggleCheckedItem,
  unselectAllItems,
}: CheckboxModalFilterProps<Item>) => {
  // The action on the left depends on how many items are ticked: of three items, two ticked offer
  // "Select all" and three offer "Clear all". After "Clear all" the selection is empty and "Apply"
  // is disabled until something is ticked. Items are keyed, labelled and shown by `String(item)`,
  // so each must give a distinct, readable text; plain objects would all share one key.
  return (
    <Modal
      aria-label="Filter"
      isVisible={isFilterModalVisible}
      placement="bottom"
      swipeDirection="down"
      propagateSwipe
      onSwipeComplete={closeFilterModalWithoutApply}
      onBackButtonPress={closeFilterModalWithoutApply}
      onBackdropPress={closeFilterModalWithoutApply}
    >
      <SheetPanel maxWidth={450} style={styles.panel}>
        <View style={styles.topLine}>
          <View style={styles.allAction}>
            {isAllItemsSelected ? (
              <TextAction title="Clear all" onPress={unselectAllItems} />
            ) : (
              <TextAction title="Select all" onPress={selectAllItems} />
            )}
          </View>
          <Text role="heading" maxFontSizeMultiplier={TOP_LINE_SCALE} style={styles.title}>
            Filter
          </Text>
          <TextAction title="Apply" onPress={applyFilters} disabled={isEmpty} />
        </View>
        <FlatList
          data={items}
          keyExtractor={String}
          initialNumToRender={20}
          renderItem={({item}) => {
            // A tick leaves `items` as it is, and `FlatList` redraws its rows only when one of its
            // props changes. Here `renderItem` is that prop, being new at each draw. If you make
            // it constant, pass the selection as `extraData`, or the boxes keep showing old ticks.
            const isChecked = getIsChecked(item);
            return (
              <BaseListItem
                role="checkbox"
                aria-checked={isChecked}
                accessibilityLabel={String(item)}
                onPress={() => toggleCheckedItem(item)}
                containerStyle={styles.row}
              >
                <CheckBox checked={isChecked} />
                <Text style={styles.item}>{String(item)}</Text>
              </BaseListItem>
            );
          }}
        />
      </SheetPanel>
    </Modal>
  );
};

/**
 * In the top line `allAction` and `title` may shrink, while `action` sets no `flexShrink`, which
 * is 0 by default in React Native. A narrow sheet therefore squeezes the first two before "Apply".
 */
const styles = StyleSheet.create({
  panel: {boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.2)'},
  topLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 24,
    borderBottomWidth: 1,
    borderBottomColor: palette.line,
  },
  allAction: {minWidth: 70, flexShrink: 1, alignItems: 'flex-start'},
  title: {flexShrink: 1, fontSize: 17, fontWeight: 'bold', color: palette.strongText},
  action: {minHeight: 20, justifyContent: 'center', borderRadius: 4},
  pressedAction: {backgroundColor: 'rgba(94, 91, 91, 0.5)'},
  actionTitle: {fontSize: 16, fontWeight: 'bold'},
  row: {paddingLeft: 32, paddingRight: 10, paddingVertical: 7},
  item: {flex: 1, fontSize: 16, color: palette.strongText},
});
