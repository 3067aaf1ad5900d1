import {StatusType} from '@/core/records/form';

/** The groups by which the user chooses questions. The texts are what the user reads. */
export const FilteringStatusTypes = {
  NoAction: 'No Action',
  Submitted: 'Submitted',
  Approved: 'Approved',
  Rejected: 'Rejected',
  ApprovedByAI: 'Approved By AI',
  RejectedByAI: 'Rejected By AI',
} as const;

export const allQuestionGroups: string[] = Object.values(FilteringStatusTypes);

export const FilteringStatusesMap: Record<string, number[]> = {
  [FilteringStatusTypes.NoAction]: [StatusType.Empty, StatusType.NotSaved],
  [FilteringStatusTypes.Submitted]: [StatusType.Pending],
  [FilteringStatusTypes.Approved]: [StatusType.Approved, StatusType.ApprovedByReviewer],
  [FilteringStatusTypes.Rejected]: [StatusType.Rejected, StatusType.RejectedByReviewer],
  [FilteringStatusTypes.ApprovedByAI]: [StatusType.ApprovedByAI],
  [FilteringStatusTypes.RejectedByAI]: [StatusType.RejectedByAI],
};

export const filteredQuestionsStatusesMapper = (groups: readonly string[]) =>
  groups.flatMap(group => FilteringStatusesMap[group] ?? []);
