/** Why a session can't be opened, in words for the user. */
export class SessionException extends Error {
  override name = 'SessionException';

  constructor(
    message: string,
    /**
     * What the service itself has told. Without it, its answer may just not have come. A new policy isn't
     * told as a failure: the user is led to it, and then into the session.
     */
    readonly reason?: 'gone' | 'newPolicy',
  ) {
    super(message);
  }
}
