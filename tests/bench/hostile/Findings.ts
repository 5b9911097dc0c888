/** What went wrong in a run: each fault once, with what first caused it. */
export class Findings {
  private readonly _causes = new Map<string, string>();

  add(fault: string, cause: string) {
    if (!this._causes.has(fault)) this._causes.set(fault, cause);
  }

  get lines(): string[] {
    return [...this._causes].map(([fault, cause]) => `${fault}\n  after ${cause.slice(0, 300)}`);
  }
}

/** An exception's message and the first places of its stack. */
export const headOf = (stack: string) => stack.split('\n').slice(0, 5).join('\n');
