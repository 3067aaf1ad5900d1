/*
 * Shows role names as a list of checkboxes, headed by a row that ticks or unticks them all. It
 * keeps no ticks itself: presses go to the parent, which returns the selected names. The back
 * button and the page's own closing both call onClose, so the parent can't tell them apart.
 */
import {ScrollView} from 'react-native';
import HeaderComponent from '@/ui/components/headers';
import {BaseListItem, PageModal} from '@/ui/components/sheets';
import {useInsets} from '@/ui/theme/useInsets';

type FilterUsersModalProps = {
  isVisible: boolean;
  allNames: string[];
  selectedNames: string[];
  onToggle: (name: string) => void;
  onToggleAll: () => void;
  onClose: () => void;
};

type RoleRowProps = {title: string; isChecked: boolean; onPress: () => void};

/**
 * The whole row is what is pressed, and it carries the checkbox role and state for screen readers.
 * The box inside gets no handler and only shows the state.
 */
const RoleRow = ({title, isChecked, onPress}: RoleRowProps) => (
  <BaseListItem
    bottomDivider
    role="checkbox"
    aria-checked={isChecked}
    accessibilityLabel={title}
    onPress={onPress}
  >
    <BaseListItem.Content>
      <BaseListItem.Title>{title}</BaseListItem.Title>
    </BaseListItem.Content>
    <BaseListItem.CheckBox checked={isChecked} />
  </BaseListItem>
);

export const FilterUsersModal = ({
  isVisible,
  allNames,
  selectedNames,
  onToggle,
  onToggleAll,
  onClose,
}: FilterUsersModalProps) => {
  const {bottom} = useInsets();
  // Comparing lengths is enough as long as the selected names are distinct and all come from
  // allNames: 3 of 4 reads "Select all", 4 of 4 "Unselect All".
  const areAllSelected = selectedNames.length === allNames.length;
  return (
    <PageModal aria-label="Filter by user role" isVisible={isVisible} onClose={onClose}>
      <HeaderComponent title="Filter by user role" goBack={onClose} disableOfflineIndicator />
      <ScrollView contentContainerStyle={{paddingBottom: bottom}}>
        <RoleRow
          title={areAllSelected ? 'Unselect All' : 'Select all'}
          isChecked={areAllSelected}
          onPress={onToggleAll}
        />
        {allNames.map(name => (
          <RoleRow
            key={name}
            title={name}
            isChecked={selectedNames.includes(name)}
            onPress={() => onToggle(name)}
          />
        ))}
      </ScrollView>
    </PageModal>
  );
};
