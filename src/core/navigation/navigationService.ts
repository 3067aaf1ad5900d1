import {createNavigationContainerRef} from '@react-navigation/native';

type Params = Record<string, object | undefined>;

export const navigationRef = createNavigationContainerRef<Params>();
