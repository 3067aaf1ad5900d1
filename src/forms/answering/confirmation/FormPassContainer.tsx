import {useRef, useState} from 'react';
import {type GestureResponderEvent, useWindowDimensions} from 'react-native';
import {FormPass} from './FormPass';

export type Pass = {
  title: string;
  subTitle: string;
  /** The verdict; absent when the service gave one that this app doesn't know. */
  status?: string;
  qrCodeMessage: string;
};

type FormPassContainerProps = Pass & {visible: boolean; onClose: () => void};

/** What a finger moves by chance while it presses. */
const SWIPE_MARGIN_PX = 20;

/** Browsers tell the place only of the finger that has moved. */
const getPlace = ({nativeEvent}: GestureResponderEvent) =>
  (nativeEvent.changedTouches[0] ?? nativeEvent).pageY;

export const FormPassContainer = ({onClose, ...pass}: FormPassContainerProps) => {
  const {width, height} = useWindowDimensions();
  const [isOpened, setIsOpened] = useState(false);
  const touchedAt = useRef(0);
  const isUpright = height > width;
  return (
    <FormPass
      {...pass}
      isOpened={isOpened}
      isScrollable={!isUpright}
      onClose={onClose}
      onShown={() => setIsOpened(true)}
      onHidden={() => setIsOpened(false)}
      onTouchStart={event => {
        touchedAt.current = getPlace(event);
      }}
      onTouchEnd={event => {
        const distance = Math.abs(getPlace(event) - touchedAt.current);
        if (isUpright && distance > SWIPE_MARGIN_PX) {
          onClose();
        }
      }}
    />
  );
};
