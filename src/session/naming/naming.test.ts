import {ControlType} from '@/core/records/form';
import type {ServerForm} from '@/forms/formMappers';
import {formsReducer, initialForms, type NamingForms, tenantForm} from './formsReducer';
import {
  answerSNCMapper,
  composeName,
  formSNCMapper,
  getNextFormId,
  type NameConventionForm,
} from './nameConventionForm';

const attach = {Id: 1, Type: 1, Solution: '92', TriggerValue: 'Harbour', TriggerType: 1};

const control = (Id: number, ControlType: number, Label: string, values: string[] = []) => ({
  Id,
  ControlType,
  Type: 4,
  Label,
  Order: Id,
  Conditions: [attach],
  Options: values.map((Value, Order) => ({Id: Id * 10 + Order, Order, Value, Conditions: []})),
});

const serverForm = (...Controls: ServerForm['Controls']): ServerForm => ({
  ContentFormId: 0,
  FormId: 91,
  Name: 'Naming',
  FormViewMode: 0,
  Controls,
  Counters: [],
  Tabspanels: [],
  Actions: [],
});

const answered = (state: NamingForms, form: NameConventionForm, index: number, value: string) =>
  formsReducer(state, {
    type: 'UpdateAnswer',
    formId: form.formId,
    controlIndex: index,
    answer: answerSNCMapper({
      FormControlId: form.controls[index].controlId,
      Label: form.controls[index].label,
      Value: value,
    }),
    attachment: {
      nextAttachFormId: 92,
      attachedBy: {
        formId: form.formId,
        formControlId: form.controls[index].controlId,
        formPath: [...form.attachedBy.formPath, form.formId],
      },
    },
  });

const arrived = (state: NamingForms, attachment = state.waiting[0]) =>
  formsReducer(state, {
    type: 'AddForm',
    attachment,
    form: formSNCMapper(
      serverForm(control(1, ControlType.Textbox, 'A'), control(2, ControlType.Textbox, 'B')),
      attachment.attachedBy,
    ),
  });

it('the answers make the name, in the order of the questions', () => {
  const form = formSNCMapper(
    serverForm(
      control(1, ControlType.Textbox, 'Site'),
      control(2, ControlType.Date, 'Day'),
      control(3, ControlType.CheckboxList, 'Areas', ['A', 'B', 'C']),
    ),
    tenantForm.attachedBy,
  );
  const site = answerSNCMapper({FormControlId: 1, Label: 'Site', Value: 'North yard '});
  const areas = answerSNCMapper(
    {FormControlId: 3, Label: 'Areas', OptionId: [30, 32]},
    form.controls[1].options,
  );
  expect(composeName([{...form, answers: [site, areas]}])).toEqual({
    description: 'North yard _A_C',
    contentNameParts: [
      {Answer: 'North yard ', Question: 'Site', Order: 0},
      {Answer: 'A;C', Question: 'Areas', Order: 1},
    ],
  });
  expect(composeName([{...form, answers: [{...site, value: '  '}, areas]}])).toBeNull();
  expect(composeName([form])).toBeNull();
});

it.each([
  [ControlType.Textbox, 'Harbour', 92],
  [ControlType.Textbox, 'Harbour ', 0],
  [ControlType.Select, 'Anything', 92],
  [ControlType.Select, '', 0],
  [ControlType.CheckboxList, 'Harbour', 0],
])('a question of type %s answered with "%s" attaches form %s', (type, Value, formId) => {
  const [question] = formSNCMapper(
    serverForm(control(1, type, 'Site')),
    tenantForm.attachedBy,
  ).controls;
  const answer = answerSNCMapper({FormControlId: 1, Label: 'Site', Value});
  expect(getNextFormId(question, answer, question.conditions)).toBe(formId);
});

it('a changed answer takes along what it had attached, also what is still on its way', () => {
  const first = arrived(initialForms);
  const [root] = first.forms;
  const bothWait = answered(answered(first, root, 0, 'x'), root, 1, 'y');
  expect(bothWait.waiting).toHaveLength(2);

  const changed = answered(bothWait, root, 0, 'xx');
  expect(arrived(changed, bothWait.waiting[0])).toBe(changed);
  expect(formsReducer(changed, {type: 'Fail', attachment: bothWait.waiting[0], error: 1})).toBe(
    changed,
  );

  const all = arrived(arrived(changed));
  expect(all.forms).toHaveLength(3);
  const deeper = arrived(answered(all, all.forms[1], 0, 'z'));
  const {attachedBy} = deeper.forms[1];
  const end = answered(deeper, root, attachedBy.formControlId === 1 ? 0 : 1, 'new');
  expect(end.forms).toEqual([expect.objectContaining({formId: root.formId}), deeper.forms[2]]);
});
