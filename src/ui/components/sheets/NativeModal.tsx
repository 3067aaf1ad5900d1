import {useContext, useLayoutEffect, useRef, useState} from 'react';
import {type ModalInstance, type ModalProps, Platform, Modal as SystemModal} from 'react-native';
import {NoticesContext} from './NoticesPlace';

/** By then a window that the phone accepts has long been there. */
const REFUSED_AFTER = 1500;
/** What is taken back and asked for in the same moment never reaches the phone. */
const BEFORE_NEXT_TRY = 100;

/**
 * React Native's modal, but one that always comes. An iPhone refuses a window while another lies over
 * the same screen or is still leaving it; React Native takes the refused one for shown, and would
 * never ask again. So this one asks until its window is there.
 */
export const NativeModal = ({
  visible = true,
  onShow,
  onDismiss,
  children,
  ...props
}: ModalProps) => {
  const modal = useRef<ModalInstance>(null);
  const isShown = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);
  const notices = useContext(NoticesContext);

  useLayoutEffect(() => {
    if (Platform.OS !== 'ios' || !visible) {
      return undefined;
    }
    // Past React: what the window holds stays as it is.
    const ask = (isWanted: boolean) => modal.current?.setNativeProps({visible: isWanted});
    let timer: ReturnType<typeof setTimeout>;
    const askAgain = () => {
      if (!isShown.current) {
        setIsWaiting(true);
        ask(false);
        timer = setTimeout(() => {
          awaitWindow();
          ask(true);
        }, BEFORE_NEXT_TRY);
      }
    };
    const awaitWindow = () => {
      isShown.current = false;
      timer = setTimeout(askAgain, REFUSED_AFTER);
    };
    awaitWindow();
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    <SystemModal
      {...props}
      ref={modal}
      visible={visible}
      onShow={event => {
        isShown.current = true;
        setIsWaiting(false);
        onShow?.(event);
      }}
      // Taking a refused window back is no closing.
      onDismiss={visible ? undefined : onDismiss}
    >
      {/* Until it comes, the notices stay where the user can read them. */}
      <NoticesContext value={isWaiting ? null : notices}>{children}</NoticesContext>
    </SystemModal>
  );
};
