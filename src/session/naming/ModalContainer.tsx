import {useReducer} from 'react';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import HeaderComponent from '@/ui/components/headers';
import {Spinner} from '@/ui/components/layout/Spinner';
import {PageModal} from '@/ui/components/sheets';
import {useOpenings} from '@/ui/hooks/useOpenings';
import {formsReducer, initialForms} from './formsReducer';
import type {SessionNameConventionProps} from './SessionNameConventionContainer';

// Lists whose sessions are seldom created show without it.
const SessionNameConvention = lazyScreen(() => import('./SessionNameConventionContainer'), Spinner);

type ModalContainerProps = Omit<SessionNameConventionProps, 'naming'> & {
  isVisible: boolean;
  onClose: () => void;
};

const NamingPage = ({isVisible, onClose, ...form}: ModalContainerProps) => {
  // Out here: the page loses its content while a call or another screen is in front.
  const naming = useReducer(formsReducer, initialForms);
  return (
    <PageModal aria-label="Session name" isVisible={isVisible} onClose={onClose}>
      <HeaderComponent title="Session name" goBack={onClose} disableOfflineIndicator />
      {isVisible && <SessionNameConvention {...form} naming={naming} />}
    </PageModal>
  );
};

/** The page on which a session gets its name. Each opening starts with empty answers. */
export const ModalContainer = (props: ModalContainerProps) => (
  <NamingPage key={useOpenings(props.isVisible)} {...props} />
);
