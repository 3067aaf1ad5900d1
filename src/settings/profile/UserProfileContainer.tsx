import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {getUserRequest} from '@/core/actions/loginActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {goBack} from '@/core/navigation/navigationService';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useValidatedForm} from '@/ui/components/inputs';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {usersRequests} from '@/users/usersRequests';
import {
  getCreateHealthDataModelByProfile,
  getUntouchedMeasures,
  type LatestMeasurement,
  measureFields,
  setUserHealthData,
} from './bodyMeasures';
import {
  accountFields,
  getInitialValues,
  isProfileEqual,
  type ProfileFormValues,
  profileUserDataEqual,
  userDataMapper,
} from './profileFormValues';
import {UserProfile} from './UserProfile';
import {useAddMeasurements} from './useAddMeasurements';
import {useLatestMeasurements} from './useLatestMeasurements';
import {chooseValidationSchema} from './validationSchemas';

const TITLE = 'Change profile details';
const changeUsernameSuccessfullyMessage = 'Account details changed successfully';
const changeUserNameErrorMessage = 'Something went wrong. Please, try again';

const UserProfileContainer = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const apiFetch = useApiFetch();
  const addMeasurements = useAddMeasurements();
  const user = useAppSelector(userSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const showHealthData = Boolean(useAppSelector(tenantSettingsSelector).showHealthData);

  const [isSaving, setIsSaving] = useState(false);
  const [initialValues, setInitialValues] = useState(() => getInitialValues(user));
  // The rules stay the same while the screen is open.
  const [schema] = useState(() => chooseValidationSchema(initialValues, showHealthData));
  const form = useValidatedForm<ProfileFormValues>({schema, initialValues});

  const isLoading = useLatestMeasurements({
    isWanted: showHealthData,
    systemOfMeasure: user?.SystemOfMeasure,
    onLoaded: (latest: LatestMeasurement[]) => {
      const measured = setUserHealthData(initialValues, user?.SystemOfMeasure, latest);
      setInitialValues(measured);
      // A poor network can take longer than the user, whose own entries stay.
      for (const field of getUntouchedMeasures(initialValues, form.getValues())) {
        form.setValue(field, measured[field]);
      }
      form.trigger();
    },
  });

  /** The calls that the changes need, the account's first, and what each of them saves. */
  const getRequests = (values: ProfileFormValues) => {
    const requests: {send: () => Promise<unknown>; fields: readonly (keyof ProfileFormValues)[]}[] =
      [];
    if (user && !profileUserDataEqual(initialValues, values)) {
      const request = usersRequests.setUserSettingsRequest(userDataMapper(user, values));
      requests.push({send: () => apiFetch(request), fields: accountFields});
    }
    const id = user?.IdentityGuid ?? '';
    const measurements = getCreateHealthDataModelByProfile(id, initialValues, values);
    if (measurements.length > 0) {
      requests.push({send: () => addMeasurements(measurements), fields: measureFields});
    }
    return requests;
  };

  const leave = () => {
    // The user may have gone elsewhere while the service was at work.
    if (navigation.isFocused()) {
      goBack();
    }
  };

  const save = async () => {
    setIsSaving(true);
    // The checked values would have their typed texts turned into numbers.
    const values = form.getValues();
    const calls = getRequests(values).map(async ({send, fields}) => {
      await send();
      // If the other call fails, the next try must not save these once more.
      const saved = Object.fromEntries(fields.map(field => [field, values[field]]));
      setInitialValues(known => ({...known, ...saved}));
    });
    try {
      await Promise.all(calls);
      dispatch(getUserRequest());
      showAlert(TITLE, changeUsernameSuccessfullyMessage, [{text: 'OK', onPress: leave}]);
    } catch (error) {
      showAlert(TITLE, getServiceMessage(error, changeUserNameErrorMessage));
    }
    // The first failure is told at once, but what the other call saves is only known at its end.
    await Promise.allSettled(calls);
    setIsSaving(false);
  };

  return (
    <UserProfile
      form={form}
      showHealthData={showHealthData}
      isProcessing={isLoading || isSaving}
      isSaveDisabled={isOfflineMode || isProfileEqual(initialValues, form.watch())}
      onSave={form.handleSubmit(save)}
    />
  );
};

export default UserProfileContainer;
