/*
 * Runs the deletion of an account from the question to the logout. A yes is kept until the
 * question is hidden; then the guard for unsaved work has its turn, and after it the request is
 * sent. Only a request that succeeded signs the user out.
 */
import {logout} from '@/core/actions/loginActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {error} from '@/core/logging/log';
import {useAppDispatch} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useChosenAction} from '@/ui/components/sheets/actionSheetItems';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {usersRequests} from '@/users/usersRequests';
import {DeleteAccount} from './DeleteAccount';

/**
 * The fallback for when the error carries no message of the service to show.
 */
const cantDeleteAccount = "Can't delete account. Please, try again";

export const DeleteAccountContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const askBeforeLosingWork = useLosingWorkGuard();
  const [isConfirmationVisible, openConfirmation, closeConfirmation] = useToggle();
  // The guard may ask a question of its own, so it has to wait until this one has left the screen.
  const {choose, runChosen} = useChosenAction(closeConfirmation);

  const deleteAccount = async () => {
    try {
      await apiFetch(usersRequests.deletedUserAccountRequest());
    } catch (thrown) {
      error(`The account can't be deleted: ${thrown}`);
      showAlert('Delete profile', getServiceMessage(thrown, cantDeleteAccount));
      // Without this return a failed deletion would go on to the logout.
      return;
    }
    // Only now: while the account is there, its user stays signed in.
    dispatch(logout());
  };

  return (
    <DeleteAccount
      isDisabled={isOfflineMode}
      isConfirmationVisible={isConfirmationVisible}
      onOpenConfirmation={() => openConfirmation()}
      onConfirm={() => choose(() => askBeforeLosingWork(deleteAccount))}
      onCancel={closeConfirmation}
      onConfirmationHidden={runChosen}
    />
  );
};
