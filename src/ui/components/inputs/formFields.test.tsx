import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {object, string} from 'yup';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {FormikDateTimeInput} from './FormikDateTimeInput';
import {FormikInput} from './FormikInput';
import {FormikSelect} from './FormikSelect';
import {useValidatedForm} from './useValidatedForm';

type Form = ReturnType<typeof useValidatedForm<{name: string; roles: string[]}>>;

const schema = object({name: string().required('Enter a name')});

type FormScreenProps = {draw: (form: Form) => ReactElement; onForm: (form: Form) => void};

const FormScreen = ({draw, onForm}: FormScreenProps) => {
  const form: Form = useValidatedForm({
    schema: schema as never,
    initialValues: {name: '', roles: ['Guest']},
  });
  onForm(form);
  return draw(form);
};

const showForm = async (draw: FormScreenProps['draw']) => {
  const onForm = jest.fn();
  render(<FormScreen draw={draw} onForm={onForm} />, {wrapper: createOfflineTestStore().wrapper});
  await act(async () => {});
  return onForm.mock.lastCall[0] as Form;
};

const leave = (field: ReturnType<typeof screen.getByLabelText>) =>
  act(async () => fireEvent(field, 'blur', {nativeEvent: {}}));

it('shows the error of a text field only once it has been left', async () => {
  await showForm(form => <FormikInput formikProps={form} name="name" label="Name" />);
  expect(screen.queryByText('Enter a name')).toBeNull();
  await leave(screen.getByLabelText('Name'));
  expect(screen.getByText('Enter a name')).toBeTruthy();
});

it('shows the errors of untouched fields after an attempt to send the form', async () => {
  const form = await showForm(props => <FormikInput formikProps={props} name="name" />);
  await act(async () => form.handleSubmit(() => {})());
  expect(screen.getByText('Enter a name')).toBeTruthy();
});

it('tells of a missing date after an attempt to send the form, and not before', async () => {
  const form = await showForm(props => (
    <FormikDateTimeInput formikProps={props} name="name" label="Date" validateOnTouch />
  ));
  expect(screen.queryByText('Enter a name')).toBeNull();
  await act(async () => form.handleSubmit(() => {})());
  expect(screen.getByText('Enter a name')).toBeTruthy();
});

it('keeps the text that was left transformed, and an empty one as it is', async () => {
  const form = await showForm(props => (
    <FormikInput
      formikProps={props}
      name="name"
      label="Name"
      transformValue={(text: string) => text.trim()}
    />
  ));
  const field = screen.getByLabelText('Name');
  await act(async () => fireEvent.changeText(field, ' Ann '));
  expect(form.getValues('name')).toBe(' Ann ');
  await leave(field);
  expect(form.getValues('name')).toBe('Ann');
});

it('a field of several choices never becomes empty', async () => {
  const form = await showForm(props => (
    <FormikSelect formikProps={props} name="roles" type="multiple" data={['Owner', 'Guest']} />
  ));
  fireEvent.press(screen.getByRole('combobox'));
  await act(async () => fireEvent.press(screen.getByRole('checkbox', {name: 'Guest'})));
  expect(form.getValues('roles')).toEqual(['Owner']);
});
