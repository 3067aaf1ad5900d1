import type {ComponentType, ReactNode} from 'react';
import {View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {BetweenSidesContext, useWindowInsets} from '@/ui/theme/useInsets';

/**
 * Keeps a whole page out of the strips at the window's sides. Held sideways, a phone has its notch
 * there, or the buttons of the system, which would lie over the page's own.
 */
export const BetweenSides = ({children}: {children: ReactNode}) => {
  const {left, right} = useWindowInsets();
  return (
    <BetweenSidesContext value>
      <View
        style={{
          flex: 1,
          paddingLeft: left,
          paddingRight: right,
          backgroundColor: palette.surface,
        }}
      >
        {children}
      </View>
    </BetweenSidesContext>
  );
};

/** The layout of a navigator's screens. */
export const betweenSides = ({children}: {children: ReactNode}) => (
  <BetweenSides>{children}</BetweenSides>
);

export const withSides = <Props extends object>(Screen: ComponentType<Props>) => {
  const WithSides = (props: Props) => (
    <BetweenSides>
      <Screen {...props} />
    </BetweenSides>
  );
  return WithSides;
};
