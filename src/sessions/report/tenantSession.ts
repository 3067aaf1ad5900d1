/*
 * Translates the service's rows into the session objects that the report works with.
 * tenantSessionMapper renames the fields, joins the owner's parts and replaces the status numbers
 * with names; most other values pass through unchanged. TenantSession is derived from what the
 * mapper returns, so a field added there is known to the screens without a second declaration.
 */
import {SessionReviewStatus} from '@/core/records/sessionReviewStatus';

/** How a session stands, in the service's reports. */
export enum TenantSessionStatus {
  /**
   * The numbers are those the service sends and is asked with, so they must keep their values.
   */
  NotStarted = 0,
  Live = 1,
  InProgress = 2,
  Published = 3,
  Shared = 4,
  CallEnded = 5,
  CheckedIn = 6,
  CheckedOut = 7,
  CopiedReview = 8,
}

/**
 * Keyed by plain numbers, so the compiler doesn't notice a missing entry: a new status without a
 * name here shows as a dash.
 */
const statusNames: Record<number, string> = {
  [TenantSessionStatus.NotStarted]: 'Not Started',
  [TenantSessionStatus.Live]: 'Live',
  [TenantSessionStatus.InProgress]: 'In Progress',
  [TenantSessionStatus.Published]: 'Published',
  [TenantSessionStatus.Shared]: 'Shared',
  [TenantSessionStatus.CallEnded]: 'Call Ended',
  [TenantSessionStatus.CheckedIn]: 'Checked-in',
  [TenantSessionStatus.CheckedOut]: 'Checked-out',
  [TenantSessionStatus.CopiedReview]: 'Copied Review',
};

const reviewStatusNames: Record<number, string> = {
  [SessionReviewStatus.NotStarted]: 'Not Started',
  [SessionReviewStatus.ReadyForReview]: 'Ready for Review',
  [SessionReviewStatus.InReview]: 'In Review',
  [SessionReviewStatus.SessionFeedbackSent]: 'Feedback Sent',
  [SessionReviewStatus.Complete]: 'Complete',
};

/**
 * null and undefined are looked up as -1, which the table lacks, and end as a dash like an unknown
 * number: 3 gives "Published", 9 gives "-". NotStarted is 0 and survives the ??, where || would
 * turn it into -1.
 */
export const getTenantSessionStatusName = (status?: number | null): string =>
  statusNames[status ?? -1] ?? '-';
export const getSessionReviewStatusName = (status?: number | null): string =>
  reviewStatusNames[status ?? -1] ?? '-';

/** Numbers and dates come ready to be shown. */
type Shown = string | number | null;

export type ServerTenantSession = {
  ContentId: number;
  /**
   * Compared with the stored tenant to decide whether the details offer any action.
   */
  TenantId: number;
  Title: string;
  /**
   * Joined with spaces, so ['Ann', 'Berger'] becomes "Ann Berger". The mapper doesn't check it and
   * throws on null.
   */
  Owner: string[];
  /**
   * When absent it becomes an empty array, which getProperties can join without a check.
   */
  SessionDetails?: string[] | null;
  GenericId?: Shown;
  CreatedOn: Shown;
  LastActivity: Shown;
  SessionStatus?: number | null;
  ReviewStatus?: number | null;
  SentFromTenant: Shown;
  ReviewFromTenant: Shown;
  ReviewToTenant: Shown;
  Reviewer: Shown;
  Total: Shown;
  /**
   * Carries no percent sign; getProperties adds it to this and the three percentages below.
   */
  CompletedPercent: Shown;
  ApprovedPercent: Shown;
  RejectedPercent: Shown;
  PendingPercent: Shown;
  Approved: Shown;
  Rejected: Shown;
  ApprovedByReviewer: Shown;
  RejectedByReviewer: Shown;
  ApprovedByAI: Shown;
  RejectedByAI: Shown;
  Pending: Shown;
  NoAction: Shown;
  Pages: Shown;
  Videos: Shown;
  Images: Shown;
  Length: Shown;
  DaysActive: Shown;
};

/** One session of the tenant, whoever takes part in it. */
export type TenantSession = ReturnType<typeof tenantSessionMapper>;

/**
 * From here on a session has status names and no longer the numbers. A field of the row that isn't
 * copied here is lost to the screens.
 */
export const tenantSessionMapper = (row: ServerTenantSession) => ({
  contentId: row.ContentId,
  tenantId: row.TenantId,
  title: row.Title,
  owner: row.Owner.join(' '),
  sessionDetails: row.SessionDetails ?? [],
  genericId: row.GenericId,
  createdOn: row.CreatedOn,
  lastActivity: row.LastActivity,
  sessionStatusName: getTenantSessionStatusName(row.SessionStatus),
  reviewStatusName: getSessionReviewStatusName(row.ReviewStatus),
  sentFromTenant: row.SentFromTenant,
  reviewFromTenant: row.ReviewFromTenant,
  reviewToTenant: row.ReviewToTenant,
  reviewer: row.Reviewer,
  total: row.Total,
  completedPercent: row.CompletedPercent,
  approvedPercent: row.ApprovedPercent,
  rejectedPercent: row.RejectedPercent,
  pendingPercent: row.PendingPercent,
  approved: row.Approved,
  rejected: row.Rejected,
  approvedByReviewer: row.ApprovedByReviewer,
  rejectedByReviewer: row.RejectedByReviewer,
  approvedByAI: row.ApprovedByAI,
  rejectedByAI: row.RejectedByAI,
  pending: row.Pending,
  noAction: row.NoAction,
  pages: row.Pages,
  videos: row.Videos,
  images: row.Images,
  length: row.Length,
  daysActive: row.DaysActive,
});
