import {put} from 'typed-redux-saga';
import {cleanExternalTrigger} from '@/core/actions/appActions';
import type {ExternalTrigger} from '@/core/records/externalTrigger';

/** Takes the user where a push or a link asks for. No kind leads anywhere yet: it is dropped. */
export function* externalTriggerHandler(_trigger?: ExternalTrigger | null) {
  yield* put(cleanExternalTrigger());
}
