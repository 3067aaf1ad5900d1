import Icon, {type IconProps} from './Icon';

/** Opens the menu of a list row. */
const MenuIcon = (props: Partial<IconProps>) => (
  <Icon
    name="dots-horizontal"
    type="material-community"
    size={25}
    color="#757575"
    accessibilityLabel="Menu"
    {...props}
  />
);

export default MenuIcon;
