/*
 * Takes the phone's alert queue through a return to the front on Android, with the native alert
 * mocked and its buttons pressed by hand.
 */
import {Alert, AppState, type AppStateStatus, Platform} from 'react-native';

const shown = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
const listen = jest.spyOn(AppState, 'addEventListener');

it('a question that Android forgot is asked again, and answered once', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  AppState.currentState = 'active';
  // Loaded only now: an import at the top would run before the spy exists, and the module's
  // listener would not be caught.
  const {showAlert} = require('./index') as typeof import('./index');
  const comeBack = listen.mock.lastCall?.[1] as (state: AppStateStatus) => void;
  const answer = jest.fn();

  showAlert('Delete?', '', [{text: 'Yes', onPress: answer}]);
  showAlert('Log out?');
  comeBack('active');
  const [[, , , first], [title, , buttons]] = shown.mock.calls;
  expect(title).toBe('Delete?');

  // It was still there: its copy closes it.
  first?.onDismiss?.();
  // The old copy's dismissal answers no open question, so "Log out?" still waits behind the second
  // "Delete?".
  expect(shown).toHaveBeenCalledTimes(2);

  buttons?.[0].onPress?.();
  expect(answer).toHaveBeenCalledTimes(1);
  expect(shown).toHaveBeenLastCalledWith(
    'Log out?',
    undefined,
    expect.anything(),
    expect.anything(),
  );
});
