import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { type Gate, gate } from '#core/gates/passes';
import type { Raiser } from '#core/growth/Growth';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';

const goddesses = neighbour('goddessWar', { getBodyLevel: (_body: number): number => 1 });

const FURTHEST_LEVEL = 900;
const FURTHEST_STAGE = 9;

const templateOf = (master: number, subType: number, grade: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, subType, grade);

/** A level of a spirit's evolution, by the kind that its skin names. */
export const evolutionAt = (kind: number, level: number): UpgradeTemp | undefined =>
  templateOf(MasterType.SPIRIT_EVOLUTION, kind, level);

/** What a level of an evolution asks for: stars of the spirit, and a stage of each goddess body. */
export const evolutionNeeds = ({ p1, p2, p3 }: UpgradeTemp): number[] =>
  [p1, p2, p3].map((need) => Number(need) || 0);

/** Whether the next level of a spirit's evolution is open: by the star of its skin, and by the goddesses' bodies. */
export function SpiritEvoIsMatch(kind: number, skin: number): boolean {
  const next = evolutionAt(kind, App.imm.getSpiritEvoLv(kind) + 1);
  if (!next) return false;
  const temp = templateOf(MasterType.SPIRIT_SKIN, skin, 1);
  const reached = [temp ? App.imm.getSkinGrade(temp.tid) : 0, stageOfBody(1), stageOfBody(2)];
  return evolutionNeeds(next).every((need, index) => need <= reached[index]);
}

/** The last spirits wait for a goddess body each, until that stands above this level. */
const BODY_OF: Readonly<Record<number, number | undefined>> = { 7: 1, 8: 2 };
const BODY_LEVEL = 100;

/** For spirits that wait for the goddesses. */
export function goddessGate(spirit: number, who: Raiser): Gate | false {
  const body = BODY_OF[spirit];
  if (!body) return false;
  return gate(
    () => who.raised(MasterType.GODDESS_BODY, body) > BODY_LEVEL,
    'spirit_needs_goddess',
    body,
    BODY_LEVEL,
  );
}

/** Levels of a body come in stages of as many as its first template says. */
export function stageOfBody(body: number, level = goddesses.getBodyLevel(body) || 1): number {
  if (level >= FURTHEST_LEVEL) return FURTHEST_STAGE;
  return Math.floor((level - 1) / (templateOf(MasterType.GODDESS_BODY, 1, 1)?.maxgrade || FURTHEST_LEVEL));
}

/** The model that its evolution has given a spirit; nothing for other skins, and before the first one. */
export function evolvedModel(
  { tid, p4 }: UpgradeTemp,
  levelOf: (kind: number) => number | undefined,
): string | undefined {
  if (UpgradeTemplate.getMasterTypeByTid(tid) !== MasterType.SPIRIT_SKIN) return undefined;
  const level = Number(p4) && levelOf(Number(p4));
  return level ? String(evolutionAt(Number(p4), level)?.p5 || '') || undefined : undefined;
}
