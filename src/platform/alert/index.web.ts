import {alertStyle} from './alertStyle.web';
import type {AlertButton, ShowAlert} from './types';

const addStyle = () => {
  if (!document.getElementById(alertStyle.id)) {
    const style = document.createElement('style');
    style.id = alertStyle.id;
    style.textContent = alertStyle.rules;
    document.head.append(style);
  }
};

/** Texts can come from other people (a file's name): they are set as text, never as markup. */
const element = (tag: string, text: string, className: string) => {
  const made = document.createElement(tag);
  made.textContent = text;
  made.className = className;
  return made;
};

let count = 0;

const labelled = (dialog: HTMLDialogElement, part: HTMLElement, attribute: string) => {
  count += 1;
  part.id = `${alertStyle.id}-${count}`;
  dialog.setAttribute(attribute, part.id);
  dialog.append(part);
};

/** react-native-web's own alert does nothing. */
export const showAlert: ShowAlert = (title, message, buttons = [], options = {}) => {
  addStyle();
  const dialog = document.createElement('dialog');
  dialog.className = 'phone-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.tabIndex = -1;
  if (title) {
    labelled(dialog, element('h2', title, 'phone-alert-title'), 'aria-labelledby');
  }
  if (message) {
    const name = title ? 'aria-describedby' : 'aria-labelledby';
    labelled(dialog, element('p', message, 'phone-alert-message'), name);
  }

  const choices: AlertButton[] = buttons.length > 0 ? buttons : [{text: 'OK'}];
  const row = element('div', '', 'phone-alert-buttons');
  row.classList.toggle('is-stacked', choices.length > 2);
  for (const {text, style = 'default', onPress} of choices) {
    const button = element('button', text, `phone-alert-button is-${style}`);
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    // The Enter key must not confirm by chance what the user hasn't read.
    button.autofocus = choices.length === 1 || style === 'cancel';
    row.append(button);
  }
  dialog.append(row);

  dialog.oncancel = event => {
    if (!options.isDismissable) {
      event.preventDefault();
    }
  };
  dialog.onkeydown = event => {
    // A second Escape in a row closes any dialog, whatever its "cancel" event was answered.
    if (event.key === 'Escape' && !options.isDismissable) {
      event.preventDefault();
    }
  };
  dialog.onclick = event => {
    if (event.target === dialog && options.isDismissable) {
      dialog.close();
    }
  };
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
  if (!dialog.querySelector('[autofocus]')) {
    dialog.focus();
  }
};
