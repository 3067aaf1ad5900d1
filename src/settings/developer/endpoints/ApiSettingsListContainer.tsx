/*
 * Lists the built-in API endpoints followed by the remotely loaded ones and reports the pressed
 * one as a whole.
 */
import type {Resource} from '@/ui/components/errors';
import {SettingRow} from '../SettingRow';
import {API_LOCAL_LIST, type ApiEndpoint} from './endpoints';
import {RemoteListBoundary} from './RemoteListBoundary';

type ApiSettingsListProps = {
  remoteList: {resource: Resource<ApiEndpoint[]>; reload: () => void};
  onSelect: (endpoint: ApiEndpoint) => void;
};

/**
 * The resource is read while this component renders, so it must stay a child of
 * RemoteListBoundary; reading in the container would happen outside the boundary. Name and path
 * together form the key.
 */
const ApiSettingsList = ({remoteList, onSelect}: ApiSettingsListProps) =>
  [...API_LOCAL_LIST, ...remoteList.resource.read()].map(endpoint => (
    <SettingRow
      key={`${endpoint.name} ${endpoint.apiPath}`}
      title={endpoint.name}
      value={endpoint.apiPath}
      onPress={() => onSelect(endpoint)}
    />
  ));

export const ApiSettingsListContainer = (props: ApiSettingsListProps) => (
  <RemoteListBoundary
    errorMessage="Cannot load api info. Please try later."
    onRetry={props.remoteList.reload}
  >
    <ApiSettingsList {...props} />
  </RemoteListBoundary>
);
