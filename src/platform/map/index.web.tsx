import * as leaflet from 'leaflet';
import {type ComponentType, useEffect, useEffectEvent, useRef, useState} from 'react';
import {serviceAddresses} from '../serviceAddresses/index.web';
import {centerMarkColor, getBounds, getRegionBounds} from './bounds';
import {addLeafletStyle} from './leafletStyle.web';
import type {MapPin, MapPlace, MapProps} from './types';

const pinShape = 'M12 0C5.4 0 0 5.3 0 11.9 0 20.8 12 34 12 34s12-13.2 12-22.1C24 5.3 18.6 0 12 0Z';

/** After that the whole world shows: perhaps there are no pins, and the phone doesn't know where it is. */
const LONGEST_WAIT = 2000;

const toLatLng = ({latitude, longitude}: MapPlace) => leaflet.latLng(latitude, longitude);

const showBounds = (
  map: leaflet.Map,
  [west, south, east, north]: ReturnType<typeof getBounds>,
  options?: leaflet.FitBoundsOptions,
) =>
  map.fitBounds(
    [
      [south, west],
      [north, east],
    ],
    options,
  );

const createPin = (pin: MapPin, onPress: () => void) => {
  const {color, title = '', description = ''} = pin;
  const name = [title, description].filter(Boolean).join(', ');
  const icon = leaflet.divIcon({
    className: '',
    iconSize: [24, 34],
    iconAnchor: [12, 34],
    popupAnchor: [0, -34],
    html: `<svg width="24" height="34" aria-hidden="true"><path d="${pinShape}"/><circle cx="12" cy="12" r="4.5" fill="#fff"/></svg>`,
  });
  const marker = leaflet.marker(toLatLng(pin), {icon, alt: name, title: name});
  marker.on('add', () => {
    const element = marker.getElement();
    element?.setAttribute('aria-label', name);
    element?.querySelector('path')?.setAttribute('fill', color);
  });
  if (name) {
    const bubble = document.createElement('div');
    for (const text of [title, description].filter(Boolean)) {
      bubble.appendChild(document.createElement('div')).textContent = text;
    }
    marker.bindPopup(bubble, {closeButton: false, autoPan: false});
  }
  return marker.on('click', onPress);
};

const createCenterMark = ({title, ...place}: NonNullable<MapProps['centerMark']>) => {
  const icon = leaflet.divIcon({
    className: '',
    iconSize: [28, 28],
    html: `<svg width="28" height="28" aria-hidden="true"><circle cx="14" cy="14" r="13" fill="#fff" stroke="${centerMarkColor}" stroke-width="2"/><circle cx="14" cy="14" r="8" fill="${centerMarkColor}"/></svg>`,
  });
  const mark = leaflet.marker(toLatLng(place), {icon, interactive: false, zIndexOffset: 1000});
  mark.on('add', () => {
    mark.getElement()?.setAttribute('role', 'img');
    mark.getElement()?.setAttribute('aria-label', title);
  });
  return mark;
};

const locateButton = (onPress: () => void) => {
  const button = new leaflet.Control({position: 'bottomright'});
  button.onAdd = () => {
    const box = leaflet.DomUtil.create('button');
    box.type = 'button';
    box.setAttribute('aria-label', 'My location');
    box.style.cssText =
      'width: 44px; height: 44px; border: 0; border-radius: 6px; background: #fff';
    box.innerHTML = `<svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true" fill="none" stroke="#333" stroke-width="2"><circle cx="12" cy="12" r="6"/><path d="M12 1v5M12 18v5M1 12h5M18 12h5"/></svg>`;
    leaflet.DomEvent.disableClickPropagation(box);
    box.onclick = onPress;
    return box;
  };
  return button;
};

