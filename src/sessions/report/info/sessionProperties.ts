/*
 * Turns a mapped session into the label and value pairs of the details screen. They form an array
 * and not an object, because "Submitted" occurs twice, first with pendingPercent and later with
 * pending; an object would keep just one of them.
 */
import type {TenantSession} from '../tenantSession';

/**
 * null and undefined stand for a value that the row didn't have and pass through as they are.
 */
type Value = string | number | null | undefined;

/**
 * Tests for null and undefined alone, so 0 becomes "0%", while a missing value stays missing
 * instead of reading "undefined%".
 */
const percent = (value: Value) => (value === null || value === undefined ? value : `${value}%`);

/** What the report tells of a session, in the order of the screen. */
export const getProperties = (
  session: TenantSession,
  isOriginalTenantShown: boolean,
): [label: string, value: Value][] => [
  ['Title', session.title],
  ['Session Details', session.sessionDetails.join(' ')],
  ['Owner', session.owner],
  ['Generic ID', session.genericId || '-'],
  ['Created On', session.createdOn],
  ['Last Activity', session.lastActivity],
  ['Session Status', session.sessionStatusName],
  ['Review Status', session.reviewStatusName],
  ...(isOriginalTenantShown ? [['Sent From', session.sentFromTenant] as [string, Value]] : []),
  ['Review From', session.reviewFromTenant],
  ['Review To', session.reviewToTenant],
  ['Reviewer', session.reviewer],
  ['Total', session.total],
  ['Coverage', percent(session.completedPercent)],
  ['Approved', percent(session.approvedPercent)],
  ['Rejected', percent(session.rejectedPercent)],
  ['Submitted', percent(session.pendingPercent)],
  ['Approved by Owner', session.approved],
  ['Rejected by Owner', session.rejected],
  ['Approved by Reviewer', session.approvedByReviewer],
  ['Rejected by Reviewer', session.rejectedByReviewer],
  ['Approved by AI', session.approvedByAI],
  ['Rejected by AI', session.rejectedByAI],
  ['Submitted', session.pending],
  ['No Action', session.noAction],
  ['Pages', session.pages],
  ['Videos', session.videos],
  ['Images', session.images],
  ['Length', session.length],
  ['Days Active', session.daysActive],
];
