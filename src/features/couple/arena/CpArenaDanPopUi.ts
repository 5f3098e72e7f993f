/*
 * Fills a popup with one row for each score in danScores, once, when its data is set up.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CpArenaDanVo } from './records.ts';
import { DAN_BOX, danScores } from './rules.ts';

/** All dans, with the scores that they ask for and what they bring. */
export class CpArenaDanPopUi extends PopUI {
  declare danList: List;

  override initData(): void {
    // Positions start at 0 but rewards at 1: the first row takes the name of index 0 and the
    // preview of 1.
    this.danList.dataProvider = new ArrayCollection(
      danScores().map(
        (score, index): CpArenaDanVo => ({
          index,
          score,
          name: App.cpArena.getDanName(index),
          reward: TemplateManager.getPreviewGInfo(DAN_BOX, index + 1),
        }),
      ),
    );
  }
}
