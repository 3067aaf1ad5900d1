import {signedInCaller} from '../service/testing/caller';
import type {Found} from './compare';
import type {Person} from './inspector';
import {readNameOf} from './phone/photo';

type Page = {Id: number; Owner: {Id: number}};
type Asset = {Url: string; Latitude: number | null};

/** Every photo that the service holds, with the session and the name under which it lies there. */
export const findPages = async (address: string, people: Person[]) => {
  const found: Found[] = [];
  const seen = new Set<number>();
  for (const {accountId, tenant, sessions} of people) {
    const call = await signedInCaller(address, accountId, tenant);
    for (const contentId of sessions) {
      const pages: Page[] = (await call(`/api/pages/bycontent/${contentId}`)).json();
      for (const {Id, Owner} of pages.filter(page => !seen.has(page.Id))) {
        seen.add(Id);
        const {Assets = []}: {Assets?: Asset[]} = (await call(`/api/pages/${Id}`)).json();
        const file = Assets[0]?.Url.includes('/blobs/') ? await fetch(Assets[0].Url) : undefined;
        const name = file && readNameOf(Buffer.from(await file.arrayBuffer()));
        if (name) {
          found.push({contentId, ownerId: Owner.Id, name});
        }
      }
    }
  }
  return found;
};
