/*
 * Makes the pages and media folders that the sample sessions start with, dated back from the
 * moment of the call. Small helpers return a seed for one kind of page, and the page builder lays
 * it over its defaults, so what is spread later wins. Session 101 has the widest choice, with
 * folders and a trash; the others hold fewer kinds. Pages name their folder by id, so the ids in
 * the two lists must agree.
 */
import {oneOfEachAnnotation} from './annotationSamples';
import type {MediaFolder, MediaPage} from './media';

const [ann, ben] = [11, 12];
const hour = 3_600_000;

/** The client's codes: what a page shows, and what its file is. */
export const contentType = {
  film: 1,
  document: 3,
  filmByAddress: 4,
  drawingBoard: 8,
  snapshot: 9,
  picture: 10,
  webPage: 12,
  text: 14,
  slides: 15,
  table: 16,
  file: 17,
  model: 22,
  pointCloud: 23,
  newFilm: 101,
};
/**
 * These are not interchangeable with the content types, though many numbers agree: a picture is 10
 * as a page but 1 as a file, and a film 1 as a page but 2 as a file.
 */
export const assetType = {
  picture: 1,
  film: 2,
  webPage: 12,
  text: 14,
  slides: 15,
  table: 16,
  file: 17,
  model: 22,
  pointCloud: 23,
  pointCloudPart: 24,
  newFilm: 101,
};

/** The picture that stands for films whose own can't be made here. */
export const filmPicture = '/files/samples/film.jpg';

/**
 * Whatever a seed names replaces the default. Without an order or a date of its own, page 3101
 * gets order 101 and is 899 hours old, from 1000 - 101.
 */
type Seed = Partial<MediaPage>;

/** The younger ones stand at the end. */
const page = (id: number, contentId: number, name: string, more: Seed): MediaPage => ({
  id,
  contentId,
  name,
  order: id % 1000,
  createdOn: new Date(Date.now() - (1000 - (id % 1000)) * hour).toISOString(),
  contentType: contentType.file,
  ownerId: ann,
  folderId: null,
  thumbnailPath: null,
  assets: [],
  width: 1200,
  height: 900,
  document: null,
  isArchived: false,
  annotations: [],
  deletion: null,
  ...more,
});

const sample = (name: string) => `/files/samples/${name}`;
/**
 * Without a place, the spread adds nothing and the file has no latitude or longitude at all. The
 * size given here replaces the default of 1200 by 900, so a page with a larger file must set its
 * size after this seed, as 3101 does.
 */
const picture = (name: string, place?: {latitude: number; longitude: number}): Seed => ({
  contentType: contentType.picture,
  thumbnailPath: `/files/sessions/${name}.jpg`,
  assets: [
    {
      type: assetType.picture,
      path: `/files/sessions/${name}.jpg`,
      ...place,
      takenOn: '2026-03-02T08:15:00Z',
    },
  ],
  width: 480,
  height: 360,
});

/** A photo that has just been taken. */
export const newPicture = (id: number, contentId: number, name: string, more: Seed) =>
  page(id, contentId, '', {
    ...picture(name),
    order: id,
    createdOn: new Date().toISOString(),
    ...more,
  });

/**
 * Only names found in both lists of codes are accepted, so one word picks the code of the page and
 * that of its file; drawingBoard or pointCloudPart would not compile.
 */
const file = (type: keyof typeof assetType & keyof typeof contentType, name: string): Seed => ({
  contentType: contentType[type],
  assets: [{type: assetType[type], path: sample(name)}],
});

/**
 * One object serves all pages with this film, and spreading copies only its outer level. They
 * share the same list of assets, so replace that list on a page rather than change it in place.
 */
const film: Seed = {
  contentType: contentType.film,
  thumbnailPath: filmPicture,
  assets: [
    {type: assetType.film, path: sample('roof.mp4')},
    {type: assetType.newFilm, path: sample('roof.mp4')},
  ],
};

/**
 * One page for each page of the document, with ids that follow each other but a common order,
 * which keeps them together. From 3104 come 3104, 3105 and 3106, all with order 104; the next free
 * id is 3107.
 */
