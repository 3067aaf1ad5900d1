import {StyleSheet, View} from 'react-native';
import Animated, {Easing, FadeIn, LinearTransition} from 'react-native-reanimated';
import {Dispensable} from '@/ui/components/errors';
import {useInsets} from '@/ui/theme/useInsets';
import type {InAppNotification} from './inAppNotification';
import {RegularNotificationContainer} from './RegularNotificationContainer';

const DURATION = 300;
const appearing = FadeIn.duration(DURATION).easing(Easing.inOut(Easing.quad));
const moving = LinearTransition.duration(DURATION).easing(Easing.inOut(Easing.quad));

/** The notices lie over the top of the screens, the oldest above the others. */
const NotificationsList = ({notifications}: {notifications: InAppNotification[]}) => (
  <View style={[styles.list, {top: useInsets().top}]}>
    {notifications.map(notification => (
      <Animated.View
        key={notification.id}
        entering={appearing}
        layout={moving}
        // In a style, browsers would not understand it here.
        pointerEvents="box-none"
      >
        <Dispensable>
          <RegularNotificationContainer {...notification} />
        </Dispensable>
      </Animated.View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none'},
});

export default NotificationsList;
