import { viewHooks } from '#boot/base/viewHooks';
import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { type Growth, requestOf } from '#core/growth/Growth';
import { type RaiseState, raiseState } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Button, Events } from '#engine';
import { showDot } from '../base/dots.ts';
import { screenHooks } from '../base/screenHooks.ts';
import { canPay } from '../dialogs/canPay.ts';

/** What opens gates and moves limits. */
const GATE_EVENTS = [
  GEvent.LEVEL_CHANGE,
  GEvent.CHAPTER_CHANGE,
  GEvent.VIP_INFO_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.REVOLVELIFE_UPDATE,
];

/**
 * Raises a part of a growth. A tap sends the request, or tells the player why it can't be: closed, at the top, or where
 * to get what lacks. The red dot shows while a raise is possible.
 */
export class RaiseButton extends screenHooks(viewHooks(Button)) {
  private growth: Growth | null = null;
  private part = 0;
  private times = 1;
  private followed = '';

  /** Takes what it raises, and answers how that stands. */
  raise<State extends object>(growth: Growth<State>, part: number, times = 1): RaiseState {
    Object.assign(this, { growth, part, times });
    if (this.followed !== growth.event) this.listen(growth.event, this.update);
    this.followed = growth.event;
    this.update();
    return raiseState(growth, part, times);
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.press, this);
    for (const event of [...HELD_EVENTS, ...GATE_EVENTS]) this.listen(event, this.update);
  }

  /** What a tap does. */
  press(): void {
    const { growth, part, times } = this;
    if (!growth) return;
    const state = raiseState(growth, part, times);
    if (state.refuse) state.refuse();
    else if (canPay(state.cost)) {
      const count = growth.atOnce ? state.times : undefined;
      const parts = growth.single ? [] : [part];
      sendOnce(this, () => App.socket.sendArgs(...requestOf(growth), ...parts, count), growth.event);
    }
  }

  private update(): void {
    const { growth, part, times } = this;
    showDot(this, !!growth && raiseState(growth, part, times).is === 'ready');
  }
}
