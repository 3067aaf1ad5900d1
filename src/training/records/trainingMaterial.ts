/** What an article is written in. */
export const TrainingMaterialContentType = {Html: 1, Pdf: 2} as const;

/** An article as the service sends it. */
export type ServerTrainingMaterial = {
  Id: number;
  Name: string;
  LastUpdatedByUserId: number;
  CreatedOn: string;
  UpdatedOn: string;
  Content?: {Content?: string | null; Type?: number} | null;
  Status: number;
  ReadScope: number;
};

/** An article that belongs to a session, as the service sends it to one of the session's users. */
export type ServerContentTrainingMaterial = {
  Id: number;
  ContentId: number;
  ContentName?: string | null;
  TrainingMaterial?: Pick<ServerTrainingMaterial, 'Id' | 'Name' | 'Status' | 'UpdatedOn'> | null;
  CreatedOn: string;
  Read: boolean;
  ReadOn: string | null;
};

export type TrainingMaterial = {
  id: number;
  name: string;
  lastUpdatedByUserId: number;
  createdOn: string;
  updatedOn: string;
  /** The text itself, or where a PDF lies. */
  content: string;
  /** A code of `TrainingMaterialContentType`; others are of a newer service. */
  contentType?: number;
  status: number;
  readScope: number;
};

/** A row of a list, and what an article is opened by. */
export type TrainingMaterialPreview = {
  /** The place of the article in its session, which knows who has read it. */
  contentTrainingMaterialId?: number;
  contentId?: number;
  contentName?: string | null;
  trainingMaterialId?: number;
  trainingMaterialName?: string;
  trainingMaterialStatus?: number;
  trainingMaterialUpdatedOn?: string;
  createdOn: string;
  isRead: boolean;
  readOn?: string | null;
};

export const trainingMaterialMapper = (material: ServerTrainingMaterial): TrainingMaterial => ({
  id: material.Id,
  name: material.Name,
  lastUpdatedByUserId: material.LastUpdatedByUserId,
  createdOn: material.CreatedOn,
  updatedOn: material.UpdatedOn,
  content: material.Content?.Content ?? '',
  contentType: material.Content?.Type,
  status: material.Status,
  readScope: material.ReadScope,
});

export const trainingMaterialPreviewMapper = (
  material: ServerContentTrainingMaterial,
): TrainingMaterialPreview => ({
  contentTrainingMaterialId: material.Id,
  contentId: material.ContentId,
  contentName: material.ContentName,
  trainingMaterialId: material.TrainingMaterial?.Id,
  trainingMaterialName: material.TrainingMaterial?.Name,
  trainingMaterialStatus: material.TrainingMaterial?.Status,
  trainingMaterialUpdatedOn: material.TrainingMaterial?.UpdatedOn,
  createdOn: material.CreatedOn,
  isRead: material.Read,
  readOn: material.ReadOn,
});

/** One that belongs to no session yet, and that nobody has read there. */
export const trainingMaterialToPreviewMapper = (
  material: ServerTrainingMaterial,
): TrainingMaterialPreview => ({
  trainingMaterialId: material.Id,
  trainingMaterialName: material.Name,
  trainingMaterialStatus: material.Status,
  trainingMaterialUpdatedOn: material.UpdatedOn,
  createdOn: material.UpdatedOn,
  isRead: false,
  readOn: null,
});
