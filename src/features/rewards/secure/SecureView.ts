/*
 * Shows the reward for the safety questions and leads the player through them with a single
 * button. What the button does depends on App.leisure.secureInfo: begin, ask, take the reward, or
 * say that it is taken. Nothing is changed here on a tap; each step is sent, and SECURE_INFO
 * brings the new state, which redraws the view.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip, toChars } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { LeisureMsgProxy, SecureStep } from '../../quiz/garden/LeisureMsgProxy.ts';

const BEST = 2;

/** Some questions about a safe account, and a reward for who has answered them. */
export class SecureView extends BaseUI {
  declare noteLab: Label;
  declare descLab: Label;
  declare icon: GoodsItemRenderer;
  declare numLab: Label;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  readonly isShort = true;

  override initView(): void {
    this.descLab.text = Language.getString('107');
    this.getBtn.label = Language.getString('104');
    showDot(this.getBtn, true);
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.SECURE_INFO, this.__infoHandler);
  }

  override initData(): void {
    this.updateView();
  }

  /**
   * The config holds the usual reward first and the better one second. Before the questions are
   * answered, right isn't 2 and the usual one shows.
   */
  private get reward() {
    const rewards = goodsList(TemplateManager.getConfigValue(ConfigConst.ANTIFRAUD_REWARD));
    return rewards[App.leisure.secureInfo?.right === BEST ? 1 : 0];
  }

  /**
   * Without any info the status counts as 0, so the button offers to begin. The label takes the
   * count before it is set to 1; the other way round it would read 1 for every reward.
   */
  private updateView(): void {
    const { status = 0 } = App.leisure.secureInfo ?? {};
    const { reward } = this;
    this.noteLab.text = Language.getString(status === 2 ? 'secure_done' : 'secure_note');
    showPart(this.getImg, status === 2);
    showPart(this.getBtn, status !== 2);
    this.getBtn.label = Language.getString(status ? '104' : 'secure1');
    this.numLab.text = toChars(reward?.count ?? 0);
    // The number stands beside it.
    if (reward) reward.count = 1;
    this.icon.data = reward ?? null;
  }

  /**
   * This is what opens the questions after START: the reply has know set and status still 0. The
   * view is drawn anew in either case.
   */
  private __infoHandler(): void {
    const { know, status = 0 } = App.leisure.secureInfo ?? {};
    if (know && status === 0) this.ask();
    this.updateView();
  }

  /**
   * Status 0 after a beginning means that the popup was left early, so it opens again without a
   * new START. Status 1 takes the reward, once withBagRoom lets it through.
   */
  private __getHandler(): void {
    const { know, status = 0 } = App.leisure.secureInfo ?? {};
    if (!know) this.send(SecureStep.START);
    else if (status === 2) msgTip(Language.getString('public127'));
    else if (status === 0) this.ask();
    else
      withBagRoom([this.reward], () => {
        // The tip depends on what sendOnce returns, so a tap that it turns down shows none.
        if (this.send(SecureStep.TAKE)) msgTip(Language.getString('xiwu08'));
      });
  }

  private send(step: number): boolean {
    return sendOnce(this, () => LeisureMsgProxy.sendAntiFraud(step), GEvent.SECURE_INFO);
  }

  private ask(): void {
    void App.ui.popupByName(null, 'SecurePopUi');
  }
}
