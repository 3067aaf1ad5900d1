/*
 * Draws one row of the trash: picture, name, creation date and owner, with a menu button at the
 * end. A disabled row is dimmed and has a cancel icon in place of the button, so its menu can't be
 * opened. The row decides nothing itself and hands its page back when the menu is pressed.
 */
import {format} from 'date-fns/format';
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ContentPage} from '@/core/records/page';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import MenuIcon from '@/ui/components/display/MenuIcon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';

type PageTrashBinItemProps = {
  page: ContentPage;
  /**
   * A ready answer and not a function, so memo can compare it and skip rows whose state has not
   * changed.
   */
  isDisabled: boolean;
  /**
   * Receives the page, so the same function can serve all rows. Wrapping it in a new function for
   * each row would make memo useless.
   */
  openActionSheet: (page: ContentPage) => void;
};

/** One deleted page. */
export const PageTrashBinItem = memo(
  ({page, isDisabled, openActionSheet}: PageTrashBinItemProps) => {
    // Used twice, as the visible title and in the label that a screen reader speaks for the menu.
    const name = getPageName(page);
    // createdOn has to be a valid date, as format throws a RangeError otherwise. The first of
    // March 2026 reads "Sun Mar 01 2026".
    return (
      <View aria-disabled={isDisabled} style={[styles.row, isDisabled && styles.disabled]}>
        <AvatarWithInitials
          title={page.owner.name}
          source={{uri: page.thumbnailUrl}}
          isRounded={false}
          size={70}
          containerStyle={styles.picture}
        />
        <View style={styles.texts}>
          <Text heading={4} numberOfLines={2}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            {format(page.createdOn, 'EEE MMM dd yyyy')}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            {page.owner.name}
          </Text>
        </View>
        {isDisabled ? (
          <Icon
            type="material-community"
            name="cancel"
            size={22}
            color={palette.inactive}
            containerStyle={styles.end}
          />
        ) : (
          <MenuIcon
            onPress={() => openActionSheet(page)}
            accessibilityLabel={`Menu of ${name}`}
            containerStyle={styles.end}
          />
        )}
      </View>
    );
  },
);

/**
 * Both end icons share one box of 44 by 44, so the texts keep their width whether or not the row
 * is disabled.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 90,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 6,
  },
  disabled: {opacity: 0.5},
  picture: {borderRadius: 8, overflow: 'hidden'},
  texts: {flex: 1},
  detail: {fontSize: 13, color: palette.inactive},
  end: {width: 44, height: 44},
});
