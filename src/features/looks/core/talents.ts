import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import type { GreatLook } from '#core/growth/Look';
import { masterGrowth } from '#core/growth/masterGrowth';
import { owned } from '#core/growth/owned';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { demonKnives, evilWings, tenMounts } from './greatLooks.ts';
import { type GreatState, greatState } from './greatState.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;
const { DEMON_KNIFE_SKILL, DEMON_KNIFE_TALENT, EVIL_WING_SKILL, EVIL_WING_TALENT, TEN_MOUNT_SKILL } =
  MasterType;

type Field<Value> = {
  [Name in keyof GreatState]: GreatState[Name] extends Value ? Name : never;
}[keyof GreatState];
type Grade = Extract<Field<number>, string>;
type Table = Exclude<keyof GreatState, Grade>;

/** What a talent is: one that is raised, or a slot for an ordinary look or for one of the nine immortals. */
export const TalentKind = { RAISED: 1, SLOT: 2, IMMORTAL_SLOT: 3 } as const;

/** The band whose looks a slot takes, as `getSubTypes` names it: the ordinary ones, or the nine immortals. */
export const bandFor = (kind: number): number => (kind === TalentKind.IMMORTAL_SLOT ? 0 : -1);

/** The skill of a line with its talents, which open one after the other. */
export interface Art {
  look: GreatLook;
  /** The one part is 1. */
  skill: Growth<GreatState>;
  /** Those that are raised. */
  talents: Growth<GreatState>;
  /** The tables of their grades, and of what lies in the slots. */
  grades: Table;
  slots: Table;
  /** What a talent or a slot waits for. */
  opens(who: Raiser, talent: number): (Gate | false)[];
  /** Places a look into a slot, or raises a talent. */
  place: number;
  events: readonly [skill: string, talents: string];
}

interface Own {
  look: GreatLook;
  masters: readonly [skill: number, talents: number];
  grade: Grade;
  grades: Table;
  slots: Table;
  soul: () => number;
  place: number;
  events: readonly [skill: string, talents: string];
}

const FIRST = 1;

const templates = (master: number) => TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {};
export const allTalents = (master: number): number[] => Object.keys(templates(master)).map(Number);
export const talentKind = (master: number, talent: number): number =>
  Number(templates(master)[talent]?.[FIRST]?.p1) || 0;

function artOf({ look, masters, grade, grades, slots, soul, place, events }: Own): Art {
  const [skillMaster, talentMaster] = masters;
  const state = greatState;
  const has = (who: Raiser, need: number) =>
    need > 0 && gate(() => owned(look.raise, need, who).all, 'looks_need', need);

  const skill: Growth<GreatState> = {
    master: skillMaster,
    parts: [FIRST],
    state,
    grade: (own) => own[grade],
    top: () => templateOf(skill, FIRST)?.maxgrade ?? 0,
    cost: (_part, at) => ({ tid: soul(), count: 1 + Math.floor(at / 2) }),
    gates: (who) => [has(who, 1)],
    // It strikes by itself.
    attributes: () => undefined,
    send: [Ask.sendGreatSkill, skillMaster],
    event: [events[0], look.event].flat(),
  };

  const opens = (who: Raiser, talent: number) => [
    gate(() => isUnlocked(who.stateOf(talents), talentMaster, talent), 'looks_talent_before'),
    has(who, Number(templateOf(talents, talent)?.p2) || 0),
  ];
  const talents: Growth<GreatState> = {
    master: talentMaster,
    get parts() {
      return allTalents(talentMaster).filter(
        (talent) => talentKind(talentMaster, talent) === TalentKind.RAISED,
      );
    },
    state,
    grade: (own, talent) => own[grades][talent] ?? 0,
    top: (talent) => templateOf(talents, talent)?.maxgrade ?? 0,
    // Some are free to begin with.
    cost(talent, at) {
      const { cost, p3 } = templateOf(talents, talent) ?? {};
      return at || Number(p3) ? { tid: Number(cost), count: 1 } : undefined;
    },
    gates: opens,
    attributes: (talent, at) => grownAttributes(templateOf(talents, talent)?.attrid, (value) => value * at),
    send: [place, thePart],
    event: [events[1], look.event].flat(),
  };
  return { look, skill, talents, grades, slots, opens, place, events };
}

/** The arts of knives and of wings. */
export const knifeArt = artOf({
  look: demonKnives,
  masters: [DEMON_KNIFE_SKILL, DEMON_KNIFE_TALENT],
  grade: 'ksgrade',
  grades: 'knifeTalentDic',
  slots: 'weaponSetDic',
  soul: () => StaticData.KNIFE_SOUL,
  place: Ask.sendKnifeTalent,
  events: [GEvent.DEMON_KNIFE_SKILL, GEvent.DEMON_KNIFE_TALENT],
});
export const wingArt = artOf({
  look: evilWings,
  masters: [EVIL_WING_SKILL, EVIL_WING_TALENT],
  grade: 'ewgrade',
  grades: 'wingTalentDic',
  slots: 'wingSetDic',
  soul: () => StaticData.WING_SOUL,
  place: Ask.sendWingTalent,
  events: [GEvent.EVIL_WING_SKILL, GEvent.EVIL_WING_TALENT],
});
const ARTS: readonly Art[] = [knifeArt, wingArt];

/** By the master type of the looks, of the skill or of the talents. */
export const artBy = (master: number): Art | undefined =>
  ARTS.find(({ look, skill, talents }) => [look, skill, talents].some((row) => row.master === master));

/** A talent can be worked on once the one before it is raised or filled. */
export function isUnlocked(state: GreatState, talents: number, talent: number): boolean {
  const art = artBy(talents);
  const all = allTalents(talents);
  const before = all[all.indexOf(talent) - 1];
  return !!art && (!before || state[art.grades][before] > 0 || state[art.slots][before] > 0);
}

/** The one skill of all ten mounts comes with the first of them, and rises with their number. */
export const tenMountSkill = masterGrowth<GreatState>({
  master: TEN_MOUNT_SKILL,
  parts: [FIRST],
  state: greatState,
  grade: ({ tenmountSkillGrade }) => tenmountSkillGrade,
  field: 'p1',
  reach: (_state, _part, mounts, _grade, who) => owned(tenMounts.raise, mounts, who),
  behind: 'tenmount23',
  send: [Ask.sendTenMountSkillUpgrade],
  event: [GEvent.TENMOUNT_SKILL_INFO, GEvent.MOUNT_UPDATE],
});
