import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';
import { SoulTipsPopUI } from './SoulTipsPopUI.ts';

/** The same for those who know the skill by its parts. */
export class SoulUpSkillView extends SoulTipsPopUI {
  override preData(skill?: UpgradeTemp, soulIndex?: number, index?: number): void {
    super.preData(skill && App.tip.createSoulVo(skill, soulIndex, index));
  }
}
