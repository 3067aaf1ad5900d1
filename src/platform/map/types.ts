export type MapPlace = {latitude: number; longitude: number};

export type MapPin = MapPlace & {
  id: string | number;
  color: string;
  /** Both show when the pin is pressed, and name it for a screen reader. */
  title?: string;
  description?: string;
};

export type MapArea = {
  center: MapPlace;
  /** Metres from the centre to the nearer edge. */
  radius: number;
};

/** Its middle, and how many degrees of each show at least. */
export type MapRegion = MapPlace & {latitudeDelta: number; longitudeDelta: number};

/**
 * A map fills its parent and begins with all pins in sight; without any it shows where the phone is.
 * Import it from screens that are loaded when they are opened: a map is heavy.
 */
export type MapProps = {
  pins: MapPin[];
  /** Shows at first in place of the pins. Then the map stays put, whatever pins come and go. */
  firstRegion?: MapRegion;
  /** Marked above the pins: what lies around it was looked for. */
  centerMark?: MapPlace & {title: string};
  type?: 'standard' | 'hybrid' | 'satellite';
  /** Shows where the phone is, and a button that leads there. It never asks for the permission. */
  showsUserLocation?: boolean;
  onPinPress?: (pin: MapPin) => void;
  /** The user has moved the map, and it has come to rest. */
  onAreaChange?: (area: MapArea) => void;
};
