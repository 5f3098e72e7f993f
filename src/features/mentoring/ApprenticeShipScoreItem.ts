/*
 * Draws either a pupil's growth towards the next stage reward or an empty place, told apart by the
 * vacant key in the data. The pupil and target getters turn that data into a member and a stage,
 * and both drawing and tapping go through them. A tap on the button therefore opens a reward box
 * for a pupil and the search for pupils on an empty place. Once the last stage is claimed, an
 * image takes the button's place.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RewardStep } from '#core/growth/rewardSteps';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { Member } from './ApprenticeVo.ts';
import { Box } from './protocol.ts';
import { lookForPupils } from './release.ts';
import { sizeOfTree } from './tree.ts';

/** How tall the tree of a grown pupil is. */
const TALL = 138;

/** A place where another tree could grow. */
export interface Vacant {
  vacant: true;
}

/**
 * The key's presence decides, not its value, so a Member must never carry a field called vacant.
 */
const isVacant = (place: Member | Vacant): place is Vacant => 'vacant' in place;

/** How far a pupil has grown, and the mentor's reward for it; or a place for another one. */
export class ApprenticeShipScoreItem extends BaseItemRenderer<Member | Vacant> {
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
    const { target, pupil } = this;
    // Data can be set before the skin is ready, and the parts are touched only after both are
    // there. The getters read above cope with missing data by giving undefined.
    if (!this.initFinish || !this.data) return;
    this.skinState = pupil ? undefined : 'vacant';
    this.boxBtn.label = Language.getString(pupil ? 'mentor_reward' : 'mentor_invite');
    if (!pupil) {
      this.treeView.tall = TALL * sizeOfTree(0);
      this.nameLab.text = Language.getString('mentor_free');
      this.vipLab.text = this.scoreLab.text = '';
      this.boxBtn.kind = 'small';
      showDot(this.boxBtn, false);
      // The button is shown and the image hidden, which undoes what a fully rewarded pupil may
      // have left in this row.
      for (const part of [this.boxBtn, this.getImg]) showPart(part, part === this.boxBtn);
      return;
    }
    // Without a stage there is no goal to measure against, so the rest of the row stays as it was.
    if (!target) return;
    const { name = '', vip = 0, ds = 0 } = pupil;
    const color = ds >= target.need ? Color.Q2_S : Color.C_S;
    this.treeView.tall = TALL * sizeOfTree(ds);
    this.headCell.showPlayer(pupil);
    this.nameLab.text = name;
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    this.scoreLab.textFlow = Language.getFlow('apprentice14', color, ds, target.need);
    // Growth can pass the goal while the reward waits: 45 of 60 gives 75, but 90 of 60 would give
    // 150 and is held at 100.
    this.scoreBar.value = Math.min(100, (100 * ds) / target.need);
    const waits = RedPointUtils.checkTeacherScorePoint(pupil);
    this.boxBtn.kind = waits ? 'smallPrimary' : 'small';
    showDot(this.boxBtn, waits);
    showPart(this.boxBtn, !this.isAllTaken);
    showPart(this.getImg, this.isAllTaken);
  }

  private get pupil(): Member | undefined {
    return this.data && !isVacant(this.data) ? this.data : undefined;
  }

  /** The first stage whose reward was not taken, else the last one. */
  private get target(): RewardStep | undefined {
    return this.pupil && App.apprentice.stagesFor(this.pupil).next;
  }

  private get isAllTaken(): boolean {
    // A claimed stage is the target only when no unclaimed one is left, so this one state speaks
    // for all stages.
    return this.target?.state === 'claimed';
  }

  private __boxHandler(): void {
    const { pupil, target, isAllTaken } = this;
    if (this.data && !pupil) lookForPupils();
    if (!pupil || !target || isAllTaken) return;
    // Stages are numbered from 1 in the request but from 0 in the list: index 0 is sent as stage
    // 1.
    const stage = target.index + 1;
    GObj.create(BoxFrame).show(Box.TEACHER_STAGE, pupil.ds ?? 0, target.need, stage, pupil.userid, stage);
  }
}
