/*
 * Turns the browser's running totals into rates since the previous call. The totals of that call
 * stay in the closure, so each call to the returned function moves the start of the next interval,
 * and two callers sharing one function would shorten each other's.
 */
import type {Statistics} from './messages';

type Totals = {at: number; sent: number; received: number; arrived: number; lost: number};
type Size = {width: number; height: number};

const noTotals: Totals = {at: 0, sent: 0, received: 0, arrived: 0, lost: 0};

/** Sums up what the browser counts on the lines to all others. */
export const createStatistics = () => {
  let last = {...noTotals, at: Date.now()};

  return (reports: Map<string, RTCStatsReport>, ownId: string) => {
    const totals = {...noTotals, at: Date.now()};
    const resolution: Record<string, Record<string, Size>> = {};
    const framerate: Record<string, Record<string, number>> = {};
    for (const [participantId, report] of reports) {
      for (const entry of report.values()) {
        if (entry.kind !== 'video' || !/^(in|out)bound-rtp$/.test(entry.type)) {
          continue;
        }
        totals.sent += entry.bytesSent ?? 0;
        totals.received += entry.bytesReceived ?? 0;
        totals.arrived += entry.packetsReceived ?? 0;
        totals.lost += entry.packetsLost ?? 0;
        // Entries without a picture size still count in the totals above.
        if (entry.frameWidth) {
          const id = entry.type === 'outbound-rtp' ? ownId : participantId;
          const size = {width: entry.frameWidth, height: entry.frameHeight};
          resolution[id] = {[entry.ssrc]: size};
          framerate[id] = {[entry.ssrc]: Math.round(entry.framesPerSecond ?? 0)};
        }
      }
    }
    // Totals shrink when a participant's report is gone: the floor keeps rates from going
    // negative.
    const since = (name: keyof Totals) => Math.max(0, totals[name] - last[name]);
    // Bits in a millisecond are kilobits in a second.
    const rate = (name: 'sent' | 'received') => Math.round((since(name) * 8) / since('at'));
    // 5 lost and 95 arrived give 5 percent, and so a quality of 60. Without packets the divisor is
    // 1 and the loss 0.
    const lost = (100 * since('lost')) / (since('lost') + since('arrived') || 1);
    const own: Statistics = {
      connectionQuality: Math.max(0, Math.round(100 - 8 * lost)),
      packetLoss: {total: Math.round(lost)},
      bitrate: {video: {upload: rate('sent'), download: rate('received')}},
    };
    last = totals;
    return {own, details: {...own, resolution, framerate}};
  };
};
