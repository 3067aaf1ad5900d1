import {useState} from 'react';
import {createResource, type Resource} from '@/ui/components/errors/createResource';

export type RemoteList<Item> = {resource: Resource<Item[]>; reload: () => void};

/** Starts loading when the screen opens; the list that reads it waits. */
export const useRemoteList = <Item>(load: () => Promise<Item[]>): RemoteList<Item> => {
  const [resource, setResource] = useState(() => createResource(load()));
  return {resource, reload: () => setResource(createResource(load()))};
};
