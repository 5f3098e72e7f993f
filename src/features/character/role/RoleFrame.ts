import { GuideConst } from '#core/tables/GuideConst';
import type { Button } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { guide } from '../skills/guide.ts';

/** The player's character. Its pages are tabs of the features that they belong to. */
export class RoleFrame extends TabFrame {
  declare fashionBtn: Button | undefined;
  declare soldierBtn: Button | undefined;

  override initData(): void {
    super.initData();
    guide.execute(GuideConst.ROLE_SUIT_EQUIP, GuideConst.STEP_1, this.fashionBtn);
    guide.execute(GuideConst.TYPE_CELESTIAL_SOLDIER, GuideConst.STEP_1, this.soldierBtn);
  }
}
