/*
 * Defines the sample form folders and form prototypes of three tenants. Each form is written as
 * short seeds, which the form builder expands into controls, options, tabs, counters and actions
 * with ids derived from the form's id and each item's position. Sample answers elsewhere name such
 * ids as plain numbers, so a question or option put in before others shifts what those answers
 * point to; add new ones at the end.
 */
import {form} from './questions';
import type {FormFolder, FormPrototype} from './records';

const [ann, ben, maria] = [11, 12, 13];
const [highroof, harbourcare, lakeside] = [1, 2, 3];
const picture = 10;
const film = 1;

/**
 * Forms refer to these ids by folderId, so keep a folder in the same tenant as its forms: 651 and
 * 653 hold forms of tenant 1, and 661 holds one of tenant 2. Folder 652 holds none, and 653 is
 * also published to tenant 3.
 */
export const createFormFolders = (): FormFolder[] => [
  {id: 651, tenantId: highroof, name: 'Electrics', ownerId: ann, publishedTenants: []},
  {id: 652, tenantId: highroof, name: "Ben's drafts", ownerId: ben, publishedTenants: []},
  {id: 653, tenantId: highroof, name: 'Winter service 2025', ownerId: ann, publishedTenants: [3]},
  {id: 661, tenantId: harbourcare, name: 'After hospital', ownerId: maria, publishedTenants: []},
];

/**
 * An attached form is tied to an option by its text, so 'Damaged' here has to match the word in
 * attaches below exactly; a mismatch attaches nothing and raises no error. As the third option of
 * question 5101 it gets id 51012 and brings in form 57.
 */
const condition = ['Good', 'Worn', 'Damaged'];

/** Every kind of question, with all that a form can have besides. */
const roofInspection = form(51, highroof, 'Roof inspection', {
  tabs: {'Side of the roof': ['North side', 'South side'], Visit: ['Before', 'After repair']},
  questions: [
    [
      'radioButtons',
      'Condition of the tiles',
      condition,
      {IsRequired: true, attaches: ['Damaged', 57]},
    ],
    [
      'checkBoxes',
      'What did you find?',
      ['Moss', 'Loose tiles', 'Cracked tiles', 'Standing water', 'Nothing of note'],
      {
        Info: {
          Description:
            'Look along the ridge first, then down each gutter. A cracked tile shows a dark line after rain.',
          Type: picture,
          Path: '/files/sessions/roof-tiles.jpg',
          ThumbnailPath: '/files/sessions/roof-tiles.jpg',
        },
      },
    ],
    ['list', 'Material', ['Clay', 'Concrete', 'Slate', 'Bitumen', 'Metal'], {IsRequired: true}],
    ['text', 'Serial number of the roof window', [], {holds: 'code', Placeholder: 'Scan or type'}],
    ['longText', 'Remarks for the office', [], {Placeholder: 'What should they know?'}],
    ['date', 'Last cleaned on'],
    [
      'dateTime',
      'Next visit',
      [],
      {
        Info: {
          Description: 'How to agree on a time with the owner.',
          Type: film,
          Path: '/files/samples/roof.mp4',
          ThumbnailPath: '/files/sessions/facade.jpg',
        },
      },
    ],
    ['text', 'Temperature under the roof', [], {holds: 'temperature'}],
  ],
  counters: [
    {objectId: 12, label: 'Broken tiles', limit: 5, countsObjects: true, order: 15},
    {objectId: 13, label: 'Roof windows', limit: 0, countsObjects: false, order: 85},
  ],
  actions: [
    {
      label: 'Get sensor readings',
      reply: [
        {Sensor: 'North gable', 'Moisture, %': 14, State: '#2e7d32', Checked: true},
        {Sensor: 'Valve #102', 'Moisture, %': 31, State: '#c62828', Checked: false},
        {Sensor: 'South gable', State: '#f9a825', 'Moisture, %': 22, Battery: '80 %'},
      ],
    },
    {label: 'Check open alarms', reply: []},
    {label: 'Send to the insurer', reply: 'out of order'},
  ],
});

/** All on one screen, to be filled in each morning. */
const dailyCheck = form(52, highroof, 'Daily safety check', {
  viewMode: 1,
  questions: [
    ['radioButtons', 'Is the ladder secured?', ['Yes', 'No'], {IsRequired: true}],
    [
      'checkBoxes',
      'Protective gear worn',
      ['Helmet', 'Harness', 'Gloves', 'Boots'],
      {IsRequired: true},
    ],
    ['list', 'Weather', ['Dry', 'Rain', 'Wind over 50 km/h', 'Snow or ice']],
    ['text', 'Code on the scaffold tag', [], {holds: 'code'}],
    ['text', 'Phone of the site manager', [], {holds: 'phoneNumber'}],
    ['longText', 'Anything unsafe?'],
    ['date', 'Scaffold inspected on'],
    ['dateTime', 'Work begins at'],
    ['text', 'Temperature', [], {holds: 'temperature'}],
  ],
  counters: [{objectId: 12, label: 'Broken tiles', limit: 10, countsObjects: true, order: 35}],
});

/**
 * The questions below share these words but no option objects, as the builder makes new ones for
 * each: the first question gets 53010 to 53012, the second 53020 to 53022.
 */
