import {FlatList, StyleSheet} from 'react-native';
import {useInsets} from '@/ui/theme/useInsets';
import HeaderComponent from '../headers/HeaderComponent';
import {PageModal} from '../sheets/PageModal';
import {SelectEmpty} from './SelectEmpty';
import {type RenderItem, SelectItem} from './SelectItem';
import type {ToText} from './selection';

export type SelectModalProps<Item> = {
  id: string;
  isOpened: boolean;
  title?: string;
  data: Item[];
  selectedKeys: Set<string>;
  role: 'radio' | 'checkbox';
  keyExtractor: ToText<Item>;
  nameExtractor: ToText<Item>;
  renderItem: RenderItem<Item>;
  isLoading?: boolean;
  emptyListMessage?: string;
  areRowsLow?: boolean;
  onChoose: (item: Item) => void;
  onClose: () => void;
};

/** The page with all rows of a select. */
export const SelectModal = <Item,>({
  id,
  isOpened,
  title,
  data,
  selectedKeys,
  role,
  keyExtractor,
  nameExtractor,
  renderItem,
  isLoading,
  emptyListMessage,
  areRowsLow,
  onChoose,
  onClose,
}: SelectModalProps<Item>) => {
  const {bottom} = useInsets();
  return (
    <PageModal id={id} aria-label={title} isVisible={isOpened} onClose={onClose}>
      <HeaderComponent title={title} goBack={onClose} disableOfflineIndicator />
      <FlatList
        data={data}
        initialNumToRender={15}
        keyExtractor={keyExtractor}
        contentContainerStyle={[styles.list, areRowsLow && styles.low, {paddingBottom: bottom}]}
        ListEmptyComponent={
          <SelectEmpty isLoading={isLoading} emptyListMessage={emptyListMessage} />
        }
        renderItem={({item}) => (
          <SelectItem
            item={item}
            name={nameExtractor(item)}
            role={role}
            isSelected={selectedKeys.has(keyExtractor(item))}
            renderItem={renderItem}
            onChoose={onChoose}
          />
        )}
      />
    </PageModal>
  );
};

const styles = StyleSheet.create({list: {flexGrow: 1}, low: {justifyContent: 'flex-end'}});
