import { LoadingLayer } from '#boot/LoadingLayer';
import { Point } from '#engine';
import { findPart } from '../eyes.ts';

declare global {
  interface Window {
    /** The middle of the log-in's "Play" on the page, once a finger there would reach it. */
    startButton?(): { x: number; y: number } | undefined;
  }
}

/** Uses nothing of the game's own script, which would otherwise come with the page. */
window.startButton = () => {
  const { stage } = LoadingLayer.instance;
  const button = stage && findPart(stage, 'startGameBtn');
  if (!button || !stage.page) return undefined;
  stage.layoutNow();
  const { x, y } = button.localToGlobal(button.width / 2, button.height / 2);
  let reached = stage.hitTest(x, y);
  while (reached && reached !== button) reached = reached.parent;
  if (!reached) return undefined;
  const place = stage.page.toPage(x, y, new Point());
  return { x: place.x, y: place.y };
};
