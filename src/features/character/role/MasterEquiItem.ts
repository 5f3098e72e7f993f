import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { MasterEquiItemFrame } from './MasterEquiItemFrame.ts';

/** What each of them is master of: here they stand side by side. */
const NAMES: Readonly<Record<string, TextKey>> = {
  intensifymaster: 'role_master_gear',
  gemmaster: 'role_master_gems',
  upstarmaster: 'role_master_stars',
  suit_master: 'role_master_suits',
  baptize_master: 'role_master_casting',
};

/** A master on the role screen. */
export class MasterEquiItem extends StoreIconItem {
  protected override labelAt(phase: number): string {
    return `${Language.getString(NAMES[this.master] ?? 'growth_master_title')} ${phase || ''}`.trimEnd();
  }

  protected override get picture(): string {
    return `roleii_json.role_icon_${this.master}_png`;
  }

  protected override open(): void {
    GObj.create(MasterEquiItemFrame, this.master).show();
  }
}
