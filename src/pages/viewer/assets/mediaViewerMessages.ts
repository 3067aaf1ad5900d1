/** What the app and the page that draws 3D models say to each other. */
export enum MediaViewerActionNames {
  SendAssetList = 'assetList',
  SendDataUrl = 'dataUrl',
  TypeIdentified = 'typeIdentified',
  PageLoaded = 'pageLoaded',
}

const readAction = (text: string): unknown => {
  try {
    return JSON.parse(text)?.action;
  } catch {
    // Pages post all kinds of things; only what follows the protocol is meant for the app.
    return undefined;
  }
};

/** The answer to a message of the page, each time it asks. */
export const answerMediaViewer = (
  text: string,
  {assetList, dataAddress}: {assetList?: string[]; dataAddress: string},
) => {
  switch (readAction(text)) {
    case MediaViewerActionNames.TypeIdentified:
      return JSON.stringify({action: MediaViewerActionNames.SendAssetList, payload: assetList});
    case MediaViewerActionNames.PageLoaded:
      return JSON.stringify({action: MediaViewerActionNames.SendDataUrl, payload: dataAddress});
  }
};
