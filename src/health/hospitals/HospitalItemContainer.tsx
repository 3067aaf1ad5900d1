import {useLinking, useOpenExternalMaps} from '@/ui/components/mapControls';
import {HospitalItem} from './HospitalItem';
import type {Hospital} from './hospital';

export const HospitalItemContainer = ({hospital}: {hospital: Hospital}) => {
  const openLink = useLinking();
  const openExternalMaps = useOpenExternalMaps();
  const {id, address, phoneNumber, geolocation} = hospital;
  return (
    <HospitalItem
      hospital={hospital}
      onCall={() => openLink(`tel:${phoneNumber}`)}
      onShowRoute={() => openExternalMaps({address, placeId: id, coords: geolocation})}
    />
  );
};
