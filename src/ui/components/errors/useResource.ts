import {useCallback, useEffect, useState} from 'react';
import {useLatest} from '@/ui/hooks/useLatest';
import {createResource, type Resource} from './createResource';

const stillToCome = new Promise<never>(() => {});

/**
 * Loads once the screen stands, and again at each `reload`. Not while it is first drawn: React
 * throws away a drawing that waits, and each new one would ask the service again.
 *
 * `key` names what is loaded, such as an id: another one loads anew.
 */
export const useResource = <Data>(load: () => Promise<Data>, key?: string | number) => {
  const latest = useLatest(load);
  const [resource, setResource] = useState<Resource<Data>>(() => createResource(stillToCome));
  const reload = useCallback(() => setResource(createResource(latest.current())), [latest]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another resource
  useEffect(reload, [reload, key]);
  return {resource, reload};
};
