import {type ReactNode, useCallback, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {tenantSettingsSelector, tenantStorageSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {ModalContainer} from '@/session/naming/ModalContainer';
import type {SessionName} from '@/session/naming/nameConventionForm';
import {CREATE_SESSION_ERROR_MESSAGE} from '@/session/sessionMessages';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import {updateSessions} from '../state/sessionsActions';
import {isWithinCreationLimitSelector} from '../state/sessionsSelectors';
import {useAddSession} from './useAddSession';

type SessionCreatorProps = {
  /** Draws the control that starts a creation. */
  render: (createSession: () => void, isCreating: boolean) => ReactNode;
  currentFolderId?: number | null;
  /**
   * Comes once for each creation: at its end, or as soon as the user turns away from it. Without an id there
   * is no new session to go on with. One over the user's limit isn't to be opened: it waits for an
   * administrator.
   */
  onCreate?: (contentId?: number, isToOpen?: boolean) => void;
};

/** Creates a session: within the user's limit, and with a name as the tenant wants it. */
export const SessionCreatorContainer = ({
  render,
  currentFolderId = null,
  onCreate,
}: SessionCreatorProps) => {
  const store = useAppStore();
  const addSession = useAddSession();
  const {skipInOffline} = useOffline();
  const [isNaming, setIsNaming] = useState(false);
  const [isCreating, setIsCreating] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const isNamingNow = useLatest(isNaming);
  /** From the press until the creation has ended: a second press is none. */
  const isBusy = useRef(false);

  const end = (contentId?: number, isToOpen?: boolean) => {
    isBusy.current = false;
    setIsNaming(false);
    onCreate?.(contentId, isToOpen);
  };

  const create = async (name?: SessionName) => {
    const state = store.getState();
    const isWithinLimit = isWithinCreationLimitSelector(state);
    /** The user has turned away from the name's form. */
    const isLeft = () => Boolean(name) && !isNamingNow.current;
    const endUnlessLeft = (...result: Parameters<typeof end>) => {
      if (isLeft()) {
        isBusy.current = false;
      } else {
        end(...result);
      }
    };
    setRefusal(undefined);
    setIsCreating(true);
    try {
      const contentId = await addSession({
        ...(name && {ContentNameParts: name.contentNameParts, Description: name.description}),
        FolderId: currentFolderId,
        StorageGroupId: tenantStorageSelector(state)?.storageGroupId,
      });
      store.dispatch(updateSessions());
      endUnlessLeft(contentId, isWithinLimit);
    } catch (error) {
      console.warn(error);
      const text = getServiceMessage(error, CREATE_SESSION_ERROR_MESSAGE);
      if (name && !isLeft()) {
        // The answers stay for another try.
        setRefusal(text);
      } else {
        store.dispatch(addNotification({text, duration: 5000}));
        endUnlessLeft();
      }
    }
    setIsCreating(false);
  };

  const start = () => {
    if (tenantSettingsSelector(store.getState()).useSessionNameConvention) {
      setRefusal(undefined);
      setIsNaming(true);
    } else {
      void create();
    }
  };

  const createSession = () => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    let isOnline = false;
    skipInOffline(() => {
      isOnline = true;
    });
    if (!isOnline) {
      end();
    } else if (isWithinCreationLimitSelector(store.getState())) {
      start();
    } else {
      showAlert(
        'You need permission from the admin to activate a session.',
        'Please click Continue to proceed, or Cancel',
        [
          {text: 'Cancel', onPress: () => end()},
          {text: 'Continue', onPress: start},
        ],
      );
    }
  };

  const latestCreateSession = useLatest(createSession);
  const onPress = useCallback(() => latestCreateSession.current(), [latestCreateSession]);

  return (
    <>
      {render(onPress, isCreating)}
      <ModalContainer
        isVisible={isNaming}
        buttonTitle="Create session"
        isSubmitting={isCreating}
        refusal={refusal}
        onClose={() => {
          if (isCreating) {
            // No other creation begins before this one has its answer.
            setIsNaming(false);
            onCreate?.();
          } else {
            end();
          }
        }}
        onSubmit={name => void skipInOffline(() => create(name))}
        onError={(error, text = "Can't create a session. Please try later.") => {
          if (error) {
            console.warn(error);
          }
          store.dispatch(addNotification({text}));
          end();
        }}
      />
    </>
  );
};
