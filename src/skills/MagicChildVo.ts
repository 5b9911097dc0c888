/** A line of the skill-effect file that lets one effect of a package start another. */
export class MagicChildVo {
  parent = 0;
  magicID = 0;
  /** Milliseconds after the parent was made; below 0, before its end. */
  time = 0;
  /** 1: one on every target of the parent; 0: one on the first. */
  allTarget = 0;
  paketName = '';

  format(fields: readonly string[]): this {
    [this.parent, this.magicID, this.time, this.allTarget] = [0, 1, 2, 3].map(
      (at) => Number(fields[at]) || 0,
    );
    return this;
  }

  get key(): string {
    return this.paketName + this.magicID;
  }
}
