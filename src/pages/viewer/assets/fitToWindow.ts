export type Size = {width: number; height: number};

/** How large a page shows: as large as the window allows. One without a size of its own fills it. */
export const fitToWindow = (
  window: Size,
  page: {width?: number | null; height?: number | null},
) => {
  const {width, height} = page;
  if (!width || !height) {
    return {width: window.width, height: window.height};
  }
  const scale = Math.min(window.width / width, window.height / height);
  return {width: width * scale, height: height * scale};
};
