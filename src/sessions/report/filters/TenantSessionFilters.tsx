/*
 * Wraps the filter form in a bottom sheet. A swipe down, the back button and a press outside close
 * it without passing the edits on.
 */
import {Modal} from '@/ui/components/sheets';
import {FiltersWrapper} from './FiltersWrapper';
import type {TenantSessionFilter} from './tenantSessionFilter';

type TenantSessionFiltersProps = {
  filter: TenantSessionFilter;
  isVisible: boolean;
  /**
   * Follows onChange as well, so a call doesn't mean that the edit was given up.
   */
  onClose: () => void;
  onChange: (filter: TenantSessionFilter) => void;
};

/** The sheet that sorts the report and sets its days. Only "Done" changes anything. */
export const TenantSessionFilters = ({
  filter,
  isVisible,
  onClose,
  onChange,
}: TenantSessionFiltersProps) => (
  <Modal
    aria-label="Filter"
    isVisible={isVisible}
    placement="bottom"
    swipeDirection="down"
    propagateSwipe
    onSwipeComplete={onClose}
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
  >
    <FiltersWrapper
      filter={filter}
      onSubmit={changed => {
        // The filter is handed over before the sheet closes.
        onChange(changed);
        onClose();
      }}
    />
  </Modal>
);
