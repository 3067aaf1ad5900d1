/*
 * A back button with two behaviours: it runs the `goBack` it is given, or else asks
 * `mayLeaveSession` and closes the session only on a yes. A given `goBack` isn't put through that
 * check.
 */
import {memo} from 'react';
import {Keyboard} from 'react-native';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {useAppDispatch} from '@/core/store/hooks';
import {palette} from '@/ui/theme/palette';
import Icon from '../display/Icon';

/** Leads back; inside a session, where no screen says otherwise, it closes the session. */
export const HeaderBackIcon = memo(({goBack}: {goBack?: () => void}) => {
  const dispatch = useAppDispatch();
  const closeSession = async () => {
    if (await mayLeaveSession()) {
      dispatch(closeSessionRequest());
    }
  };
  // Doesn't wait for `closeSession`: the keyboard is dismissed even while the answer is pending or
  // when it is no.
  const onPress = () => {
    (goBack ?? closeSession)();
    Keyboard.dismiss();
  };
  return (
    <Icon
      name="chevron-back"
      type="ionicon"
      color={palette.inactive}
      size={30}
      onPress={onPress}
      accessibilityLabel="Back"
    />
  );
});
