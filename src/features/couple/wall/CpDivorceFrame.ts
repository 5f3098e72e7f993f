/*
 * Shows what leaving the partner means and sends the divorce once it is confirmed. The texts
 * depend on who proposed and on whether the first day is over, both read from App.cp. CP_CPINFO
 * refreshes the view, and the same event answers the request.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import { NEEDS_POINT } from './rules.ts';

/**
 * Values of wooer: the player has proposed, or the player was the one asked.
 */
const PROPOSED = 1;
const ASKED = 2;

/** Says what a divorce costs, before anybody asks for it. */
export class CpDivorceFrame extends PopUI {
  declare descLab1: Label;
  declare descLab2: Label;
  declare descLab3: Label;
  declare descLab4: Label;
  declare divorceBtn: Button;

  override initEvent(): void {
    this.divorceBtn.addEventListener(Events.TOUCH_TAP, this.__divorceHandler, this);
    this.listen(GEvent.CP_CPINFO, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  /** What it has cost stays to be read afterwards. */
  private updateView(): void {
    const { isMarried, wooer, currentCpDay, self_fate, be_self_fate } = App.cp;
    this.divorceBtn.enabled = isMarried;
    if (!isMarried) return;
    const hasProposed = wooer === PROPOSED;
    // The fate fields name entries of the config table, not amounts. An entry that can't be read
    // as a number gives NaN, which is shown as 0 below.
    const luck = Number.parseInt(TemplateManager.getConfigValue(hasProposed ? self_fate : be_self_fate), 10);
    this.descLab1.text = Language.getString(hasProposed ? 'CP45' : 'CP46');
    this.descLab2.textFlow = Language.getFlow('CP50', luck || 0);
    this.descLab3.text = Language.getString('CP47', NEEDS_POINT);
    this.descLab4.textFlow = parseMarkup(Language.getString(currentCpDay > 0 ? 'CP48' : 'CP49'));
    // Whoever proposed pays no points, so the two lines about them are hidden.
    for (const line of [this.descLab3, this.descLab4]) showPart(line, !hasProposed);
  }

  private __divorceHandler(): void {
    Alert.show2({ text: Language.getString('CP69'), confirmCall: () => this.divorce() });
  }

  private divorce(): void {
    const { wooer, currentCpDay } = App.cp;
    // Only the one who was asked pays, and only on day 0. With wooer 2 and day 0 NEEDS_POINT must
    // be held, while from day 1 on the points aren't looked at.
    const isFree = () => wooer !== ASKED || currentCpDay > 0;
    // The gate comes first, so that without enough points no request leaves.
    if (passes(gate(() => isFree() || App.player.isPointEnough(NEEDS_POINT), 'CP57')))
      sendOnce(this.divorceBtn, () => CpMsgProxy.sendDivorce(), GEvent.CP_CPINFO);
  }
}
