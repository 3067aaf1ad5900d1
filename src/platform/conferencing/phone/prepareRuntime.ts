import {registerGlobals} from '@livekit/react-native-webrtc';
import {DOMParser, Document, Element} from '@xmldom/xmldom';
import {Platform} from 'react-native';
import {selectElements} from './selectElements';

const addSelectors = (prototype: object) => {
  Object.assign(prototype, {
    querySelectorAll(this: Element, selector: string) {
      return selectElements(this, selector);
    },
    querySelector(this: Element, selector: string) {
      return selectElements(this, selector)[0] ?? null;
    },
  });
};

/** Forgotten with the app: the library only notes things for its next page there. */
const createStorage = () => {
  const texts = new Map<string, string>();
  return {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
    removeItem: (key: string) => void texts.delete(key),
  };
};

const address = {href: 'https://app.invalid/', search: '', protocol: 'https:', host: 'app.invalid'};
const nothing = () => undefined;
const globals = globalThis as Record<string, unknown>;

/** The official library is written for browsers. What it needs of one before it is loaded is put here. */
export const prepareRuntime = () => {
  registerGlobals();
  addSelectors(Element.prototype);
  addSelectors(Document.prototype);
  Element.prototype.remove ??= function (this: Element) {
    this.parentNode?.removeChild(this);
  };
  const missing = {
    DOMParser,
    location: address,
    addEventListener: nothing,
    removeEventListener: nothing,
    localStorage: createStorage(),
    sessionStorage: createStorage(),
  };
  for (const [name, value] of Object.entries(missing)) {
    globals[name] ??= value;
  }
  performance.mark ??= nothing as never;
  performance.measure ??= nothing as never;
  // By this the library recognises React Native.
  const {major, minor, patch} = Platform.constants.reactNativeVersion;
  Object.defineProperty(navigator, 'userAgent', {
    value: `react-native/${major}.${minor}.${patch}`,
    configurable: true,
  });
};

/**
 * As it loads, the library looks at what an element can do. Afterwards `document` goes away: by it other
 * packages would take the phone for a browser.
 */
export const withDocument = async <Result>(load: () => Promise<Result>) => {
  globals.document = {createElement: () => ({}), getElementsByTagName: () => []};
  try {
    return await load();
  } finally {
    delete globals.document;
  }
};
