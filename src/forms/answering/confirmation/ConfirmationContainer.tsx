import {useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {OutlineButton} from '@/ui/components/buttons/plainButtons';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import type {UnsentAnswers} from '../unsent/unsentAnswers';
import {useAnswersCheck} from '../unsent/useAnswersCheck';
import {confirmationStatus, writePassDate, writeQrMessage} from './confirmationTexts';
import {FormPassContainer, type Pass} from './FormPassContainer';

type ConfirmationProps = {contentFormId: number; unsent: UnsentAnswers};

/** Asks the service to judge the user's answers, and shows its verdict as a pass. */
export const ConfirmationContainer = ({contentFormId, unsent}: ConfirmationProps) => {
  const store = useAppStore();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const areAnswersThere = useAnswersCheck(contentFormId, unsent);
  const [isProcessing, setIsProcessing] = useState(false);
  const [isPassVisible, showPass, hidePass, pass] = useToggle<Pass>();

  const confirm = async () => {
    if (!areAnswersThere()) {
      return;
    }
    setIsProcessing(true);
    try {
      const timezoneOffset = new Date().getTimezoneOffset();
      const {data} = await apiFetch(formsRequests.confirmForm({contentFormId, timezoneOffset}));
      const user = userSelector(store.getState());
      if (user) {
        const status = confirmationStatus[(data as {status: number}).status];
        const date = new Date();
        showPass({
          title: user.Name,
          subTitle: writePassDate(date),
          status,
          qrCodeMessage: writeQrMessage(user, contentFormId, date, status),
        });
      }
    } catch {
      const text = `Can't confirm the ${formWordSelector(store.getState())}. Please, try later.`;
      store.dispatch(addNotification({text}));
    } finally {
      setIsProcessing(false);
    }
  };

  return (
    <>
      <OutlineButton
        title="Get Pass"
        loading={isProcessing}
        disabled={isOfflineMode}
        onPress={confirm}
      />
      {pass && <FormPassContainer {...pass} visible={isPassVisible} onClose={hidePass} />}
    </>
  );
};
