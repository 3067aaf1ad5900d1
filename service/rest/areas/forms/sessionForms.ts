import type {FormPrototype, SessionForm} from '../../../world/forms';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {findPrototype, findSessionWith, permission} from './access';
import {attachByConditions} from './conditions';
import {countsIn} from './counting';
import {statusOfForm} from './statuses';

const formsOf = ({world}: TenantCall, contentId: number) =>
  world.forms.attached.filter(one => one.contentId === contentId);

export const formRecord = (
  {service}: TenantCall,
  {id}: Pick<SessionForm, 'id'>,
  {controls, actions, ...prototype}: FormPrototype,
) => ({
  ContentFormId: id,
  FormId: prototype.id,
  Name: prototype.name,
  IsDeleted: false,
  FormViewMode: prototype.viewMode,
  IsSignatureEnabled: prototype.isSignatureEnabled,
  Controls: controls.map(({Info, ...control}) => ({
    ...control,
    Info: Info && {
      Description: Info.Description,
      ControlLabel: control.Label,
      Type: Info.Type,
      Url: `${service.address}${Info.Path}`,
      ThumbnailUrl: `${service.address}${Info.ThumbnailPath}`,
    },
  })),
  Counters: prototype.counters,
  Actions: actions.map(({reply, ...action}) => action),
  Tabspanels: prototype.tabspanels,
});

/** The forms of a session: what they ask, how they stand, and which of them there are. */
export const sessionFormCalls: Area = ({tenant}) => {
  tenant.get('/api/contentform/getformsbycontentid/:id', call => {
    const session = findSession(call, call.id('id'));
    return formsOf(call, session.id).map(one =>
      formRecord(call, one, findPrototype(call, one.prototypeId)),
    );
  });

  tenant.get('/api/mobileforms/getcontentformsbycontentid/:id', call =>
    formsOf(call, findSession(call, call.id('id')).id).map(({id}) => ({
      Id: id,
      FormStatus: statusOfForm(call.world, id),
    })),
  );

  tenant.post('/api/contentform/attachformtocontent', call => {
    const {world, body} = call;
    const session = findSessionWith(call, body.ContentId, permission.addForms);
    const prototype = findPrototype(call, body.FormId);
    if (formsOf(call, session.id).some(({prototypeId}) => prototypeId === prototype.id)) {
      throw new Refusal(409, 'The session has this form already.');
    }
    const attached = {id: world.nextId(), contentId: session.id, prototypeId: prototype.id};
    world.forms.attached.push(attached);
    return {ContentFormId: attached.id};
  });

  tenant.delete('/api/contentform/detachformfromcontent/:contentId/:formId', call => {
    const {forms} = call.world;
    const session = findSessionWith(call, call.id('contentId'), permission.addForms);
    const formId = call.id('formId');
    const isGone = ({contentId, prototypeId}: SessionForm) =>
      contentId === session.id && prototypeId === formId;
    if (!forms.attached.some(isGone)) {
      throw new Refusal(404, 'The session has no such form.');
    }
    forms.attached = forms.attached.filter(one => !isGone(one));
  });

  tenant.post('/api/formanswers/conditions/check', call =>
    attachByConditions(call, findSession(call, call.body.contentId).id),
  );

  tenant.post('/api/ai/getaiobjectscount', call =>
    countsIn(call.world, findSession(call, call.body.ContentId).id),
  );

  tenant.post('/api/contentsharings/incontentreview', call => {
    const session = findSessionWith(call, call.body.ContentId, permission.sendForReview);
    const isReady = 1;
    call.world.workspace.reviewStatuses.set(session.id, isReady);
    call.service.hub.send('onContentReviewStatusChange', [isReady], {contentId: session.id});
  });

  // Takes the call; what the outside service answers comes later over the hub.
  tenant.get('/api/formactions/callexternalapi/:actionId/:contentId', call => {
    const {service, world, account} = call;
    const session = findSessionWith(call, call.id('contentId'), permission.answerQuestions);
    const actionId = call.id('actionId');
    const action = formsOf(call, session.id)
      .flatMap(({prototypeId}) => findPrototype(call, prototypeId).actions)
      .find(({Id}) => Id === actionId);
    if (!action || action.reply === 'out of order') {
      throw new Refusal(action ? 502 : 404, 'The outside service does not answer.');
    }
    const reply = {
      UserId: account.id,
      ContentId: session.id,
      FormActionId: actionId,
      ResponseData: action.reply,
    };
    const answer = () =>
      service.world === world &&
      service.hub.send('onExternalApiResponseReceived', [reply], {userIds: [account.id]});
    setTimeout(answer, 2000).unref();
  });
};
