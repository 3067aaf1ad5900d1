/*
 * Shows hospitals in a bottom sheet that the caller opens and closes. What stands in for an empty
 * list depends on the search: only the footer while it loads, a message with a retry after a
 * failure, otherwise a text that none were found.
 */
import {FlatList, StyleSheet} from 'react-native';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {ListFooter} from '@/ui/components/layout/ListFooter';
import {Modal} from '@/ui/components/sheets';
import {SheetPanel, SheetTitle} from '@/ui/components/sheets/SheetPanel';
import {HospitalItemContainer} from './HospitalItemContainer';
import type {Hospital} from './hospital';
import {SEARCH_ERROR} from './useHospitals';

type HospitalsModalProps = {
  isVisible: boolean;
  hospitals: Hospital[];
  /**
   * Loading is checked before failure, so a retry hides the old error even while isFailed is still
   * set.
   */
  isLoading?: boolean;
  /** The search has failed: an empty list doesn't mean that there are none. */
  isFailed?: boolean;
  onRetry?: () => void;
  /**
   * The back button, a tap on the backdrop and a swipe down all end here; it is for the caller to
   * turn isVisible off.
   */
  onClose: () => void;
  onEndReached?: () => void;
};

/** A sheet with hospitals: all of them, or those behind a pin. */
export const HospitalsModal = ({
  isVisible,
  hospitals,
  isLoading = false,
  isFailed = false,
  onRetry,
  onClose,
  onEndReached,
}: HospitalsModalProps) => (
  <Modal
    aria-label="Hospitals"
    isVisible={isVisible}
    placement="bottom"
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
    swipeDirection="down"
    propagateSwipe
    onSwipeComplete={onClose}
  >
    <SheetPanel maxWidth={450}>
      <SheetTitle title="Hospitals" />
      <FlatList
        style={styles.list}
        data={hospitals}
        keyExtractor={({id}) => id}
        renderItem={({item}) => <HospitalItemContainer hospital={item} />}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        ListEmptyComponent={
          isLoading ? undefined : isFailed ? (
            <ErrorMessageWithRetry message={SEARCH_ERROR} onRety={onRetry} />
          ) : (
            <EmptyListText text="No hospitals have been found" />
          )
        }
        ListFooterComponent={isLoading ? <ListFooter isLoading /> : undefined}
      />
    </SheetPanel>
  </Modal>
);

/**
 * The list takes the height of its rows, but shrinks and scrolls when the panel has less room.
 */
const styles = StyleSheet.create({list: {flexGrow: 0, flexShrink: 1}});
