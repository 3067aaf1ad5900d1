/** Colours that stay the same whatever the tenant's colour is. */
export const palette = {
  text: '#3C3C3C',
  strongText: '#000',
  /** What is inactive or unavailable. */
  inactive: '#616161',
  surface: '#fff',
  /** Behind cards and lists. */
  ground: '#F4F6F8',
  line: '#E1E5E9',
  disabled: '#E4E7EA',
  disabledText: '#6F7780',
  danger: '#C62828',
};
