import {lazyScreen} from '@/core/navigation/lazyScreen';
import HeaderComponent from '@/ui/components/headers';
import {Spinner} from '@/ui/components/layout/Spinner';
import {PageModal} from '@/ui/components/sheets';
import type {SessionNameConventionProps} from './SessionNameConventionContainer';

// Lists whose sessions are seldom created show without it.
const SessionNameConvention = lazyScreen(() => import('./SessionNameConventionContainer'), Spinner);

type ModalContainerProps = SessionNameConventionProps & {isVisible: boolean; onClose: () => void};

/** The page on which a session gets its name. Each opening starts with empty answers. */
export const ModalContainer = ({isVisible, onClose, ...form}: ModalContainerProps) => (
  <PageModal aria-label="Session name" isVisible={isVisible} onClose={onClose}>
    <HeaderComponent title="Session name" goBack={onClose} disableOfflineIndicator />
    {isVisible && <SessionNameConvention {...form} />}
  </PageModal>
);
