import {StatusType} from '@/core/records/form';

/** How an answer stands, for the eye and for the ear. */
export const getStatusText = (status?: number | null): string => {
  switch (status) {
    case StatusType.NotSaved:
      return 'Not Saved';
    case StatusType.Pending:
      return 'Submitted';
    case StatusType.Approved:
    case StatusType.ApprovedByAI:
    case StatusType.ApprovedByReviewer:
      return 'Approved';
    case StatusType.Rejected:
    case StatusType.RejectedByAI:
    case StatusType.RejectedByReviewer:
      return 'Rejected';
    case StatusType.Empty:
      return 'No action';
    default:
      return '';
  }
};
