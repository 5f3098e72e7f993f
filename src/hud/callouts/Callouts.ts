import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Button, Container, type DisplayObject, Ease, motion, now } from '#engine';
import { BarView } from '../base/BarView.ts';
import { TopToolsBaseBtn } from '../base/TopToolsBaseBtn.ts';
import { free, stronger } from './worth.ts';

/** So many dots at once can still be counted; half of them at most for what makes stronger. */
const MOST = 8;
/** Worth changes with what the player owns; asking what he could raise takes a while. */
const AGAIN = 10_000;
/** After these it is asked at once. */
const NEWS = [GEvent.SCENE_SWITCH, GEvent.TOPTOOLBAR_STATUS, GEvent.CLOSE_FRAME_DESTORY];
const POP = { ms: 240, ease: Ease.backOut };

/**
 * Decides which red dots are seen on the map. There one says: something is free, or one press makes you stronger; `worth`
 * tells what does. All other rules stay as they are, for the screens behind their buttons, and for handles and lessons.
 */
export class Callouts {
  private lit = new Set<DisplayObject>();
  private askedAt = Number.NEGATIVE_INFINITY;

  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.update, this);
    for (const event of NEWS) DispatcherManager.addListener(event, this.askAgain, this);
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.update, this);
    for (const event of NEWS) DispatcherManager.removeListener(event, this.askAgain, this);
  }

  update(): void {
    const bars = App.layer.uiLayer.children.filter((bar) => bar instanceof BarView);
    const lit = new Set(bars.flatMap(dotsIn));
    const isSame = lit.size === this.lit.size && [...lit].every((button) => this.lit.has(button));
    if (isSame && now() - this.askedAt < AGAIN) return;
    this.lit = lit;
    this.askedAt = now();
    const called = choose(lit);
    for (const button of lit) show(dotOf(button), called.has(button));
  }

  private askAgain(): void {
    this.askedAt = Number.NEGATIVE_INFINITY;
  }
}

/** Those of the lit buttons that call. */
function choose(lit: ReadonlySet<DisplayObject>): ReadonlySet<DisplayObject | null | undefined> {
  const among = (buttons: readonly (DisplayObject | null | undefined)[], most: number) =>
    buttons.filter((button) => !!button?.isVisible && lit.has(button)).slice(0, most);
  const gains = among(stronger(), MOST / 2);
  return new Set([...among(free(), MOST - gains.length), ...gains]);
}

/** The buttons below an object that have a dot. */
function dotsIn(object: DisplayObject): DisplayObject[] {
  const isLit =
    object instanceof TopToolsBaseBtn
      ? object.showRedPoint
      : object instanceof Button && object.icon === StaticData.RED_POINT_PNG;
  if (isLit) return [object];
  return object instanceof Container && object.visible ? object.children.flatMap(dotsIn) : [];
}

const dotOf = (button: DisplayObject): DisplayObject | undefined =>
  button instanceof TopToolsBaseBtn ? button.redPointImg : (button as Button).iconDisplay;

function show(dot: DisplayObject | undefined, isSeen: boolean): void {
  if (!dot || dot.alpha === Number(isSeen)) return;
  dot.alpha = Number(isSeen);
  if (isSeen) motion.come(dot, { scale: 0 }, POP);
}
