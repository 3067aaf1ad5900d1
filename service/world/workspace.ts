/** A check of a session's forms and pages; while it runs, they are locked. */
export type Review = {
  Id: number;
  ContentId: number;
  ContentFormsIds: number[];
  PagesIds: number[];
  ReviewerId: number;
  FormsIds: number[];
  Type: number;
  TargetContentId: number | null;
  FormAnswers?: {
    Id: number;
    ContentFormId: number;
    FormControlId: number;
    FormTabsIds: number[];
  }[];
  /** 0 pending, 1 active, 2 rework requested, 3 completed */
  ReviewStatus: number;
};

/** One table of what the service knows about a session. */
export type MetadataTab = {
  id: number;
  contentId: number;
  name: string;
  createdOn: string;
  columns: string[];
  rows: string[][];
};

/** What belongs to a session itself, beside its pages, forms, chats and markers. */
export type Workspace = {
  /** The user who presents, by session. */
  presenters: Map<number, number>;
  /** Whose phones were rung for the running call, by session. */
  rung: Map<number, {callId: string; userIds: number[]}>;
  /** 0 when a session isn't named. */
  reviewStatuses: Map<number, number>;
  reviews: Review[];
  metadata: MetadataTab[];
  /** "101/11": user 11 wants no notices from the chat of session 101. */
  mutedChats: Set<string>;
};

const tab = (
  id: number,
  name: string,
  hour: number,
  columns: string[],
  rowCount: number,
): MetadataTab => ({
  id,
  contentId: 101,
  name,
  createdOn: `2026-03-02T${String(hour).padStart(2, '0')}:00:00.000Z`,
  columns,
  rows: Array.from({length: rowCount}, (_, row) =>
    columns.map((column, index) => (index === 0 ? `${column} ${row + 1}` : `${(row * 7) % 90}`)),
  ),
});

export const createWorkspace = (): Workspace => ({
  presenters: new Map(),
  rung: new Map(),
  reviewStatuses: new Map([[102, 2]]),
  // A reviewer looks at one form and one picture of the solar panels: nobody changes them meanwhile.
  reviews: [
    {
      Id: 781,
      ContentId: 102,
      ContentFormsIds: [507],
      PagesIds: [3201],
      ReviewerId: 16,
      FormsIds: [54],
      Type: 2,
      TargetContentId: null,
      FormAnswers: [{Id: 1, ContentFormId: 506, FormControlId: 5201, FormTabsIds: []}],
      ReviewStatus: 1,
    },
  ],
  metadata: [
    tab(702, 'Sensors', 10, ['Sensor', 'Moisture, %', 'Temperature, °C', 'Battery, %'], 250),
    tab(701, 'Tiles', 9, ['Row', 'Broken', 'Replaced'], 100),
    tab(703, 'Insurance', 11, ['Claim', 'Amount'], 0),
  ],
  mutedChats: new Set(),
});
