import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { grouped } from '#core/text/marked';

const SKILL = 451;
/** So many levels of the tokens make the couple's skill a little stronger. */
export const SKILL_STEP = 10;
const A_STEP = 0.025;
const DECIMALS = 3;

export const coupleSkill = (): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FEATURE_BATTLE_SKILL, SKILL, 1);

/** What the couple's skill does, with what the player has of it. A line that adds nothing yet is left out. */
export function skillWords({ desc = '' }: Pick<UpgradeTemp, 'desc'>): string {
  const { coupleatkrate = 0, coupleatkdam = 0, childatk = 0 } = App.player.playerAttrsInfo;
  const level = App.cp.cpTokenInfo.g_1;
  const stronger = A_STEP * Math.floor(level / SKILL_STEP) + coupleatkrate / 1000;
  const values = [stronger, coupleatkdam, childatk];
  const shown = (value: number) => grouped(Number(value.toFixed(DECIMALS)));
  const lines = String(desc).split('\n');
  const given = lines.filter(
    (line) => !values.some((value, index) => !value && line.includes(`{${index + 1}}`)),
  );
  return values.reduce<string>(
    (text, value, index) =>
      text
        .replace(`{${index + 1}}%`, () => `${shown(100 * value)}%`)
        .replace(`{${index + 1}}`, () => shown(value)),
    (given.length ? given : lines).join('\n'),
  );
}
