import {appInfo} from '@/platform/appInfo';
import {pagesEventTypes} from './pagesEventTypes';
import {DEVICE_TYPE} from './participantDevice';
import {SignalRBase} from './SignalRBase';

/**
 * What the client tells the service and the other participants. Calls never fail: see `invoke`.
 * The order of the arguments is the hub's.
 */
export class SignalR extends SignalRBase {
  joinContent = (contentId: number, userId: number) =>
    this.invoke('JoinContent', contentId, userId);

  joinMedia = (contentId: number, userId: number) =>
    this.invoke(
      'JoinMedia',
      contentId,
      userId,
      appInfo.system === 'ios' ? DEVICE_TYPE.IOS : DEVICE_TYPE.ANDROID,
    );

  conferenceJoined = (contentId: number, userId: number) =>
    this.invoke('ConferenceJoined', contentId, userId);

  leaveContent = (contentId: number, userId: number) =>
    this.invoke('LeaveContent', contentId, userId);

  leaveMedia = (contentId: number, userId: number) => this.invoke('LeaveMedia', contentId, userId);

  setPresenter = (contentId: number, presenterId: number) =>
    this.invoke('SetPresenter', contentId, presenterId);

  attachForm = (contentId: number, formId: number) => this.tell('AttachForm', contentId, formId);

  detachForm = (contentId: number, formId: number) => this.tell('DetachForm', contentId, formId);

  /** Passes on the status just as the recording service gave it. */
  recordingStatusUpdate = (recordingStatus: unknown) =>
    this.invoke('RecordingStatusUpdate', recordingStatus);

  updateFlashToggleValue = (contentId: number, userId: number, isOn: boolean) =>
    this.invoke('UpdateFlashToggleValue', contentId, userId, isOn);

  /** The zoom travels in hundredths; the camera's maximum already comes so. */
  updateZoomingValue = (contentId: number, userId: number, zoom: number, maxZoom: number) =>
    this.invoke('UpdateZoomingValue', contentId, userId, Math.round(zoom * 100), maxZoom);

  /** Level in percent. */
  updateChargeLevel = (contentId: number, userId: number, level: number) =>
    this.invoke('UpdateChargeLevel', contentId, userId, level);

  zoomOut = (contentId: number, participantId: number) =>
    this.invoke('DecreaseImage', contentId, participantId);

  zoomIn = (contentId: number, participantId: number) =>
    this.invoke('IncreaseImage', contentId, participantId);

  toggleFlash = (contentId: number, participantId: number, isOn: boolean) =>
    this.invoke('FlashTurnOn', contentId, participantId, isOn);

  pageAdded = (contentId: number, pageIds: number[]) =>
    this.tell('NotifyContent', contentId, {
      eventType: pagesEventTypes.addPage,
      message: 'A new page has been added.',
      contentId,
      pageIds,
    });

  notifyPageDeleted = (contentId: number, pageId: number) =>
    this.tell('NotifyContent', contentId, {
      eventType: pagesEventTypes.removePage,
      message: 'A page has been deleted.',
      contentId,
      pageId,
    });

  /** The hub wants the user first here. */
  notifyMobileUserKicked = (userId: number, contentId: number) =>
    this.invoke('NotifyMobileUserKicked', userId, contentId);

  notifyContentDeleted = (contentId: number) => this.tell('NotifyContentDeleted', contentId);

  notifyContentLeft = (contentId: number) => this.tell('NotifyContentLeft', contentId);

  removeUserFromContent = (contentId: number, userId: number) =>
    this.tell('RemoveUserFromContent', contentId, userId);

  notifyAnswerStatusStatisticsUpdated = (
    contentId: number,
    contentFormId: number,
    userId: number,
  ) => this.invoke('notifyAnswerStatusStatisticsUpdated', contentId, contentFormId, userId);

  subscribeToCalendarUpdates = (ownerId: number) =>
    this.invoke('SubscribeToCalendarUpdates', ownerId);

  unsubscribeFromCalendarUpdates = (ownerId: number) =>
    this.invoke('UnsubscribeFromCalendarUpdates', ownerId);
}
