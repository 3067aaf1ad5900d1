/*
 * Creates the shared services on first import and hands them to each other through their
 * constructors. Configuration comes first, sign-in builds on it, and the API client needs both.
 * The order of the lines matters: a const can't be read before its own line has run.
 */
import {ApiService} from './api/ApiService';
import {IdentityUserService} from './api/IdentityUserService';
import {UserService} from './api/UserService';
import {AuthService} from './auth/AuthService';
import {ConfigService} from './config/ConfigService';
import {SignalR} from './hub/SignalR';
import {SignalRHttpClient} from './hub/SignalRHttpClient';
import {configStorage, identityStorage} from './storage/storages';

// The only one of each in a run. They do nothing before they are called.
export const configService = new ConfigService(configStorage);
export const authService = new AuthService(configService, identityStorage);
export const apiService = new ApiService(configService, authService);
export const identityUserService = new IdentityUserService(apiService);
export const userService = new UserService(apiService);
/**
 * Shares configService and authService with apiService, so that the hub and the requests use the
 * same instances.
 */
export const signalR = new SignalR(new SignalRHttpClient(), configService, authService);
