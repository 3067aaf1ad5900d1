import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Session} from '../../../world/types';
import type {TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';

export const permission = {answerQuestions: 2, addForms: 4, sendForReview: 30};

/** The session, if the caller may do this there. */
export const findSessionWith = (call: TenantCall, contentId: unknown, code: number): Session => {
  const session = findSession(call, contentId);
  const role = roleIn(call.world, session, call.account.id);
  if (role === undefined || !sessionPermissions(role).includes(code)) {
    throw new Refusal(403, 'You may not do this in this session.');
  }
  return session;
};

export const findPrototype = ({world, tenant}: TenantCall, id: unknown) => {
  const prototype = world.forms.prototypes.find(
    one => one.id === Number(id) && one.tenantId === tenant.id,
  );
  if (!prototype) {
    throw notFound('The form');
  }
  return prototype;
};

/** A form of a session in which the caller takes part, with what it was made from. */
export const findSessionForm = (call: TenantCall, id: unknown) => {
  const sessionForm = call.world.forms.attached.find(one => one.id === id);
  if (!sessionForm) {
    throw notFound('The form');
  }
  findSession(call, sessionForm.contentId);
  return {sessionForm, prototype: findPrototype(call, sessionForm.prototypeId)};
};
