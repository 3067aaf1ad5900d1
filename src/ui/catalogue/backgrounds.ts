/**
 * Colours offered behind a preview; the first is the initial one.
 */
export const backgrounds = [
  {name: 'Light', color: '#eee'},
  {name: 'Dark', color: '#333'},
  {name: 'Reddish', color: '#cf3636'},
  {name: 'Greenish', color: '#33cc36'},
  {name: 'Bluish', color: '#2b3dd9'},
];
