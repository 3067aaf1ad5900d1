/*
 * Draws a user's picture twice, a blurred copy filling the area and a whole one on top, or falls
 * back to initials on a coloured ground. The area reports its height after layout, and that height
 * sets the size of the initials.
 */
import {Fragment, memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {isSecureAddress} from '@/core/isSecureAddress';
import {ImageElement} from '@/platform/image';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import {usePicture} from '@/ui/hooks/usePicture';
import {generateColorByName} from '@/ui/theme/nameColor';

type BlurPictureProps = {
  url?: string | null;
  name: string;
  /** The user is gone. */
  isDisabled?: boolean;
};

const INITIALS_SIZE = 100;

/** Stands for a user whose camera is off: the picture before its own blur, or the initials. */
export const BlurPicture = memo(({url, name, isDisabled}: BlurPictureProps) => {
  // A disabled user or an address that fails the check gives undefined, which leads to the
  // initials.
  const picture = !isDisabled && isSecureAddress(url) ? url : undefined;
  // The key sits on the Fragment around both copies, so a new key mounts both afresh.
  const {key, onLoad} = usePicture(picture);
  // Starts at the upper limit until the first layout: a height of 120 then gives 60, while 300
  // stays at 100.
  const [size, setSize] = useState(INITIALS_SIZE);
  const ground = isDisabled ? '#efefef' : generateColorByName(name, '1e');
  return (
    <View
      // Many people leave each of them little room.
      onLayout={({nativeEvent}) =>
        setSize(Math.min(INITIALS_SIZE, Math.round(nativeEvent.layout.height / 2)))
      }
      style={[styles.area, {backgroundColor: ground}]}
    >
      {picture ? (
        <Fragment key={key}>
          <ImageElement source={picture} blurRadius={8} style={StyleSheet.absoluteFill} />
          <ImageElement
            source={picture}
            onLoad={onLoad}
            fit="contain"
            style={StyleSheet.absoluteFill}
          />
        </Fragment>
      ) : (
        <AvatarWithInitials
          title={name}
          isDeletedAvatar={isDisabled}
          size={size}
          containerStyle={styles.initials}
          isDecoration
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
  // Room for the marks above it
  initials: {marginTop: 14},
});
