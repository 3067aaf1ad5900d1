import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Select, SelectText} from '@/ui/components/inputs';

export type Role = {name: string; value: number};

type RoleSelectProps<Option extends Role> = {
  userRoles: Option[];
  value?: Option;
  onChange: (role: Option) => void;
  style?: StyleProp<ViewStyle>;
};

/** The role that people get in a session or a folder. */
export const RoleSelect = <Option extends Role>({
  userRoles,
  value,
  onChange,
  style,
}: RoleSelectProps<Option>) => (
  <View style={style}>
    <Select
      label="Invite as"
      data={userRoles}
      value={value}
      onChange={onChange}
      keyExtractor={role => String(role.value)}
      nameExtractor={({name}) => name}
      renderItem={({name}, isSelected) => <SelectText isSelected={isSelected}>{name}</SelectText>}
      isErrorMessageAvailable={false}
    />
  </View>
);
