import type {FormRecord} from '../../../world/forms';
import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {findPrototype, findSessionForm} from './access';
import {answerRecord} from './answers';
import {placeOf} from './statuses';

const signed = 1;

const recordOf = ({id, userId, createdOn, contentFormId, signature}: FormRecord) => ({
  Id: id,
  UserId: userId,
  CreatedOn: createdOn,
  ContentFormId: contentFormId,
  Signature: signature,
});

/** The record with this id, if the caller takes part in its session. */
const findRecord = (call: TenantCall, id: number) => {
  const record = call.world.forms.records.find(one => one.id === id);
  if (!record) {
    throw notFound('The record');
  }
  return {record, ...findSessionForm(call, record.contentFormId)};
};

/** Saved answers of one user to one form, signed or not. */
export const recordCalls: Area = ({tenant}) => {
  tenant.get('/api/contentform/getformbycontentformid/:id', call => {
    const {sessionForm} = findSessionForm(call, call.id('id'));
    return {
      Records: call.world.forms.records
        .filter(({contentFormId}) => contentFormId === sessionForm.id)
        .map(recordOf),
    };
  });

  tenant.get('/api/contentform/getcontentform', call => {
    findSession(call, Number(call.query.contentId));
    return {HideOtherUsers: findPrototype(call, call.query.formId).isHidingOtherUsers};
  });

  tenant.post('/api/contentformrecord/create', call => {
    const {service, world, account, body} = call;
    const {sessionForm} = findSessionForm(call, body.contentFormId);
    const own = world.forms.answers.filter(
      one => one.contentFormId === sessionForm.id && one.userId === account.id && !one.isDeleted,
    );
    const isSigned = body.type === signed;
    if (isSigned && !account.signature) {
      throw new Refusal(400, 'You have no signature yet.');
    }
    const record: FormRecord = {
      id: world.nextId(),
      userId: account.id,
      createdOn: new Date().toISOString().slice(0, 19),
      contentFormId: sessionForm.id,
      signature: isSigned ? (account.signature?.Value ?? null) : null,
      answers: [...new Map(own.map(one => [placeOf(one), {...one}])).values()],
    };
    world.forms.records.push(record);
    const audience = {contentId: sessionForm.contentId};
    service.hub.send('onFormRecordCreated', [recordOf(record)], audience);
    return recordOf(record);
  });

  tenant.delete('/api/contentformrecord/remove/:id', call => {
    const {service, world, account} = call;
    const {record, sessionForm} = findRecord(call, call.id('id'));
    if (record.userId !== account.id) {
      throw new Refusal(403, 'Only who has made a record can delete it.');
    }
    world.forms.records = world.forms.records.filter(one => one !== record);
    const audience = {contentId: sessionForm.contentId};
    service.hub.send('onFormRecordDeleted', [recordOf(record)], audience);
  });

  tenant.get('/api/formanswers/getanswersbyrecord', call => {
    const {record} = findRecord(call, Number(call.query.recordId));
    const tabs = [call.query.formTabs ?? []].flat().map(Number);
    return record.answers
      .filter(({tabIds}) => tabIds.every(id => tabs.includes(id)))
      .map((answer, index) => answerRecord(call, answer, index));
  });

  tenant.post('/api/ai/getaicounterinfobyformrecord', call => {
    const {sessionForm} = findRecord(call, call.body.formRecordId);
    return call.world.forms.counts
      .filter(({contentId}) => contentId === sessionForm.contentId)
      .flatMap(({objectId, objects}) =>
        Array.from({length: objects}, (_, index) => ({
          AIObjectId: objectId,
          UniqueObjectId: objectId * 100 + index,
          ObjectsCount: 1,
        })),
      );
  });
};
