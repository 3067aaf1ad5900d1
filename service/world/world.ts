import type {Blob} from '../blobs/blobs';
import {createAccounts} from './accounts';
import {type Calendars, createCalendars} from './calendars';
import {type Chats, createChats} from './chats';
import {createFolders} from './folders';
import {createForms, type FormPrototype, type Forms} from './forms';
import {createInvitations} from './invitations';
import {createMeasurements} from './measurements';
import {createMedia, type Media} from './media';
import {createNamingForms} from './namingForms';
import {createNotifications, type Notification} from './notifications';
import {createAcceptedPolicies, createPolicies} from './policies';
import {createSessions} from './sessions';
import {createTenants} from './tenants';
import {createTracking, type Tracking} from './tracking';
import {createTraining, type Training} from './training';
import type {
  Account,
  Invitation,
  Measurement,
  Policy,
  SentMessage,
  Session,
  SessionsFolder,
  Tenant,
} from './types';
import {createWorkspace, type Workspace} from './workspace';

/** Everything the service knows, in memory. A feature adds its records here, with a seed of its own. */
export type World = {
  accounts: Account[];
  tenants: Tenant[];
  invitations: Invitation[];
  /** Mails and text messages that would leave the house. */
  sentMessages: SentMessage[];
  sessions: Session[];
  folders: SessionsFolder[];
  /** What lies in the sessions: pages, forms, messages, and who has checked in where. */
  media: Media;
  forms: Forms;
  /** Their answers name new sessions. A tenant's first one comes by itself, answers attach the others. */
  namingForms: FormPrototype[];
  chats: Chats;
  calendars: Calendars;
  tracking: Tracking;
  workspace: Workspace;
  policies: Policy[];
  /** The policies that each user has agreed to. */
  acceptedPolicies: Map<number, Set<number>>;
  measurements: Measurement[];
  notifications: Notification[];
  training: Training;
  /** Files that were sent here and are handed out again, by their path. */
  files: Map<string, {type: string; content: Buffer}>;
  /** Uploaded files, by the path of their address. */
  blobs: Map<string, Blob>;
  /** The number for a new record, never given out twice. */
  nextId(): number;
};

export const createWorld = (address: string): World => {
  let lastId = 10_000;
  const accounts = createAccounts();
  const policies = createPolicies();
  return {
    accounts,
    tenants: createTenants(address),
    invitations: createInvitations(),
    sentMessages: [],
    sessions: createSessions(),
    folders: createFolders(),
    media: createMedia(),
    forms: createForms(),
    namingForms: createNamingForms(),
    chats: createChats(),
    calendars: createCalendars(),
    tracking: createTracking(),
    workspace: createWorkspace(),
    policies,
    acceptedPolicies: createAcceptedPolicies(accounts, policies),
    measurements: createMeasurements(),
    notifications: createNotifications(),
    training: createTraining(),
    files: new Map(),
    blobs: new Map(),
    nextId: () => ++lastId,
  };
};
