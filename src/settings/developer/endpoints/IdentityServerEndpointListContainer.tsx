/*
 * Lists the built-in identity server addresses ahead of the remotely loaded ones and passes on
 * just the address of the pressed row.
 */
import type {Resource} from '@/ui/components/errors';
import {SettingRow} from '../SettingRow';
import {AUTH_URLS, type NamedEndpoint} from './endpoints';
import {RemoteListBoundary} from './RemoteListBoundary';

type IdentityServerEndpointListProps = {
  remoteList: {resource: Resource<NamedEndpoint[]>; reload: () => void};
  onChange: (address: string) => void;
};

/**
 * Both lists are joined in one expression, so if read throws, the built-in rows are not drawn
 * either. The boundary around this component handles that, and its retry calls reload.
 */
const IdentityServerEndpointList = ({remoteList, onChange}: IdentityServerEndpointListProps) =>
  [...AUTH_URLS, ...remoteList.resource.read()].map(({name, value}) => (
    <SettingRow
      key={`${name} ${value}`}
      title={name}
      value={value}
      onPress={() => onChange(value)}
    />
  ));

export const IdentityServerEndpointListContainer = (props: IdentityServerEndpointListProps) => (
  <RemoteListBoundary
    errorMessage="Cannot load IdentityServer endpoints. Please try later."
    onRetry={props.remoteList.reload}
  >
    <IdentityServerEndpointList {...props} />
  </RemoteListBoundary>
);
