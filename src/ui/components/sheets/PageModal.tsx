import type {ReactNode} from 'react';
import {BetweenSides} from '../layout/BetweenSides';
import {KeyboardAvoidingWrapper} from '../layout/KeyboardAvoidingWrapper';
import {NativeModal} from './NativeModal';
import {NoticesPlace} from './NoticesPlace';

type PageModalProps = {
  id?: string;
  /** Screen readers say it when the page opens. */
  'aria-label'?: string;
  isVisible: boolean;
  /** Android's back button, or Escape on a keyboard. */
  onClose: () => void;
  onShow?: () => void;
  children: ReactNode;
};

/** A whole page over the screen, and above the keyboard. What it holds begins anew at each opening. */
export const PageModal = ({isVisible, onClose, children, ...props}: PageModalProps) => (
  <NativeModal {...props} visible={isVisible} animationType="slide" onRequestClose={onClose}>
    <BetweenSides>
      <KeyboardAvoidingWrapper>{children}</KeyboardAvoidingWrapper>
    </BetweenSides>
    <NoticesPlace />
  </NativeModal>
);
