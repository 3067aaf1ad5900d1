import {put, takeEvery} from 'typed-redux-saga';
import {setDefaultJitsiConfig} from '@/core/actions/appActions';
import {getJitsiConfigSuccess} from '@/core/actions/loginActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {guarded} from '@/core/store/workflows';
import {getJitsiConnectionOptions} from './jitsiConnectionOptions';

/** How the video bridge knows the service that its callers come from. */
const BRIDGE_APP_ID = process.env.EXPO_PUBLIC_BRIDGE_APP_ID || 'quillora.example';

/** A bridge set by a developer comes before the one that the service names. */
function* onGetJitsiConfigSuccess({payload}: ReturnType<typeof getJitsiConfigSuccess>) {
  const serverConfig = payload.response.data;
  const domain = getGlobalConfig()?.webrtcDomain || serverConfig.hosts?.domain || '';
  const config = {
    ...serverConfig,
    ...getJitsiConnectionOptions(domain),
    applicationName: getGlobalConfig()?.appName,
    appId: BRIDGE_APP_ID,
  };
  yield* put(setDefaultJitsiConfig({config}));
}

export function* defaultJitsiConfigSaga() {
  yield* takeEvery(getJitsiConfigSuccess, guarded(onGetJitsiConfigSuccess));
}
