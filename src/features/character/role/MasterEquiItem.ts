import { GObj } from '#core/GObj';
import { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { MasterEquiItemFrame } from './MasterEquiItemFrame.ts';

/** A master on the role screen. */
export class MasterEquiItem extends StoreIconItem {
  protected override get picture(): string {
    return `roleii_json.role_icon_${this.master}_png`;
  }

  protected override open(): void {
    GObj.create(MasterEquiItemFrame, this.master).show();
  }
}
