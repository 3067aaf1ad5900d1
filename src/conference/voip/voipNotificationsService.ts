import {apiFetch} from '@/core/api/apiFetch';
import {confirmPresenterStateRequest} from '@/core/api/confirmPresenterStateRequest';
import {checkVoipNotificationPermission} from '@/core/permissions/devicePermissions';
import {authService} from '@/core/services';
import {calls} from '@/platform/calls';
import {
  toIncomingCall,
  type VoipNotification,
  VoipNotificationPressAction,
  voipNotificationMapper,
} from './VoipNotification';

/** In milliseconds. Without an answer of the service by then, the phone rings all the same. */
const LONGEST_QUESTION = 3000;

/** Also runs without the app's screens and store, so it reads only what the phone has stored. */
export class VoipNotificationsService {
  /** The calls of this run of the app. A push can come twice, and after the one that withdraws its call. */
  private known = new Map<string, 'rung' | 'withdrawn'>();

  async showVoipNotification(notification: VoipNotification) {
    const {CallUUID, ContentId} = notification;
    if (this.known.has(CallUUID)) {
      return;
    }
    this.known.set(CallUUID, 'rung');
    const caller = authService.getCaller();
    const isWanted = () =>
      this.known.get(CallUUID) !== 'withdrawn' && authService.getCaller() === caller;
    const isRinging =
      (await this.isAvailable()) &&
      (await this.checkIsCallKeeepGoing(Number(ContentId))) &&
      isWanted();
    if (isRinging) {
      await calls.ring(toIncomingCall(notification));
      if (!isWanted()) {
        calls.stopRinging(CallUUID);
      }
    }
  }

  dismissVoipNotification(CallUUID: string) {
    this.known.set(CallUUID, 'withdrawn');
    calls.stopRinging(CallUUID);
  }

  /** A press on a call's notice, or on one of its buttons. */
  invokePressAction(data: Record<string, string>, action: string) {
    const notification = voipNotificationMapper(data);
    if (!notification) {
      return;
    }
    if (action === VoipNotificationPressAction.accept) {
      calls.answer(toIncomingCall(notification));
    } else if (action === VoipNotificationPressAction.reject) {
      calls.stopRinging(notification.CallUUID);
    }
  }

  /** Rings for whoever is signed in to a tenant. */
  private async isAvailable() {
    const tenant = await authService.getTenantSubdomain();
    return tenant !== null && (await checkVoipNotificationPermission());
  }

  private async checkIsCallKeeepGoing(contentId: number) {
    try {
      const {data} = await apiFetch<{InPresentationMode: boolean}>({
        data: {...confirmPresenterStateRequest({contentId}), timeLimit: LONGEST_QUESTION},
      });
      return data.InPresentationMode;
    } catch (thrown) {
      console.warn('VoipNotificationsService.checkIsCallKeeepGoing Error', thrown);
      return true;
    }
  }
}

export const voipNotificationsService = new VoipNotificationsService();
