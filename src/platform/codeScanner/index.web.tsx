import {prepareZXingModule} from 'barcode-detector';

const reader = require('zxing-wasm/reader/zxing_reader.wasm');

// Browsers that read no codes themselves get a reader. Left alone it would come from a foreign network.
prepareZXingModule({overrides: {locateFile: () => String(reader.uri ?? reader)}});

export {CodeCamera as default} from './CodeCamera';
