export {healthStore} from './phoneStore';
