/**
 * A gesture whose handlers run with the rest of the app. The build turns handlers that are given to
 * a gesture directly into code for the screen's own thread, which can't change what stands here.
 */
export const plainGesture = <Config>(config: Config): Config => ({
  ...config,
  runOnJS: true,
  disableReanimated: true,
});
