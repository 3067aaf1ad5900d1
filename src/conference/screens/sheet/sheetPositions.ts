import {ACTION_BAR_CONTENT_HEIGHT} from '@/conference/stageConstants';

/** A shorter way than this is a finger that has thought better of it. */
const MIN_SWIPE_OFFSET = 150;
/** Of the usable height; the stage above stays in sight. */
const OPENED_POSITION_RATIO = 0.3;
/** A lower window leaves the opened sheet no room to share. */
const PARTIAL_OPEN_MIN_HEIGHT = 450;

/** Where the sheet's top edge may stand, from the top of the stage. */
export type SheetPositions = {opened: number; closed: number; hidden: number};

export const getSheetPositions = (
  height: number,
  insets: {top: number; bottom: number},
): SheetPositions => ({
  opened:
    height - insets.bottom > PARTIAL_OPEN_MIN_HEIGHT
      ? (height - insets.top - insets.bottom) * OPENED_POSITION_RATIO
      : 0,
  closed: height - insets.bottom - ACTION_BAR_CONTENT_HEIGHT,
  hidden: height,
});

/** Where a sheet goes that a finger has pulled from one place to another. */
export const getPositionAfterDrag = (
  {opened, closed}: SheetPositions,
  start: number,
  end: number,
) => {
  'worklet';
  const pulledUp = start - end;
  if (pulledUp === 0) {
    return start;
  }
  return pulledUp > 0 === Math.abs(pulledUp) >= MIN_SWIPE_OFFSET ? opened : closed;
};
