/*
 * Draws a page as a card of fixed height: name and date on top, the preview below, and a menu
 * button laid over the upper right corner. The card and the menu are separate touch targets, and
 * both hand the whole page back to the list. A page that still waits for its upload gets a grey
 * card and says so in its spoken label.
 */
import {format} from 'date-fns/format';
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import type {SessionPage} from '@/core/records/page';
import {Touchable} from '@/ui/components/buttons/Touchable';
import MenuIcon from '@/ui/components/display/MenuIcon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import {PagePreview} from '../PagePreview';

type PageItemProps = {
  page: SessionPage;
  /**
   * This and the menu callback should keep their identity between renders, because memo compares
   * props by reference and would otherwise draw each row again.
   */
  openPage: (page: SessionPage) => void;
  openPageActionSheet: (page: SessionPage) => void;
};

/** Rows of one height let the list place them without measuring. */
const ROW_HEIGHT = 370;
/** Two larger lines would be cut off. */
const MAX_LETTER_SCALE = 1.7;

/** One page in the list. A press anywhere but on its menu opens it. */
export const PageItem = memo(({page, openPage, openPageActionSheet}: PageItemProps) => {
  const name = getPageName(page);
  // createdOn must be a valid date, as date-fns throws a RangeError for an invalid one.
  const date = format(page.createdOn, 'EEE MMM dd yyyy');
  return (
    <View style={[styles.card, page.isFakePage && styles.waiting]}>
      <Touchable
        style={styles.page}
        onPress={() => openPage(page)}
        accessibilityLabel={`${name}, ${date}${page.isFakePage ? ', waits for its upload' : ''}`}
      >
        <View style={styles.texts}>
          <Text heading={4} numberOfLines={1} maxFontSizeMultiplier={MAX_LETTER_SCALE}>
            {name}
          </Text>
          <Text numberOfLines={1} maxFontSizeMultiplier={MAX_LETTER_SCALE} style={styles.date}>
            {date}
          </Text>
        </View>
        <PagePreview page={page} containerStyle={styles.preview} imageStyle={styles.picture} />
      </Touchable>
      <MenuIcon
        name="dots-vertical"
        onPress={() => openPageActionSheet(page)}
        accessibilityLabel={`Menu of ${name}`}
        containerStyle={styles.menu}
      />
    </View>
  );
});

/**
 * The heights depend on each other: 58 for the texts and 300 for the preview make 358 of the
 * card's 370, which leaves 12 as the gap to the next row. The menu starts 7 from the top and is 44
 * high, so it ends at 51, within the text band. It covers the right 50 of the card, while the
 * texts end 16 + 48 = 64 from that edge and don't run under it.
 */
const styles = StyleSheet.create({
  card: {height: ROW_HEIGHT, paddingHorizontal: 16, backgroundColor: palette.surface},
  waiting: {backgroundColor: 'rgba(188, 188, 188, 0.36)'},
  page: {flex: 1},
  texts: {height: 58, justifyContent: 'center', paddingRight: 48},
  date: {fontSize: 13, color: palette.inactive},
  preview: {height: 300, overflow: 'hidden', borderRadius: 8, backgroundColor: palette.ground},
  picture: {width: '100%', height: '100%'},
  menu: {position: 'absolute', top: 7, right: 6, width: 44, height: 44},
});
