/*
 * Lets the user set the expiration and password for invitations still to be sent. The form edits
 * its own copy of the saved values, so closing without saving drops the edits. Nothing here calls
 * the service: valid values go to the caller's onSave. Invalid ones keep the form open and turn
 * the error messages on.
 */
import {useState} from 'react';
import {PageModal} from '@/ui/components/sheets';
import {generateRandomPass} from '../generateRandomPass';
import {PasswordField} from '../PasswordField';
import {CheckedSection} from './CheckedSection';
import {
  type Expiration,
  ExpirationFields,
  getDurationError,
  toExpiration,
} from './ExpirationFields';
import {InviteSettingsPage} from './InviteSettingsPage';

/** What the next invitations are sent with. */
export type InviteSendSettings = {
  expiration: Expiration;
  isPasswordChecked: boolean;
  password: string;
};

/**
 * A password is generated right away though its section starts unticked, so ticking it shows a
 * filled field.
 */
export const createSendSettings = (): InviteSendSettings => ({
  expiration: toExpiration(null),
  isPasswordChecked: false,
  password: generateRandomPass(),
});

type SendSettingsFormProps = {
  savedValues: InviteSendSettings;
  onSave: (values: InviteSendSettings) => void;
  onClose: () => void;
};

const SendSettingsForm = ({savedValues, onSave, onClose}: SendSettingsFormProps) => {
  // Read once, when the form mounts; a later change of savedValues does not reach a form that is
  // already mounted.
  const [values, setValues] = useState(savedValues);
  // Shared by both fields: leaving either one, or a refused save, lets the errors of both appear.
  const [isChecked, setIsChecked] = useState(false);
  const check = () => setIsChecked(true);
  const durationError = getDurationError(values.expiration);
  // An empty password matters only while its section is ticked; unticking keeps the text but stops
  // it from blocking the save.
  const isPasswordMissing = values.isPasswordChecked && values.password === '';
  return (
    <InviteSettingsPage
      onClose={onClose}
      onSave={() => (durationError || isPasswordMissing ? check() : onSave(values))}
    >
      <ExpirationFields
        value={values.expiration}
        onChange={expiration => setValues({...values, expiration})}
        errorMessage={isChecked ? durationError : undefined}
        onBlur={check}
      />
      <CheckedSection
        title="Password"
        isChecked={values.isPasswordChecked}
        onToggle={() => setValues({...values, isPasswordChecked: !values.isPasswordChecked})}
      >
        <PasswordField
          value={values.password}
          onChange={password => setValues({...values, password})}
          isChecked={isChecked}
          onBlur={check}
        />
      </CheckedSection>
    </InviteSettingsPage>
  );
};

export const SendSettingsModal = ({
  isVisible,
  onSave,
  ...form
}: SendSettingsFormProps & {isVisible: boolean}) => (
  <PageModal aria-label="Invite settings" isVisible={isVisible} onClose={form.onClose}>
    <SendSettingsForm
      {...form}
      onSave={values => {
        // The values are handed over before the modal is closed.
        onSave(values);
        form.onClose();
      }}
    />
  </PageModal>
);
