import type {interactionPolicy} from 'oidc-provider';
import type {Service} from '../service';
import {invitedAccount} from './signInPages';

/** When the app gets its sign-in only after a page: the choice of an account, or a confirmation. */
export const createSignInPolicy = (
  {Prompt, Check, base}: typeof interactionPolicy,
  service: () => Service,
) => {
  const policy = base();
  // The app itself says when it wants a confirmation; its account pages open without one.
  policy.get('consent')?.checks.remove('native_client_prompt');
  policy.get('login')?.checks.add(
    new Check('invited_account', 'the invitation is for another account', ({oidc}) => {
      const token = oidc.params?.inviteToken as string | undefined;
      const invited = token && invitedAccount(service().world, token);
      return Boolean(token) && (!invited || invited.guid !== oidc.session?.accountId);
    }),
  );
  policy.add(
    new Prompt(
      {name: 'confirm', requestable: false},
      new Check(
        'auth_confirmation',
        'the user has to confirm the sign-in',
        'interaction_required',
        ({oidc}) => oidc.params?.isAuthConfirmationRequired === 'true' && !oidc.result?.confirm,
      ),
    ),
  );
  return policy;
};
