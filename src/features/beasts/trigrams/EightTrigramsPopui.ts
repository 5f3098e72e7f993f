/*
 * Fills the popup of a single piece with its name, picture, power and a line about its bonus. The
 * shared PartPopup does the rest with the level and star growths given here; the numbers come from
 * growth.ts.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { Scene } from '#widgets/figure/SceneView';
import { PartPopup } from '../PartPopup.ts';
import { eightTrigrams, foundBonus, levelBonus } from './growth.ts';

/** A piece of an old painting. */
export class EightTrigramsPopui extends PartPopup {
  protected override readonly growth = eightTrigrams.levels;
  protected override readonly stars = eightTrigrams.stars;

  protected override sceneOf(part: number): Scene {
    return {
      name: templateOf(eightTrigrams.stars, part)?.name,
      note: Language.getString('power_held'),
      value: App.eightTrigramsManager.partPower(part),
      relic: IconManager.getEightTrigramsPopUiIcon(part),
    };
  }

  /** What it adds to all attributes, and when it adds more. */
  protected override noteOn(part: number, level: number): string {
    const now = foundBonus(part) + levelBonus(part, level);
    const all = `${Language.getString('skill039')} +${now}`;
    const top = eightTrigrams.levels.top(part);
    // Climbs to the next level with a higher bonus: from 30 it stops at 50, from 80 at the top,
    // 100.
    let next = level + 1;
    while (next < top && levelBonus(part, next) <= levelBonus(part, level)) next++;
    // At level 100 the loop never runs, and 101 brings nothing more, so only the present bonus is
    // told.
    const more = levelBonus(part, next) - levelBonus(part, level);
    return more > 0 ? `${all}   ${Language.getString('paintings_more', next, now + more)}` : all;
  }
}
