/**
 * In a browser a screen that fills the window would grow with its content: its list would draw all
 * rows at once, and a bar below it would be out of sight.
 */
export const cardStyle = {flex: 1};
