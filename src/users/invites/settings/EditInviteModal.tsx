/*
 * Edits one invitation: its end and its role start from the stored invite, live in the form while
 * edited, and go to the service on save. Saving first checks the duration, then sends the end date
 * and after it the role, skipping whatever did not change. After each answer changeInvite copies
 * the new value into the held list. A failure shows an alert and leaves the form open. The form is
 * keyed by invite id, so another invite starts with fresh fields.
 */
import {useState} from 'react';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {PageModal} from '@/ui/components/sheets';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useWhileShown} from '@/ui/hooks/useWhileShown';
import {invitesRequests} from '../../invitesRequests';
import {getDuration, getEndDate} from '../inviteDuration';
import {RoleSelect} from '../RoleSelect';
import type {SessionInvite} from '../sessionInvite';
import {useInviteRoles} from '../useInviteRoles';
import type {SessionInvites} from '../useSessionInvites';
import {CheckedSection} from './CheckedSection';
import {ExpirationFields, getDurationError, toDuration, toExpiration} from './ExpirationFields';
import {InviteSettingsPage} from './InviteSettingsPage';

type EditInviteProps = {
  invite: SessionInvite;
  changeInvite: SessionInvites['changeInvite'];
  onClose: () => void;
};

/**
 * Compares instants rather than texts: 10:00:00Z and 10:00:00.000Z on the same day are equal. Null
 * equals only null, so ticking or unticking the expiration counts as a change.
 */
const isSameMoment = (a: string | null, b: string | null) =>
  a === b || (a !== null && b !== null && Date.parse(a) === Date.parse(b));

const EditInviteForm = ({invite, changeInvite, onClose}: EditInviteProps) => {
  const apiFetch = useApiFetch();
  // The requests take time and the user may close the form meanwhile, so save calls this wrapped
  // version instead of onClose itself.
  const close = useWhileShown(onClose);
  const {userRoles, toOption} = useInviteRoles();
  const [expiration, setExpiration] = useState(() => toExpiration(getDuration(invite)));
  const [isRoleChecked, setIsRoleChecked] = useState(true);
  const [role, setRole] = useState(() => toOption(invite.role));
  const [isChecked, setIsChecked] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const durationError = getDurationError(expiration);

  /** One after the other; what the service has taken shows at once. */
  const saveChanges = async () => {
    const {id: inviteId, startDate} = invite;
    const duration = toDuration(expiration);
    // Counts from the start of the invitation, not from now. An unticked expiration gives a null
    // duration, which passes through as a null end date, meaning no end.
    const endDate = duration && getEndDate(new Date(startDate), duration);
    if (!isSameMoment(endDate, invite.endDate)) {
      await apiFetch(invitesRequests.changeExpirationDateRequest({inviteId, endDate, startDate}));
      // Done before the role request, so that if that one fails the list still shows the end date
      // the service accepted.
      changeInvite(inviteId, {endDate});
    }
    // Unticking the role section leaves the role as it was; it does not clear it.
    if (isRoleChecked && role.value !== invite.role) {
      await apiFetch(invitesRequests.changeUserRoleRequest({inviteId, role: role.value}));
      changeInvite(inviteId, {role: role.value});
    }
  };

  const save = async () => {
    if (durationError) {
      // Makes the error visible even if the duration field never lost focus.
      setIsChecked(true);
      return;
    }
    setIsSaving(true);
    try {
      await saveChanges();
      close();
    } catch (failure) {
      showAlert('', getServiceMessage(failure, APP_DEFAULT_ERROR_MESSAGE));
    }
    // Reached after success and failure alike, since the catch swallows the error; without it Save
    // would stay disabled after a failed attempt.
    setIsSaving(false);
  };

  return (
    <InviteSettingsPage onClose={onClose} onSave={save} isSaving={isSaving}>
      <ExpirationFields
        value={expiration}
        onChange={setExpiration}
        errorMessage={isChecked ? durationError : undefined}
        onBlur={() => setIsChecked(true)}
      />
      <CheckedSection
        title="User role"
        isChecked={isRoleChecked}
        onToggle={() => setIsRoleChecked(!isRoleChecked)}
      >
        <RoleSelect userRoles={userRoles} value={role} onChange={setRole} />
      </CheckedSection>
    </InviteSettingsPage>
  );
};

/** Changes the end and the role of an invitation that was sent. */
export const EditInviteModal = ({isVisible, ...props}: EditInviteProps & {isVisible: boolean}) => (
  <PageModal aria-label="Invite settings" isVisible={isVisible} onClose={props.onClose}>
    <EditInviteForm key={props.invite.id} {...props} />
  </PageModal>
);
