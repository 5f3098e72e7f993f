import { GoodsQuality } from '#core/data/GoodsQuality';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import type { ProvokeLog } from '../state/protocol.ts';
import { prestigeTitle } from '../state/rules.ts';

/** The title of somebody in his sect, with its colour: that of his office, or of his prestige. */
function titleOf(sect: number, duty: number, grade: number): [colour: string, title: string] | null {
  const title = prestigeTitle(sect, grade);
  if (!title) return null;
  const name = duty ? Language.getString(`martialart_${sect}_${duty}`) : title.name;
  return [GoodsQuality.getColorStringByQuality(duty ? GoodsQuality.QUALITY_6 : title.quality), name];
}

/** A fight in words, as markup; nothing where a title isn't known. */
export function logText({ date, result, ran, ...fight }: ProvokeLog): string | null {
  const attacker = titleOf(fight.fid1, fight.duty1, fight.fgrade1);
  const defender = titleOf(fight.fid2, fight.duty2, fight.fgrade2);
  if (!attacker || !defender) return null;
  return Language.getString(
    `martialart_${result ? 'win' : 'lose'}_${ran || 1}`,
    Language.withHours(date.replace(/^\d\d:\d\d$/, '{$&}')),
    ...attacker,
    quoted(fight.name1),
    ...defender,
    quoted(fight.name2),
  );
}

/** The newest fights, one in each label. */
export function showLog(labels: readonly Label[], log: readonly ProvokeLog[]): void {
  for (const [index, label] of labels.entries()) {
    const text = log[index] && logText(log[index]);
    if (text) label.textFlow = parseMarkup(text);
  }
}
