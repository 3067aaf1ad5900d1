/**
 * Holds the look of the browser's alert as one stylesheet, which `showAlert` puts into the page's
 * head once, under this id. The id also begins the ids of titles and messages, and the class names
 * must match those set there. A title followed by the button row alone, so without a message,
 * loses its bold weight; a message without a title gets larger text and the upper margin. With
 * three or more buttons the row is stacked, and the dividing lines move from the left side to the
 * top.
 */
export const alertStyle = {
  id: 'phone-alert',
  rules: `
.phone-alert {
  box-sizing: border-box; width: min(300px, calc(100vw - 40px)); max-height: calc(100vh - 80px);
  padding: 0; border: 0; border-radius: 14px; overflow: auto; background: #fff; color: #1c1c1e;
  box-shadow: 0 12px 40px rgba(0, 0, 0, .3); text-align: center;
  font: 14px/1.4 -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  overflow-wrap: anywhere; white-space: pre-line;
}
.phone-alert:focus { outline: 0; }
.phone-alert::backdrop { background: rgba(0, 0, 0, .4); }
.phone-alert-title { margin: 20px 20px 0; font-size: 17px; font-weight: 600; }
.phone-alert-message { margin: 6px 20px 0; color: #48484a; }
.phone-alert-title:first-child:nth-last-child(2) { font-weight: 400; }
.phone-alert-message:first-child { margin-top: 20px; font-size: 16px; color: inherit; }
.phone-alert-buttons { display: flex; margin-top: 20px; border-top: 1px solid #d8d8dc; }
.phone-alert-buttons.is-stacked { flex-direction: column; }
.phone-alert-button {
  flex: 1 1 0; min-height: 48px; padding: 8px 12px; border: 0; background: none; cursor: pointer;
  font: inherit; font-size: 16px; color: #0070ab; overflow-wrap: anywhere;
}
.phone-alert-button + .phone-alert-button { border-left: 1px solid #d8d8dc; }
.is-stacked .phone-alert-button { flex-basis: auto; }
.is-stacked .phone-alert-button + .phone-alert-button { border-left: 0; border-top: 1px solid #d8d8dc; }
.phone-alert-button.is-cancel { font-weight: 600; }
.phone-alert-button.is-destructive { color: #c8261c; }
.phone-alert-button:hover, .phone-alert-button:active { background: #f0f0f3; }
.phone-alert-button:focus-visible { outline: 2px solid #0070ab; outline-offset: -4px; border-radius: 10px; }
`,
};
