import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useInsets} from '@/ui/theme/useInsets';
import {useTheme} from '@/ui/theme/useTheme';

export type TabDescriptor = {
  route: {params?: object};
  options: {tabBarBadge?: string | number};
};

type MainPageTabProps = {
  descriptor?: TabDescriptor;
  isSelected: boolean;
  onPress: () => void;
  onLongPress: () => void;
};

export const MainPageTab = ({descriptor, isSelected, onPress, onLongPress}: MainPageTabProps) => {
  const {primary} = useTheme().colors;
  const {bottom} = useInsets();
  const params = descriptor?.route.params as {title: string; iconName: string} | undefined;
  const badge = descriptor?.options.tabBarBadge;
  if (!params) {
    return null;
  }
  return (
    <Touchable
      role="tab"
      aria-selected={isSelected}
      accessibilityLabel={params.title}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.tab, {paddingBottom: Math.max(bottom, 10)}]}
    >
      <View>
        <Icon
          type="material-community"
          name={params.iconName}
          size={25}
          color={isSelected ? '#201E1E' : '#B1B2BC'}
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
      <Text numberOfLines={1} style={styles.title}>
        {params.title}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tab: {flex: 1, alignItems: 'center', gap: 5, paddingTop: 10, paddingHorizontal: 4},
  badge: {
    position: 'absolute',
    top: -5,
    right: -7,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
  },
  badgeText: {fontSize: 11},
  title: {fontSize: 12, fontWeight: '400'},
});
