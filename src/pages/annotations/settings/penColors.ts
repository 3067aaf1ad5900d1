/** The pen's colours in the order in which they are offered, and what a screen reader calls them. */
export const DRAWING_COLORS = [
  {color: '#FFFFFF', name: 'White'},
  {color: '#D9D9D9', name: 'Light grey'},
  {color: '#6D6D6D', name: 'Grey'},
  {color: '#000000', name: 'Black'},
  {color: '#FB000E', name: 'Red'},
  {color: '#F86601', name: 'Orange'},
  {color: '#FFFE09', name: 'Yellow'},
  {color: '#0F7301', name: 'Dark green'},
  {color: '#23FF07', name: 'Green'},
  {color: '#1FFFFF', name: 'Light blue'},
  {color: '#00006F', name: 'Dark blue'},
  {color: '#0002F9', name: 'Blue'},
  {color: '#6900CD', name: 'Violet'},
  {color: '#FF00FF', name: 'Pink'},
  {color: '#F8016C', name: 'Crimson'},
];
