type Place = [number, number];

const at = ([X, Y]: Place) => ({X, Y});
const chain = (...places: Place[]) =>
  places.slice(1).map((end, index) => ({Start: at(places[index]), End: at(end)}));

const [red, yellow, blue, green] = ['rgba(251,0,14,1)', '#FFFE09', 'rgba(0,2,249,0.6)', '#0F7301'];

/** One mark of each kind on a picture of 1200 by 900, and one that the phone client doesn't draw. */
export const oneOfEachAnnotation = (pageId: number, firstId: number) =>
  [
    {Type: 0, Coordinates: chain([120, 640], [180, 600], [240, 660], [300, 610]), Color: red},
    {Type: 107, Coordinates: chain([820, 560], [1010, 590], [930, 700]), Color: yellow},
    {Type: 100, Coordinates: chain([80, 800], [420, 800]), Color: blue},
    {Type: 101, Coordinates: chain([480, 420], [280, 300]), Color: red},
    {Type: 103, Coordinates: chain([1040, 320], [1120, 380]), Color: blue},
    {Type: 102, Coordinates: chain([520, 520], [740, 660]), Color: red},
    {Type: 104, Coordinates: chain([1040, 420], [1120, 480]), Color: green},
    {Type: 105, Coordinates: chain([820, 180], [640, 300]), Color: yellow, Width: 12},
    {Type: 106, Coordinates: chain([480, 740], [780, 740]), Color: yellow},
    {Type: 3, TopLeft: at([840, 150]), Text: 'Three tiles\nare missing', FontSize: 42, Color: red},
    {Type: 6, Anchor: at([560, 220]), Color: green},
    {Type: 9, Anchor: at([960, 780]), Color: red},
    {Type: 8, ParentAnnotationId: firstId + 11},
    {Type: 5, Anchor: at([600, 450])},
  ].map((mark, index) => ({Width: 8, Timestamp: 0, ...mark, PageId: pageId, Id: firstId + index}));
