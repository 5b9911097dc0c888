/** A method that is kept without its arguments' types: whoever handed it in was checked against `Method`. */
// biome-ignore lint/suspicious/noExplicitAny: a function takes any arguments only with this type
export type AnyMethod<Caller = any> = (this: Caller, ...values: any[]) => unknown;

/** A method that fits its caller, the arguments bound to it and what the notice itself brings. */
export type Method<Caller, Bound extends unknown[], Notice extends unknown[]> = (
  this: Caller,
  ...values: [...Bound, ...Notice]
) => unknown;

/**
 * A callback that can be kept and handed on: a caller, one of its methods and bound arguments, which come before
 * what the notice brings. By default it runs once and then forgets everything.
 */
export class Handler<Notice extends unknown[] = []> {
  private constructor(
    private _caller: unknown,
    private _method: AnyMethod | undefined,
    private _args: unknown[],
    private _once: boolean,
  ) {}

  static create<Caller, Bound extends unknown[] = [], Notice extends unknown[] = []>(
    caller: Caller,
    method: Method<Caller, Bound, Notice>,
    args?: [...Bound],
    once = true,
  ): Handler<Notice> {
    return new Handler<Notice>(caller, method as AnyMethod, args ?? [], once);
  }

  run(...notice: Notice): unknown {
    const method = this._method;
    if (!method) return undefined;
    const caller = this._caller;
    const args = this._args;
    if (this._once) this.clear();
    return method.apply(caller, [...args, ...notice]);
  }

  /** For whoever needs it more than once, however it was made. */
  keep(): this {
    this._once = false;
    return this;
  }

  /** Forgets the method: a later `run` does nothing. */
  clear() {
    this._method = undefined;
    this._caller = undefined;
    this._args = [];
  }
}
