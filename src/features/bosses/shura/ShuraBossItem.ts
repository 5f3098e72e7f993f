/*
 * Draws one master in the line of bosses: figure, name, a dark cover and a red dot. It draws from
 * the CampVO handed in, and TALE_INFO_UPDATE calls dataChanged so that the marks follow the
 * challenges left.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { SMALLEST_NAME } from '#widgets/look/index';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { isDue, isReached } from './dues.ts';

const NAME = 96;

/** The master of a group, in the line of all. */
export class ShuraBossItem extends BaseItemRenderer<{ bossInfo: CampVO }> {
  declare headImg: SubjectView;
  declare nameLab: Label;
  declare darkImg: DisplayObject;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.TALE_INFO_UPDATE, this.dataChanged);
  }

  protected override draw({ bossInfo: master }: { bossInfo: CampVO }): void {
    const { name = '', res = '' } = master.templateInfo ?? {};
    this.headImg.show({ beast: String(res) });
    this.nameLab.text = name;
    shrinkToStrip(this.nameLab, NAME, SMALLEST_NAME);
    this.darkImg.visible = !isReached(master);
    // The dot speaks for the first fighter of the group alone: master 61000 asks about 61001, not
    // 61002. A group without fighters gives null, which isDue answers with false.
    this.redPointImg.visible = isDue(App.shura.getSubBossByTid(master.tid));
  }
}
