import {updateApp} from '../openStorePage';
import {ForceUpdateView} from './ForceUpdateView';

export const ForceUpdateContainer = () => <ForceUpdateView updateApp={updateApp} />;

export default ForceUpdateContainer;
