import {createContext, type RefObject, useContext, useLayoutEffect, useRef, useState} from 'react';
import {type ModalInstance, type ModalProps, Platform, Modal as SystemModal} from 'react-native';
import {ReturnedFocus} from '@/platform/returnedFocus';
import {NoticesContext} from './NoticesPlace';

/** An iPhone turns the whole app upright for a modal that names no others. */
const allOrientations: ModalProps['supportedOrientations'] = [
  'portrait',
  'portrait-upside-down',
  'landscape',
  'landscape-left',
  'landscape-right',
];

/** By then a window that the phone accepts has long been there. */
const REFUSED_AFTER = 1500;
/** What is taken back and asked for in the same moment never reaches the phone. */
const BEFORE_NEXT_TRY = 100;

/** Of the window around, on an iPhone: whether another has ever lain over it. Null on a screen. */
const HadUpperContext = createContext<RefObject<boolean> | null>(null);

/**
 * React Native's modal, but one that always comes and goes. An iPhone refuses a window while another
 * lies over the same screen or is still leaving it; React Native takes the refused one for shown, and
 * would never ask again. So this one asks until its window is there.
 *
 * Nor does an iPhone close a window while another lies over it or slides away from it: the lower one
 * would stay, empty, over the whole app. So upper windows go without a slide, and before the lower one.
 */
export const NativeModal = ({
  visible = true,
  onShow,
  onDismiss,
  animationType,
  supportedOrientations = allOrientations,
  children,
  ...props
}: ModalProps) => {
  const modal = useRef<ModalInstance>(null);
  const isShown = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);
  const notices = useContext(NoticesContext);
  const hadUpper = useRef(false);
  const lowerHadUpper = useContext(HadUpperContext);

  useLayoutEffect(() => {
    if (Platform.OS !== 'ios' || !visible) {
      return undefined;
    }
    if (lowerHadUpper) {
      lowerHadUpper.current = true;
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
  }, [visible, lowerHadUpper]);

  if (!visible && hadUpper.current) {
    // What is removed goes from the top down; a mere `visible` would close this one first.
    return null;
  }

  return (
    <SystemModal
      {...props}
      ref={modal}
      visible={visible}
      supportedOrientations={supportedOrientations}
      animationType={Platform.OS === 'ios' && lowerHadUpper ? 'none' : animationType}
      onShow={event => {
        isShown.current = true;
        setIsWaiting(false);
        onShow?.(event);
      }}
      // Taking a refused window back is no closing.
      onDismiss={visible ? undefined : onDismiss}
    >
      <ReturnedFocus />
      {/* Until it comes, the notices stay where the user can read them. */}
      <NoticesContext value={isWaiting ? null : notices}>
        <HadUpperContext value={hadUpper}>{children}</HadUpperContext>
      </NoticesContext>
    </SystemModal>
  );
};
