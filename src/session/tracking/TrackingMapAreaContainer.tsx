import {useState} from 'react';
import type {MapPlace} from '@/platform/map/types';
import {MapType, MapTypeModal, useOpenExternalMaps} from '@/ui/components/mapControls';
import type {MapMarker, markerEventTypes} from './mapMarker';
import {TrackingMap} from './TrackingMap';

type TrackingMapAreaContainerProps = {
  markers: MapMarker[];
  noting?: markerEventTypes;
  onChekIn?: () => void;
  onChekOut?: () => void;
};

export const TrackingMapAreaContainer = ({markers, ...props}: TrackingMapAreaContainerProps) => {
  const openExternalMaps = useOpenExternalMaps();
  const [mapType, setMapType] = useState<MapType>(MapType.Standard);
  const [isTypeModalVisible, setIsTypeModalVisible] = useState(false);
  const [pressedPlace, setPressedPlace] = useState<MapPlace>();
  return (
    <>
      <TrackingMap
        {...props}
        markers={markers}
        mapType={mapType}
        onMarkerPress={setPressedPlace}
        openMaps={() => openExternalMaps({coords: pressedPlace ?? markers[0]?.coords})}
        chooseType={() => setIsTypeModalVisible(true)}
      />
      <MapTypeModal
        isVisible={isTypeModalVisible}
        mapType={mapType}
        closeModal={() => setIsTypeModalVisible(false)}
        setMapType={setMapType}
      />
    </>
  );
};
