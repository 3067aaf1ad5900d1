import {createContext} from 'react';

/** Whether the page around has come. Android opens no keyboard for a field that is still on its way. */
export const PageShownContext = createContext(true);
