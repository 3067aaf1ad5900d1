const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "0:07", "12:30" or "1:02:05". */
export const getAudioTimeStringFromSeconds = (seconds: number): string => {
  const whole = Math.max(0, Math.floor(seconds || 0));
  const hours = Math.floor(whole / 3600);
  const minutes = Math.floor(whole / 60) % 60;
  const rest = twoDigits(whole % 60);
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${rest}` : `${minutes}:${rest}`;
};

/** "HH:mm:ss"; after 24 hours it starts again. */
export const getVideoTime = (seconds: number): string =>
  Number.isFinite(seconds) ? new Date(seconds * 1000).toISOString().slice(11, 19) : '';
