import {NavigationContext, useIsFocused} from '@react-navigation/native';
import {type ReactNode, useContext, useState} from 'react';
import type {ModalProps} from 'react-native';
import {BetweenSides} from '../layout/BetweenSides';
import {KeyboardAvoidingWrapper} from '../layout/KeyboardAvoidingWrapper';
import {PageShownContext} from '../layout/PageShownContext';
import {NativeModal} from './NativeModal';
import {NoticesPlace} from './NoticesPlace';

type PageModalProps = Pick<ModalProps, 'animationType'> & {
  id?: string;
  /** Screen readers say it when the page opens. */
  'aria-label'?: string;
  isVisible: boolean;
  /** Android's back button, or Escape on a keyboard. */
  onClose: () => void;
  children: ReactNode;
};

const Page = ({
  isVisible,
  onClose,
  animationType = 'slide',
  children,
  ...props
}: PageModalProps) => {
  const [isShown, setIsShown] = useState(false);
  if (isShown && !isVisible) {
    setIsShown(false);
  }
  return (
    <NativeModal
      {...props}
      visible={isVisible}
      animationType={animationType}
      onRequestClose={onClose}
      onShow={() => setIsShown(true)}
    >
      <BetweenSides>
        <PageShownContext value={isShown}>
          <KeyboardAvoidingWrapper>{children}</KeyboardAvoidingWrapper>
        </PageShownContext>
      </BetweenSides>
      <NoticesPlace />
    </NativeModal>
  );
};

const PageOfScreen = ({isVisible, ...props}: PageModalProps) => {
  const isFocused = useIsFocused();
  return <Page {...props} isVisible={isVisible && isFocused} />;
};

/**
 * A whole page over the screen, and above the keyboard. What it holds begins anew at each opening.
 *
 * It is a window of its own, above all screens. While another screen than its own is in front, such as a
 * call that the user has taken, it stays away.
 */
export const PageModal = (props: PageModalProps) =>
  useContext(NavigationContext) ? <PageOfScreen {...props} /> : <Page {...props} />;
