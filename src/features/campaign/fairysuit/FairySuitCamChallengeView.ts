/*
 * Shows the boss of one level of the climb in a popup, with its power set against the player's own
 * and the goods it leaves, and starts the fight. `draw` stores the level, and the `boss` getter
 * works out the boss from it and the current chapter whenever it is asked, so the drawing and a
 * later tap go by the same level.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showOwnPower } from '#widgets/fights/showOwnPower';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CopyTab } from '../hub/copyTab.ts';
import { bossAt, powerOf } from './rules.ts';

/** Who waits on the next level of the climb, and what a victory brings. */
export class FairySuitCamChallengeView extends PopUI {
  declare titleLab: Label;
  declare bossView: SubjectView;
  declare nameLab: Label;
  declare powerLab: Label;
  declare ownLab: Label;
  declare previewList: PreviewList;
  declare challengeBtn: Button;
  /** In its chapter. */
  private level = 1;

  protected override draw(level = 1): void {
    this.level = level;
    // Has to follow the line above: the getter reads `this.level` and would give the boss of the
    // level shown before.
    const { boss } = this;
    const power = powerOf(boss);
    this.titleLab.text = Language.getString('climb_level', this.level);
    this.bossView.show({ beast: String(boss?.res ?? '') });
    this.nameLab.text = boss?.name ?? '';
    this.powerLab.text = Language.getString('climb_power', NumberUtil.grouped(power));
    showOwnPower(this.ownLab, power);
    this.previewList.goods = TemplateManager.getPreviewGInfoByKey(String(boss?.pre ?? ''));
    showDot(this.challengeBtn, RedPointUtils.checkFairySuitCamChallengePoint());
    App.guide.execute(GuideConst.FAIRY_SUIT, GuideConst.STEP_3, this.challengeBtn);
  }

  override initEvent(): void {
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, this.challenge, this);
  }

  private get boss() {
    const { chapter, MaxLevel } = App.campaign.fairyCamInfo;
    // Bosses are numbered on through the chapters: with 10 levels each, level 4 of chapter 3 is (3
    // - 1) * 10 + 4 = 24.
    return bossAt((chapter - 1) * MaxLevel + this.level);
  }

  private challenge(): void {
    enterMap(this.boss?.mapid ?? 0, {
      back: [UIConst.CAMPAIGN, CopyTab.FAIRY_SUIT],
      // The popup goes as part of entering the map, not at the tap itself.
      before: () => this.dispose(),
    });
  }
}
