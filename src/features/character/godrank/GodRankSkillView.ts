/*
 * Fills the popup of one god skill from its template and the attributes behind it, adding what the
 * player's own counters contribute.
 */
import { App } from '#core/App';
import type { PlayerVO } from '#core/player/PlayerVO';
import type { AttrTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { effectOf, godSkill } from './ranks.ts';

/** What the player has gathered, and the factor by which an effect grows with it. */
const BONUSES: readonly (readonly [counter: keyof PlayerVO, factor: string])[] = [
  ['useJade', 'moneycritdam'],
  ['heroCard', 'cardcritdam'],
  ['supPas', 'artifactcritdam'],
];

/** What a god skill does, and the rank that it takes. */
export class GodRankSkillView extends PopUI {
  declare iconImg: ImageIcon;
  declare currLab: Label;
  declare skillName: Label;
  declare currAttrLab: Label;
  declare skillTypeLab: Label;
  declare descLab: Label;
  /**
   * 0 stands for nothing chosen, which fits since the first skill doesn't open this popup.
   */
  private currIndex = 0;

  protected override draw(index: number): void {
    this.currIndex = index;
    this.updateView();
  }

  private updateView(): void {
    const { currIndex: rank } = this;
    // Leaves the labels alone until there is a rank and the parts are ready.
    if (!rank || !this.initFinish) return;
    const skill = godSkill(rank);
    const effect = effectOf(skill);
    this.iconImg.source = IconManager.getGodRankSkill(rank + 1);
    this.currLab.text = Language.getString('godrank06');
    this.skillName.text = skill?.desc ?? '';
    this.currAttrLab.textFlow = parseMarkup((effect?.desc ?? '') + bonusesOf(effect));
    this.skillTypeLab.textFlow = Language.getFlow('godrank16', effect?.p1 ?? 0);
    // With 3 ranks reached, rank 2 is owned and the hint is off, while rank 3 still needs it.
    showPart(this.descLab, App.godRank.info.currPro - 1 < rank);
    this.descLab.text = Language.getString('godrank07', skill?.name ?? '');
  }
}

/**
 * Each bonus is the counter times the effect's factor: 30 of something at a factor of 2 adds a
 * line with 60. A missing counter or factor makes 0, and such lines are dropped, so most effects
 * need no special case here.
 */
function bonusesOf(effect: AttrTemp | undefined): string {
  return BONUSES.map(
    ([counter, factor]) => Number(App.playerVo[counter] ?? 0) * Number(effect?.[factor] ?? 0),
  )
    .filter((bonus) => bonus > 0)
    .map((bonus) => Language.getString('godrank14', bonus))
    .join('');
}
