import {useCallback, useEffect, useState} from 'react';
import {createResource, type Resource} from './createResource';

const stillToCome = new Promise<never>(() => {});

/**
 * Loads once the screen stands, and again at each `reload`. Not while it is first drawn: React
 * throws away a drawing that waits, and each new one would ask the service again.
 */
export const useResource = <Data>(load: () => Promise<Data>) => {
  const [resource, setResource] = useState<Resource<Data>>(() => createResource(stillToCome));
  const reload = useCallback(() => setResource(createResource(load())), [load]);
  useEffect(reload, [reload]);
  return {resource, reload};
};
