import {StyleSheet, View} from 'react-native';
import {createTimeWriter} from '@/core/helpers/dates';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import MenuIcon from '@/ui/components/display/MenuIcon';
import Text from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import type {ExternalNotification} from '../records/externalNotification';

export type NotificationPrototypeProps = {
  /** A card on the home page, otherwise a line of a list. */
  isMainPageNotification: boolean;
  notification: ExternalNotification;
  iconName: string;
  subIconName?: string;
  disabled: boolean;
  /** The user has sent it away, and the service hasn't answered yet. */
  isLeaving: boolean;
  onPress: () => void;
  /** Only for a notification with a menu. */
  onOpenActionSheet?: () => void;
};

const writeSentTime = createTimeWriter('MMM d, yyyy h:mm a');

/** The look that all kinds of notifications share. */
export const NotificationPrototype = ({
  isMainPageNotification,
  notification,
  iconName,
  subIconName,
  disabled,
  isLeaving,
  onPress,
  onOpenActionSheet,
}: NotificationPrototypeProps) => {
  const color = toInk(useTheme().colors.primary);
  const look = isMainPageNotification ? cardStyles : lineStyles;
  const description = notification.description ?? '';
  return (
    <View style={look.place}>
      {notification.day && (
        <Text role="heading" style={look.day}>
          {notification.day}
        </Text>
      )}
      <View style={[styles.row, look.row, isLeaving && styles.leaving]} aria-busy={isLeaving}>
        <Touchable
          disabled={disabled}
          onPress={onPress}
          style={[styles.content, disabled && styles.disabled]}
        >
          <View>
            <Icon type="material-community" name={iconName} size={25} color={color} />
            {subIconName && (
              <View style={styles.subIcon}>
                <Icon type="material-community" name={subIconName} size={16} color={color} />
              </View>
            )}
          </View>
          <View style={styles.texts}>
            <Text style={styles.description}>{description}</Text>
            <Text style={styles.time}>Sent {writeSentTime(notification.updatedOn)}</Text>
          </View>
        </Touchable>
        {onOpenActionSheet && (
          <MenuIcon
            color="#000"
            accessibilityLabel={`Menu of ${description}`}
            containerStyle={styles.menu}
            onPress={onOpenActionSheet}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', backgroundColor: palette.surface},
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 16,
  },
  disabled: {opacity: 0.5},
  leaving: {opacity: 0.5, pointerEvents: 'none'},
  subIcon: {
    position: 'absolute',
    right: -6,
    bottom: -5,
    borderRadius: 8,
    backgroundColor: palette.surface,
  },
  texts: {flex: 1, gap: 3},
  description: {color: palette.strongText},
  time: {fontSize: 12},
  menu: {width: 44, height: 44, marginRight: 6},
});

const cardStyles = StyleSheet.create({
  place: {paddingHorizontal: 20, paddingBottom: 8},
  day: {
    alignSelf: 'center',
    overflow: 'hidden',
    marginTop: 4,
    marginBottom: 10,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 12,
    fontSize: 12,
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  row: {borderRadius: 6},
});

const lineStyles = StyleSheet.create({
  place: {},
  day: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    fontSize: 13,
    color: palette.inactive,
    backgroundColor: palette.ground,
  },
  row: {borderBottomWidth: 1, borderBottomColor: palette.line},
});
