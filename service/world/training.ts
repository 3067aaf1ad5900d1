/**
 * Makes the training articles of two tenants and attaches some of them to sessions. createTraining
 * builds the articles first and then picks them by their place in the list, so the order in
 * createMaterials decides what lands in which session. An attachment refers to its article by id
 * and keeps its own record of readers.
 */
const [highroof, lakeside] = [1, 3];
const [ann, ben] = [11, 12];
const day = 86_400_000;

/** Of an article's content. The service already knows a kind that older apps don't. */
const contentType = {html: 1, pdf: 2, quiz: 9};

export type TrainingMaterial = {
  id: number;
  tenantId: number;
  name: string;
  updatedOn: string;
  /** A path on this service is made an address when it is sent. */
  content: {Content: string; Type: number} | null;
};

/** An article that belongs to a session. */
export type ContentTrainingMaterial = {
  id: number;
  contentId: number;
  /**
   * Several attachments may share an article: 701 is attached to sessions 101 and 103, and having
   * read it in one says nothing about the other.
   */
  materialId: number;
  createdOn: string;
  /** When each user said that it was read. */
  readOn: Map<number, string>;
};

export type Training = {materials: TrainingMaterial[]; attached: ContentTrainingMaterial[]};

/**
 * Mixes plain formatting with a picture, phone, mail and web links, and three pieces of script.
 * Each of those sets the document's title to "run", so the title shows whether a viewer has run
 * one.
 */
const ladder = `
<h1>Safe on the ladder</h1>
<p>Most falls happen <b>below three metres</b>. Before you climb:</p>
<ul>
  <li>Look at the feet of the ladder and at the ground below them.</li>
  <li>Lean it at four to one: a metre out for each four metres up.</li>
  <li>Tie it at the top. Somebody holds it until that is done.</li>
</ul>
<p><img src="/files/sessions/roof-tiles.jpg" alt="A roof with a missing tile"></p>
<h2>If somebody falls</h2>
<p>Call <a href="tel:112">112</a> first, then <a href="mailto:safety@example.com">the office</a>.
The <a href="https://example.com/ladders">whole guide</a> is for all of us.</p>
<p><a href="javascript:document.title='run'">A link that runs something</a></p>
<script>document.title = 'run'</script>
<img src="x" onerror="document.title = 'run'">`;

const works = [
  'Moss on clay tiles',
  'Sealing a chimney',
  'Working in heat',
  'Reading a moisture meter',
];

const material = (
  id: number,
  tenantId: number,
  name: string,
  daysAgo: number,
  content: TrainingMaterial['content'],
): TrainingMaterial => ({
  id,
  tenantId,
  name,
  updatedOn: new Date(Date.now() - daysAgo * day).toISOString(),
  content,
});

/**
 * Index 5 gives article 716, "Sealing a chimney, part 2", 15 days old. All of these are older than
 * the hand-written ones, which go back five days at most.
 */
const everyday = (index: number) => {
  const name = `${works[index % works.length]}, part ${Math.floor(index / works.length) + 1}`;
  const text = {Content: `<h1>${name}</h1><p>Two minutes to read.</p>`, Type: contentType.html};
  return material(711 + index, highroof, name, 10 + index, text);
};

const createMaterials = (): TrainingMaterial[] => [
  material(701, highroof, 'Safe on the ladder', 1, {Content: ladder, Type: contentType.html}),
  material(702, highroof, 'Reading a roof plan', 2, {
    Content: '/files/samples/plan.pdf',
    Type: contentType.pdf,
  }),
  material(703, highroof, 'What do you know about gutters?', 3, {
    Content: '{}',
    Type: contentType.quiz,
  }),
  material(
    704,
    highroof,
    'Solar panels in the rain: what to switch off, and in which order',
    4,
    null,
  ),
  ...Array.from({length: 26}, (_, index) => everyday(index)),
  material(761, highroof, 'Scaffolds', 5, {
    Content: '<p>Not in any session yet.</p>',
    Type: contentType.html,
  }),
  material(771, lakeside, 'Washing hands', 1, {
    Content: '<h1>Washing hands</h1><p>Thirty seconds, with soap.</p>',
    Type: contentType.html,
  }),
];

/**
 * The article's own date also serves as the time of attaching and of reading. Without readers the
 * map is empty, not missing.
 */
const attach = (id: number, contentId: number, one: TrainingMaterial, readers: number[] = []) => ({
  id,
  contentId,
  materialId: one.id,
  createdOn: one.updatedOn,
  readOn: new Map(readers.map(userId => [userId, one.updatedOn])),
});

/** The survey in Gable Street has thirty articles, and Ann hasn't read the first three. */
export const createTraining = (): Training => {
  const materials = createMaterials();
  // Four hand-written articles and the 26 everyday ones. "Scaffolds" comes right after them and so
  // stays out of every session; an article added before it would shift that. The last in the list
  // has to be Lakeside's, since it goes to session 301 of that tenant.
  const ofRoof = materials.slice(0, 30);
  return {
    materials,
    attached: [
      ...ofRoof.map((one, index) => attach(801 + index, 101, one, index < 3 ? [] : [ann, ben])),
      attach(851, 103, materials[0]),
      attach(871, 301, materials[materials.length - 1]),
    ],
  };
};
