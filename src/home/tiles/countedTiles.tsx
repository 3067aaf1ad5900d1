import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef, useState} from 'react';
import {chatRequests} from '@/chat/chatRequests';
import type {ApiRequest} from '@/core/api/apiTypes';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {sessionListRequests} from '@/sessions/requests/sessionListRequests';
import {useResource} from '@/ui/components/errors';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {TileItem} from './TileItem';

/** Asked when the tile comes on screen and there is a network, and again by its user. */
const useCount = (request: ApiRequest, readCount: (answer: unknown) => unknown = Number) => {
  const apiFetch = useApiFetch();
  const {isOfflineMode, skipInOffline} = useOffline();
  const [wasOnline, setWasOnline] = useState(!isOfflineMode);
  if (!wasOnline && !isOfflineMode) {
    setWasOnline(true);
  }
  // Whoever comes back has perhaps made or deleted something.
  const [returns, setReturns] = useState(0);
  const hasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) {
        setReturns(number => number + 1);
      }
      return () => {
        hasLeft.current = true;
      };
    }, []),
  );
  const {resource, reload} = useResource(
    async () => (wasOnline ? readCount((await apiFetch(request)).data) : 0),
    `${wasOnline} ${returns}`,
  );
  return {
    getCount: () => Number(resource.read()) || 0,
    reloadOnError: () => void skipInOffline(reload),
  };
};

/** Each session tells how many there are. */
const readTotalCount = (sessions: unknown) =>
  (sessions as {TotalCount?: number}[] | null)?.[0]?.TotalCount;

export const SessionsTileContainer = () => {
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  return (
    <TileItem
      name={sessionsNavbarTitle}
      iconType="material-community"
      iconName="file-multiple"
      onPress={() => navigateToRoute(routes.Sessions)}
      {...useCount(sessionListRequests.getSessionForCountRequest(), readTotalCount)}
    />
  );
};

export const ChatsTileContainer = () => (
  <TileItem
    name="Messages"
    iconType="material"
    iconName="chat-bubble"
    onPress={() => navigateToRoute(routes.ChatListTile)}
    {...useCount(chatRequests.getChatsCountRequest())}
  />
);

export const FormsTileContainer = () => {
  const {formsTitle = 'Forms'} = useAppSelector(tenantSettingsSelector);
  return (
    <TileItem
      name={formsTitle}
      iconType="material-community"
      iconName="clipboard"
      onPress={() => navigateToRoute(routes.FormListTile)}
      {...useCount(formsRequests.getContentFormCountRequest())}
    />
  );
};
