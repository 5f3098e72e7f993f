import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { godWillBattleAttr1, godWillBattleAttr2 } from './curves.ts';
import { artifactOf, type GodRecord, godTemplate } from './gods.ts';

const { GOD, GOD_ARTIFACT_SKILL, GOD_BATTLE_SKILL, GOD_WILL_SKILL } = MasterType;

type Value = 'p1' | 'p2';

/** What the step of a god brings to his battle skill, in thousandths. Some have a second value. */
function stepShare(god: number, step: number, value: Value): number {
  const grow = value === 'p1' ? godWillBattleAttr1 : godWillBattleAttr2;
  return grow(Number(godTemplate(GOD_BATTLE_SKILL, god)?.[value]) || 0, step);
}

/** What his artifact adds once it is active. */
function artifactShare({ grStepDic }: Pick<GodRecord, 'grStepDic'>, god: number, value: Value): number {
  const artifact = artifactOf(god);
  return grStepDic[artifact] ? Number(godTemplate(GOD_ARTIFACT_SKILL, artifact)?.[value]) || 0 : 0;
}

/** The share of the player's strength with which a god strikes along, in thousandths. */
export const battleShare = (record: Pick<GodRecord, 'grStepDic'>, god: number, step: number): number =>
  stepShare(god, step, 'p1') + artifactShare(record, god, 'p1');

/** The kinds of gods whose skill has one value. */
const SINGLE = [2, 3];
const VALUES = ['p1', 'p2'] as const;

/** Seconds for which the gods fight, by the grade of the skill that calls them. */
const battleSeconds = (skillGrade: number): number =>
  Number(godTemplate(GOD_WILL_SKILL, 1, Math.max(skillGrade, 1))?.p3) || 0;

/** What a god does in a fight at a step, in words. What his artifact adds stands beside it: "9+1%". */
export function battleText(
  record: Pick<GodRecord, 'grStepDic' | 'skillgrade'>,
  god: number,
  step: number,
): string {
  const { desc = '' } = godTemplate(GOD_BATTLE_SKILL, god) ?? {};
  const values = SINGLE.includes(Number(godTemplate(GOD, god)?.p1 ?? god)) ? VALUES.slice(0, 1) : VALUES;
  const shares = values.map((value) => {
    const [own, more] = [stepShare(god, step, value), artifactShare(record, god, value)];
    return more ? `${own / 10}+${more / 10}` : own / 10;
  });
  return Language.fill(desc, [...shares, battleSeconds(record.skillgrade)]).text;
}
