/*
 * Shows one found person and hands that user to onPick. With isMultiselect the whole row acts as a
 * checkbox; with an actionName there is a button, too, and both call the same function.
 */
import {StyleSheet} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {BaseListItem} from '@/ui/components/sheets';
import type {FoundUser} from './foundUser';

type SearchUserModalItemProps = {
  user: FoundUser;
  isSelected: boolean;
  isMultiselect: boolean;
  actionName?: string;
  onPick: (user: FoundUser) => void;
};

export const SearchUserModalItem = ({
  user,
  isSelected,
  isMultiselect,
  actionName,
  onPick,
}: SearchUserModalItemProps) => {
  // Someone found by phone is titled with the number, unless it is empty, when the name steps in.
  const title = (user.IsFindByPhone && user.PhoneNumber) || user.Name;
  const pick = () => onPick(user);
  // Without isMultiselect the spread adds nothing, so the row itself takes no press.
  return (
    <BaseListItem
      bottomDivider
      {...(isMultiselect && {
        onPress: pick,
        role: 'checkbox',
        'aria-checked': isSelected,
        accessibilityLabel: title,
      })}
    >
      <BaseListItem.Content>
        <BaseListItem.Title>{title}</BaseListItem.Title>
        <BaseListItem.Subtitle style={styles.email}>{user.Email}</BaseListItem.Subtitle>
      </BaseListItem.Content>
      {isMultiselect && <BaseListItem.CheckBox checked={isSelected} />}
      {actionName && (
        <RaisedButton
          title={actionName}
          accessibilityLabel={`${actionName} ${title}`}
          onPress={pick}
        />
      )}
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  email: {color: '#757575'},
});
