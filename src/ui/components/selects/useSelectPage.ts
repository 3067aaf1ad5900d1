import {useCallback, useState} from 'react';
import {Keyboard} from 'react-native';
import {useLatest} from '@/ui/hooks/useLatest';

/** Opening and closing of a select's page. */
export const useSelectPage = ({onOpen, onBlur}: {onOpen?: () => void; onBlur?: () => void}) => {
  const [isOpened, setIsOpened] = useState(false);
  const latest = useLatest({onOpen, onBlur});

  const open = useCallback(() => {
    Keyboard.dismiss();
    latest.current.onOpen?.();
    setIsOpened(true);
  }, [latest]);

  const close = useCallback(() => {
    setIsOpened(false);
    latest.current.onBlur?.();
  }, [latest]);

  return {isOpened, open, close};
};
