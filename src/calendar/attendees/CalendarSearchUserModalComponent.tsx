/*
 * Lays out the page on which users are searched for: a header with a filter button, the search
 * itself and, where several may be chosen, a button to attach them. It holds no state. The
 * container passes the search its props in one object, and the filter page as children.
 */
import type {ComponentProps, ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {CleanIconButton, RaisedButton} from '@/ui/components/buttons';
import {communityIcon} from '@/ui/components/display/Icon';
import HeaderComponent from '@/ui/components/headers';
import {PageModal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {SearchUser} from '@/users/search';

type CalendarSearchUserModalComponentProps = {
  /**
   * Serves as the heading and as the page's name for screen readers.
   */
  title: string;
  isVisible: boolean;
  close: () => void;
  openFilter: () => void;
  /**
   * Handed on to SearchUser as it is, the ref included. The accounts-only flag is set after the
   * spread, so a value for it in here has no effect.
   */
  search: ComponentProps<typeof SearchUser>;
  /** Missing where the button in a row chooses its user. */
  onAttach?: () => void;
  /**
   * Matters only along with onAttach, as without that there is no button.
   */
  isAttachDisabled: boolean;
  /** Opens over this page. */
  children: ReactNode;
};

export const CalendarSearchUserModalComponent = ({
  title,
  isVisible,
  close,
  openFilter,
  search,
  onAttach,
  isAttachDisabled,
  children,
}: CalendarSearchUserModalComponentProps) => {
  // Keeps the content above the system's bar at the bottom of the screen.
  const {bottom} = useInsets();
  return (
    <PageModal aria-label={title} isVisible={isVisible} onClose={close}>
      <HeaderComponent
        title={title}
        goBack={close}
        disableOfflineIndicator
        rightComponent={
          <CleanIconButton
            icon={{...communityIcon('filter'), size: 28, color: palette.inactive}}
            onPress={openFilter}
            accessibilityLabel="Filter by user role"
          />
        }
      />
      <View style={[styles.page, {paddingBottom: bottom}]}>
        {/* Nobody without an account has a calendar, or can be known by one. */}
        <SearchUser {...search} isForAccountsOnly />
        {onAttach && (
          <RaisedButton
            title="Attach users"
            disabled={isAttachDisabled}
            onPress={onAttach}
            containerStyle={styles.button}
          />
        )}
      </View>
      {children}
    </PageModal>
  );
};

const styles = StyleSheet.create({page: {flex: 1, paddingTop: 8}, button: {margin: 16}});
