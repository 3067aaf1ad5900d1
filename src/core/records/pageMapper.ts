import {readMoment} from '@/core/helpers/dates';
import {isSecureAddress} from '@/core/isSecureAddress';
import {ContentType, videoTypes} from './mediaTypes';
import type {ContentPage, PageTypeIcon, ServerPage} from './page';

const iconNames: Record<number, string> = {
  [ContentType.WebPage]: 'web',
  [ContentType.VideoByUrl]: 'web',
  ...Object.fromEntries(videoTypes.map(type => [type, 'play'])),
  [ContentType.ThreeDView]: 'rotate-3d-variant',
  [ContentType.File]: 'file-download',
  [ContentType.DocumentDocs]: 'file-word',
  [ContentType.DocumentPPT]: 'file-powerpoint',
  [ContentType.DocumentsXLS]: 'file-excel',
  [ContentType.AutodeskFile]: 'semantic-web',
  [ContentType.PointCloud]: 'cube-outline',
};

/** What stands for a kind of page; null for those that their picture shows. */
export const getPageTypeIcon = (contentType: number): PageTypeIcon | null => {
  const name = iconNames[contentType];
  return name ? {type: 'material-community', name} : null;
};

/** The address of a picture, or null for one that can't be shown. */
export const normalizeUrl = (address?: string | null) => {
  const trimmed = address?.trim();
  return isSecureAddress(trimmed) ? trimmed : null;
};

/** Only films have both an icon and a picture. */
export const getThumbnailUrl = (contentType: number, address?: string | null) =>
  videoTypes.includes(contentType) || !getPageTypeIcon(contentType) ? normalizeUrl(address) : null;

/** A time without a zone is the service's, which is UTC. What is no time stays as it came. */
export const toUtcTime = (time: string) => readMoment(time)?.toISOString() ?? time;

export const pageMapper = (page: ServerPage): ContentPage => ({
  pageId: page.Id,
  name: page.Name,
  order: page.Order,
  createdOn: toUtcTime(page.CreatedOn),
  thumbnailUrl: getThumbnailUrl(page.ContentType, page.ThumbnailUrl),
  contentType: page.ContentType,
  assetType: null,
  isVideo: videoTypes.includes(page.ContentType),
  owner: {ownerId: page.Owner.Id, name: page.Owner.Name, avatarUrl: page.Owner.AvatarUrl},
  pdfPageIndex: page.PdfPageIndex,
  pdfURL: page.PdfURL,
  pdfURLOrigin: page.PdfURL?.split('?')[0],
  folderId: page.FolderId ?? null,
  pageTypeIcon: getPageTypeIcon(page.ContentType),
  pageVideoRestoreRequested: Boolean(page.PageVideoRestoreRequested),
});

export const pageListMapper = (pages: ServerPage[]) => pages.map(pageMapper);
