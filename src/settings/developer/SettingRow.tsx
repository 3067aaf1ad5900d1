/*
 * Draws one row of the developer settings: a title, an optional value beneath it and an optional
 * arrow. The arrow is only a sign; what a press does depends on onPress alone.
 */
import Icon from '@/ui/components/display/Icon';
import {BaseListItem} from '@/ui/components/sheets/BaseListItem';
import {palette} from '@/ui/theme/palette';

type SettingRowProps = {
  title: string;
  /** Below the title. */
  value?: string;
  onPress?: () => void;
  /** A press leads to a screen of its own. */
  isForward?: boolean;
};

export const SettingRow = ({title, value, onPress, isForward}: SettingRowProps) => (
  <BaseListItem bottomDivider onPress={onPress}>
    <BaseListItem.Content>
      <BaseListItem.Title>{title}</BaseListItem.Title>
      {Boolean(value) && <BaseListItem.Subtitle>{value}</BaseListItem.Subtitle>}
    </BaseListItem.Content>
    {isForward && <Icon type="ionicon" name="chevron-forward" size={20} color={palette.inactive} />}
  </BaseListItem>
);
