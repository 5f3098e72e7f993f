/*
 * Wears all looks of a card that the player owns. Each look is matched to the line of growth it
 * belongs to, those without a line or with grade 0 drop out, and the rest are sent one by one. A
 * message follows if some are missing.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { msgTip } from '#core/globals';
import { type Wearable, wearableBy } from '#core/growth/Look';
import { Language } from '#core/text/Language';
import { isWorn, looksOf } from './ExclusiveManager.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';

/** Puts on what the player has of the looks of a card. */
export function adorn(card: ExclusiveVo): void {
  const looks = looksOf(card).map((look) => {
    const subType = UpgradeTemplate.getSubTypeByTid(look);
    return { look, subType, line: wearableBy(UpgradeTemplate.getMasterTypeByTid(look), subType) };
  });
  const owned = looks.filter(({ line, subType }) => line && line.raise.grade(line.state(), subType) > 0);
  for (const { look, subType, line } of owned) {
    // A look already worn is not sent again. flat lets wear be one number or a list: 7 with sub
    // type 3 sends 7, 3, and [7, 1] sends 7, 1, 3.
    if (!isWorn(look)) App.socket.sendArgs(...([(line as Wearable).wear, subType].flat() as [number]));
  }
  // With 2 of 3 looks the two are put on and the message names 2 and 3. With none the message is
  // all that happens.
  if (owned.length < looks.length) msgTip(Language.getString('exclusive_looks', owned.length, looks.length));
}
