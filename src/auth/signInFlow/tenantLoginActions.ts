import {createAction} from '@reduxjs/toolkit';

/** A tenant login has really begun. A request that comes while one runs, or while signed in, is dropped. */
export const tenantLoginStarted = createAction('[LOGIN]TENANT_LOGIN_STARTED');
