/*
 * Turns uploaded files into pages: one page for a picture or film, and one for each sheet of a
 * PDF. Both calls look up the uploaded file, build the page through newPage, which checks session
 * and right, store it in the world and answer with the opened record. For pictures, snapshots and
 * new films, finish completes the page two seconds later and notifies the session.
 */
import type {Service} from '../../../service';
import type {MediaPage} from '../../../world/media';
import {assetType, contentType, filmPicture} from '../../../world/mediaSamples';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {countInNewPicture} from '../forms/counting';
import {findSession} from '../sessionRecords';
import {demand, findTarget, openedPageRecord} from './mediaRecords';
import {pictureSize} from './pictureSize';

/** So long the service works on what came in. */
const workTime = 2000;

/** Done after the answer, if the world is still the same by then. */
export const later = (service: Service, act: () => void) => {
  // The world is remembered now and compared by identity when the timer fires, so work from before
  // a replaced world is dropped. unref keeps a waiting timer from holding the process open.
  const {world} = service;
  setTimeout(() => service.world === world && act(), workTime).unref();
};

/** The uploaded file behind an address that the client names. */
const findUpload = ({service, world}: TenantCall, address: unknown) => {
  // Stored files are keyed by path alone, so the service's address and the query are cut off: the
  // address followed by '/blobs/a?sig=1' becomes '/blobs/a'.
  const path = String(address).startsWith(service.address)
    ? String(address).slice(service.address.length).split('?')[0]
    : '';
  const content = world.blobs.get(path)?.content;
  if (!content) {
    throw new Refusal(400, 'The file of the page was not uploaded.');
  }
  return {path, content};
};

/**
 * Only builds the page; the caller has to store it. Both spellings of the ids are read because the
 * two calls name them differently.
 */
const newPage = (call: TenantCall, more: Partial<MediaPage>): MediaPage => {
  const {world, account, body} = call;
  const session = findSession(call, body.ContentId ?? body.contentId);
  demand(call, session, 'addMedia');
  // Pages in the trash count as well, so their numbers are not given out again. Orders 1, 2 and 5
  // lead to 6, and a session without pages starts at 1, thanks to the 0 in Math.max.
  const orders = world.media.pages
    .filter(({contentId}) => contentId === session.id)
    .map(({order}) => order);
  return {
    id: world.nextId(),
    contentId: session.id,
    name: '',
    order: Math.max(0, ...orders) + 1,
    createdOn: new Date().toISOString(),
    contentType: contentType.file,
    ownerId: account.id,
    folderId: findTarget(call, session, body.FolderId ?? body.folderId),
    thumbnailPath: null,
    assets: [],
    width: 1200,
    height: 900,
    document: null,
    isArchived: false,
    annotations: [],
    deletion: null,
    ...more,
  };
};

/** The small picture comes some seconds later, and with it the film in its final form. */
const finish = (service: Service, page: MediaPage) =>
  later(service, () => {
    const {id: pageId, contentId} = page;
    // Read before the type changes below, since the notice and the counting still depend on what
    // the page was.
    const isFilm = page.contentType === contentType.newFilm;
    page.thumbnailPath = isFilm ? filmPicture : (page.assets[0]?.path ?? null);
    if (isFilm) {
      page.contentType = contentType.film;
      // The film in its final form is a second asset with the same path; the first one stays.
      page.assets.push({type: assetType.film, path: page.assets[0].path});
    }
    const notice = isFilm
      ? {eventType: 300, contentId, pageId}
      : {
          eventType: 301,
          contentId,
          pageId,
          thumbnailUrl: `${service.address}${page.thumbnailPath}`,
        };
    service.hub.send('onNotifyContent', [notice], {contentId});
    if (!isFilm) {
      countInNewPicture(service, contentId);
    }
  });

const countPages = async (content: Buffer) => {
  // Loaded on first use, and outside the try, so that a failure to load the library is not
  // reported as a bad PDF.
  const {getDocument} = await import('pdfjs-dist/legacy/build/pdf.mjs');
  try {
    // pdf.js wants a plain Uint8Array and may take over its memory, so it gets a copy and the
    // stored file stays intact.
    return (await getDocument({data: new Uint8Array(content)}).promise).numPages;
  } catch {
    throw new Refusal(400, 'The file is no PDF.');
  }
};

const sheet = (page: number, count: number) => `<svg
  xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 360" font-family="sans-serif" text-anchor="middle">
  <rect width="480" height="360" fill="#dfe5ea"/><rect x="130" y="30" width="220" height="300" fill="#fff"/>
  <text x="240" y="190" font-size="64" fill="#1d3557">${page}</text>
  <text x="240" y="300" font-size="16" fill="#1d3557">Page ${page} of ${count}</text>
</svg>`;

/** Uploaded files become pages. The client that sent them tells the others itself. */
export const newPageCalls: Area = ({tenant}) => {
  tenant.post('/api/pages', call => {
    const {service, world, body} = call;
    const [asset] = body.Assets ?? [];
    // Without an asset this refuses, so the lines below can read asset without a check.
    const {path, content} = findUpload(call, asset?.Url);
    const page = newPage(call, {
      name: String(body.Name ?? ''),
      contentType: Number(body.ContentType),
      assets: [
        {type: Number(asset.Type), path, latitude: asset.Latitude, longitude: asset.Longitude},
      ],
      ...pictureSize(content),
    });
    world.media.pages.push(page);
    // Pages of other types keep a null thumbnail and send no notice.
    if (
      [contentType.picture, contentType.snapshot, contentType.newFilm].includes(page.contentType)
    ) {
      finish(service, page);
    }
    return openedPageRecord(call, page);
  });

  tenant.post('/api/pages/pdf', async call => {
    const {world, body} = call;
    const {path, content} = findUpload(call, body.url);
    // Counting is awaited before newPage takes the order number; from there to the push nothing
    // waits, so no other upload can take the same number in between.
    const count = await countPages(content);
    const first = newPage(call, {name: String(body.name ?? '')});
    // The first page supplies the common values, its order included, so document.page is what
    // tells the sheets apart. With a count of 3, index 0 to 2 become pages 1 to 3; the first keeps
    // its id and the other two get new ones.
    const pages = Array.from({length: count}, (_, index): MediaPage => {
      const id = index === 0 ? first.id : world.nextId();
      const thumbnailPath = `/files/sheets/${id}.svg`;
      const picture = Buffer.from(sheet(index + 1, count));
      // The sheet is stored under the path that the page names as its thumbnail, so the picture is
      // there at once and finish is not needed.
      world.files.set(thumbnailPath, {type: 'image/svg+xml', content: picture});
      return {
        ...first,
        id,
        contentType: contentType.document,
        thumbnailPath,
        document: {path, page: index + 1},
      };
    });
    world.media.pages.push(...pages);
    return pages.map(page => openedPageRecord(call, page));
  });
};
