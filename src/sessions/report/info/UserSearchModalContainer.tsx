import {useRef} from 'react';
import {Modal, StyleSheet, type TextInputInstance, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import HeaderComponent from '@/ui/components/headers';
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
}: UserSearchModalContainerProps) => {
  const field = useRef<TextInputInstance>(null);
  return (
    <Modal
      aria-label="Switch owner"
      visible={isVisible}
      animationType="slide"
      supportedOrientations={['portrait', 'landscape-left', 'landscape-right']}
      onRequestClose={onClose}
      // Android opens no keyboard for a field that is still on its way.
      onShow={() => field.current?.focus()}
    >
      <View style={styles.page}>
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
          fieldRef={field}
          onSelect={user => {
            onSelect(user);
            onClose();
          }}
        />
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: palette.surface},
  close: {width: 44, height: 44},
});
