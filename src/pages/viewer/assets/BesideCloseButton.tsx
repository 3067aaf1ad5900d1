import type {ReactNode} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {useInsets} from '@/ui/theme/useInsets';

/** The button that closes the page, with the space around it. */
const CORNER = 60;

type BesideCloseButtonProps = {color: string; children: ReactNode};

/**
 * For pages that can't be moved away from under the button, as a photo can: they begin below it, or
 * beside it on a phone held sideways.
 */
export const BesideCloseButton = ({color, children}: BesideCloseButtonProps) => {
  const {top, right, bottom, left} = useInsets();
  const {width, height} = useWindowDimensions();
  const isUpright = height > width;
  return (
    <View
      style={{
        flex: 1,
        paddingTop: top + (isUpright ? CORNER : 0),
        paddingRight: right,
        paddingBottom: bottom,
        paddingLeft: left + (isUpright ? 0 : CORNER),
      }}
    >
      <View style={{flex: 1, backgroundColor: color}}>{children}</View>
    </View>
  );
};
