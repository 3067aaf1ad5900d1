/** Forms let their user make a signature too. */
export {CreateSignatureByTextContainer as CreateSignatureModal} from './CreateSignatureByTextContainer';
