import { App } from '#core/App';
import type { Companion } from '#core/companions/Companion';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { membersAbove, type Reached } from '#core/growth/membersAbove';
import { player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { weapons, wings } from '../core/companions.ts';

type Grades = Record<string, number>;

const { IMM_INFO_UPDATE, TREASURE_WEAP, TREASURE_WING, MOUNT_GROUP_UPDATE } = GEvent;
const { treasureWeap, treasureWing, sendArmsGroup } = Outgoing.ImmortalMsgProxy;

/** Weapons, or wings, that belong together. The group rises once all of them stand above it. */
export interface Groups extends Growth<Grades> {
  /** What its members are. */
  row: Companion;
  /** The parts of `row` that belong to a group. */
  membersOf(group: number): readonly number[];
  /** How many of them stand above a grade of the group. */
  reach(group: number, grade: number, who?: Raiser): Reached;
}

interface GroupOptions extends Pick<Growth<Grades>, 'master' | 'state' | 'send'> {
  row: Companion;
  event: string;
  /** The field of a template that lists its members. */
  list: 'p5' | 'p6';
  /** The highest grade of all, where templates don't say it. */
  most?: () => number;
  /** How many of its goods lead on from a grade. */
  count?: (grade: number) => number;
}

function groupsOf({ row, event, list, most, count = () => 1, ...own }: GroupOptions): Groups {
  const template = (group: number) => templateOf(groups, group);
  const groups: Groups = {
    ...own,
    row,
    membersOf: (group) => parseNotation(template(group)?.[list], 'numbers'),
    reach(group, grade, who = player) {
      const state = who.stateOf(row.raise);
      return membersAbove(
        groups.membersOf(group).map((part) => row.raise.grade(state, part)),
        grade + 1,
      );
    },
    grade: (grades, group) => grades[group] ?? 0,
    top: (group) => most?.() ?? template(group)?.maxgrade ?? 0,
    cost(group, grade) {
      const [tid] = parseNotation(template(group)?.cost, 'numbers');
      return grade ? { tid, count: count(grade) } : undefined;
    },
    gates: (who, group, grade) => [
      gate(() => groups.reach(group, grade, who).all, grade ? 'imm147' : 'combination05'),
    ],
    /** Of the group, and of the skill that comes with it. */
    attributes(group, grade) {
      const { attrid = 0, p1 } = template(group) ?? {};
      const given = [attrid, Number(p1) || 0].map((id) =>
        AttributeUtil.computeAttrByFun(TemplateManager.getAttriTempsById(id), (value) => value * grade),
      );
      return AttributeUtil.multiAttrAdd2(given);
    },
    event: [event, IMM_INFO_UPDATE],
    texts: { top: 'tendons05' },
  };
  return groups;
}

export const treasureWeapons = groupsOf({
  row: weapons,
  master: MasterType.TREASURE_WEAPON,
  list: 'p5',
  state: () => App.imm.treasureWeapInfo,
  event: TREASURE_WEAP,
  send: treasureWeap,
});
export const treasureWings = groupsOf({
  row: wings,
  master: MasterType.TREASURE_WING,
  list: 'p5',
  state: () => App.imm.treasureWingInfo,
  event: TREASURE_WING,
  send: treasureWing,
});

const plain = {
  list: 'p6',
  event: MOUNT_GROUP_UPDATE,
  most: () => MaxLevel.PINION_MAX_LEVEL,
  count: (grade: number) => growthCurve('cost', grade),
} as const;
export const weaponGroups = groupsOf({
  ...plain,
  row: weapons,
  master: MasterType.WEAPON_GROUP,
  state: () => App.player.artifactInfo,
  send: [sendArmsGroup, MasterType.WEAPON_GROUP, thePart],
});
export const wingGroups = groupsOf({
  ...plain,
  row: wings,
  master: MasterType.WINGS_GROUP,
  state: () => App.player.pinionInfo,
  send: [sendArmsGroup, MasterType.WINGS_GROUP, thePart],
});

export const ALL_GROUPS = [treasureWeapons, weaponGroups, treasureWings, wingGroups];

/** By the master type of their templates. */
export const groupsBy = (master: number) => ALL_GROUPS.find((groups) => groups.master === master);
