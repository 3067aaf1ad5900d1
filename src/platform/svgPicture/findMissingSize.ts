/** As high as the frame that signatures stand in. */
const USUAL_HEIGHT = 98;

/** A drawing may only say how its own units lie. Without a size it would show as a dot. */
export const findMissingSize = (drawing: {
  width?: unknown;
  height?: unknown;
  viewBox?: unknown;
}) => {
  const [, , width, height] = String(drawing.viewBox ?? '')
    .trim()
    .split(/[\s,]+/)
    .map(Number);
  return drawing.width || drawing.height || !(width > 0 && height > 0)
    ? {}
    : {width: (USUAL_HEIGHT * width) / height, height: USUAL_HEIGHT};
};
