import {newUploadAddress} from '../../blobs/blobs';
import type {Area} from '../calls';
import {Refusal} from '../refusal';

export const blobCalls: Area = ({tenant}) => {
  tenant.get('/api/blobs/upload-params', ({service, query}) => {
    if (typeof query.FileName !== 'string') {
      throw new Refusal(400, 'The file has no name.');
    }
    return {url: newUploadAddress(service, query.FileName)};
  });
};
