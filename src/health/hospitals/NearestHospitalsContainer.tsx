import {HospitalsMap} from './HospitalsMap';
import {useSearchCenter} from './useSearchCenter';

/** Made afresh at each visit: the search begins where the phone is then. */
const NearestHospitalsContainer = () => {
  const search = useSearchCenter();
  return <HospitalsMap {...search} />;
};

export default NearestHospitalsContainer;
