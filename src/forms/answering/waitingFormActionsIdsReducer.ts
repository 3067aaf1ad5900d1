import {createReducer, isAnyOf} from '@reduxjs/toolkit';
import {setOnlineModeSuccess} from '@/core/actions/appActions';
import {addWaitingFormAction, removeWaitingFormAction} from '@/core/actions/formActions';
import {closeSessionRequest, openSession, resetCurrentContent} from '@/core/actions/sessionActions';

const noneWaits: number[] = [];

/** The buttons of forms whose outside service hasn't answered yet. */
export const waitingFormActionsIdsReducer = createReducer(noneWaits, builder => {
  builder
    .addCase(addWaitingFormAction, (ids, {payload}) => {
      ids.push(payload);
    })
    .addCase(removeWaitingFormAction, (ids, {payload}) => ids.filter(id => id !== payload))
    // The hub doesn't repeat a reply that came while this phone was away.
    .addMatcher(
      isAnyOf(openSession, closeSessionRequest, resetCurrentContent, setOnlineModeSuccess),
      () => noneWaits,
    );
});
