import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {startService} from '../../../main';
import {signedInCaller} from '../../../testing/caller';

const [ann, maria, tuan, olga] = [11, 13, 14, 16];
const path = '/health-device-service/api/healthData/v2';
const weights = 'MeasureModels[0].MeasureId=7&MeasureModels[0].MeasureUnitId=7';

let service: Awaited<ReturnType<typeof startService>>;
before(async () => {
  service = await startService({port: 0});
});
after(() => service.close());

test('measurements show to their owner, and in a session to those who may see them', async () => {
  for (const [user, patient, session, status] of [
    [ann, ann, '', 200],
    [ann, olga, '', 403],
    [ann, olga, 202, 200],
    [maria, olga, 202, 200],
    // She takes part in another one.
    [ann, olga, 201, 403],
    [tuan, ann, 201, 403],
  ]) {
    const call = await signedInCaller(service.address, Number(user), 'harbourcare');
    const answer = await call(`${path}?${weights}&PatientId=${patient}&ContentId=${session}`);
    assert.equal(answer.status, status, `${user} looks at ${patient} in ${session}`);
  }
});

test('nobody adds to the measurements of somebody else', async () => {
  const call = await signedInCaller(service.address, ann, 'harbourcare');
  const guid = '00000000-0000-4000-8000-000000000016';
  const body = [{UserId: guid, MeasureId: 7, MeasureUnitId: 7, Value: 70}];
  assert.equal((await call(path, {method: 'POST', body})).status, 403);
});
