import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Button, Container, type DisplayObject, Ease, motion } from '#engine';
import { BarView } from '../base/BarView.ts';
import { TopToolsBaseBtn } from '../base/TopToolsBaseBtn.ts';
import { free, stronger } from './worth.ts';

/** So many dots at once can still be counted; half of them at most for what makes stronger. */
const MOST = 8;
const POP = { ms: 240, ease: Ease.backOut };

/**
 * Decides which red dots are seen on the map. There one says: something is free, or one press makes you stronger; `worth`
 * tells what does. All other rules stay as they are, for the screens behind their buttons, and for handles and lessons.
 */
export class Callouts {
  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.update, this);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.update, this);
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.update, this);
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.update, this);
  }

  update(): void {
    const bars = App.layer.uiLayer.children.filter((bar) => bar instanceof BarView);
    const lit = new Set(bars.flatMap(dotsIn));
    const among = (buttons: readonly (DisplayObject | null | undefined)[], most: number) =>
      buttons.filter((button) => !!button?.isVisible && lit.has(button)).slice(0, most);
    const gains = among(stronger(), MOST / 2);
    const called = new Set([...among(free(), MOST - gains.length), ...gains]);
    for (const button of lit) show(dotOf(button), called.has(button));
  }
}

/** The buttons below an object that have a dot. */
function dotsIn(object: DisplayObject): DisplayObject[] {
  const isLit =
    object instanceof TopToolsBaseBtn ? object.showRedPoint : object instanceof Button && !!object.icon;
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
