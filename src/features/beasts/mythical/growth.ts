import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { type PartGroups, partGroups } from '#core/growth/partGroups';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { skinLimit } from '../../companions/core/growth/lines.ts';

const { requestAmUpg, requestAmPart } = Outgoing.MythicalMsgProxy;
const { MYTHICAL_UPG, MYTHICAL_PART_UPG } = GEvent;
/** An animal owns so many parts, one after the other. */
const PARTS = 6;

/** What is done about those who go along: somebody takes a place, or all of them are called. */
export const GoOp = { PLACE: 1, CALL: 2 } as const;

/** How many go along at the most. */
export const places = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.DIVINE_BEAST_CONFIG), 'number');

/** A place in the fight. */
export interface GoSlot {
  subType?: number;
  isNull?: boolean;
}

/** Levels of animals and of parts, and who goes along. */
export interface MythicalRecord {
  upgData: { [animal: number]: number | undefined; go?: readonly (GoSlot | null)[] };
  upgPartData: Record<number, number | undefined>;
}

const state = (): MythicalRecord => App.ma;

export const partsOfAnimal = (animal: number): number[] =>
  Array.from({ length: PARTS }, (_, index) => PARTS * (animal - 1) + index + 1);

/** How an attribute of an animal, and of a part, grows with its level. */
const mythicalMainAttr = (value: number, level: number): number => growthCurve('attribute', level, value);
export const mythicalPartAttr = mythicalMainAttr;
/** How many pieces lead a part to a level. */
export const mythicalPartCost = (level: number): number => level;

export const mythicalParts: Growth<MythicalRecord> = {
  master: MasterType.MYTHICAL_ANIMAL_PART,
  state,
  grade: ({ upgPartData }, part) => upgPartData[part] ?? 0,
  top: (part) => Number(templateOf(mythicalParts, part)?.maxgrade) || 0,
  cost: (part, level) => ({
    tid: Number.parseInt(String(templateOf(mythicalParts, part)?.cost), 10) || 0,
    count: mythicalPartCost(level + 1),
  }),
  attributes: (part, level) =>
    grownAttributes(templateOf(mythicalParts, part)?.attrid, (value) => mythicalPartAttr(value, level)),
  send: [requestAmPart, 1, thePart, 1],
  event: MYTHICAL_PART_UPG,
  texts: { sent: (level) => (level ? '485' : '486') },
};

/** The part levels that the levels of an animal ask for. */
const needsOf = (animal: number): number[] =>
  parseNotation(templateOf({ master: MasterType.MYTHICAL_ANIMAL }, animal)?.p8, 'numbers');

/** An animal wakes once all its parts are there, and rises with them, as far as the player's rebirths let it. */
export const mythicalAnimals: PartGroups<MythicalRecord> = partGroups({
  master: MasterType.MYTHICAL_ANIMAL,
  state,
  grade: ({ upgData }, animal) => upgData[animal] ?? 0,
  level: ({ upgPartData }, part) => upgPartData[part] ?? 0,
  members: partsOfAnimal,
  asks: (animal, level) => needsOf(animal)[level - 1],
  top: (animal) => needsOf(animal).length,
  limit: (who) => skinLimit(who.rebirth()),
  attributes: (animal, level) =>
    grownAttributes(templateOf(mythicalAnimals, animal)?.attrid, (value) => mythicalMainAttr(value, level)),
  behind: (level) => (level ? 'combination04' : 'ma_8'),
  send: [requestAmUpg, 1, thePart, 1],
  event: [MYTHICAL_UPG, MYTHICAL_PART_UPG],
  texts: { top: 'ma_7', limit: 'ma_7', sent: (level) => (level ? '485' : 'southrelic31') },
});
