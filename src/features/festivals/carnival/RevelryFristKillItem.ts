/*
 * Draws one boss in the list: its head, its condition, a darkened look until it is reached and a
 * dot when something is due. Both events redraw it from the boss it already holds, because
 * progress can change without new data being set.
 */
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { SMALLEST_NAME } from '#widgets/look/index';
import { isReached } from '../../bosses/shura/dues.ts';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { conditionOf } from './conditionOf.ts';
import { isBossDue } from './dots.ts';

const TEXT = 96;

/** A boss whose first defeat brings something. */
export class RevelryFristKillItem extends BaseItemRenderer<CampVO | undefined> {
  declare headImg: SubjectView;
  declare gradeTxt: Label;
  declare darkImg: DisplayObject;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.FRISTKILLBOSS_UPDATE, GEvent.CAMP_INFO_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    const { data: boss } = this;
    // An event may come before the parts exist or while no boss is set.
    if (!this.initFinish || !boss) return;
    this.headImg.show({ beast: String(boss.templateInfo?.res ?? '') });
    // Where conditionOf gives nothing, the text already in the label stays.
    this.gradeTxt.text = conditionOf(boss) ?? this.gradeTxt.text;
    shrinkToStrip(this.gradeTxt, TEXT, SMALLEST_NAME);
    this.darkImg.visible = !isReached(boss);
    this.redPointImg.visible = isBossDue(boss.tid);
  }
}
