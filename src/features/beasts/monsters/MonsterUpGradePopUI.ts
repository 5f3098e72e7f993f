/*
 * Supplies the popup of one monster with its two growths, its scene and its note, while the base
 * popup does the raising. The current star count steers both texts and picture. At zero stars the
 * scene is a preview, with the black icon and p1 of the attributes at one star; from the first
 * star on it shows the real icon and the monster's own value.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { StarCardPopup } from '#widgets/growth/sets/StarCardPopup';
import { monsterLevels, monsterStars } from './growth.ts';

/** A monster: let in, and raised in level and stars. */
export class MonsterUpGradePopUI extends StarCardPopup {
  protected override readonly growth = monsterLevels;
  protected override readonly stars = monsterStars;

  protected override sceneOf(monster: number): Scene {
    const { name, p6 } = templateOf(monsterLevels, monster) ?? {};
    const isThere = this.star > 0;
    return {
      name,
      note: Language.getString(isThere ? 'power_held' : 'power_preview'),
      value: isThere ? App.monster.getMonsterCar(monster) : (attributesAt(monsterStars, monster, 1)?.p1 ?? 0),
      relic: isThere ? IconManager.getMonsterIcon(p6) : IconManager.getBlackMonsterIcon(p6),
    };
  }

  /** Its saying, and what its stars give. */
  protected override noteOn(monster: number): string {
    // A star multiplies the template's values, so a value of 20 is given as 60 at three stars.
    const given = attributeLines(attributesAt(monsterStars, monster, this.star), { attack: attackMean });
    const lines = given.map((line) => `${line.name} +${shownValue(line)}`).join(', ');
    const desc = templateOf(monsterLevels, monster)?.desc ?? '';
    // Without lines the saying stands alone, with no empty line of stars below it.
    return lines ? `${desc}\n${Language.getString('beasties_stars', Color.B_S, lines)}` : desc;
  }
}
