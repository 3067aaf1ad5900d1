/** How far the review of a session has come. */
export enum SessionReviewStatus {
  NotStarted = 0,
  ReadyForReview = 1,
  InReview = 2,
  SessionFeedbackSent = 3,
  Complete = 4,
}
