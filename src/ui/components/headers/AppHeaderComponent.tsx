/*
 * Fills both ends of `HeaderComponent`: the drawer or back button on the left, the avatar with its
 * menu on the right. The left end is filled in either case, so the header's own back button, which
 * can close a session, doesn't appear here. The remaining props pass straight through.
 */
import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {goBack, openDrawer} from '@/core/navigation/navigationService';
import {totalExternalNotificationsCountSelector} from '@/core/selectors/externalNotificationsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {palette} from '@/ui/theme/palette';
import Icon from '../display/Icon';
import {HeaderAvatarContainer} from './HeaderAvatarContainer';
import {HeaderBackIcon} from './HeaderBackIcon';
import HeaderComponent, {type HeaderProps} from './HeaderComponent';
import {StatusDot} from './StatusDot';

type AppHeaderProps = Pick<HeaderProps, 'title' | 'applyTitleFormating' | 'disableInsets'> & {
  /** A back button instead of the drawer's. */
  withGoBack?: boolean;
  /** Stands before the user's avatar. */
  additionalRight?: ReactNode;
};

/**
 * Reads the count itself, so a change of it redraws this button and not the whole header. The dot
 * tells only whether there is something: 1 and 50 look the same, 0 shows none. It lies over the
 * icon, and `pointerEvents="none"` lets a press on it reach the icon.
 */
const DrawerButton = () => {
  const hasNotifications = useAppSelector(totalExternalNotificationsCountSelector) > 0;
  return (
    <View style={styles.drawerButton}>
      <Icon
        name="menu-outline"
        type="ionicon"
        size={35}
        color="rgba(0,0,0,0.54)"
        onPress={openDrawer}
        accessibilityLabel="Menu"
      />
      {hasNotifications && (
        <View style={styles.notifications} pointerEvents="none">
          <StatusDot color={palette.danger} accessibilityLabel="New notifications" />
        </View>
      )}
    </View>
  );
};

/** The header of the main screens outside a session. */
export const AppHeaderComponent = memo(
  ({withGoBack, additionalRight, ...props}: AppHeaderProps) => (
    <HeaderComponent
      {...props}
      leftComponent={withGoBack ? <HeaderBackIcon goBack={goBack} /> : <DrawerButton />}
      rightComponent={
        <View style={styles.right}>
          {additionalRight}
          <HeaderAvatarContainer />
        </View>
      }
    />
  ),
);

/**
 * The dot is placed from the right edge of the 44 wide box: with `right: 8` it ends 36 from the
 * left, beside the end of the 35 wide icon. Change these sizes together.
 */
const styles = StyleSheet.create({
  drawerButton: {width: 44, flex: 1, alignItems: 'flex-start', justifyContent: 'center'},
  // On the corner of the drawn lines: the glyph's box is larger than what shows of it.
  notifications: {position: 'absolute', top: 13, right: 8},
  right: {flexDirection: 'row', alignItems: 'center', gap: 5},
});
