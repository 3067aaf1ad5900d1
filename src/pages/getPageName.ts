import type {SessionPage} from '@/core/records/page';

/** A page without a name goes by that of whoever made it. */
export const getPageName = ({name, owner}: Pick<SessionPage, 'name' | 'owner'>) =>
  name || owner.name;
