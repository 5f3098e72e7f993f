import { instanceOf } from '#core/services';
import { GConfig } from '#core/tables/GConfig';
import { zup } from '#core/zup';
import { hasFlag } from '../../battle/DamageFlag.ts';
import { DamageCacheItem, type DamageLook } from './DamageCacheItem.ts';
import { DamagePlaces } from './DamagePlaces.ts';
import { DamageSheet } from './DamageSheet.ts';
import type { DamageView } from './DamageView.ts';

/** The looks of damage numbers, each made when its kind first shows. */
export class DamageCache {
  /** Where numbers stand at present. */
  readonly places = new DamagePlaces();
  private readonly items = new Map<number, DamageCacheItem>();
  private readonly sheets = new Map<string, DamageSheet>();

  static get instance(): DamageCache {
    return instanceOf(DamageCache);
  }

  /** Loads the pictures of all looks, so that the first blow of a fight has its number. */
  preload(): void {
    for (const look of Object.values(GConfig.$DAMAGE_CONFIG ?? {})) this.sheetOf((look as DamageLook).sheet);
  }

  /** A number for this set of flags: in the set's own look, or in that of its first flag in the order. */
  getDamage(kind: number, value: number): DamageView | null {
    if (!GConfig.$DAMAGE_CONFIG && !this.items.has(kind)) {
      zup.warn('Damage numbers have no looks.');
      return null;
    }
    const item = this.itemOf(kind) ?? this.itemOfFlags(kind);
    return item?.createDamage(value) ?? null;
  }

  private itemOf(kind: number): DamageCacheItem | undefined {
    const look = GConfig.$DAMAGE_CONFIG?.[kind] as DamageLook | undefined;
    if (this.items.has(kind) || !look) return this.items.get(kind);
    const item = new DamageCacheItem();
    item.load(look, this.sheetOf(look.sheet));
    this.items.set(kind, item);
    return item;
  }

  /** Only the first flag counts: the later ones say less of the hit. */
  private itemOfFlags(kind: number): DamageCacheItem | undefined {
    const flag = GConfig.$DAMAGE_ORDER.find((one) => hasFlag(kind, one));
    if (flag === undefined) return undefined;
    const { DAMAGE_DEFAULT: other } = GConfig;
    const item = this.itemOf(flag) ?? (other === null ? undefined : this.itemOf(other));
    if (!item) zup.warn(`Damage of the kind ${flag} has no look.`);
    return item;
  }

  private sheetOf(name: string): DamageSheet {
    const sheet = this.sheets.get(name) ?? new DamageSheet(name);
    this.sheets.set(name, sheet);
    return sheet;
  }
}
