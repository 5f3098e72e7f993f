import type { Listener } from '#core/events/GDispatcher';
import { StaticData } from '#core/tables/StaticData';
import { inTime } from '#core/time/inTime';
import { Button, type DisplayObject } from '#engine';

/** When a red dot shows, and what may change that. Seconds that the rule asks for by `App.clock.hasCome` need no event. */
export interface DotRule {
  rule: () => boolean;
  /** Events of the game after which the rule is asked again. */
  events?: readonly string[];
}

export interface Dot extends DotRule {
  /** The button that carries it, or the dot's own picture. */
  on: DisplayObject | undefined;
  /** The button does nothing else: it is slate without its dot. */
  rests?: true;
}

/** Somebody has written. That is no call to do something. */
export const UNREAD = 'common_json.unread_png';

/** A button wears the dot as its icon; a picture of the dot just shows. */
export function showDot(
  target: DisplayObject | undefined,
  lit: boolean,
  picture: string = StaticData.RED_POINT_PNG,
): void {
  if (target instanceof Button) target.icon = lit ? picture : null;
  else if (target) target.visible = lit;
}

/** A button for what can be done now or later: until then it is slate, and a tap says what lacks. */
export function showDue(button: Button, isDue: boolean): void {
  showDot(button, isDue);
  button.skinState = isDue || !button.enabled ? undefined : 'later';
}

/** Lights red dots by their rules now and after each of their events, for as long as the view lives. */
export function dots(view: Listener, ...list: readonly Dot[]): void {
  for (const { on, rule, events = [], rests } of list) {
    const show = () => (rests && on instanceof Button ? showDue(on, rule()) : showDot(on, rule()));
    const update = inTime(view, show);
    view.listen(events, update);
    update();
  }
}
