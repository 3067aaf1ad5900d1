import type {Service} from '../service';

/** What a phone in a call tells of itself. Zoom in percent. */
export type Phone = {
  /** Absent until the phone is in the call. */
  deviceType?: number;
  zoom?: {value: number; maxValue: number};
  isLit?: boolean;
  batteryLevel?: number;
};

/** The phones in the running calls, by session and user: who comes later hears of them too. */
export const createPhones = (service: () => Service) => {
  const phones = new Map<string, Phone>();
  const keyOf = (contentId: number, userId: number) => `${contentId}/${userId}`;

  /** Told to everybody, the phone's own user included, or to one who has just come. */
  const tell = (contentId: number, userId: number, phone: Phone, userIds?: number[]) => {
    const {deviceType, zoom, isLit, batteryLevel} = phone;
    const events: [string, unknown[] | false][] = [
      ['onMediaUserJoined', deviceType !== undefined && [userId, deviceType]],
      ['onZoomingValueUpdated', zoom !== undefined && [userId, zoom.value, zoom.maxValue]],
      ['onFlashToggleValueUpdated', isLit !== undefined && [userId, isLit]],
      ['onRemoteChargeUpdated', batteryLevel !== undefined && [contentId, userId, batteryLevel]],
    ];
    for (const [event, args] of events) {
      if (args) {
        service().hub.send(event, args, {contentId, userIds});
      }
    }
  };

  const update = (contentId: number, userId: number, change: Phone) => {
    const key = keyOf(contentId, userId);
    phones.set(key, {...phones.get(key), ...change});
    tell(contentId, userId, change);
  };

  return {
    join: (contentId: number, userId: number, phone: Phone) => {
      for (const [key, other] of phones) {
        const [otherContentId, otherId] = key.split('/').map(Number);
        const isThere = other.deviceType !== undefined;
        if (otherContentId === contentId && otherId !== userId && isThere) {
          tell(contentId, otherId, other, [userId]);
        }
      }
      update(contentId, userId, phone);
    },

    update,

    find: (contentId: number, userId: number) => phones.get(keyOf(contentId, userId)),

    leave: (contentId: number, userId: number) => {
      if (phones.delete(keyOf(contentId, userId))) {
        service().hub.send('onMediaUserLeft', [userId], {contentId});
      }
    },

    forget: () => phones.clear(),
  };
};

export type Phones = ReturnType<typeof createPhones>;
