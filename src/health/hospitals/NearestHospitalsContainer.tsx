import {HospitalsMap} from './HospitalsMap';
import {useSearchCenter} from './useSearchCenter';

/** Made afresh at each visit: the search begins where the phone is then. */
const NearestHospitalsContainer = () => <HospitalsMap {...useSearchCenter()} />;

export default NearestHospitalsContainer;
