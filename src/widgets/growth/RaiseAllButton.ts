import { App } from '#core/App';
import { msgTip } from '#core/globals';
import type { Amount } from '#core/goods/enough';
import type { Growth } from '#core/growth/Growth';
import { type PlanRules, type RaisePlan, raisePlan } from '#core/growth/raisePlan';
import { isAhead } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { showDot } from '../base/dots.ts';
import { OutputAlert } from '../dialogs/OutputAlert.ts';
import { followGrowth } from './followGrowth.ts';
import { RaiseButton } from './RaiseButton.ts';

interface AllRules extends PlanRules {
  /** What the player reads once no part can be raised; why the first one can't, unless told otherwise. */
  none?: TextKey;
}

/** One press for several parts: those that are behind come first, as far as goods and money go. */
export class RaiseAllButton extends RaiseButton {
  private plan: () => RaisePlan | null = () => null;
  private isDone = () => false;
  private ask: (parts: readonly number[]) => void = () => {};
  private answer: Growth['event'] = [];
  private sound: Growth['sound'];
  private none: AllRules['none'];

  /** Takes the parts, and the request that names those which the press raises. */
  raiseAll<State extends object>(
    growth: Growth<State>,
    parts: readonly number[],
    ask: (parts: readonly number[]) => void,
    { none, ...rules }: AllRules = {},
  ): void {
    this.plan = () => raisePlan(growth, parts, rules);
    // Parts beside these may rise with them, such as those of other tabs.
    this.isDone = () => parts.every((part) => isAhead(growth, part));
    Object.assign(this, { ask, none, answer: growth.event, sound: growth.sound });
    followGrowth(this, growth, this.update);
    this.update();
  }

  override press(): void {
    const plan = this.plan();
    if (plan?.parts.length) {
      const hasGone = sendOnce(this, () => this.ask(plan.parts), this.answer, { isQuick: true });
      if (hasGone && this.sound) App.sound.playEffect(this.sound);
    } else if (plan?.lack) OutputAlert.show(plan.lack.tid, plan.lack.count);
    else if (plan?.refuse && this.none) msgTip(Language.getString(this.none));
    else plan?.refuse?.();
  }

  protected override get isReady(): boolean {
    return !!this.plan()?.parts.length;
  }

  protected override get lack(): Amount | undefined {
    return this.plan()?.lack;
  }

  protected override update(): void {
    showDot(this, this.isReady && !this.isDone());
    this.showWhetherNow();
  }
}
