/*
 * Joins one search to the map and to both sheets. The hospitals loaded so far become pins, fill
 * the full list, and are filtered by address for the sheet of a pressed pin, so a page loaded by
 * scrolling the list also adds its pins to the map.
 */
import {useMemo, useState} from 'react';
import type {MapPin, MapPlace} from '@/platform/map/types';
import {MapType, MapTypeModal} from '@/ui/components/mapControls';
import {useToggle} from '@/ui/hooks/useToggle';
import {HospitalsMapView} from './HospitalsMapView';
import {HospitalsModal} from './HospitalsModal';
import {useHospitals} from './useHospitals';

export const HospitalsMapContainer = ({center}: {center: MapPlace}) => {
  const search = useHospitals(center);
  const hospitals = search.entityList;
  const [mapType, setMapType] = useState<MapType>(MapType.Standard);
  const [isTypeShown, showType, hideType] = useToggle();
  const [isListShown, showList, hideList] = useToggle();
  /** By their address: several can share a house, and a finger hits only one of their pins. */
  const [isSelectionShown, showSelection, hideSelection, selectedAddress] = useToggle<string>();

  // The address travels as the pin's description, because a press gives back the pin and the
  // selection is kept by address. Two hospitals at one address turn red together, and both appear
  // in the sheet.
  const pins = useMemo(
    () =>
      hospitals.map(
        ({id, name, address, geolocation}): MapPin => ({
          ...geolocation,
          id,
          title: name,
          description: address,
          color: isSelectionShown && address === selectedAddress ? 'red' : 'blue',
        }),
      ),
    [hospitals, isSelectionShown, selectedAddress],
  );

  // The second sheet filters what is already loaded, so it gets no loading, failure or paging
  // props.
  return (
    <>
      <HospitalsMapView
        center={center}
        pins={pins}
        mapType={mapType}
        isSearching={search.isProcessing}
        onPinPress={({description}) => showSelection(description)}
        showList={() => showList()}
        chooseType={() => showType()}
      />
      <MapTypeModal
        isVisible={isTypeShown}
        mapType={mapType}
        closeModal={hideType}
        setMapType={setMapType}
      />
      <HospitalsModal
        isVisible={isListShown}
        hospitals={hospitals}
        isLoading={search.isProcessing}
        isFailed={search.isFailed}
        onRetry={() => search.reloadItems(true)}
        onClose={hideList}
        onEndReached={search.loadNextItems}
      />
      <HospitalsModal
        isVisible={isSelectionShown}
        hospitals={hospitals.filter(({address}) => address === selectedAddress)}
        onClose={hideSelection}
      />
    </>
  );
};
