/*
 * Shows text inputs, date inputs and a form in three stories, each with its own component because
 * the fields need state. The text inputs keep separate values, the date inputs share a single one,
 * and the form leaves its values to useValidatedForm together with a yup schema. Leaving the name
 * field, picking a date and saving the form are logged.
 */
import {useState} from 'react';
import {date, object, string} from 'yup';
import {RaisedButton} from '../../components/buttons/plainButtons';
import {
  DateTimeInput,
  FormikDateTimeInput,
  FormikInput,
  FormikSelect,
  Input,
  SearchBox,
  useValidatedForm,
} from '../../components/inputs';
import {type LogAction, story} from '../story';
import {Column} from './Column';

/**
 * The patterns aren't anchored, so /.{8}/ also accepts longer passwords. 'Abcdefg1' meets all
 * three rules, 'abcdefg1' only the first and the last.
 */
const passwordRules = [
  {name: '8 characters', validation: /.{8}/},
  {name: 'a capital letter', validation: /[A-Z]/},
  {name: 'a digit', validation: /\d/},
];

/**
 * Search, name and password each have their own state, and the remaining fields show fixed texts.
 * The name is logged on blur rather than on each change, which keeps the log to one line per
 * visit.
 */
const InputStory = ({placeholder, log}: {placeholder: string; log: LogAction}) => {
  const [name, setName] = useState('');
  const [password, setPassword] = useState('');
  const [search, setSearch] = useState('');
  return (
    <Column>
      <SearchBox value={search} onChangeText={setSearch} />
      <Input
        label="Name"
        placeholder={placeholder}
        value={name}
        onChangeText={setName}
        onBlur={({nativeEvent}) => log('Left', nativeEvent.text)}
      />
      <Input label="With glyphs" leftIcon="account" rightIcon="qrcode-scan" value="Some text" />
      <Input
        label="A label that is longer than the field is wide on any phone that we know of"
        value="Wrong"
        errorMessage="Tells what is wrong and what to do about it"
      />
      <Input label="Disabled" value="Can't be changed" rightIcon="pencil" disabled />
      <Input
        label="Password"
        secureText
        value={password}
        onChangeText={setPassword}
        infoValidation={passwordRules}
      />
      <Input label="Several lines" multiline numberOfLines={3} defaultValue={'One\nTwo\nThree'} />
    </Column>
  );
};

/**
 * Makes a formatter for date strings. An empty value has to be caught first, because new Date('')
 * would be shown as an invalid date. The empty locale list selects the default locale of the
 * device.
 */
const show = (options: Intl.DateTimeFormatOptions) => (value: string) =>
  value ? new Date(value).toLocaleString([], options) : '';
const showDate = show({dateStyle: 'long'});
const showTime = show({timeStyle: 'short'});
const showBoth = show({dateStyle: 'medium', timeStyle: 'short'});

const DateTimeInputStory = ({log}: {log: LogAction}) => {
  const [value, setValue] = useState('');
  // Spread into each field, so a pick in one shows up in all five. The first two set
  // transformValue after the spread and thereby override showBoth.
  const field = {
    date: value,
    transformValue: showBoth,
    // The state holds ISO text in UTC, while the formatters display it in local time.
    changeDate: (picked: Date) => {
      setValue(picked.toISOString());
      log('Changed', picked);
    },
  };
  return (
    <Column>
      <DateTimeInput
        {...field}
        label="Date"
        headerTitle="Choose a date"
        transformValue={showDate}
      />
      <DateTimeInput
        {...field}
        label="Time"
        mode="time"
        minuteInterval={5}
        transformValue={showTime}
      />
      <DateTimeInput {...field} label="Date and time" headerTitle="Date and time" withTimePicker />
      <DateTimeInput {...field} label="Wrong" error="Choose a later date" />
      <DateTimeInput {...field} label="Disabled" disabled />
    </Column>
  );
};

/**
 * The birthday's typeError replaces yup's own wording for a value that can't be read as a date.
 * The role has no message of its own, so yup's default would appear.
 */
const schema = object({
  name: string().required('Enter a name'),
  role: string().required(),
  birthday: date().typeError('Choose a date').max(new Date(), 'Choose a past date').required(),
});

/**
 * The birthday is left out of the initial values and starts undefined. handleSubmit is called
 * while rendering and returns the press handler, which passes the values on to the log.
 */
const FormStory = ({log}: {log: LogAction}) => {
  const form = useValidatedForm({schema, initialValues: {name: '', role: 'Guest'}});
  return (
    <Column>
      <FormikInput formikProps={form} name="name" label="Name" />
      <FormikSelect formikProps={form} name="role" label="Role" data={['Guest', 'Owner']} />
      <FormikDateTimeInput
        formikProps={form}
        name="birthday"
        label="Birthday"
        transformValue={showDate}
        validateOnTouch
      />
      <RaisedButton title="Save" onPress={form.handleSubmit(values => log('Saved', values))} />
    </Column>
  );
};

export const fieldStories = [
  story({
    name: 'Input',
    args: {placeholder: 'Placeholder'},
    render: (args, log) => <InputStory {...args} log={log} />,
  }),
  story({name: 'DateTimeInput', render: (_, log) => <DateTimeInputStory log={log} />}),
  story({name: 'Form', render: (_, log) => <FormStory log={log} />}),
];
