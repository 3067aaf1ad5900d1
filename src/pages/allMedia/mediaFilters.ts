import {ContentType, videoTypes} from '@/core/records/mediaTypes';

/** The kinds of media by which the list can be narrowed, as its user reads them. */
export enum MediaFilter {
  Images = 'Images',
  Video = 'Video',
  Pdf = 'Pdf',
  WebPages = 'Web pages',
  Documents = 'Documents',
  ThreeDObjects = '3d objects',
}

export const allMediaFilters = Object.values(MediaFilter);

const contentTypes: Record<MediaFilter, number[]> = {
  [MediaFilter.Images]: [
    ContentType.Image,
    ContentType.Snapshot,
    ContentType.StructureModel,
    ContentType.LineDrawingImage,
    ContentType.DrawingBoard,
  ],
  [MediaFilter.Video]: videoTypes,
  [MediaFilter.Pdf]: [
    ContentType.Pdf,
    ContentType.AnalyticsReport,
    ContentType.LineDrawingPDF,
    ContentType.BentleyAnalyticsReportPdf,
  ],
  [MediaFilter.WebPages]: [ContentType.WebPage],
  [MediaFilter.Documents]: [
    ContentType.DocumentDocs,
    ContentType.DocumentPPT,
    ContentType.DocumentsXLS,
  ],
  [MediaFilter.ThreeDObjects]: [ContentType.AutodeskFile, ContentType.PointCloud],
};

/** What to ask the service for. All kinds together ask for everything, also for what is of no kind. */
export const getGroupedContentTypes = (filters: MediaFilter[]) =>
  filters.length === allMediaFilters.length ? [] : filters.flatMap(filter => contentTypes[filter]);
