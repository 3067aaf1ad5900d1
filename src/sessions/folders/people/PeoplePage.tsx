/*
 * Gives the pages about a folder's people a common frame: a modal with a header and the content
 * below it. The header's back button and the modal's own closing both end in the same close
 * callback.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {PageModal} from '@/ui/components/sheets';
import {useInsets} from '@/ui/theme/useInsets';

type PeoplePageProps = {
  isVisible: boolean;
  title: string;
  close: () => void;
  children: ReactNode;
};

/** A page about the people of a folder, over the list of sessions. */
export const PeoplePage = ({isVisible, title, close, children}: PeoplePageProps) => {
  // Used as padding, so the content ends above the system area at the bottom of the screen.
  const {bottom} = useInsets();
  return (
    <PageModal aria-label={title} isVisible={isVisible} onClose={close}>
      <View style={{flex: 1, paddingBottom: bottom}}>
        <HeaderComponent title={title} goBack={close} disableOfflineIndicator />
        {children}
      </View>
    </PageModal>
  );
};
