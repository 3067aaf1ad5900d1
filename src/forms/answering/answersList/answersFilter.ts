import {StatusType} from '@/core/records/form';

/** One choice of a filter. Id null stands for all there are. */
export type FilterOption = {id: number | null; name: string};
export type StatusOption = FilterOption & {extraData: number[]};

export type AnswersFilter = {
  user: FilterOption;
  form: FilterOption;
  /** In the order in which the user ticked them. */
  statuses: StatusOption[];
};

export const defaultFilterOption: FilterOption = {id: null, name: 'All'};

export const statusesFilterOntions: StatusOption[] = [
  {
    id: 1,
    name: 'Approved',
    extraData: [StatusType.Approved, StatusType.ApprovedByAI, StatusType.ApprovedByReviewer],
  },
  {
    id: 2,
    name: 'Rejected',
    extraData: [StatusType.Rejected, StatusType.RejectedByAI, StatusType.RejectedByReviewer],
  },
  {id: 3, name: 'Submitted', extraData: [StatusType.Pending]},
];

export const defaultAnswersFilter: AnswersFilter = {
  user: defaultFilterOption,
  form: defaultFilterOption,
  statuses: statusesFilterOntions,
};

/** What is asked of the service. Without any status it tells answers of all. */
export const getFilterQuery = ({user, form, statuses}: AnswersFilter) => ({
  userId: user.id,
  formId: form.id,
  statuses: statuses.flatMap(({extraData}) => extraData),
});
