import type {ReactNode} from 'react';
import {Modal, StyleSheet, View} from 'react-native';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';

type PeoplePageProps = {
  isVisible: boolean;
  title: string;
  close: () => void;
  children: ReactNode;
};

/** A page about the people of a folder, over the list of sessions. */
export const PeoplePage = ({isVisible, title, close, children}: PeoplePageProps) => {
  const {bottom} = useInsets();
  return (
    <Modal
      aria-label={title}
      visible={isVisible}
      animationType="slide"
      supportedOrientations={['portrait', 'landscape-left', 'landscape-right']}
      onRequestClose={close}
    >
      <View style={[styles.page, {paddingBottom: bottom}]}>
        <HeaderComponent title={title} goBack={close} disableOfflineIndicator />
        {children}
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: palette.surface}});
