import {writeDay} from '@/core/helpers/dates';
import type {PageTypeIcon} from '@/core/records/page';
import {getPageTypeIcon, getThumbnailUrl} from '@/core/records/pageMapper';

/** A page as the reports of all sessions list it. */
export type ServerMediaPage = {
  PageId: number;
  PageName?: string | null;
  PageCreatedOn: string;
  PageThumbnailUrl?: string | null;
  PageContentType: number;
  ContentId: number;
  /** The name of the session. */
  ContentDescription?: string | null;
};

export type MediaPage = {
  pageId: number;
  name: string;
  /** On which it was created, as the list says it. */
  day: string;
  thumbnailUrl: string | null;
  pageTypeIcon: PageTypeIcon | null;
  contentId: number;
  contentDescription: string;
};

export const mediaPageMapper = (page: ServerMediaPage): MediaPage => ({
  pageId: page.PageId,
  name: page.PageName ?? '',
  day: writeDay(page.PageCreatedOn),
  thumbnailUrl: getThumbnailUrl(page.PageContentType, page.PageThumbnailUrl),
  pageTypeIcon: getPageTypeIcon(page.PageContentType),
  contentId: page.ContentId,
  contentDescription: page.ContentDescription ?? '',
});

/** The pages with each day's name above its first one. */
export const withDays = (pages: MediaPage[]): (string | MediaPage)[] =>
  pages.flatMap((page, index) => (page.day === pages[index - 1]?.day ? page : [page.day, page]));
