import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject } from '#engine';
import { BarView } from './BarView.ts';

interface Work {
  $delayExecute(): void;
}

/** What the bars have to do once the last screen has closed. */
class BehindScreens {
  private readonly waiting = new Set<Work>();

  init(): void {
    DispatcherManager.addListener(GEvent.CLOSE_FRAME_DESTORY, this.goOn, this);
  }

  end(): void {
    DispatcherManager.removeListener(GEvent.CLOSE_FRAME_DESTORY, this.goOn, this);
  }

  add(work: Work): void {
    this.waiting.add(work);
  }

  private goOn(): void {
    if (App.ui.existUI) return;
    for (const work of this.waiting) App.enterFrame.addDelay(work);
    this.waiting.clear();
  }
}

/**
 * For delayed work on what a bar shows. Behind an open screen nobody looks at it: then this answers true, and the work
 * comes again once the screen has closed.
 */
export function waitsBehindScreen(work: Work, part: DisplayObject): boolean {
  if (!App.ui.existUI || !isInBar(part)) return false;
  instanceOf(BehindScreens).add(work);
  return true;
}

function isInBar(part: DisplayObject): boolean {
  for (let at: DisplayObject | null = part; at; at = at.parent) if (at instanceof BarView) return true;
  return false;
}
