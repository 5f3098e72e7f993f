/*
 * Draws a preview of the level after the current one, once on opening. All of it comes from the
 * template at level + 1: the guide in p3, its look in p5 and the skill in p6.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { soulGuides, soulUpFactor, soulUps } from '../core/growth/guides.ts';

/** What the next level of a line brings: the guide's new look, its skill, and how much more it gives. */
export class SoulUpPreView extends PopUI {
  declare iconImg: GrowthCell;
  declare nameLab: Label;
  declare numView: Label;

  protected override draw(line = 0): void {
    const level = App.soul.getSoulUpLv(line);
    const next = templateOf(soulUps, line, level + 1);
    // At the top there is no next level, and nothing is drawn.
    if (!next) return;
    const factor = soulUpFactor(line, level + 1);
    const guide = Number(next.p3);
    // A guide not yet active is reckoned at grade 1, so that the preview has a power to multiply.
    const { p1 = 0 } = attributesAt(soulGuides, guide, Math.max(soulGuides.grade(App.soul, guide), 1)) ?? {};
    // A power of 500 at a factor of 1.2 shows as 600. Without a p5 the spread adds no beast at
    // all, rather than an empty one.
    setScene(this, {
      name: templateOf(soulGuides, guide)?.name,
      note: Language.getString('power_preview'),
      value: Math.round(p1 * factor),
      ...(next.p5 && { beast: String(next.p5) }),
    });
    // Just the first skill of the level is shown; without one the number is 0.
    const [skill = 0] = parseNotation(next.p6, 'numbers');
    this.iconImg.look = { icon: IconManager.getSoulUpSkillIcon(skill), quality: next.qua };
    this.nameLab.text = next.name ?? '';
    this.numView.text = `${Math.round(100 * factor)}%`;
  }
}
