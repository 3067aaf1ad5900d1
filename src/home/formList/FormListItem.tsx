import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {BaseListItem} from '@/ui/components/sheets';
import type {ContentFormListEntry} from './contentForm';

type FormListItemProps = {
  form: ContentFormListEntry;
  onPress: (form: ContentFormListEntry) => void;
};

export const FormListItem = memo(({form, onPress}: FormListItemProps) => (
  <BaseListItem bottomDivider onPress={() => onPress(form)}>
    <BaseListItem.Content>
      <BaseListItem.Title numberOfLines={2}>{form.formName}</BaseListItem.Title>
      <BaseListItem.Subtitle numberOfLines={2} style={styles.session}>
        {form.contentDescription}
      </BaseListItem.Subtitle>
    </BaseListItem.Content>
  </BaseListItem>
));

const styles = StyleSheet.create({session: {alignSelf: 'flex-end', marginTop: 6}});
