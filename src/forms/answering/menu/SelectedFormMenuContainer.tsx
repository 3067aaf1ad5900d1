import {useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {isUnanswered} from '@/core/api/apiErrors';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {SessionUserRole} from '@/core/permissions/roles';
import type {ContentForm} from '@/core/records/form';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {currentUserSessionRoleSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {FORMS_DEFAULT_ERROR_MESSAGE, RECORD_IN_DOUBT_MESSAGE} from '@/forms/formMessages';
import {formsRequests} from '@/forms/formsRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {CreateSignatureModal} from '@/users/signature';
import type {UnsentAnswers} from '../unsent/unsentAnswers';
import {useAnswersCheck} from '../unsent/useAnswersCheck';
import {SelectedFormMenu} from './SelectedFormMenu';

const FormRecordCreationType = {Record: 0, Sign: 1} as const;

const CREATE_FORM_RECORD_SUCCESS_MESSAGE = 'Record has been successfully created.';
const SIGN_FORM_SUCCESS_MESSAGE = 'Form has been successfully signed.';

const canCreateFormRecord = (role: number | null) =>
  role !== SessionUserRole.Viewer && role !== SessionUserRole.Reviewer;

type SelectedFormMenuContainerProps = {
  form: ContentForm;
  /** Where it is answered on the same screen. */
  unsent?: UnsentAnswers;
};

/** Saves what a form holds now, signed if the user wants, and leads to what was saved before. */
export const SelectedFormMenuContainer = ({form, unsent}: SelectedFormMenuContainerProps) => {
  const {contentFormId, formPrototypeId, formName, isSignatureEnabled} = form;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const {isFormRecordEnabled = false, isFormSignatureEnabled = false} =
    useAppSelector(tenantSettingsSelector);
  const formWord = useAppSelector(formWordSelector);
  const user = useAppSelector(userSelector);
  const mayCreate = canCreateFormRecord(useAppSelector(currentUserSessionRoleSelector));
  const areAnswersThere = useAnswersCheck(contentFormId, unsent);
  const [isBusy, setIsBusy] = useState(false);
  const [isSignatureAsked, askSignature, closeSignature] = useToggle();

  const create = async (type: number, successText: string) => {
    if (!user || !areAnswersThere()) {
      return;
    }
    setIsBusy(true);
    let text = successText;
    try {
      const userId = user.Id;
      await apiFetch(formsRequests.createFormRecordRequest({contentFormId, userId, type}));
    } catch (failure) {
      text = isUnanswered(failure) ? RECORD_IN_DOUBT_MESSAGE : FORMS_DEFAULT_ERROR_MESSAGE;
    }
    dispatch(addNotification({text}));
    setIsBusy(false);
  };
  const sign = () => void create(FormRecordCreationType.Sign, SIGN_FORM_SUCCESS_MESSAGE);

  return (
    <>
      <SelectedFormMenu
        formName={formName}
        signTitle={`Sign ${formWord}`}
        isRecordAvailable={isFormRecordEnabled && mayCreate}
        isSignAvailable={
          isSignatureEnabled && isFormSignatureEnabled && isFormRecordEnabled && mayCreate
        }
        areRecordsAvailable={isFormRecordEnabled}
        isOfflineMode={isOfflineMode}
        isBusy={isBusy}
        saveRecord={() => create(FormRecordCreationType.Record, CREATE_FORM_RECORD_SUCCESS_MESSAGE)}
        sign={user?.Signature ? sign : () => areAnswersThere() && askSignature()}
        openRecords={() =>
          navigateToRoute(routes.FormRecords, {contentFormId, formPrototypeId, formName})
        }
      />
      <CreateSignatureModal
        isVisible={isSignatureAsked}
        buttonText="Create and sign"
        close={closeSignature}
        onSignatureCreated={sign}
      />
    </>
  );
};
