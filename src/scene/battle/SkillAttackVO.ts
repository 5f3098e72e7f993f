import { PasinlayAttrTemplate } from '#core/data/PasinlayAttrTemplate';
import type { SkillInfo } from '#core/tables/StaticData';

/** The ready time of a special skill that was never cast. Whoever reads it takes the skill as ready. */
export const NEVER_CAST = Number.MAX_VALUE;

/** The families of special skills. Those of the skill book and the god rank have none. */
export const SkillFamily = {
  SWORD: 1,
  REALM: 2,
  MOUNT: 3,
  COMBAT: 4,
  SOUL: 5,
  SPIRIT: 6,
  WAR_SHIP: 7,
  GOD_WILL: 8,
  KNIFE: 9,
  WING: 10,
  SWORD_GROUP: 11,
  COUPLE: 451,
  DARK: 851,
  FLASH: 951,
  MYTHICAL: 996,
} as const;

/** A skill that a fighter can cast, and when. */
export class SkillAttackVO {
  id = 0;
  tid = 0;
  grade = 0;
  /** Seconds, by the template. */
  cd = 0;
  /** Milliseconds, as the caster's attributes shorten it. */
  atkcd = 0;
  /** Ready from this moment of `GApp.timer` on. */
  atkTime = 0;
  p1 = 0;
  p2 = 0;
  p3 = 0;
  critrate = 0;
  crdamrate = 0;
  igdef = 0;
  hig = 0;
  /** The player has asked for it. */
  wait = false;
  /** Left out of the choice. */
  disabled = false;
  isMapSkill = false;
  isGodSkill = false;
  isWarShipSkill = false;
  isGodWillSkill = false;
  isFlashSkill = false;
  isCpTokenSkill = false;
  /** The family of a special skill; 0 for those of the skill book. */
  specialSkillType = 0;
  pasIdList: number[] = [];
  pasAttr: PasinlayAttrTemplate | null = null;
  /** How each sword of a formation looks. */
  swordArr: SkillInfo[] = [];

  reset(): void {
    this.pasAttr?.init();
    this.pasIdList = [];
  }

  addPas(passive: (Partial<PasinlayAttrTemplate> & { id: number }) | null | undefined): void {
    if (!passive) return;
    this.pasAttr ??= new PasinlayAttrTemplate();
    this.pasIdList.push(passive.id);
    PasinlayAttrTemplate.add(this.pasAttr, passive);
  }
}