const plan = (firstId: number, more: Seed = {}) =>
  [1, 2, 3].map(number =>
    page(firstId + number - 1, 101, 'Plan of the roof', {
      contentType: contentType.document,
      order: firstId % 1000,
      thumbnailPath: sample(`plan-${number}.jpg`),
      document: {path: sample('plan.pdf'), page: number},
      width: 1120,
      height: 790,
      ...more,
    }),
  );

/**
 * For pages that went to the trash without their folder; 3133 still keeps its folderId. The inner
 * object is shared by these pages, so bring one back by setting its deletion to null, not by
 * changing the object.
 */
const byItself = {deletion: {withFolder: null}};

/** Every kind of page, once. */
const pagesOfRoofSurvey = (): MediaPage[] => [
  page(3101, 101, 'Broken tiles', {
    ...picture('roof-tiles', {latitude: 50.1109, longitude: 8.6821}),
    assets: [
      {
        type: assetType.picture,
        path: sample('photo.jpg'),
        latitude: 50.1109,
        longitude: 8.6821,
        takenOn: '2026-03-02T08:15:00Z',
      },
    ],
    width: 1200,
    height: 900,
    annotations: oneOfEachAnnotation(3101, 9101),
  }),
  page(3102, 101, 'Chimney with a crack, seen from the garden of the neighbours on the left', {
    ...picture('chimney'),
    ownerId: ben,
  }),
  page(3103, 101, '', {...picture('gutter'), ownerId: ben}),
  ...plan(3104),
  page(3107, 101, 'Film of the ridge', film),
  page(3108, 101, 'Film of last year', {...film, isArchived: true}),
  page(3109, 101, 'Empty sheet', {contentType: contentType.drawingBoard, width: 1600}),
  page(3110, 101, 'How to replace a roof tile', file('webPage', 'manual.html')),
  page(3111, 101, 'Film on the web', {
    contentType: contentType.filmByAddress,
    assets: [{type: assetType.film, path: sample('roof.mp4')}],
  }),
  page(3112, 101, 'Report', file('text', 'report.docx')),
  page(3113, 101, 'Plan of work', file('slides', 'plan-of-work.pptx')),
  page(3114, 101, 'Costs', file('table', 'costs.xlsx')),
  page(3115, 101, 'House', file('model', 'house.obj')),
  page(3116, 101, 'Scan of the roof', file('pointCloud', 'roof-scan.glb')),
  page(3117, 101, 'Scan of the roof, in parts', {
    contentType: contentType.pointCloud,
    assets: ['roof-scan.glb', 'house.obj'].map(name => ({
      type: assetType.pointCloudPart,
      path: sample(name),
    })),
  }),
  page(3119, 101, 'Tour of the attic', file('webPage', 'manual.html?m=attic')),
  page(3118, 101, 'Sound of the wind', file('file', 'melody.mp3')),
  // In folders
  page(3121, 101, 'Facade', {...picture('facade'), folderId: 4101}),
  page(3122, 101, 'Solar panels', {...picture('roof-solar'), folderId: 4101, ownerId: ben}),
  page(3123, 101, 'Gutter, full of leaves', {...picture('gutter'), folderId: 4102}),
  page(3124, 101, 'Gutter, cleaned', {...picture('gutter'), folderId: 4103}),
  page(3125, 101, 'Boiler', {...picture('boiler'), folderId: 4105}),
  page(3126, 101, 'Letter of the insurance', {...picture('facade'), folderId: 4106}),
  // In the trash
  page(3131, 101, 'Blurred', {...picture('roof-tiles'), ...byItself}),
  page(3132, 101, 'Taken by mistake', {...picture('boiler'), ...byItself, ownerId: ben}),
  page(3133, 101, 'Facade, too dark', {...picture('facade'), ...byItself, folderId: 4101}),
  page(3134, 101, 'Old shed', {
    ...picture('gutter'),
    folderId: 4107,
    deletion: {withFolder: 4107},
  }),
  ...plan(3135, {...byItself, name: 'Plan of the old roof'}),
];

/**
 * Made once when the module loads, so the helpers used here must be defined above. The plan is a
 * whole page with id 0 and session 101, not a bare seed, which is why its user has to set those
 * again.
 */
