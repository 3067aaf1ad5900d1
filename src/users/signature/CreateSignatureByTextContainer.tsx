import {useRef, useState} from 'react';
import {updateUser} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {error} from '@/core/logging/log';
import type {CurrentUser} from '@/core/records/currentUser';
import {currentUserIdSelector, userSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {usersRequests} from '@/users/usersRequests';
import {CreateSignatureByText} from './CreateSignatureByText';
import {createSignaturePreview, SignatureType} from './createSignaturePreview';

const CREATE_SIGNATURE_SUCCESS_MESSAGE = 'The signature successfully created';
const CREATE_SIGNATURE_ERROR_MESSAGE = 'Failed to create signature';

type CreateSignatureProps = {
  isVisible: boolean;
  /** Of the button that makes the signature. */
  buttonText?: string;
  /** Asks the owner to clear `isVisible`. */
  close: () => void;
  /** Runs when the user's record holds the new signature, before the modal closes. */
  onSignatureCreated?: () => void;
};

/** Makes the user's signature from typed text; a new one replaces the old one. */
export const CreateSignatureByTextContainer = ({
  isVisible,
  buttonText = 'Create',
  close,
  onSignatureCreated,
}: CreateSignatureProps) => {
  const store = useAppStore();
  const apiFetch = useApiFetch();
  const [text, setText] = useState('');
  const [isLoading, setIsLoading] = useState(false);
  const signature = createSignaturePreview(text);

  /** A user who closes the dialog wants nothing signed any more, whatever the service still answers. */
  const isWanted = useRef(false);
  const closeAndClear = () => {
    isWanted.current = false;
    close();
    setText('');
  };

  const create = async () => {
    const userId = currentUserIdSelector(store.getState());
    setIsLoading(true);
    isWanted.current = true;
    try {
      const {data} = await apiFetch(
        usersRequests.createSignatureRequest({value: signature, type: SignatureType.Text}),
      );
      // What else has changed about the user meanwhile stays.
      const user = userSelector(store.getState());
      if (user && user.Id === userId) {
        store.dispatch(updateUser({...user, Signature: data as CurrentUser['Signature']}));
        store.dispatch(addNotification({text: CREATE_SIGNATURE_SUCCESS_MESSAGE}));
        if (isWanted.current) {
          onSignatureCreated?.();
        }
      }
    } catch (thrown) {
      error(`The signature can't be created: ${thrown}`);
      store.dispatch(
        addNotification({text: getServiceMessage(thrown, CREATE_SIGNATURE_ERROR_MESSAGE)}),
      );
    }
    if (isWanted.current) {
      closeAndClear();
    }
    setIsLoading(false);
  };

  return (
    <CreateSignatureByText
      isVisible={isVisible}
      isLoading={isLoading}
      text={text}
      signature={signature}
      buttonText={buttonText}
      onChangeText={setText}
      onCreate={create}
      onClose={closeAndClear}
    />
  );
};
