import type {View} from './views';

export type Frame = {x: number; y: number; width: number; height: number};

export const phoneWindow = {width: 390, height: 844};

const LINE = 20;
/** About as high as one row of a list. */
const ROW = 60;

const isLength = (value: unknown): value is number => typeof value === 'number';

/**
 * A guess that is good enough for lists and menus, which ask how large their parts are. What has no
 * size of its own fills the window, but a row that a list puts in its place is as high as rows are.
 */
export const frameOf = ({name, props}: View): Frame => {
  const isRow = props.position === 'absolute' && !isLength(props.bottom);
  const height = name === 'RCTText' ? LINE : isRow ? ROW : phoneWindow.height;
  return {
    x: isLength(props.left) ? props.left : 0,
    y: isLength(props.top) ? props.top : 0,
    width: isLength(props.width) ? props.width : phoneWindow.width,
    height: isLength(props.height) ? props.height : height,
  };
};
