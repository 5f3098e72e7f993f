import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Button, Container, type DisplayObject, Ease, motion, now } from '#engine';
import { BarView } from '../base/BarView.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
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
  /** All in the bars that hold buttons, whether they are seen or not. */
  private groups: Container[] = [];
  private lit: DisplayObject[] = [];
  private askedAt = Number.NEGATIVE_INFINITY;
  private arranged = 0;

  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.update, this);
    for (const event of NEWS) DispatcherManager.addListener(event, this.askAgain, this);
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.update, this);
    for (const event of NEWS) DispatcherManager.removeListener(event, this.askAgain, this);
  }

  update(): void {
    const isDue = now() - this.askedAt >= AGAIN;
    if (isDue || this.arranged !== EntryButtons.arranged) {
      this.arranged = EntryButtons.arranged;
      const bars = App.layer.uiLayer.children.filter((bar) => bar instanceof BarView);
      this.groups = bars.flatMap(groupsIn);
    }
    const lit = this.groups.flatMap((group) =>
      group.isVisible
        ? group.children.filter((child) => child.visible && isButton(child) && hasDot(child))
        : [],
    );
    if (!isDue && lit.length === this.lit.length && lit.every((button, i) => button === this.lit[i])) return;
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
function choose(lit: readonly DisplayObject[]): ReadonlySet<DisplayObject | null | undefined> {
  const among = (buttons: readonly (DisplayObject | null | undefined)[], most: number) =>
    buttons.filter((button) => !!button && lit.includes(button)).slice(0, most);
  const gains = among(stronger(), MOST / 2);
  return new Set([...among(free(), MOST - gains.length), ...gains]);
}

const isButton = (object: DisplayObject) => object instanceof TopToolsBaseBtn || object instanceof Button;

function groupsIn(group: Container): Container[] {
  const below = group.children.flatMap((child) =>
    child instanceof Container && !isButton(child) ? groupsIn(child) : [],
  );
  return group.children.some(isButton) ? [group, ...below] : below;
}

const hasDot = (button: DisplayObject) =>
  button instanceof TopToolsBaseBtn
    ? button.showRedPoint
    : (button as Button).icon === StaticData.RED_POINT_PNG;

const dotOf = (button: DisplayObject): DisplayObject | undefined =>
  button instanceof TopToolsBaseBtn ? button.redPointImg : (button as Button).iconDisplay;

function show(dot: DisplayObject | undefined, isSeen: boolean): void {
  if (!dot || dot.alpha === Number(isSeen)) return;
  dot.alpha = Number(isSeen);
  if (isSeen) motion.come(dot, { scale: 0 }, POP);
}
