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
import {useLatest} from '@/ui/hooks/useLatest';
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
  const load = async () => Number(readCount((await apiFetch(request)).data)) || 0;
  const {resource, reload} = useResource(async () => (wasOnline ? load() : 0), String(wasOnline));

  // The user may come back from making or deleting something. The number stays until there is a new one.
  const [newerCount, setNewerCount] = useState<number>();
  const latestLoad = useLatest(load);
  const hasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      if (hasLeft.current) {
        latestLoad.current().then(
          count => isInFront && setNewerCount(count),
          error => console.warn('A tile keeps its number', error),
        );
      }
      return () => {
        isInFront = false;
        hasLeft.current = true;
      };
    }, [latestLoad]),
  );
  return {
    getCount: () => newerCount ?? resource.read(),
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
