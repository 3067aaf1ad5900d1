import {useIsFocused} from '@react-navigation/native';
import type {ComponentProps} from 'react';
import {PageModal} from '@/ui/components/sheets';

/**
 * A page over a screen of the calendar. It is a window of its own, above all screens: while another one is
 * in front, such as a session that was opened from here, the page stays away.
 */
export const CalendarPage = ({isVisible, ...props}: ComponentProps<typeof PageModal>) => {
  const isFocused = useIsFocused();
  return <PageModal {...props} isVisible={isVisible && isFocused} />;
};
