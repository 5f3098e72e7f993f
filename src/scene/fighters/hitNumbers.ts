import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import type { AvatarView } from '../AvatarView.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { DamageFlag, OF_OTHERS } from '../battle/DamageFlag.ts';
import type { DamageShares, DamageVO } from '../battle/DamageVO.ts';
import { DamageAction } from '../presentation/DamageAction.ts';
import { SkillAction } from '../presentation/SkillAction.ts';

type Place = Pick<AvatarView, 'x' | 'y' | 'heady'>;

/** The numbers of a hit stand over the victim; those of followers and other helpers stand higher. */
const mainHeight = ({ y }: Place) => y - StaticData.DAMAGE_DEFAULT_DISTANCE;
const shareHeight = ({ y }: Place) => y - StaticData.DAMAGE_FERE_DISTANCE;

/** A word in place of a number: a miss, or a hit that does nothing. */
export function showWord(flag: number, victim: Place): void {
  DamageAction.do(flag, 0, victim.x, mainHeight(victim), victim);
}

/** Life that somebody regains. */
export function showRegain(value: number, victim: Place): void {
  DamageAction.do(DamageFlag.REGAIN, value, victim.x, mainHeight(victim), victim);
}

/** Milliseconds between the main hit, when it is one number, and what comes after it. */
const AFTER_HIT = 50;

/** Numbers that appear one after the other. */
class Sequence {
  private delay = 0;

  constructor(
    private readonly victim: Place,
    private step: number,
  ) {}

  /** Shows a value after those before it. */
  show(flag: number, value: number, y: number): void {
    DamageAction.delayDo(flag, value, this.victim.x, y, this.delay, this.victim);
  }

  /** Shows a value in so many equal parts. */
  split(flag: number, value: number, stages: number, y: number): void {
    const part = stages > 1 ? Math.max(1, Math.trunc(value / stages)) : value;
    for (let stage = 0; stage < stages; stage++) {
      this.show(flag, part, y);
      this.delay += this.step;
    }
  }

  /** From now on in another rhythm, and not before the given delay. */
  goOn(step: number, from = 0): void {
    this.step = step;
    this.delay = Math.max(this.delay, from);
  }
}

/** What a foe shows of a hit: the hit itself, by the rhythm of its skill, then the parts of all who helped. */
export function showFoeNumbers(
  view: AvatarView,
  damage: DamageVO,
  { uid, atkAttr, skill, skillaction, skillPetId }: AttackVO,
  main: number,
): void {
  if (!App.scene.watched) return;
  // The player's own fight is what counts: what others do is told in one small number.
  if (uid && uid !== App.playerVo.uid) {
    DamageAction.do(OF_OTHERS, damage.v, view.x, mainHeight(view), view);
    return;
  }
  const high = shareHeight(view);
  const stages = stagesOf(skillaction);
  const sequence = new Sequence(view, stages > 1 ? skillaction?.stageDelay || 1 : AFTER_HIT);
  sequence.split(damage.c, main, stages, mainHeight(view));
  const atOnce = (field: keyof DamageShares, flag: number, y = high) => {
    if (damage[field]) DamageAction.do(flag, Math.trunc(damage[field]), view.x, y, view);
    return damage[field] !== 0;
  };
  const bySkill = (value: number, flag: number, info: SkillInfo | null | undefined) => {
    if (!value) return;
    const parts = stagesOf(info);
    if (parts === 1) {
      sequence.show(flag, Math.trunc(value), high);
      return;
    }
    sequence.goOn(info?.stageDelay || 1, info?.bruiseDelay);
    sequence.split(flag, Math.trunc(value), parts, high);
  };

  atOnce('enc', DamageFlag.REALM, mainHeight(view));
  const isQuick = (atkAttr?.fereatkspeed ?? 0) > 1;
  if (damage.fere) sequence.split(DamageFlag.FERE, Math.trunc(damage.fere), isQuick ? stages : 1, high);
  bySkill(damage.pet, DamageFlag.PET, StaticData.PET_SKILL_INFO[skillPetId]);
  bySkill(damage.fire, DamageFlag.FIRE, StaticData.FIRE_SKILL_INFO);
  bySkill(damage.godwill, DamageFlag.GOD_WILL, null);
  const { isShieldSkills } = App.setCache.setCacheVo;
  const isHidden = App.setCache.getIsShieldAll(skill);
  if (atOnce('knife', DamageFlag.KNIFE) && !isHidden) playFromPlayer(StaticData.KNIFE_SKILL_INFO, view);
  if (atOnce('wing', DamageFlag.WING) && !isHidden) playFromPlayer(StaticData.WING_SKILL_INFO, view);
  atOnce('emperor', DamageFlag.FIRE);
  if (atOnce('suit', DamageFlag.SUIT) && !isShieldSkills) playFromPlayer(StaticData.SUIT_SKILL_INFO, view);
  atOnce('dbdam', DamageFlag.MYTHICAL);
}

/** What the player sees of the others' helpers, from the first number to the last one. */
const TAKEN: readonly (readonly [field: keyof DamageShares, flag: number])[] = [
  ['fere', DamageFlag.FERE],
  ['pet', DamageFlag.PET],
  ['fire', DamageFlag.FIRE],
  ['emperor', DamageFlag.FIRE],
  ['combat', DamageFlag.COMBAT],
  ['enc', DamageFlag.REALM],
  ['soul', DamageFlag.SOUL],
  ['knife', DamageFlag.KNIFE],
  ['wing', DamageFlag.WING],
  ['godwill', DamageFlag.GOD_WILL],
  ['suit', DamageFlag.SUIT],
  ['dbdam', DamageFlag.MYTHICAL],
];
/** The companion's number stands somewhere within so many pixels, so that it hides no other. */
const SCATTER = 50;

/** What the player shows of a hit that it takes: everything at once. */
export function showTakenNumbers(view: AvatarView, damage: DamageVO): void {
  if (!App.scene.watched) return;
  const main = (damage.v || 1) - damage.fere - damage.pet - damage.enc - damage.fire;
  DamageAction.do(DamageFlag.TAKEN, Math.trunc(main), view.x, mainHeight(view), view);
  for (const [field, flag] of TAKEN) {
    if (!damage[field]) continue;
    // Nothing but the picture depends on this roll, so it is none of the fight's.
    const aside = field === 'fere' ? Math.round((Math.random() * 2 - 1) * SCATTER) : 0;
    DamageAction.do(flag, Math.trunc(damage[field]), view.x + aside, shareHeight(view), view);
  }
}

function stagesOf(info: SkillInfo | null | undefined): number {
  return Math.max(1, info?.stage ?? 1);
}

/** What the player's relics show between the player and the foe. */
function playFromPlayer(info: SkillInfo | null, foe: AvatarView): void {
  const player = App.player.playerHandler?.avatar;
  if (info && player && SwitchHelps.isShowEffect()) SkillAction.action(info, player, foe);
}
