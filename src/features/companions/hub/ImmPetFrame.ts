import { GuideConst } from '#core/tables/GuideConst';
import type { ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { guide } from '../../character/skills/guide.ts';

const { STEP_2, STEP_4, TYPE_CELESTIAL_PET, TYPE_CELESTIAL_PET_STAR } = GuideConst;

/** All that is done with pets, a page each. The features that own the pages bring them as tabs. */
export class ImmPetFrame extends TabFrame {
  declare equipBtn: ToggleButton;

  override initData(): void {
    super.initData();
    guide.execute(TYPE_CELESTIAL_PET_STAR, STEP_2, this.equipBtn);
  }

  override removeEvent(): void {
    guide.execute(TYPE_CELESTIAL_PET, STEP_4);
    super.removeEvent();
  }
}
