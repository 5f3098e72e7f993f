type Field = Exclude<keyof PasinlayAttrTemplate, 'init'>;

/** What the passive skills set into one skill give together. */
export class PasinlayAttrTemplate {
  ass = 0;
  p1 = 0;
  p2 = 0;
  co = 0;
  cr = 0;
  scr = 0;
  scd = 0;
  sd = 0;
  ap = 0;
  h = 0;
  /** A shield: only the strongest counts. */
  s = 0;
  pd = 0;

  init(): void {
    for (const field of fields) this[field] = 0;
  }

  static add(target: PasinlayAttrTemplate, source: Partial<PasinlayAttrTemplate>): PasinlayAttrTemplate {
    const shield = Math.max(target.s, source.s || 0);
    for (const field of fields) target[field] += source[field] || 0;
    target.s = shield;
    return target;
  }
}

const fields = Object.keys(new PasinlayAttrTemplate()) as Field[];
