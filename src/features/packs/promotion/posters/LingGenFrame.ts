/*
 * Sets the common root beside the better one and counts down to the end of the offer. The values
 * come from two config texts and are written once by initData, while the countdown is set again at
 * each heartbeat and so follows a changed end. Tapping the recharge button also closes the frame.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { spiritRootEnd } from './spiritRoot.ts';

const SWITCH = 1168;
const ABOVE = -50;

/** What the root of a new role is worth, and what a better one would be. */
export class LingGenFrame extends PopUI {
  declare leftDesc: Label;
  declare rightDesc: Label;
  declare countLab: TimeLabel;
  declare rechargeBtn: Button;

  constructor(id = '') {
    super(id);
    this.verticalCenter = ABOVE;
  }

  override initEvent(): void {
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => {
      SwitchHelps.openRecharge();
      GObj.disposeObject(this);
    });
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    // The config counts in tenths of a percent, and the texts want whole percents: 100 becomes 10,
    // and 105 becomes 10 as well, since the rest is cut off.
    const worthOf = (name: string) =>
      StringUtil.analysisNumConf(TemplateManager.getConfigValue(name)).map((tenths) =>
        Math.floor(tenths / 10),
      );
    // The first number is skipped, and a missing one counts as 0.
    const [, lowLearnt = 0, lowFound = 0] = worthOf(ConfigConst.SPRITE_ROOT_PRIVILEGE_LOW);
    const [, highLearnt = 0, highFound = 0] = worthOf(ConfigConst.SPRITE_ROOT_PRIVILEGE_HIGN);
    this.leftDesc.text = Language.getString('lg_0', lowLearnt, lowFound);
    this.rightDesc.text = Language.getString('lg_1', highLearnt, highFound);
    this.updateTime();
  }

  private updateTime(): void {
    if (isopen(SWITCH, false)) this.countLab.countTo(spiritRootEnd());
  }
}