const yesOrNo = ['Yes', 'No', "Can't tell"];

const tenQuestions = form(53, highroof, 'Gutter and drains', {
  questions: [
    ['radioButtons', 'Are the gutters clear?', yesOrNo],
    ['radioButtons', 'Do the joints hold?', yesOrNo],
    ['radioButtons', 'Are all brackets tight?', yesOrNo],
    ['radioButtons', 'Does water run to the downpipe?', yesOrNo],
    ['radioButtons', 'Is the leaf guard in place?', yesOrNo],
    ['radioButtons', 'Is the downpipe free?', yesOrNo],
    ['radioButtons', 'Is there rust?', yesOrNo],
    ['radioButtons', 'Is the wall behind it dry?', yesOrNo],
    ['radioButtons', 'Does the drain take the water?', yesOrNo],
    ['radioButtons', 'Should somebody come back?', yesOrNo],
  ],
});

/**
 * Every question gets the same two options, so form 54 has controls 5401 and 5402, and Yes to the
 * first is 54010, which a sample answer names. Without a folder the form has null, as by the
 * builder's default.
 */
const small = (
  id: number,
  tenantId: number,
  name: string,
  questions: string[],
  folderId?: number,
) =>
  form(id, tenantId, name, {
    folderId: folderId ?? null,
    questions: questions.map(label => ['radioButtons', label, ['Yes', 'No']]),
  });

/**
 * The option 'Worse' attaches form 63 of the same tenant. Tab ids come from the form and the
 * panel: Morning is 6110 and Evening 6111, and the sample answer to this form is given under 6110.
 */
const homeVisit = form(61, harbourcare, 'Home visit', {
  tabs: {'Time of day': ['Morning', 'Evening']},
  questions: [
    [
      'radioButtons',
      'How does the client feel today?',
      ['Well', 'As usual', 'Worse'],
      {IsRequired: true, attaches: ['Worse', 63]},
    ],
    [
      'checkBoxes',
      'Done during the visit',
      ['Washed', 'Dressed', 'Breakfast', 'Medicine given', 'Went for a walk'],
    ],
    ['list', 'Appetite', ['Ate all', 'Ate half', 'Ate nothing']],
    ['text', 'Number on the medicine box', [], {holds: 'code'}],
    ['longText', 'Notes for the family'],
    ['date', "Doctor's last visit"],
    ['dateTime', 'Next visit'],
  ],
});

/** The everyday forms of another tenant of carers, one in each way in which forms show. */
const careRound = form(81, lakeside, 'Care round', {
  questions: [
    ['radioButtons', 'How does the client feel today?', ['Well', 'As usual', 'Worse']],
    ['longText', 'Notes for the family'],
  ],
});
/**
 * Visits get the care round and this form in turn. Their ids, 81 and 82, are written out as
 * numbers where forms are attached to visits, so change them in both places.
 */
const medicine = form(82, lakeside, 'Medicine', {
  viewMode: 1,
  questions: [
    ['radioButtons', 'Was it taken?', ['Yes', 'No']],
    ['text', 'Left in the box'],
  ],
});

/**
 * Questions given without options end with an empty option list, as all but the third do here.
 * Hiding other users is off by default, and this form alone switches it on.
 */
const vitalSigns = form(62, harbourcare, 'Vital signs', {
  viewMode: 1,
  isHidingOtherUsers: true,
  questions: [
    ['text', 'Pulse'],
    ['text', 'Blood pressure'],
    ['radioButtons', 'Breathing', ['Calm', 'Short of breath']],
    ['dateTime', 'Measured at'],
  ],
});

/**
 * The list is new at each call, but the forms held in constants were built once, when the module
 * loaded: a change to one of those objects shows in every list handed out. The small ones are
 * built afresh. Forms 57 and 63 have to stay in the list, since conditions in the roof inspection
 * and the home visit refer to them.
 */
export const createPrototypes = (): FormPrototype[] => [
  roofInspection,
  dailyCheck,
  tenQuestions,
  small(54, highroof, 'Chimney', ['Is the flue free?', 'Is the cap in place?']),
  small(55, highroof, 'Skylights', ['Do all of them close?', 'Are the seals dry?']),
  small(56, highroof, 'Handover to the owner', ['Were the keys returned?', 'Is the site clean?']),
  small(57, highroof, 'Damage report', ['Is anybody in danger?', 'Was the owner told?']),
  small(58, highroof, 'Insurance photos: which ones, from where, and who may see them afterwards', [
    'Were all sides taken?',
  ]),
  small(71, highroof, 'Solar inverter', ['Does it report a fault?', 'Is the fan clean?'], 651),
  small(72, highroof, 'Lightning protection', ['Is the rod whole?'], 651),
  small(73, highroof, 'Snow load', ['Is there more than 30 cm?'], 653),
  homeVisit,
  vitalSigns,
  careRound,
  medicine,
  small(63, harbourcare, 'Call the doctor', ['Was the doctor reached?', 'Was the family told?']),
  small(64, harbourcare, 'Falls and safety', ['Are the rugs fixed?', 'Is the alarm worn?']),
  small(74, harbourcare, 'First day at home', ['Is the medicine there?'], 661),
];
