/*
 * Joins the paging hook to the table view for one tab: the list's end asks for the next page,
 * retry repeats the failed one.
 */
import {ContentMetadataTable} from './ContentMetadataTable';
import {useMetadataTable} from './useMetadataTable';

export const ContentMetadataTableContainer = ({tabId}: {tabId: number}) => {
  const {table, isLoading, loadNext, retry} = useMetadataTable(tabId);
  return (
    <ContentMetadataTable
      selectedMetadata={table}
      isLoading={isLoading}
      onScrollToEnd={loadNext}
      onRetry={retry}
    />
  );
};
