/*
 * Describes the HTTP requests around forms as plain objects of method, address and parameters;
 * calling a builder sends nothing. The builders are grouped by purpose and spread into
 * `formsRequests`, the one table that is exported. `satisfies RequestBuilders` checks every group
 * against the common shape, yet keeps the exact parameter types for the callers. Ids that belong
 * in an address go through `apiPath`, all others into `params` or `data`, whose spelling follows
 * the endpoint and differs between them.
 */
import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import {timeLimits} from '@/core/api/timeLimits';
import type {AnswerQueueItem} from '@/core/records/answer';

type OfSession = {contentId: number};
/**
 * `contentFormId` names a form within a session, `formPrototypeId` the form that was attached to
 * it. Both are plain numbers, so the compiler doesn't notice when a caller swaps their values.
 */
type OfForm = {contentFormId: number};

/** How the user's list of forms can be sorted. */
export const SortingColumn = {ContentName: 1} as const;
export const SortingOrder = {Asc: 1, Desc: 2} as const;

type AnswersPage = {skip: number; take: number; userId: number | null; statuses: number[]};

/**
 * Gives each status an indexed key of its own: [2, 5] becomes `statuses[0]` = 2 and `statuses[1]`
 * = 5. An empty list adds no key at all, so the request then names no status. `userId` stays among
 * the parameters also when it is null.
 */
const answersPage = ({skip, take, userId, statuses}: AnswersPage) => ({
  skip,
  take,
  userId,
  ...Object.fromEntries(statuses.map((status, index) => [`statuses[${index}]`, status])),
});

