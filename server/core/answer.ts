export type ErrorRecord = {
  error: string;
  error_code: number;
  error_description: string;
};

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly record: ErrorRecord,
  ) {
    super(record.error);
  }
}

/** Ends the call with an error record; `status` is 400 or above. */
export const refuse = (status: number, record: ErrorRecord): never => {
  throw new Refusal(status, record);
};

/** For refusals with the same short and long text. */
export const refuseWith = (status: number, error_code: number, text: string): never =>
  refuse(status, { error: text, error_code, error_description: text });

/** Returned by handlers that answer with a file. */
export class FileAnswer {
  constructor(
    readonly bytes: Uint8Array,
    readonly type: string,
  ) {}
}
