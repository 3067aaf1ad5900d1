import type {TenantCall} from '../../calls';
import {latestAnswers} from './statuses';

const attachForm = 1;
const equal = 1;

/** Attaches the further forms that the session's answers ask for, and tells everybody of them. */
export const attachByConditions = ({service, world, tenant}: TenantCall, contentId: number) => {
  const {attached, prototypes, answers} = world.forms;
  const questions = prototypes.flatMap(({controls}) => controls);
  const fired = latestAnswers(answers.filter(one => one.contentId === contentId)).flatMap(
    ({controlId, optionIds, value}) => {
      const question = questions.find(({Id}) => Id === controlId);
      const chosen = (question?.Options ?? []).filter(({Id}) => optionIds.includes(Id));
      const byText = (question?.Conditions ?? []).filter(
        ({TriggerType, TriggerValue}) => TriggerType === equal && TriggerValue === value,
      );
      return [...chosen.flatMap(({Conditions}) => Conditions), ...byText];
    },
  );
  const wanted = new Set(
    fired.filter(({Type}) => Type === attachForm).map(({Solution}) => Number(Solution)),
  );
  const missing = prototypes.filter(
    ({id, tenantId}) =>
      wanted.has(id) &&
      tenantId === tenant.id &&
      !attached.some(one => one.contentId === contentId && one.prototypeId === id),
  );
  for (const {id} of missing) {
    attached.push({id: world.nextId(), contentId, prototypeId: id});
    service.hub.send('onFormAttached', [], {contentId});
  }
};
