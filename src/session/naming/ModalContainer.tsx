import {Modal, StyleSheet, View} from 'react-native';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import HeaderComponent from '@/ui/components/headers';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import type {SessionNameConventionProps} from './SessionNameConventionContainer';

// Lists whose sessions are seldom created show without it.
const SessionNameConvention = lazyScreen(() => import('./SessionNameConventionContainer'), Spinner);

type ModalContainerProps = SessionNameConventionProps & {isVisible: boolean; onClose: () => void};

/** The page on which a session gets its name. Each opening starts with empty answers. */
export const ModalContainer = ({isVisible, onClose, ...form}: ModalContainerProps) => (
  <Modal
    aria-label="Session name"
    visible={isVisible}
    animationType="slide"
    supportedOrientations={['portrait', 'landscape-left', 'landscape-right']}
    onRequestClose={onClose}
  >
    <View style={styles.page}>
      <HeaderComponent title="Session name" goBack={onClose} disableOfflineIndicator />
      {isVisible && <SessionNameConvention {...form} />}
    </View>
  </Modal>
);

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: palette.surface}});
