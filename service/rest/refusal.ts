/** An answer that tells the client why a call was not carried out. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly details?: string,
  ) {
    super(message);
  }

  get body(): unknown {
    return {Error: {Message: this.message, Details: this.details}};
  }
}

/** A refusal that the client knows by its bare word. */
export class NamedRefusal extends Refusal {
  override get body() {
    return this.message;
  }
}

export const notFound = (what: string) => new Refusal(404, `${what} was not found.`);
