/*
 * Draws one row of the session report with title, owner and both statuses, and opens the details
 * on a press. The whole mapped session travels as a route parameter, so the details screen shows
 * this same object without loading it again.
 */
import {memo} from 'react';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {BaseListItem} from '@/ui/components/sheets';
import type {TenantSession} from './tenantSession';

/**
 * memo skips a repeated render as long as the list hands over the same session object.
 */
export const TenantSessionItem = memo(({tenantSession}: {tenantSession: TenantSession}) => {
  const sessionStatus = `Session Status: ${tenantSession.sessionStatusName}`;
  const reviewStatus = `Review Status: ${tenantSession.reviewStatusName}`;
  return (
    <BaseListItem
      bottomDivider
      onPress={() => navigateToRoute(routes.TenantSessionInfo, {tenantSession})}
    >
      <BaseListItem.Content>
        <BaseListItem.Title numberOfLines={2}>{tenantSession.title}</BaseListItem.Title>
        <BaseListItem.Subtitle>{tenantSession.owner}</BaseListItem.Subtitle>
        <BaseListItem.Subtitle>{sessionStatus}</BaseListItem.Subtitle>
        <BaseListItem.Subtitle>{reviewStatus}</BaseListItem.Subtitle>
      </BaseListItem.Content>
    </BaseListItem>
  );
});
