/*
 * Draws the screen of an incoming call: who calls, a pulsing picture, and buttons to decline or
 * accept. It keeps no state of its own and hands each press to the callbacks it was given. The
 * window's height alone decides between a column and two parts side by side.
 */
import {StatusBar, StyleSheet, useWindowDimensions, View} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import DialerButton from '@/ui/components/display/DialerButton';
import PulseAnimation from '@/ui/components/display/PulseAnimation';
import Text from '@/ui/components/display/Text';

type LockScreenVoipNotificationProps = {
  title: string;
  appName: string;
  thumbnail: string;
  /**
   * Neither callback closes this screen by itself; whoever passes them must end the ringing.
   */
  accept: () => void;
  reject: () => void;
};

const PICTURE = 150;
/**
 * In milliseconds. The inner pulse starts half a period later, at 600, so the two waves alternate.
 */
const PULSE = 1200;
/**
 * Shared by both pulses, so that they differ in their delay alone. The widest wave measures 150 *
 * 1.3 = 195, which lowCaller reserves as its least width.
 */
const pulse = {size: PICTURE, maxScale: 1.3, color: 'white', duration: PULSE};

/** Below this the parts stand side by side. */
const LOWEST_COLUMN = 500;

export const LockScreenVoipNotification = ({
  title,
  appName,
  thumbnail,
  accept,
  reject,
}: LockScreenVoipNotificationProps) => {
  // Read through a hook, so turning the phone lays the screen out again. A height of 400 gives the
  // row, while exactly 500 still gives the column.
  const isLow = useWindowDimensions().height < LOWEST_COLUMN;
  return (
    <View style={[styles.screen, isLow && styles.lowScreen]}>
      <StatusBar barStyle="light-content" />
      <View style={[styles.caller, isLow && styles.lowCaller]}>
        <Text style={styles.small}>Incoming call</Text>
        <Text style={styles.small}>{appName}</Text>
        <View style={styles.picture}>
          <PulseAnimation {...pulse}>
            <PulseAnimation {...pulse} delay={PULSE / 2}>
              <AvatarWithInitials
                title={title}
                source={{uri: thumbnail}}
                size="xlarge"
                isDecoration
              />
            </PulseAnimation>
          </PulseAnimation>
        </View>
      </View>
      <View style={[styles.answer, isLow && styles.lowAnswer]}>
        <Text heading={1} style={styles.title} numberOfLines={3}>
          {title}
        </Text>
        <View style={styles.buttons}>
          <DialerButton title="Decline" icon="phone-hangup" color="#EB5545" onPress={reject} />
          <DialerButton title="Accept" icon="phone" color="#67CE67" onPress={accept} />
        </View>
      </View>
    </View>
  );
};

/**
 * The low styles come second in their arrays and name only what differs. lowScreen, for instance,
 * cuts the vertical padding from 56 to 8 but keeps the horizontal 24 of screen.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 56,
    paddingHorizontal: 24,
    backgroundColor: '#1d2226',
  },
  lowScreen: {flexDirection: 'row', justifyContent: 'center', paddingVertical: 8, gap: 32},
  caller: {flexShrink: 1, flexGrow: 2, maxWidth: 450, alignItems: 'center'},
  lowCaller: {minWidth: PICTURE * pulse.maxScale},
  small: {color: '#ffffffb3', fontSize: 16, textAlign: 'center'},
  picture: {flexGrow: 1, justifyContent: 'center', marginVertical: 24},
  answer: {
    flexGrow: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 32,
  },
  lowAnswer: {flexShrink: 1, maxWidth: 450, justifyContent: 'center'},
  title: {color: 'white', textAlign: 'center', width: '100%', maxWidth: 450},
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 450,
  },
});
