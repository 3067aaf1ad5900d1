import {Children, Fragment, type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon, {type IconSettings} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

type MenuGroupProps = {children?: ReactNode; color?: string};

/** A card of entries with thin lines between them. Entries that are absent leave no line behind. */
export const MenuGroup = ({children, color = '#F7F7F7'}: MenuGroupProps) => (
  <View style={[styles.group, {backgroundColor: color}]}>
    {(Children.toArray(children) as ReactElement[]).map((child, index) => (
      <Fragment key={child.key}>
        {index > 0 && <View style={styles.divider} />}
        {child}
      </Fragment>
    ))}
  </View>
);

type MenuItemProps = {
  settingName: string;
  iconName: string;
  iconType?: IconSettings['type'];
  iconSize?: number;
  isDisabled?: boolean;
  onPress: () => void;
};

export const MenuItem = ({
  settingName,
  iconName,
  iconType = 'material-community',
  iconSize = 28,
  isDisabled,
  onPress,
}: MenuItemProps) => (
  <Touchable
    onPress={onPress}
    disabled={isDisabled}
    accessibilityLabel={settingName}
    style={[styles.item, isDisabled && styles.disabled]}
  >
    <Icon name={iconName} type={iconType} size={iconSize} color="#333" />
    <Text heading={3} style={styles.name}>
      {settingName}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  group: {
    width: '100%',
    maxWidth: 700,
    alignSelf: 'center',
    marginVertical: 10,
    borderRadius: 6,
    overflow: 'hidden',
  },
  divider: {height: StyleSheet.hairlineWidth, marginHorizontal: 10, backgroundColor: '#C6CBD1'},
  item: {minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10},
  disabled: {opacity: 0.5},
  name: {flex: 1},
});
