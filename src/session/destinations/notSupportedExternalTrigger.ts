import {call} from 'typed-redux-saga';
import {showAlert} from '@/platform/alert';

export function* notSupportedExternalTrigger() {
  yield* call(showAlert, '', 'This action is not supported ');
  return undefined;
}
