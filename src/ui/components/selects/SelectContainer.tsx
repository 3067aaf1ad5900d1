import {useCallback, useMemo, useState} from 'react';
import {useLatest} from '@/ui/hooks/useLatest';
import {type SelectProps, SelectView} from './SelectView';
import {useSelectPage} from './useSelectPage';

type SelectContainerProps<Item> = SelectProps<Item, Item | null | undefined> & {
  /** Whatever is empty counts as no choice: null, false, 0 and the empty text too. */
  value?: Item | null;
  isErrorMessageAvailable?: boolean;
  onChange?: (item: Item) => void;
};

/** Lets the user choose one item. The screen holds the choice. */
export const SelectContainer = <Item,>({
  value,
  isErrorMessageAvailable = true,
  onChange,
  onOpen,
  onBlur,
  ...props
}: SelectContainerProps<Item>) => {
  const {keyExtractor, nameExtractor} = props;
  const [isTouched, setIsTouched] = useState(false);
  const {isOpened, open, close} = useSelectPage({onOpen, onBlur});

  const latestOnChange = useLatest(onChange);
  const choose = useCallback(
    (item: Item) => {
      latestOnChange.current?.(item);
      close();
    },
    [latestOnChange, close],
  );

  const selectedKey = value ? keyExtractor(value) : undefined;
  const selectedKeys = useMemo(
    () => new Set(selectedKey === undefined ? [] : [selectedKey]),
    [selectedKey],
  );

  return (
    <SelectView
      {...props}
      role="radio"
      value={value}
      valueText={value ? nameExtractor(value) : ''}
      isChosen={Boolean(value)}
      isTouched={isTouched}
      isErrorMessageAvailable={isErrorMessageAvailable}
      isOpened={isOpened}
      selectedKeys={selectedKeys}
      onOpen={() => {
        setIsTouched(true);
        open();
      }}
      onClose={close}
      onChoose={choose}
    />
  );
};
