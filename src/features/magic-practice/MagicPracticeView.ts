/*
 * Shows the main path of the practice and opens the popups around it. The bar, the comparison and
 * the raise button are bound to mainPath once and are not touched again here, while updateView
 * redraws the scene, stars and labels from App.magicPractice. It runs when the data is set up and
 * after each of the three events that the message proxy sends once its records are merged.
 */
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Image, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { PopUI } from '#widgets/base/PopUI';
import type { StarRow } from '#widgets/base/StarRow';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { mainPath, stageName, WHOLE } from './growth.ts';
import { layeredFigure } from './layeredFigure.ts';
import { MagicPracticeAttrPopUI } from './MagicPracticeAttrPopUI.ts';
import { firstBranch } from './MagicPracticeManager.ts';
import { MagicPracticePillPopUI } from './MagicPracticePillPopUI.ts';
import { playRise } from './playRise.ts';
import { SeparatePopUI } from './SeparatePopUI.ts';
import { TransmitPopUI } from './TransmitPopUI.ts';

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The main path: hold the button, and star after star lights up. */
export class MagicPracticeView extends BaseUI {
  declare starGroup: StarRow;
  declare progress: LevelBar;
  declare nowNext: NowNext;
  declare descLab: Label;
  declare reikiLab: Label;
  declare upGradeBtn: RaiseButton;
  declare separateBtn: EntryButton;
  declare transmitBtn: EntryButton;
  declare attrPillBtn: EntryButton;
  declare attrBtn: EntryButton;
  declare descBtn: EntryButton;

  override initView(): void {
    this.separateBtn.artImg.source = 'icons/sign/double-face-mask.png';
    this.transmitBtn.artImg.source = 'icons/sign/aura.png';
    this.attrPillBtn.artImg.source = 'icons/sign/medicine-pills.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.descBtn.artImg.source = 'icons/sign/open-book.png';
    // There is only one part to follow here, WHOLE, so binding once is enough; the page of a
    // branch stage has to bind again for each layer.
    this.progress.follow(mainPath, WHOLE);
    this.nowNext.follow(mainPath, WHOLE);
    this.upGradeBtn.raise(mainPath, WHOLE);
  }

  override initEvent(): void {
    const popups = [
      [this.separateBtn, SeparatePopUI],
      [this.transmitBtn, TransmitPopUI],
      [this.attrPillBtn, MagicPracticePillPopUI],
      [this.attrBtn, MagicPracticeAttrPopUI],
    ] as const satisfies readonly (readonly [Button, new () => PopUI])[];
    // These popups need nothing but their class, so one loop serves them all. The one behind
    // descBtn also takes a title and a text and is opened separately.
    for (const [button, popup] of popups)
      button.addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(UIConst.MAGIC_PRACTICE, popup as new () => PopUI),
      );
    this.descBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(
        UIConst.MAGIC_PRACTICE,
        CelebrityPopup,
        Language.getString('practice_title'),
        Language.getString('practice_rules'),
      ),
    );
    const { MAGIC_PRACTICE_UPDATE, MAGIC_PRACTICE_TRANSMIT, MAGIC_PRACTICE_STAGE_UPDATE } = GEvent;
    // All three records feed the drawing: info gives the grades, transmitInfo the number on its
    // button, and stageInfo the layers that the figure wears.
    this.listen(
      [MAGIC_PRACTICE_UPDATE, MAGIC_PRACTICE_TRANSMIT, MAGIC_PRACTICE_STAGE_UPDATE],
      this.updateView,
    );
    // The rise is played from its own event, since a plain update also arrives when nothing rose.
    this.listen(GEvent.MAGIC_PRACTICE_MAIN_UP, () => playRise(this));
    // The dots listen for themselves and also react to changes that updateView doesn't hear, such
    // as goods for the pills.
    dots(
      this,
      {
        on: this.separateBtn,
        rule: () => RedPointUtils.checkMPracticeSeparateRedPoint(),
        events: [MAGIC_PRACTICE_UPDATE, GEvent.VIP_INFO_UPDATE],
      },
      {
        on: this.transmitBtn,
        rule: () => RedPointUtils.checkMPraceiceTransmitRedPoint(),
        events: [MAGIC_PRACTICE_TRANSMIT],
      },
      {
        on: this.attrPillBtn,
        rule: () => RedPointUtils.checkMPracticePillRedPoint(),
        events: [MAGIC_PRACTICE_UPDATE, GEvent.GOODS_UPDATE],
      },
    );
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { info, stageInfo, transmitInfo } = App.magicPractice;
    const { stage, totalGrade, currGrade, currExp, needExp, maxGrade } = info;
    // At grade 0 the power is a preview: with no cap yet, p1 of the attributes at grade 1 is
    // shown, and the note says so. If that is missing too, the value is 0. For the figure, a
    // branch stage counts with the layer in use only once something in it is active, and with 0
    // otherwise.
    setScene(this, {
      scale: 1,
      name: Language.getString('magic_practice02', stage),
      note: Language.getString(totalGrade ? 'power_held' : 'power_preview'),
      value: info.cap || Number(attributesAt(mainPath, WHOLE, totalGrade || 1)?.p1) || 0,
      ...layeredFigure(
        stage,
        (branch) => (stageInfo[branch]?.act ? stageInfo[branch]?.use : 0),
        App.playerVo.sex,
      ),
    });
    // A stage ends as the next one begins: its last star is seen only at the very end.
    const isFull = currExp === needExp || totalGrade >= maxGrade;
    // Any current grade is shown as it is. At 0 the row is either empty or completely lit: with 10
    // stars to a stage, isFull gives 10 and anything else gives 0.
    this.starGroup.stars = currGrade || (isFull ? StaticData.MAGIC_PRACTICE_STAGE_GRADE : 0);
    // Before the branches begin, the goal is the first branch and not merely the next stage. With
    // the first branch at 3, a player in stage 1 is told how far it is to stage 3.
    const next = Math.max(stage + 1, firstBranch());
    // With 10 stars to a stage, a goal of stage 3 and a total of 14, this is 10 * 2 - 14 = 6 stars
    // still to light.
    const stars = StaticData.MAGIC_PRACTICE_STAGE_GRADE * (next - 1) - totalGrade;
    // In the last stage there is nothing left to count towards, so the line is emptied.
    this.descLab.text =
      stage < info.maxStage ? Language.getString('practice_until', stars, stageName(next)) : '';
    this.reikiLab.text = NumberUtil.goodsCount(info.reiki);
    this.separateBtn.label = Language.getString('magic_practice03', info.sepNum);
    // Hidden until the main path has reached the first branch stage.
    showPart(this.separateBtn, stage >= firstBranch());
    // The record may not hold the count yet, and then 0 is shown.
    this.transmitBtn.label = Language.getString('practice_transmit', transmitInfo.rtn ?? 0);
    this.attrPillBtn.label = Language.getString('practice_pills', info.gat2_1);
  }
}
