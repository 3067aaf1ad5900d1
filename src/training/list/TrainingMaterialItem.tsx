import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {writeDate} from '@/core/helpers/dates';
import Icon from '@/ui/components/display/Icon';
import MenuIcon from '@/ui/components/display/MenuIcon';
import {BaseListItem} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import type {TrainingMaterialPreview} from '../records/trainingMaterial';

export type TrainingMaterialItemProps = {
  material: TrainingMaterialPreview;
  isRead: boolean;
  /** The list isn't about reading. */
  hideReadStatus?: boolean;
  /** In a list of several sessions each row names its own, instead of the date. */
  withContentName?: boolean;
  onPress: (material: TrainingMaterialPreview) => void;
  onOpenMenu?: (material: TrainingMaterialPreview) => void;
};

const ReadStatus = ({isRead}: {isRead: boolean}) => (
  <Icon
    type="material-community"
    name={isRead ? 'check-circle' : 'alert-circle'}
    size={24}
    color={isRead ? 'rgb(46, 125, 50)' : 'rgb(20, 113, 235)'}
    accessibilityLabel={isRead ? 'Read' : 'Unread'}
  />
);

export const TrainingMaterialItem = memo(
  ({
    material,
    isRead,
    hideReadStatus,
    withContentName,
    onPress,
    onOpenMenu,
  }: TrainingMaterialItemProps) => (
    <View style={styles.row}>
      <BaseListItem containerStyle={styles.material} onPress={() => onPress(material)}>
        {!hideReadStatus && <ReadStatus isRead={isRead} />}
        <BaseListItem.Content>
          <BaseListItem.Title numberOfLines={2}>{material.trainingMaterialName}</BaseListItem.Title>
          <BaseListItem.Subtitle numberOfLines={1} style={styles.subtitle}>
            {withContentName ? material.contentName : writeDate(material.trainingMaterialUpdatedOn)}
          </BaseListItem.Subtitle>
        </BaseListItem.Content>
      </BaseListItem>
      {onOpenMenu && (
        <MenuIcon
          accessibilityLabel={`Menu of ${material.trainingMaterialName}`}
          onPress={() => onOpenMenu(material)}
          containerStyle={styles.menu}
        />
      )}
    </View>
  ),
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  material: {flex: 1},
  subtitle: {marginTop: 2, fontSize: 12},
  menu: {width: 44, height: 44, marginRight: 6},
});
