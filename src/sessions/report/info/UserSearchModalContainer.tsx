/*
 * Shows the user search as a page with a close button in its header. A pick is passed on and
 * closes the page, while the button just closes it. What follows the pick is the caller's
 * business, so neither progress nor failure is shown here.
 */
import {StyleSheet} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import HeaderComponent from '@/ui/components/headers';
import {PageModal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import type {FoundUser} from '@/users/search';
import {UserSearch} from './UserSearch';

type UserSearchModalContainerProps = {
  isVisible: boolean;
  onClose: () => void;
  onSelect: (user: FoundUser) => void;
};

/** The page on which somebody is found to whom a session is given. Each opening starts empty. */
export const UserSearchModalContainer = ({
  isVisible,
  onClose,
  onSelect,
}: UserSearchModalContainerProps) => (
  <PageModal aria-label="Switch owner" isVisible={isVisible} onClose={onClose}>
    <HeaderComponent
      title="Switch owner"
      leftComponent={
        <Icon
          type="ionicon"
          name="close"
          size={25}
          color={palette.inactive}
          onPress={onClose}
          accessibilityLabel="Close"
          containerStyle={styles.close}
        />
      }
    />
    <UserSearch
      onSelect={user => {
        // Nothing is awaited, so the page closes while the caller may still be at work with the
        // user.
        onSelect(user);
        onClose();
      }}
    />
  </PageModal>
);

const styles = StyleSheet.create({close: {width: 44, height: 44}});
