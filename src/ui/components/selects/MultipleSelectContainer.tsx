import {useCallback} from 'react';
import {useLatest} from '@/ui/hooks/useLatest';
import {type SelectProps, SelectView} from './SelectView';
import {getNamesText, toggleItem} from './selection';
import {useSelectPage} from './useSelectPage';

type MultipleSelectContainerProps<Item> = SelectProps<Item, Item[]> & {
  values: Item[];
  onChange?: (items: Item[]) => void;
};

/** Lets the user choose any number of items; each tap counts at once. The screen holds the choice. */
export const MultipleSelectContainer = <Item,>({
  values,
  onChange,
  onOpen,
  onBlur,
  ...props
}: MultipleSelectContainerProps<Item>) => {
  const {keyExtractor, nameExtractor} = props;
  const {isOpened, open, close} = useSelectPage({onOpen, onBlur});

  const latest = useLatest({values, keyExtractor, onChange});
  const toggle = useCallback(
    (item: Item) => {
      const current = latest.current;
      current.onChange?.(toggleItem(current.values, item, current.keyExtractor));
    },
    [latest],
  );

  return (
    <SelectView
      {...props}
      role="checkbox"
      value={values}
      valueText={getNamesText(values, nameExtractor)}
      isChosen={values.length > 0}
      isErrorMessageAvailable
      isOpened={isOpened}
      selectedKeys={new Set(values.map(keyExtractor))}
      onOpen={open}
      onClose={close}
      onChoose={toggle}
    />
  );
};
