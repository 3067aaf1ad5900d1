import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

export const TAB_HEIGHT = 50;

type TabProps = {
  icon: string;
  label: string;
  badge?: string | number;
  /** A place that opens something instead of leading somewhere. */
  role?: 'tab' | 'button';
  isSelected: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  onLongPress?: () => void;
};

/** One place of the bar, or of the sheet over it. */
export const Tab = ({
  icon,
  label,
  badge,
  role = 'tab',
  isSelected,
  style,
  onPress,
  onLongPress,
}: TabProps) => {
  const {primary} = useTheme().colors;
  return (
    <Touchable
      role={role}
      aria-selected={role === 'tab' ? isSelected : undefined}
      accessibilityLabel={badge ? `${label}, ${badge} unread` : label}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.tab, style]}
    >
      <View>
        <Icon
          type="material-community"
          name={icon}
          size={25}
          color="#000"
          containerStyle={{opacity: isSelected ? 0.56 : 0.3}}
        />
        {Boolean(badge) && (
          <View style={[styles.badge, {backgroundColor: primary}]}>
            <Text
              maxFontSizeMultiplier={1.2}
              style={[styles.badgeText, {color: readableOn(primary)}]}
            >
              {badge}
            </Text>
          </View>
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tab: {flex: 1, height: TAB_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  badge: {
    position: 'absolute',
    top: -6,
    left: 14,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
  },
  badgeText: {fontSize: 11},
});
