/*
 * Loads the metadata tabs of the open session and keeps them, with the selected one, in local
 * state for the view. The effect runs again when focus, the session or offline mode changes. A
 * successful load is remembered by content id, so a return to the screen fetches only what is
 * still missing.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import {openSessionRequests} from '../openSessionRequests';
import {ContentMetadataComponent} from './ContentMetadataComponent';
import {type MetadataTab, metadataTabsMapper} from './metadataMappers';
import {METADATA_ERROR_MESSAGE} from './metadataTexts';

/** What the service knows about the session, in tables. Nothing of it is kept on the phone. */
const ContentMetadataContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode, skipInOffline} = useOffline();
  // Read through a ref, so a new callback on a later render doesn't restart the load.
  const tellOffline = useLatest(() => skipInOffline(() => undefined));
  const contentId = useAppSelector(contentSelector)?.contentId;
  const [contentMetadataTabs, setTabs] = useState<MetadataTab[]>([]);
  const [selectedTab, setSelectedTab] = useState<MetadataTab>();
  // True from the start, or the "nothing found" text would show before the first effect runs.
  const [isLoading, setIsLoading] = useState(true);

  /** What didn't come is asked for again when the user is back on the tab. */
  const isFocused = useIsFocused();
  const loadedId = useRef<number>(undefined);

  useEffect(() => {
    if (!isFocused) {
      return;
    }
    if (isOfflineMode || contentId === undefined) {
      // With the id forgotten, the same session is loaded anew once the network is back.
      loadedId.current = undefined;
      tellOffline.current();
      setIsLoading(false);
      return;
    }
    if (loadedId.current === contentId) {
      return;
    }
    // Belongs to this run alone. The cleanup clears it on blur or a change of session, so a late
    // answer can't overwrite newer state, and loadedId stays unset for the next focus.
    let isWanted = true;
    const load = async () => {
      setIsLoading(true);
      try {
        const request = openSessionRequests.getContentMetadataTabsRequest({contentId});
        const {data} = await apiFetch(request);
        const tabs = metadataTabsMapper(data as never).sort((one, other) =>
          one.createdOn.localeCompare(other.createdOn),
        );
        if (isWanted) {
          setTabs(tabs);
          setSelectedTab(before => tabs[0] ?? before);
          loadedId.current = contentId;
        }
      } catch {
        // A failure leaves loadedId as it was, which lets the next focus try again.
        if (isWanted) {
          dispatch(addNotification({text: METADATA_ERROR_MESSAGE}));
        }
      }
      if (isWanted) {
        setIsLoading(false);
      }
    };
    load();
    return () => {
      isWanted = false;
    };
  }, [apiFetch, contentId, dispatch, isFocused, isOfflineMode, tellOffline]);

  return (
    <ContentMetadataComponent
      contentMetadataTabs={contentMetadataTabs}
      selectedTab={selectedTab}
      isLoading={isLoading}
      onChangeTab={setSelectedTab}
    />
  );
};

export default ContentMetadataContainer;
