import type {Answer} from '../../../world/forms';
import {roleIn} from '../../../world/sessionAccess';
import type {Area, TenantCall} from '../../calls';
import {findSession} from '../sessionRecords';
import {findSessionForm} from './access';
import {answerRecord} from './answers';
import {latestAnswers} from './statuses';

/** One page of what the query asks for, the latest first. No status in it means every status. */
const listAnswers = (call: TenantCall, answers: Answer[]) => {
  const {query} = call;
  const statuses = Object.keys(query)
    .filter(key => key.startsWith('statuses['))
    .map(key => Number(query[key]));
  const skip = Number(query.skip ?? 0);
  return answers
    .filter(
      ({isDeleted, userId, status}) =>
        !isDeleted &&
        (!query.userId || userId === Number(query.userId)) &&
        (statuses.length === 0 || statuses.includes(status)),
    )
    .reverse()
    .slice(skip, skip + Number(query.take ?? 25))
    .map((answer, index) => answerRecord(call, answer, skip + index));
};

const dayOfWork = 16 * 3_600_000;
const rejected = [2, 5, 7];
const verdicts = {none: 0, pass: 1, fail: 2, warning: 3};

/** Everybody's answers, and the verdict on one's own. */
export const answerListCalls: Area = ({tenant}) => {
  tenant.get('/api/formanswers/byformquestion/:formId/:controlId', call => {
    const {sessionForm} = findSessionForm(call, call.id('formId'));
    const controlId = call.id('controlId');
    return listAnswers(
      call,
      call.world.forms.answers.filter(
        one => one.contentFormId === sessionForm.id && one.controlId === controlId,
      ),
    );
  });

  tenant.get('/api/formanswers/bypage/:pageId', call => {
    const {forms} = call.world;
    const pageId = call.id('pageId');
    const answers = forms.answers.filter(one => one.pageId === pageId);
    if (answers.length > 0) {
      findSession(call, answers[0].contentId);
    }
    const prototypeOf = ({contentFormId}: Answer) =>
      forms.attached.find(({id}) => id === contentFormId)?.prototypeId;
    const formId = Number(call.query.formId ?? 0);
    return listAnswers(
      call,
      answers.filter(one => !formId || prototypeOf(one) === formId),
    );
  });

  tenant.get('/api/contentform/answers/:id/deleteduserids', call => {
    const session = findSession(call, call.id('id'));
    const {answers} = call.world.forms;
    const authors = answers.filter(one => one.contentId === session.id).map(one => one.userId);
    return [...new Set(authors)].filter(
      userId => roleIn(call.world, session, userId) === undefined,
    );
  });

  tenant.get('/api/formanswers/confirmanswers/:formId/:offset', call => {
    const {sessionForm, prototype} = findSessionForm(call, call.id('formId'));
    const fresh = latestAnswers(
      call.world.forms.answers.filter(
        ({contentFormId, userId, createdOn}) =>
          contentFormId === sessionForm.id &&
          userId === call.account.id &&
          Date.parse(createdOn) > Date.now() - dayOfWork,
      ),
    );
    const answered = new Set(fresh.map(({controlId}) => controlId));
    const isComplete = prototype.controls.every(one => !one.IsRequired || answered.has(one.Id));
    if (fresh.length === 0) {
      return {status: verdicts.none};
    }
    if (!isComplete) {
      return {status: verdicts.fail};
    }
    return {
      status: fresh.some(({status}) => rejected.includes(status))
        ? verdicts.warning
        : verdicts.pass,
    };
  });
};
