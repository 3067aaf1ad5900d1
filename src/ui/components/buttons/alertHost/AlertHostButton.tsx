/*
 * Connects a header icon to the alert-host hook, using the content found in the store.
 */
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {communityIcon} from '@/ui/components/display/Icon';
import {CleanIconButton} from '../plainButtons';
import {useAlertHost} from './useAlertHost';

/** Asks the host of the open session for help. */
export const AlertHostButton = () => {
  // May be missing; the button is still drawn then, and the hook gets an undefined id.
  const content = useAppSelector(contentSelector);
  return (
    <CleanIconButton
      icon={communityIcon('account-alert')}
      onPress={useAlertHost(content?.contentId)}
      accessibilityLabel="Alert Host"
    />
  );
};
