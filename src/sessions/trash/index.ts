export {SessionsTrashListContainer as default} from './SessionsTrashListContainer';
