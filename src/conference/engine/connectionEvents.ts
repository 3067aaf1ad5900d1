import {eventChannel} from 'redux-saga';
import * as conference from '@/core/actions/conferenceActions';
import type {ConferencingLibrary, JitsiConnection} from '@/platform/conferencing/types';

type ConnectionAction = ReturnType<
  | typeof conference.jitsiConnectionEstablished
  | typeof conference.jitsiConnectionFailed
  | typeof conference.jitsiConnectionDisconnected
>;

/** What the library tells of a connection, as actions. Closed, it listens no more. */
export const createConnectionEventChannel = (
  connection: JitsiConnection,
  {connection: names}: ConferencingLibrary['events'],
) =>
  eventChannel<ConnectionAction>(emit => {
    const listeners = {
      [names.CONNECTION_ESTABLISHED]: () =>
        emit(conference.jitsiConnectionEstablished({connection})),
      [names.CONNECTION_FAILED]: (code?: string) => emit(conference.jitsiConnectionFailed({code})),
      [names.CONNECTION_DISCONNECTED]: () => emit(conference.jitsiConnectionDisconnected()),
    };
    for (const [name, listener] of Object.entries(listeners)) {
      connection.addEventListener(name, listener);
    }
    return () => {
      for (const [name, listener] of Object.entries(listeners)) {
        connection.removeEventListener(name, listener);
      }
    };
  });
