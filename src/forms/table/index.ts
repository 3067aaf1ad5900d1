export {TableCell} from './TableCell';
export {default} from './TableContainer';
export {TableRow} from './TableRow';
