import {useContext, useEffect} from 'react';
import {ForegroundPushNotificationFilterContext} from '@/core/notices/ForegroundPushNotificationFilterContext';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ExternalTriggerTypes} from '@/core/triggers/externalTriggerTypes';

/** The field that names the session in the pushes that its own screen makes needless. */
const sessionFields: Record<string, string | undefined> = {
  [ExternalTriggerTypes.Call]: 'SessionId',
  [ExternalTriggerTypes.ReviewStatus]: 'ContentId',
};

/** Nobody needs a banner about the session that is open. */
export const useOwnPushFilter = () => {
  const {addFilter} = useContext(ForegroundPushNotificationFilterContext);
  const contentId = useAppSelector(contentSelector)?.contentId;
  useEffect(
    () =>
      addFilter(({type, payload}) => {
        const field = sessionFields[type];
        return !field || payload[field] !== String(contentId);
      }),
    [addFilter, contentId],
  );
};
