import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { type CardGroup, collLevels, type Grades, groupOf, KnightOp } from '../knights/growth.ts';

/** What client and server keep of ancestors: who is awake, and the stars that wake them. */
export interface AncestorRecord {
  ancestorGrades: Grades;
  singleStar: Grades;
}

/** The stars of all masks of a group. */
export const starsIn = ({ singleStar }: Pick<AncestorRecord, 'singleStar'>, group: CardGroup): number =>
  groupOf(collLevels, group).reduce((sum, { tid }) => sum + (singleStar[subTypeOf(tid)] ?? 0), 0);

const subTypeOf = (tid: number) => Math.floor(tid / 1_000_000) % 1000;

export const ancestorGroup = (ancestor: number): CardGroup =>
  Number(templateOf(ancestors, ancestor)?.p3) === 2 ? 2 : 1;

/** An ancestor wakes once, when its tablet is there and enough stars shine on it. */
export const ancestors: Growth<AncestorRecord> = {
  master: MasterType.ANCESTOR,
  state: () => App.knight,
  grade: ({ ancestorGrades }, ancestor) => ancestorGrades[ancestor] ?? 0,
  top: () => 1,
  cost: (ancestor) => ({ tid: Number(templateOf(ancestors, ancestor)?.cost) || 0, count: 1 }),
  gates(who, ancestor) {
    const need = Number(templateOf(ancestors, ancestor)?.p2) || 0;
    const have = () => starsIn(who.stateOf(ancestors), ancestorGroup(ancestor));
    return [gate(() => have() >= need, 'ancestors_stars', need)];
  },
  attributes: (ancestor, grade) =>
    grade > 0 ? TemplateManager.getAttriTempsById(templateOf(ancestors, ancestor)?.attrid ?? 0) : undefined,
  send: [Outgoing.KnightMsgProxy.sendKnightOp, KnightOp.ANCESTOR, thePart],
  event: [GEvent.ANCESTOR_INFO, GEvent.KNIGHT_STAR_UPDATE],
};
