import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PageArea } from '#widgets/base/PageArea';
import { GEAR_EVENTS, GOD_EVENTS, godPets } from './gods.ts';
import { ImmPetEquipView } from './ImmPetEquipView.ts';
import { ImmPetGodView } from './ImmPetGodView.ts';
import { ImmPetMergeView } from './ImmPetMergeView.ts';

/** All about god pets: who there is, what they wear, and the pets that work for them. */
export class GodPets extends PageArea {
  protected override readonly pages = [
    {
      view: ImmPetGodView,
      rule: () => godPets().some(({ temp }) => RedPointUtils.checkGodPetItemRp(temp)),
      events: GOD_EVENTS,
    },
    {
      view: ImmPetEquipView,
      rule: () => RedPointUtils.checkGodPet(true) || RedPointUtils.checkGodPetSkillRedPoint(),
      events: GEAR_EVENTS,
    },
    { view: ImmPetMergeView, rule: () => RedPointUtils.checkGodPetMergeRp(), events: GOD_EVENTS },
  ];
}
