import {useState} from 'react';
import {PageModal} from '@/ui/components/sheets';
import {generateRandomPass} from '../generateRandomPass';
import type {Duration} from '../inviteDuration';
import {PasswordField} from '../PasswordField';
import {CheckedSection} from './CheckedSection';
import {
  type Expiration,
  ExpirationFields,
  getDurationError,
  toDuration,
  toExpiration,
} from './ExpirationFields';
import {InviteSettingsPage} from './InviteSettingsPage';

/** What the next invitations are sent with. */
export type InviteSendSettings = {
  /** Null: none is asked for. */
  password: string | null;
  /** Null: they never end. */
  duration: Duration | null;
};

type Values = {expiration: Expiration; isPasswordChecked: boolean; password: string};

type SendSettingsFormProps = {
  savedValues: Values;
  onSave: (values: Values) => void;
  onClose: () => void;
};

const SendSettingsForm = ({savedValues, onSave, onClose}: SendSettingsFormProps) => {
  const [values, setValues] = useState(savedValues);
  const [isChecked, setIsChecked] = useState(false);
  const check = () => setIsChecked(true);
  const durationError = getDurationError(values.expiration);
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

type SendSettingsModalProps = {
  isVisible: boolean;
  onSave: (settings: InviteSendSettings) => void;
  onClose: () => void;
};

export const SendSettingsModal = ({isVisible, onSave, onClose}: SendSettingsModalProps) => {
  const [savedValues, setSavedValues] = useState<Values>(() => ({
    expiration: toExpiration(null),
    isPasswordChecked: false,
    password: generateRandomPass(),
  }));
  return (
    <PageModal aria-label="Invite settings" isVisible={isVisible} onClose={onClose}>
      <SendSettingsForm
        savedValues={savedValues}
        onClose={onClose}
        onSave={values => {
          setSavedValues(values);
          onSave({
            password: values.isPasswordChecked ? values.password : null,
            duration: toDuration(values.expiration),
          });
          onClose();
        }}
      />
    </PageModal>
  );
};
