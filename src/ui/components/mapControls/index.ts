export {DisabledMapView} from './DisabledMapView';
export {default as MapTypeModal} from './MapTypeModal';
export {MapType} from './mapType';
export {useLinking} from './useLinking';
export {useOpenExternalMaps} from './useOpenExternalMaps';
