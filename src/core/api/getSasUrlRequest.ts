/** Asks for an address that takes a file of the session. */
export const getSasUrlRequest = (
  fileName: string,
  contentId: number,
  uploadContentType: number,
) => ({
  method: 'get',
  url: '/api/blobs/upload-params',
  params: {FileName: fileName, UploadContentType: uploadContentType, ContentId: contentId},
});
