import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RewardStep } from '#core/growth/rewardSteps';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { Member } from './ApprenticeVo.ts';
import { Box } from './protocol.ts';
import { sizeOfTree } from './tree.ts';

/** How tall the tree of a grown pupil is. */
const TALL = 138;

/** How far a pupil has grown, and the mentor's reward for it. */
export class ApprenticeShipScoreItem extends BaseItemRenderer<Member> {
  declare treeView: SubjectView;
  declare headCell: HeadCell;
  declare vipLab: Label;
  declare nameLab: Label;
  declare scoreLab: Label;
  declare scoreBar: ProgressBar;
  declare boxBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__boxHandler, this);
  }

  override dataChanged(): void {
    const { target } = this;
    if (!this.initFinish || !target) return;
    const { name = '', vip = 0, ds = 0 } = this.data;
    const color = ds >= target.need ? Color.Q2_S : Color.C_S;
    this.treeView.tall = TALL * sizeOfTree(ds);
    this.headCell.showPlayer(this.data);
    this.nameLab.text = name;
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    this.scoreLab.textFlow = parseMarkup(Language.getString('apprentice14', color, ds, target.need));
    this.scoreBar.value = Math.min(100, (100 * ds) / target.need);
    const waits = RedPointUtils.checkTeacherScorePoint(this.data);
    this.boxBtn.kind = waits ? 'smallPrimary' : 'small';
    showDot(this.boxBtn, waits);
    showPart(this.boxBtn, !this.isAllTaken);
    showPart(this.getImg, this.isAllTaken);
  }

  /** The first stage whose reward was not taken, else the last one. */
  private get target(): RewardStep | undefined {
    return this.data && App.apprentice.stagesFor(this.data).next;
  }

  private get isAllTaken(): boolean {
    return this.target?.state === 'claimed';
  }

  private __boxHandler(): void {
    const { data, target, isAllTaken } = this;
    if (!target || isAllTaken) return;
    const stage = target.index + 1;
    GObj.create(BoxFrame).show(Box.TEACHER_STAGE, data.ds ?? 0, target.need, stage, data.userid, stage);
  }
}
