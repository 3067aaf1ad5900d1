/** What a review of a session is for. */
export const ContentSharingType = {
  Shared: 0,
  Published: 1,
  ForReview: 2,
  ContentsMerging: 3,
  LinkedContentsMerging: 4,
  MergeForReview: 5,
  MergeReviewedData: 6,
} as const;

/**
 * These numbers are compared with `ReviewStatus`, so they have to match what the service sends.
 */
export const ServerReviewerStatus = {
  Pending: 0,
  Active: 1,
  ReworkRequested: 2,
  Completed: 3,
} as const;

export type ServerContentReview = {
  Id: number;
  ContentId: number;
  ContentFormsIds: number[];
  PagesIds: number[];
  ReviewerId: number;
  FormsIds: number[];
  Type: number;
  TargetContentId: number;
  FormAnswers?:
    | {Id: number; ContentFormId: number; FormControlId: number; FormTabsIds: number[]}[]
    | null;
  ReviewStatus: number;
};

/**
 * Tells which question of which form, under which tabs, was answered. The answer's value isn't
 * part of it.
 */
type ReviewedAnswer = {
  id: number;
  contentFormId: number;
  formControlId: number;
  formTabsIds: number[];
};

/** A reviewer looks at parts of a session. */
export type ContentReview = {
  id: number;
  contentId: number;
  contentFormsIds: number[];
  pagesIds: number[];
  reviewerId: number;
  formPrototypeIds: number[];
  /** One of `ContentSharingType`. */
  type: number;
  targetContentId: number;
  formAnswers?: ReviewedAnswer[];
  /** What is under review can't be changed meanwhile. */
  isReviewContentDisabled?: boolean;
};

/**
 * Pending (0) and Active (1) give true, ReworkRequested (2) and Completed (3) give false. Any
 * other code, such as 4, gives undefined, which keeps an unknown status apart from a known open
 * one.
 */
const isDisabledBy = (status: number) => {
  const {Pending, Active, ReworkRequested, Completed} = ServerReviewerStatus;
  if (status === Pending || status === Active) {
    return true;
  }
  return status === ReworkRequested || status === Completed ? false : undefined;
};

/**
 * The status itself isn't kept, only the flag drawn from it. `FormsIds` becomes
 * `formPrototypeIds`, the tenant's forms, as opposed to the session's own in `contentFormsIds`.
 * Null or absent `FormAnswers` become undefined, while an empty list stays a list.
 */
export const reviewMapper = (review: ServerContentReview): ContentReview => ({
  id: review.Id,
  contentId: review.ContentId,
  contentFormsIds: review.ContentFormsIds,
  pagesIds: review.PagesIds,
  reviewerId: review.ReviewerId,
  formPrototypeIds: review.FormsIds,
  type: review.Type,
  targetContentId: review.TargetContentId,
  formAnswers: review.FormAnswers?.map(answer => ({
    id: answer.Id,
    contentFormId: answer.ContentFormId,
    formControlId: answer.FormControlId,
    formTabsIds: answer.FormTabsIds,
  })),
  isReviewContentDisabled: isDisabledBy(review.ReviewStatus),
});

export const reviewsMapper = (reviews: ServerContentReview[]) => reviews.map(reviewMapper);
