import {NativeModules} from 'react-native';
import {put, takeLatest} from 'typed-redux-saga';
import {appError, initApp} from '@/core/actions/appActions';
import {appInfo} from '@/platform/appInfo';

/** The native parts with which uploads reach the media store in a network without IPv4. */
const neededModules = {ios: 'POSIX', android: 'NAT64AddrInfo', web: undefined};

function* checkModule() {
  const name = neededModules[appInfo.system];
  if (name && !NativeModules[name]) {
    yield* put(appError({name: 'IPv6 Error', message: `${name} module is not found`}));
  }
}

export function* IPv6Saga() {
  yield* takeLatest(initApp, checkModule);
}