/** Follows the phone for as long as the map is there. Gives the way to go to where it is. */
const followUser = (map: leaflet.Map, isStart: boolean) => {
  const dot = leaflet.circleMarker([0, 0], {radius: 8, color: '#fff', weight: 3, fillOpacity: 1});
  dot.setStyle({fillColor: '#1a73e8'});
  let isFirst = isStart;
  const watch = navigator.geolocation.watchPosition(
    ({coords}) => {
      dot.setLatLng(toLatLng(coords)).addTo(map);
      if (isFirst) {
        showBounds(map, getBounds([coords]));
      }
      isFirst = false;
    },
    // A phone that doesn't know where it is has no dot.
    () => undefined,
  );
  const button = locateButton(() => map.hasLayer(dot) && map.panTo(dot.getLatLng())).addTo(map);
  return () => {
    navigator.geolocation.clearWatch(watch);
    button.remove();
    dot.remove();
  };
};

export const MapView: ComponentType<MapProps> = ({
  pins,
  firstRegion,
  centerMark,
  type = 'standard',
  showsUserLocation = false,
  onPinPress,
  onAreaChange,
}) => {
  const box = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<leaflet.Map>();
  const hasFirstRegion = Boolean(firstRegion);
  const pressPin = useEffectEvent((pin: MapPin) => onPinPress?.(pin));
  const tellArea = useEffectEvent((moved: leaflet.Map) => {
    const center = moved.getCenter();
    const bounds = moved.getBounds();
    const radius = Math.min(
      center.distanceTo([bounds.getNorth(), center.lng]),
      center.distanceTo([center.lat, bounds.getEast()]),
    );
    onAreaChange?.({center: {latitude: center.lat, longitude: center.lng}, radius});
  });

  const showFirstRegion = useEffectEvent((created: leaflet.Map) => {
    if (firstRegion) {
      showBounds(created, getRegionBounds(firstRegion), {animate: false});
    }
  });

  useEffect(() => {
    const element = box.current;
    if (!element) {
      return;
    }
    addLeafletStyle();
    const created = leaflet.map(element, {attributionControl: false, zoomControl: false});
    created.on('moveend', () => tellArea(created));
    showFirstRegion(created);
    // Until there is a place to show, the map asks for no pictures, and nobody can move it.
    element.inert = true;
    const timer = setTimeout(() => created.setView([20, 0], 2), LONGEST_WAIT);
    created.whenReady(() => {
      clearTimeout(timer);
      element.inert = false;
    });
    // A tab that was hidden, or a phone that was turned, gives the map another size.
    const observer = new ResizeObserver(() => created.invalidateSize());
    observer.observe(element);
    setMap(created);
    return () => {
      clearTimeout(timer);
      observer.disconnect();
      created.remove();
    };
  }, []);

  useEffect(() => {
    if (map && serviceAddresses.mapTiles) {
      const tiles = leaflet.tileLayer(serviceAddresses.mapTiles.replace('{type}', type));
      tiles.addTo(map);
      return () => void tiles.remove();
    }
  }, [map, type]);

  useEffect(() => {
    if (!map) {
      return;
    }
    const markers = pins.map(pin => createPin(pin, () => pressPin(pin)).addTo(map));
    if (pins.length > 0 && !hasFirstRegion) {
      showBounds(map, getBounds(pins));
    }
    return () => {
      for (const marker of markers) {
        marker.remove();
      }
    };
  }, [map, pins, hasFirstRegion]);

  const {latitude, longitude, title} = centerMark ?? {};
  useEffect(() => {
    if (map && latitude !== undefined && longitude !== undefined && title !== undefined) {
      const mark = createCenterMark({latitude, longitude, title}).addTo(map);
      return () => void mark.remove();
    }
  }, [map, latitude, longitude, title]);

  const hasPins = pins.length > 0;
  useEffect(
    () => (map && showsUserLocation ? followUser(map, !hasPins && !hasFirstRegion) : undefined),
    [map, showsUserLocation, hasPins, hasFirstRegion],
  );

  return (
    <div
      ref={box}
      role="application"
      aria-label="Map"
      // A stack of its own: the map's layers stay below what lies over it.
      style={{flex: 1, isolation: 'isolate', background: '#eef0ec'}}
    />
  );
};
