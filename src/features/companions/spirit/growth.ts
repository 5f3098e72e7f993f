import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { evolutionAt, evolutionNeeds, stageOfBody } from '../core/spirits.ts';
import { piecesOf, type SpiritManager, suitValue } from './SpiritManager.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;

type Grades = Readonly<Record<string, number | undefined>>;

/** How far the spirits have evolved, and what that waits for. */
export interface Evolutions {
  /** By kind. */
  levels: Grades;
  /** By spirit. */
  stars: Grades;
  /** The stages of the two goddess bodies. */
  bodies: readonly [number, number];
}

/** What the spirits wear. */
export type Worn = Pick<SpiritManager, 'equipDict' | 'suitDict'>;

/** The spirit that a kind of evolution belongs to. */
export const spiritOf = (kind: number): number => Number(evolutionAt(kind, 1)?.p4) || 0;

/** Evolutions, by their kinds. Each level gives the spirit another shape, and makes it stronger. */
export const spiritEvolution: Growth<Evolutions> = {
  master: MasterType.SPIRIT_EVOLUTION,
  state: () => ({
    levels: App.imm.spiritEvoDict,
    stars: App.imm.getImmInfoByType(MasterType.SPIRIT)?.sgradeDict ?? {},
    bodies: [stageOfBody(1), stageOfBody(2)],
  }),
  grade: ({ levels }, kind) => levels[kind] ?? 0,
  top: (kind) => evolutionAt(kind, 1)?.maxgrade ?? 0,
  cost: (kind) => ({ tid: Number(evolutionAt(kind, 1)?.cost), count: 1 }),
  gates(who, kind, level) {
    const { stars, bodies } = who.stateOf(spiritEvolution);
    const star = stars[spiritOf(kind)] ?? 0;
    const next = evolutionAt(kind, level + 1);
    const needs = next ? evolutionNeeds(next) : [];
    return [
      gate(() => star > 0, 'spirit11'),
      gate(() => needs.every((need, index) => need <= [star, ...bodies][index]), 'imm147'),
    ];
  },
  // It strengthens the spirit, and gives nothing by itself.
  attributes: () => undefined,
  send: [Ask.sendSpiritEvoReq, thePart],
  event: GEvent.IMM_INFO_UPDATE,
  sound: SoundIds.CULTURE,
  texts: { top: 'soul74', sent: 'soularmour12' },
};

const common = { state: (): Worn => App.spirit, texts: { top: 'imm21' } } as const;

/** The pieces that spirits wear. */
export const spiritEquip: Growth<Worn> = {
  ...common,
  master: MasterType.SPIRIT_EQUIPMENT,
  grade: ({ equipDict }, piece) => equipDict[piece] ?? 0,
  top: (piece) => templateOf(spiritEquip, piece)?.maxgrade ?? 0,
  cost: (piece) => ({ tid: Number(templateOf(spiritEquip, piece)?.cost), count: 1 }),
  send: [Ask.sendSpiritEquip, (piece: number) => [piece]],
  event: GEvent.SPIRI_EQUIP_ACTIVATE,
};

/** The suits, each of which rises once all of its pieces stand above it. */
export const spiritSuit: Growth<Worn> = {
  ...common,
  master: MasterType.SPIRIT_SUIT,
  grade: ({ suitDict }, suit) => suitDict[suit] ?? 0,
  top: (suit) => templateOf(spiritSuit, suit)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, suit, grade) {
    const { equipDict } = who.stateOf(spiritSuit);
    const grades = piecesOf(templateOf(spiritSuit, suit)).map((piece) => equipDict[piece]);
    return [gate(() => membersAbove(grades, grade + 1).all, 'spirit_suit_behind')];
  },
  attributes(suit, grade) {
    const given = TemplateManager.getAttriTempsById(templateOf(spiritSuit, suit)?.attrid ?? 0);
    const values = Object.entries(given ?? {}).map(([name, value]) => [
      name,
      typeof value === 'number' && name !== 'tid' ? suitValue(value, grade) : value,
    ]);
    return given && Object.fromEntries(values);
  },
  send: [Ask.sendSpiritSuit, thePart],
  event: [GEvent.SPIRI_SUIT_ACTIVATE, GEvent.SPIRI_EQUIP_ACTIVATE],
};
