/*
 * Draws one page as a tile of a radio group. A selected tile has a thick frame, one with anybody's
 * answer is plain, and one with neither is faint; the check in the corner appears for the user's
 * own answer alone.
 */
import {memo} from 'react';
import {StyleSheet} from 'react-native';
import type {PageAnswerMark} from '@/core/records/answer';
import type {SessionPage} from '@/core/records/page';
import {getPageName} from '@/pages/getPageName';
import {PagePreview} from '@/pages/PagePreview';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {AnswerIndicator} from './AnswerIndicator';

/**
 * Exported because the lists of tiles derive their scroll offsets from it, so a change here moves
 * those too.
 */
export const TILE_SIZE = 80;

type PagesItemProps = {
  page: SessionPage;
  /** Of the answers to the question on this page, anybody's. */
  mark?: PageAnswerMark;
  isSelected: boolean;
  choosePage: (pageId: number) => void;
};

/**
 * memo compares the props shallowly, so a tile is skipped only if the caller passes the same page,
 * mark and choosePage as before.
 */
export const PagesItem = memo(({page, mark, isSelected, choosePage}: PagesItemProps) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    accessibilityLabel={[getPageName(page), mark?.hasOwnAnswer && 'answered']
      .filter(Boolean)
      .join(', ')}
    onPress={() => choosePage(page.pageId)}
    style={[styles.tile, isSelected && styles.selected, !isSelected && !mark && styles.faint]}
  >
    <PagePreview page={page} imageStyle={styles.picture} />
    {mark?.hasOwnAnswer && <AnswerIndicator isDisabled={mark.isOfflineOwnAnswer} />}
  </Touchable>
));

const styles = StyleSheet.create({
  tile: {borderWidth: 1, borderColor: '#555', borderRadius: 6, overflow: 'hidden'},
  selected: {borderWidth: 3, borderColor: '#007AFF'},
  faint: {opacity: 0.5},
  picture: {width: TILE_SIZE, height: TILE_SIZE},
});
