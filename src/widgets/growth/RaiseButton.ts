import { viewHooks } from '#boot/base/viewHooks';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GATE_EVENTS } from '#core/gates/gates';
import { msgTip } from '#core/globals';
import { type Amount, shortOf } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { type Growth, requestOf } from '#core/growth/Growth';
import { canRaise, costOf, isAhead, type RaiseState, raiseState } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { Button, type DisplayObject, Events, localStore } from '#engine';
import type { ButtonKind } from '#engine/ui/Button';
import { showDot } from '../base/dots.ts';
import { screenHooks } from '../base/screenHooks.ts';
import { Alert } from '../dialogs/Alert.ts';
import { holdButton } from '../dialogs/holdButton.ts';
import { OutputAlert } from '../dialogs/OutputAlert.ts';
import { outputOf } from '../dialogs/outputs.ts';
import { followGrowth } from './followGrowth.ts';

declare module '#engine/ui/Button' {
  interface ButtonKinds {
    /** What a main button becomes once there is nothing left to raise. */
    reached: true;
  }
}

/** What the way to more is worth a name on. Smaller ones beside them only turn grey. */
const NAMED: readonly ButtonKind[] = ['main', 'primary', 'gold'];
/** Letters that such a button has room for. */
const MOST = 20;

/** Frames between two requests of a held button: five a second. */
const PACE = 12;
/** Whoever taps one so often doesn't know that it can be held. */
const MANY_TAPS = 5;
const KNOWS_TO_HOLD = 'knows_to_hold';

/**
 * Raises a part of a growth. A tap sends the request, or tells the player why it can't be: closed, at the top, or where
 * to get what lacks. The red dot shows while a raise is possible.
 */
export class RaiseButton extends screenHooks(viewHooks(Button)) {
  private growth: Growth | null = null;
  private part = 0;
  private times: number | undefined;
  private isLater = false;
  private taps = 0;
  /** Names the way to what lacks, where a tap leads there. */
  private wayOut = '';
  /** Asked before the raise, where it takes what the player might rather keep. */
  question = '';
  /** Held down, it raises again with each answer, as long as it goes. */
  holds = false;
  /** What it does when something lacks, where that isn't the way to more of it. */
  whenShort: ((lack: Amount) => void) | null = null;
  /** What the player reads of it before he sees the way. */
  shortText: ((lack: Amount) => string) | null = null;
  /** Whoever has reached the limit for now and lacks goods, too, is told of these. */
  lackFirst = false;
  /** When its dot shows, where that isn't with every raise that is possible. */
  isDue: (() => boolean) | null = null;

  override get label(): string {
    return super.label;
  }

  /** What it does once nothing lacks. */
  override set label(label: string) {
    super.label = label;
    this.showLabel();
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'labelDisplay') this.showLabel();
  }

  override getCurrentState(): string {
    const state = super.getCurrentState();
    if (!this.isLater || state === 'disabled') return state;
    return this.wayOut ? 'door' : 'later';
  }

  /** Takes what it raises, and answers how that stands. */
  raise<State extends object>(growth: Growth<State>, part: number, times?: number): RaiseState {
    Object.assign(this, { growth, part, times });
    followGrowth(this, growth, this.update);
    this.update();
    return raiseState(growth, part, times);
  }

  override initEvent(): void {
    if (this.holds) holdButton(this, (again) => this.hold(again), PACE);
    else this.addEventListener(Events.TOUCH_TAP, this.press, this);
    this.listen([...HELD_EVENTS, ...GATE_EVENTS], this.update);
  }

  /** What a tap does. */
  press(): void {
    const { growth, part, times } = this;
    if (!growth) return;
    const state = raiseState(growth, part, times);
    const lack = this.lackFirst && state.shut === 'closed' && shortOf(costOf(growth, part, state.grade));
    if (lack) this.tellLack(lack);
    else if (state.shut) state.refuse?.();
    else if (state.lack) this.tellLack(state.lack);
    else if (this.question) Alert.show2({ text: this.question, confirmCall: () => this.send() });
    else this.send();
  }

  /** A refusal is told once, and ends the hold; so does the last of the goods, or that others should rise first. */
  private hold(again: boolean): boolean {
    const { growth, part } = this;
    const goesOn = this.isReady;
    const isFar = goesOn && !!growth && isAhead(growth, part);
    if (again && isFar) {
      msgTip(Language.getString('growth_behind'));
      return false;
    }
    if (goesOn || !again) this.press();
    if (goesOn && !isFar && !this.question) this.teachToHold(again);
    return goesOn && !this.question;
  }

  /** Tells it once. Nobody needs to be told who does it. */
  private teachToHold(isHeld: boolean): void {
    if (localStore.get(KNOWS_TO_HOLD) || (!isHeld && ++this.taps < MANY_TAPS)) return;
    localStore.set(KNOWS_TO_HOLD, '1');
    if (!isHeld) msgTip(Language.getString('growth_hold'));
  }

  private send(): void {
    const { growth, part, times } = this;
    // Whoever was asked first may have spent it meanwhile.
    const state = growth && raiseState(growth, part, times);
    if (state?.is !== 'ready' || !growth) return;
    const request = requestOf(growth, part, state.grade, state.times);
    const hasGone = sendOnce(this, () => App.socket.sendArgs(...request), growth.event, { isQuick: true });
    if (!hasGone) return;
    if (growth.sound) App.sound.playEffect(growth.sound);
    const { sent } = growth.texts ?? {};
    if (sent) msgTip(Language.getString(typeof sent === 'string' ? sent : sent(state.grade)));
  }

  private tellLack(lack: Amount): void {
    if (this.whenShort) {
      this.whenShort(lack);
      return;
    }
    const text = this.shortText?.(lack);
    if (text) msgTip(text);
    if (!text || outputOf(lack.tid)) OutputAlert.show(lack.tid, lack.count);
  }

  /** What a tap would show the way to. */
  protected get lack(): Amount | undefined {
    const { growth, part, times } = this;
    return growth ? raiseState(growth, part, times).lack : undefined;
  }

  /** Whether a tap would raise something. */
  protected get isReady(): boolean {
    const { growth, part, times } = this;
    return !!growth && raiseState(growth, part, times).is === 'ready';
  }

  protected update(): void {
    const { growth, part, times } = this;
    if (!growth) return;
    showDot(this, this.isReady && canRaise(growth, part) && (this.isDue?.() ?? true));
    const isTop = raiseState(growth, part, times).shut === 'top';
    if (this.kind === (isTop ? 'main' : 'reached')) this.kind = isTop ? 'reached' : 'main';
    this.showWhetherNow();
  }

  protected showWhetherNow(): void {
    this.isLater = !this.isReady;
    const { tid = 0 } = (NAMED.includes(this.kind) && this.isLater && this.lack) || {};
    const name = outputOf(tid) && TemplateManager.getGoodsTempsById(tid)?.name;
    const wayOut = name ? Language.getString('growth_get', name) : '';
    this.wayOut = wayOut.length > MOST ? Language.getString('growth_get_more') : wayOut;
    this.invalidateState();
    this.showLabel();
  }

  private showLabel(): void {
    if (this.labelDisplay) this.labelDisplay.text = this.wayOut || this.label;
  }
}
