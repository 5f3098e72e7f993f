import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';
import { SoulTipsPopUI } from './SoulTipsPopUI.ts';

/** The same for those who know the skill by its parts. */
export class SoulUpSkillView extends SoulTipsPopUI {
  protected override draw(skill?: UpgradeTemp, soulIndex?: number, index?: number): void {
    super.draw(skill && App.tip.createSoulVo(skill, soulIndex, index));
  }
}
