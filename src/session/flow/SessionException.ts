/** Why a session can't be opened, in words for the user. */
export class SessionException extends Error {
  override name = 'SessionException';

  constructor(
    message: string,
    /** Not told as a failure: the user is led to the policy, and then into the session. */
    readonly isRequiredPrivacyPolicy = false,
  ) {
    super(message);
  }
}