/** What the phone keeps a copy of. */
const backupRequests = {
  // The session's id goes along twice, in the address and as a parameter.
  syncBackupFormsApiRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/contentform/getformsbycontentid/${contentId}`,
    params: {contentId},
  }),
  syncBackupFormStatusesApiRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/mobileforms/getcontentformsbycontentId/${contentId}`,
  }),
  /** With `lastUpdate` only what has changed since, deleted answers among them. */
  syncBackupFormAnswersApiRequest: ({
    contentId,
    userId,
    lastUpdate,
  }: OfSession & {userId: number; lastUpdate?: string | null}) => ({
    method: 'get',
    url: '/api/mobileforms/getcontentformsanswers',
    params: {contentId, userId, lastUpdated: lastUpdate},
  }),
  syncBackupFormQuestionStatusesApiRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/mobileforms/getcontentformsanswersstatuses/${contentId}`,
  }),
  // Here the id travels in the body, as `ContentId`, and not in the address.
  syncBackupFormCountersValuesApiRequest: ({contentId}: OfSession) => ({
    method: 'post',
    url: '/api/ai/getAiObjectsCount',
    data: {ContentId: contentId},
  }),
} satisfies RequestBuilders;

const attachRequests = {
  // The form is named by its prototype and the session; `contentFormId` plays no part in this
  // request.
  detachFormFromContentRequest: ({
    contentId,
    formPrototypeId,
  }: OfSession & {formPrototypeId: number}) => ({
    method: 'delete',
    url: apiPath`/api/contentform/detachFormFromContent/${contentId}/${formPrototypeId}`,
  }),
  attachFormToContentRequest: ({
    contentId,
    formPrototypeId,
  }: OfSession & {formPrototypeId: number}) => ({
    method: 'post',
    url: '/api/contentform/attachformtocontent',
    data: {ContentId: contentId, FormId: formPrototypeId},
  }),
  /** Some answers ask for a further form: the service attaches it. */
  checkConditionsRequest: (payload: OfSession & {userId: number}) => ({
    method: 'post',
    url: '/api/formanswers/conditions/check',
    data: payload,
  }),
  /** Without a folder: the forms of the main one. */
  getFormPrototypeListRequest: ({folderId}: {folderId?: number | null}) => ({
    method: 'get',
    url: folderId ? apiPath`/api/formFolders/formsInFolder/${folderId}` : '/api/forms',
  }),
  getFormPrototypeFoldersRequest: () => ({method: 'get', url: '/api/formFolders'}),
} satisfies RequestBuilders;

const answersRequests = {
  // Only the `answer` of a queue item is needed, and it becomes the body unchanged. What else the
  // queue notes about the item stays on the phone.
  addFormAnswerRequest: ({answer}: Pick<AnswerQueueItem, 'answer'>) => ({
    method: 'post',
    url: '/api/formanswers',
    data: answer,
  }),
  /** It has an effect, though it only asks: never send it ahead or twice. */
  confirmForm: ({contentFormId, timezoneOffset}: OfForm & {timezoneOffset: number}) => ({
    method: 'get',
    url: apiPath`/api/formanswers/confirmAnswers/${contentFormId}/${timezoneOffset}`,
    cache: 'no-store' as const,
  }),
  getDeletedUserIdsWIthAnswersRequest: ({contentId}: OfSession) => ({
    url: apiPath`/api/contentform/answers/${contentId}/deletedUserIds`,
  }),
  // The rest parameter gathers `skip`, `take`, `userId` and `statuses`, so that `answersPage` can
  // flatten them. A further field in the argument would land in `page` and be dropped there
  // without a word.
  getFormAnswersByQuestionControlRequest: ({
    controlId,
    contentFormId,
    ...page
  }: OfForm & {controlId: number} & AnswersPage) => ({
    method: 'get',
    url: apiPath`/api/formanswers/byformquestion/${contentFormId}/${controlId}`,
    params: answersPage(page),
  }),
  // `formId` and the keys of `answersPage` share one object. None of them has the same name, so
  // the spread overwrites nothing.
  getFormAnswersByPageRequest: ({
    pageId,
    formId,
    ...page
  }: {pageId: number; formId: number | null} & AnswersPage) => ({
    method: 'get',
    url: apiPath`/api/formanswers/bypage/${pageId}`,
    params: {formId, ...answersPage(page)},
  }),
  // Asks by form, control and user together. `formTabsIds` may be left out and is then `undefined`
  // in the body's object.
  getPagesWithFormAnswersRequest: ({
    contentFormId,
    controlId,
    userId,
    formTabsIds,
  }: OfForm & {controlId: number; userId: number; formTabsIds?: number[]}) => ({
    method: 'post',
    url: '/api/formanswers/getPagesWithFormControlAnswers',
    data: {
      ContentFormId: contentFormId,
      FormControlId: controlId,
      UserId: userId,
      FormTabsIds: formTabsIds,
    },
  }),
} satisfies RequestBuilders;

const recordsRequests = {
  getFormRecordsRequest: ({contentFormId}: OfForm) => ({
    method: 'get',
    url: apiPath`/api/contentform/getformbycontentformid/${contentFormId}`,
  }),
  // The prototype's id is sent under the name `formId`, as in the service's own records, where
  // `FormId` means the prototype too.
  getFormSettingsRequest: ({
    contentId,
    formPrototypeId,
  }: OfSession & {formPrototypeId: number}) => ({
    method: 'get',
    url: '/api/contentform/getcontentform',
    params: {contentId, formId: formPrototypeId},
  }),
  createFormRecordRequest: (payload: OfForm & {userId: number; type: number}) => ({
    method: 'post',
    url: '/api/contentformrecord/create',
    data: payload,
  }),
  // Takes the bare number, unlike the other builders here that have a parameter, which take an
  // object.
  deleteFormRecordRequest: (recordId: number) => ({
    method: 'delete',
    url: apiPath`/api/contentformrecord/remove/${recordId}`,
  }),
  // `formRecordId` is sent as `recordId`; `formTabs` is handed on as an array, not flattened as
  // the statuses are in `answersPage`.
  getAnswersByFormRecordRequest: ({
    formRecordId,
    formTabs,
  }: {
    formRecordId: number;
    formTabs: number[];
  }) => ({
    method: 'get',
    url: '/api/formanswers/getAnswersByRecord',
    params: {recordId: formRecordId, formTabs},
  }),
  getAiCounterInfoByFormRecordRequest: ({
    contentId,
    formRecordId,
  }: OfSession & {formRecordId: number}) => ({
    method: 'post',
    url: '/api/ai/getAiCounterInfoByFormRecord',
    data: {contentId, formRecordId},
  }),
} satisfies RequestBuilders;

/** The user's forms in all sessions. */
const ownFormsRequests = {
  getContentFormCountRequest: () => ({method: 'get', url: '/api/contentform/byuser/count'}),
  // Each default steps in when its field is `undefined`, not when it is `null`. `{pageNumber: 2}`
  // thus asks for the second page of 25, by name and ascending. The object itself is required:
  // without an argument the destructuring throws.
  getContentFormListRequest: ({
    sortingColumn = SortingColumn.ContentName,
    sotingOrder = SortingOrder.Asc,
    searchQuery = '',
    pageNumber = 1,
    pageSize = 25,
  }: {
    sortingColumn?: number;
    sotingOrder?: number;
    searchQuery?: string;
    pageNumber?: number;
    pageSize?: number;
  }) => ({
    method: 'post',
    url: '/api/contentform/byuser',
    data: {
      Sorting: {Column: sortingColumn, Order: sotingOrder},
      Filtering: {SearchQuery: searchQuery},
      PageNumber: pageNumber,
      PageSize: pageSize,
    },
  }),
} satisfies RequestBuilders;

/**
 * With a spread the later group wins, so a name used in two groups would silently replace the
 * earlier builder. Keep the names unique across all groups.
 */
export const formsRequests = {
  ...backupRequests,
  ...attachRequests,
  ...answersRequests,
  ...recordsRequests,
  ...ownFormsRequests,
  /** Calls an outside service, whose reply comes over the hub. Never send it ahead or twice. */
  formActionRequest: ({contentId, actionId}: OfSession & {actionId: number}) => ({
    method: 'get',
    url: apiPath`/api/formActions/callExternalApi/${actionId}/${contentId}`,
    cache: 'no-store' as const,
    timeLimit: timeLimits.outsideWork,
  }),
} satisfies RequestBuilders;