const visitPages: [name: string, seed: Seed][] = [
  ['Living room', picture('living-room')],
  ['Medicine of this week', picture('medicine')],
  ['How the walking aid is folded, filmed by the neighbour', film],
  ['Blood pressure', picture('blood-pressure')],
  ['Letter of the hospital', file('text', 'report.docx')],
  ['Plan of the flat', plan(0)[0]],
  ['Exercises for the knee', file('webPage', 'manual.html')],
  ['', picture('walking-aid')],
  ['Model of the ramp', file('model', 'house.obj')],
];

/** Of two visits: three pages of today, two of yesterday, the others older. */
const pagesOfVisits = () =>
  Array.from({length: 60}, (_, index) => {
    // The nine entries repeat: index 9 is a living room again.
    const [name, seed] = visitPages[index % visitPages.length];
    // From index 5 on, the age grows by a day about every six pages: 5 and 6 are two days old, 7
    // to 12 three, and the last one, 59, eleven. The index is also taken off in milliseconds, so
    // pages of the same day keep a clear order.
    const daysAgo = index < 3 ? 0 : index < 5 ? 1 : 1 + Math.ceil(index / 6);
    // Id, session, name and date are repeated after the seed below, since the seed of the plan
    // brings its own and would otherwise win.
    const id = 5400 + index;
    return page(id, 301 + (index % 2), name, {
      ...seed,
      id,
      contentId: 301 + (index % 2),
      name,
      createdOn: new Date(Date.now() - daysAgo * 24 * hour - index).toISOString(),
    });
  });

/**
 * The pages are new objects on every call, but seeds made at load, such as the film, still lend
 * them their inner objects.
 */
export const samplePages = (): MediaPage[] => [
  ...pagesOfRoofSurvey(),
  ...['roof-solar', 'roof-tiles', 'gutter', 'facade', 'boiler'].map((name, index) =>
    page(3201 + index, 102, `Panel row ${index + 1}`, {...picture(name), ownerId: ben}),
  ),
  page(3301, 103, 'Crack', picture('chimney')),
  page(5201, 201, 'Living room', picture('living-room')),
  page(5202, 201, 'Walking aid', picture('walking-aid')),
  page(5203, 201, 'Medicine of this week', picture('medicine')),
  page(5301, 202, 'Monday', picture('blood-pressure')),
  ...pagesOfVisits(),
];

/**
 * The names are used in turn, so Photo 7 shows the roof tiles again. The ids of manyPages start at
 * 100000 on every call, so two such sessions in one world would clash. It sets the order itself,
 * as the default would start again at 0 after a thousand pages.
 */
const pictures = ['roof-tiles', 'gutter', 'roof-solar', 'chimney', 'facade', 'boiler'];

/** A session of one user with as many photos as asked for. */
export const manyPages = (contentId: number, length: number): MediaPage[] =>
  Array.from({length}, (_, index) =>
    page(100_000 + index, contentId, `Photo ${index + 1}`, {
      ...picture(pictures[index % pictures.length]),
      order: index + 1,
    }),
  );

const folder = (id: number, name: string, more: Partial<MediaFolder> = {}): MediaFolder => ({
  id,
  contentId: 101,
  name,
  parentId: null,
  ownerId: ann,
  isPrivate: false,
  rights: [],
  deletion: null,
  ...more,
});

/**
 * Folders 4101 to 4103 lie three deep. The 1 among the rights of 4106 lets Ben open it, while 4105
 * names nobody, so maySeeFolder lets in only the owner of the session. 4107 and 4108 share one
 * deletion mark, as page 3134 does, so they belong together when the folder comes back.
 */
export const sampleFolders = (): MediaFolder[] => [
  folder(4101, 'South side'),
  folder(4102, 'Gutters and downpipes', {parentId: 4101}),
  folder(4103, 'Corner above the entrance door', {parentId: 4102}),
  folder(4104, 'For the second visit', {ownerId: ben}),
  folder(4105, 'My notes', {isPrivate: true}),
  folder(4106, 'Insurance', {isPrivate: true, rights: [{userId: ben, permissions: [2, 1]}]}),
  folder(4107, 'Garden', {deletion: {withFolder: 4107}}),
  folder(4108, 'Fence', {parentId: 4107, deletion: {withFolder: 4107}}),
];
