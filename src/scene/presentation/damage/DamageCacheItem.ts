import { GObj } from '#core/GObj';
import { DamageCommon } from './DamageCommon.ts';
import { DamageCrit } from './DamageCrit.ts';
import { DamageQuiet } from './DamageQuiet.ts';
import type { DamageSheet } from './DamageSheet.ts';
import type { DamageView } from './DamageView.ts';
import { writeDamage } from './writeDamage.ts';

/** How one kind of damage looks. */
export interface DamageLook {
  /** The folder of damage numbers has a sheet of this name. */
  sheet: string;
  view?: keyof typeof VIEWS;
  /** Stands in place of the value. */
  word?: string;
  /** A character or a word before the value. */
  mark?: string;
}

const VIEWS = { common: DamageCommon, crit: DamageCrit, quiet: DamageQuiet } as const;

/** Builds the numbers of one look. */
export class DamageCacheItem {
  private look: DamageLook = { sheet: '' };
  private sheet: DamageSheet | null = null;

  load(look: DamageLook, sheet: DamageSheet): void {
    this.look = look;
    this.sheet = sheet;
  }

  /** Nothing as long as the pictures are on their way. */
  createDamage(value: number): DamageView | null {
    const { sheet } = this;
    const { view: kind = 'common', word, mark } = this.look;
    const names = word ? [word] : [...(mark ? [mark] : []), ...writeDamage(value)];
    const pictures = names.map((name) => sheet?.get(name)).filter((picture) => picture !== undefined);
    if (!sheet || !pictures.length) return null;
    const view = GObj.create<DamageView>(VIEWS[kind]);
    for (const picture of pictures) view.addDigit(picture, sheet);
    return view;
  }
}
