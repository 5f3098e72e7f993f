import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { StoreIconItemFrame } from '#widgets/growth/StoreIconItemFrame';

/** The masters of the role screen have pictures of their own. */
export class MasterEquiItemFrame extends StoreIconItemFrame {
  protected override updateTypeIcon(): void {
    const isMortal = UpgradeAttrSonType.MORTAL_TYPE_ARRAY.includes(this.master);
    this.iconDisplay.source = isMortal ? `roleii_json.role_icon_${this.master}_png` : null;
  }
}
