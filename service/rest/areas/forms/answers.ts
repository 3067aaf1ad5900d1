import type {Answer} from '../../../world/forms';
import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {findSessionForm, findSessionWith, permission} from './access';
import {attachByConditions} from './conditions';
import {latestAnswers, placeOf, statusOfForm} from './statuses';

const answersOf = ({world}: TenantCall, contentId: number) =>
  world.forms.answers.filter(one => one.contentId === contentId);

const tabsOf = ({world}: TenantCall, {tabIds}: Answer) => {
  const tabs = world.forms.prototypes
    .flatMap(({tabspanels}) => tabspanels)
    .flatMap(({Tabs}) => Tabs);
  return tabIds.map(id => ({
    FormTabId: id,
    FormTabName: tabs.find(({Id}) => Id === id)?.Value ?? '',
  }));
};

/** An answer as lists of answers show it. */
export const answerRecord = (call: TenantCall, answer: Answer, index = 0) => {
  const {forms} = call.world;
  const attached = forms.attached.find(({id}) => id === answer.contentFormId);
  const prototype = forms.prototypes.find(({id}) => id === attached?.prototypeId);
  const control = prototype?.controls.find(({Id}) => Id === answer.controlId);
  return {
    Id: answer.id,
    Value: answer.value,
    SelectedOptions: (control?.Options ?? [])
      .filter(({Id}) => answer.optionIds.includes(Id))
      .map(({Id, Value}) => ({Id, Value})),
    UserId: answer.userId,
    CreatedOn: answer.createdOn,
    PageId: answer.pageId,
    AnswerOrder: index + 1,
    FormControlId: answer.controlId,
    ContentFormId: answer.contentFormId,
    FormName: prototype?.name,
    Label: control?.Label,
    FormTabAnswers: tabsOf(call, answer),
    FormAnswerStatus: answer.status,
  };
};

/** Everybody in the session sees the answer's question and form change at once. */
const tellOfAnswer = (call: TenantCall, answer: Answer) => {
  const {hub} = call.service;
  const toSession = {contentId: answer.contentId};
  hub.send('onAnswersCreated', [answerRecord(call, answer)], toSession);
  const {contentId, contentFormId, controlId, tabIds, status} = answer;
  const change = {
    ContentId: contentId,
    ContentFormId: contentFormId,
    FormControlId: controlId,
    FormTabIds: tabIds,
    FormAnswerStatus: status,
  };
  hub.send('onAnswerStatusUpdatedForMobile', [change], toSession);
  const formStatus = statusOfForm(call.world, contentFormId);
  hub.send('onAnswerStatusStatisticsForMobileUpdated', [formStatus, contentFormId], toSession);
};

/** What the client keeps of the answers, and takes new ones. */
export const answerCalls: Area = ({tenant}) => {
  tenant.get('/api/mobileforms/getcontentformsanswers', call => {
    const session = findSession(call, Number(call.query.contentId));
    const own = answersOf(call, session.id).filter(({userId}) => userId === call.account.id);
    const since = call.query.lastUpdated && new Date(String(call.query.lastUpdated)).toISOString();
    const latest = [...new Map(own.map(one => [placeOf(one), one])).values()];
    return latest
      .filter(({changedOn, isDeleted}) => (since ? changedOn >= since : !isDeleted))
      .map(answer => ({
        FormControlId: answer.controlId,
        TabsIds: answer.tabIds,
        ContentFormId: answer.contentFormId,
        Value: answer.value,
        SelectedOptions: answer.optionIds,
        FormAnswerStatus: answer.status,
        IsDeleted: answer.isDeleted,
        CreatedOn: answer.createdOn,
        PageId: answer.pageId,
      }));
  });

  tenant.get('/api/mobileforms/getcontentformsanswersstatuses/:id', call =>
    latestAnswers(answersOf(call, findSession(call, call.id('id')).id)).map(
      ({controlId, tabIds, contentFormId, status}) => ({
        FormControlId: controlId,
        TabsIds: tabIds,
        ContentFormId: contentFormId,
        FormAnswerStatus: status,
      }),
    ),
  );

  tenant.post('/api/formanswers', call => {
    const {world, account, body} = call;
    const session = findSessionWith(call, body.ContentId, permission.answerQuestions);
    const {sessionForm, prototype} = findSessionForm(call, body.ContentFormId);
    if (body.UserId !== account.id) {
      throw new Refusal(403, 'Nobody can answer for somebody else.');
    }
    const question = prototype.controls.find(({Id}) => Id === body.FormControlId);
    if (!question || sessionForm.contentId !== session.id) {
      throw notFound('The question');
    }
    const answer: Answer = {
      id: world.nextId(),
      contentId: session.id,
      contentFormId: sessionForm.id,
      controlId: question.Id,
      userId: account.id,
      pageId: body.PageId ?? null,
      value: body.Value ?? null,
      optionIds: body.OptionsIds ?? [],
      tabIds: body.FormTabsIds ?? [],
      status: 0,
      createdOn: body.CreatedOn,
      isDeleted: false,
      changedOn: new Date().toISOString(),
    };
    world.forms.answers.push(answer);
    tellOfAnswer(call, answer);
    attachByConditions(call, session.id);
    return answerRecord(call, answer);
  });

  tenant.post('/api/formanswers/getpageswithformcontrolanswers', call => {
    const {ContentFormId, FormControlId, UserId, FormTabsIds = []} = call.body;
    const {sessionForm} = findSessionForm(call, ContentFormId);
    const answers = answersOf(call, sessionForm.contentId).filter(
      ({contentFormId, controlId, tabIds, isDeleted, pageId}) =>
        contentFormId === ContentFormId &&
        controlId === FormControlId &&
        tabIds.every(id => FormTabsIds.includes(id)) &&
        pageId !== null &&
        !isDeleted,
    );
    return [...new Set(answers.map(({pageId}) => pageId))].map(PageId => ({
      PageId,
      HasOwnAnswer: answers.some(({pageId, userId}) => pageId === PageId && userId === UserId),
    }));
  });
};
