/*
 * Runs the details screen of one session, which arrives whole through the route. Tenant,
 * permission and connection decide which actions the view offers and whether they can be pressed.
 * A switch of the owner reports its outcome as a notice; entering first tries to join by role,
 * logs a failure of that to the console and goes on to open the session.
 */
import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {openSession} from '@/core/actions/sessionActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import type {Screen} from '@/core/navigation/lazyScreen';
import {goBack} from '@/core/navigation/navigationService';
import {userTenantPermissionSelector} from '@/core/permissions/permissionChecks';
import {TenantPermission} from '@/core/permissions/permissionCodes';
import {SessionUserRole, TenantRole} from '@/core/permissions/roles';
import {
  isOfflineModeSelector,
  tenantSettingsSelector,
  tenantStorageSelector,
} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {openSessionRequests} from '@/session/openSessionRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useToggle} from '@/ui/hooks/useToggle';
import {tenantSessionsRequests} from '../../requests/tenantSessionsRequests';
import type {TenantSession} from '../tenantSession';
import {TenantSessionInfoView} from './TenantSessionInfoView';
import {UserSearchModalContainer} from './UserSearchModalContainer';

const SWITCH_OWNER_SUCCESS_MESSAGE = 'The owner has been updated successfully.';
const DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try later.';

/** The role that administrators get in a session which they enter from the report. */
const roleInSession: Record<string, SessionUserRole | undefined> = {
  [TenantRole.LabelingAdmin]: SessionUserRole.Labeler,
  [TenantRole.TenantAdmin]: SessionUserRole.Approver,
  [TenantRole.SessionAdmin]: SessionUserRole.Approver,
};

/**
 * Built once outside the component, so useAppSelector gets the same selector on each render.
 */
const maySwitchOwnerSelector = userTenantPermissionSelector(TenantPermission.SwitchContentOwner);

type TenantSessionInfoProps = {route: {params: {tenantSession: TenantSession}}};

export const TenantSessionInfoContainer: Screen = ({route}: TenantSessionInfoProps) => {
  const {tenantSession} = route.params;
  const {contentId, title, tenantId} = tenantSession;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const navigation = useNavigation();
  const user = useAppSelector(userSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  // Without a stored tenant the left side is undefined and matches no session. Sessions of another
  // tenant can be read but offer no action, as both callbacks below depend on this.
  const isOwnTenant = useAppSelector(tenantStorageSelector)?.tenantId === tenantId;
  const maySwitchOwner = useAppSelector(maySwitchOwnerSelector);
  const {showAllSessionsOriginalTenantCol} = useAppSelector(tenantSettingsSelector);
  const [isPickerVisible, openPicker, closePicker] = useToggle();
  // Kept apart from isEntering so that the spinner appears on the button that was pressed, while
  // either flag disables both.
  const [isSwitching, setIsSwitching] = useState(false);
  const [isEntering, setIsEntering] = useState(false);

  // The picker closes without waiting for this, so a notice tells of success and failure alike.
  // Errors end here and don't reach the caller.
  const switchOwner = async (userId: number) => {
    setIsSwitching(true);
    try {
      await apiFetch(tenantSessionsRequests.switchOwnerRequest({contentId, userId}));
      dispatch(addNotification({text: SWITCH_OWNER_SUCCESS_MESSAGE}));
    } catch (failure) {
      dispatch(addNotification({text: getServiceMessage(failure, DEFAULT_ERROR_MESSAGE)}));
    }
    // Reached after a failure too, because the catch above swallows it; otherwise both buttons
    // would stay disabled.
    setIsSwitching(false);
  };

  // Adds the user with the role from the table, so a TenantAdmin comes in as Approver. An AIAdmin
  // has no entry there and accepts the session instead. With another role no request is sent and
  // the promise simply resolves.
  const joinSession = async () => {
    const sessionUserRole = roleInSession[user?.TenantRole ?? ''];
    // Compared with undefined and not tested for truth, since a role with the enum value 0 would
    // otherwise be passed over.
    if (user && sessionUserRole !== undefined) {
      const newcomer = {userId: user.Id, contentId, sessionUserRole};
      await apiFetch(tenantSessionsRequests.joinSessionByAdminRequest(newcomer));
    } else if (user?.TenantRole === TenantRole.AIAdmin) {
      await apiFetch(openSessionRequests.acceptSessionByContentIdRequest({contentId}));
    }
  };

  // Waits for the join before it opens the session, so a role gained there is in place by then.
  const enterSession = async () => {
    setIsEntering(true);
    // The service may refuse users who take part already. Opening the session tells who can't enter.
    await joinSession().catch(console.warn);
    setIsEntering(false);
    // The user may have left the screen during the join; then the session must not open on top of
    // the place they went to.
    if (navigation.isFocused()) {
      dispatch(openSession({contentId, contentName: title}));
    }
  };

  // A callback left undefined hides its button: entering needs the own tenant, switching the owner
  // needs the permission as well.
  return (
    <>
      <TenantSessionInfoView
        tenantSession={tenantSession}
        isOriginalTenantShown={Boolean(showAllSessionsOriginalTenantCol)}
        goBack={goBack}
        isDisabled={isSwitching || isEntering || isOfflineMode}
        isSwitching={isSwitching}
        isEntering={isEntering}
        onSwitchOwner={isOwnTenant && maySwitchOwner ? openPicker : undefined}
        onEnter={isOwnTenant ? enterSession : undefined}
      />
      <UserSearchModalContainer
        isVisible={isPickerVisible}
        onClose={closePicker}
        onSelect={({Id}) => switchOwner(Id)}
      />
    </>
  );
};
