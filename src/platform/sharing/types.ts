export type Sharing = {
  shareFile(
    path: string,
    texts: {title: string; subject?: string; message?: string},
  ): Promise<void>;
};
