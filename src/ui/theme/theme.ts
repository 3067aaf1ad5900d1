/*
 * Builds the one theme object that controls read their look from, out of the fixed palette and a
 * tenant's primary colour. A missing or empty colour gives way to the default.
 */
import type {TextStyle} from 'react-native';
import {palette} from './palette';

/** The look that all controls share. Only `id` and `colors` differ from tenant to tenant. */
export type Theme = {
  /** When it was built, in milliseconds. */
  id: number;
  colors: {primary: string};
  Icon: {size: number; color: string};
  Header: {backgroundColor: string};
  Text: {
    style: TextStyle;
    h1Style: TextStyle;
    h2Style: TextStyle;
    h3Style: TextStyle;
    h4Style: TextStyle;
  };
  ListItemTitle: {style: TextStyle};
  ListItemSubtitle: {style: TextStyle};
};

export const DEFAULT_PRIMARY_COLOR = '#0089CF';

/**
 * The heading sizes are 1.6, 1.4 and 1.2 times this, as 14 * 1.6 = 22.4, but are written out:
 * whoever changes it must change them too.
 */
const baseSize = 14;

export const themeGenerator = (primary?: string): Theme => ({
  id: Date.now(),
  colors: {primary: primary || DEFAULT_PRIMARY_COLOR},
  Icon: {size: 35, color: palette.surface},
  Header: {backgroundColor: palette.surface},
  Text: {
    style: {color: palette.text, fontSize: baseSize},
    h1Style: {fontSize: 22.4, fontWeight: '300'},
    h2Style: {fontSize: 19.6, fontWeight: '400'},
    h3Style: {fontSize: 16.8, fontWeight: '500'},
    h4Style: {fontSize: baseSize, fontWeight: '600'},
  },
  ListItemTitle: {style: {fontSize: baseSize, fontWeight: '600'}},
  ListItemSubtitle: {style: {color: palette.text, fontSize: baseSize}},
});
