import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { clock, type DisplayObject, motion } from '#engine';
import { Turn } from './Announcements.ts';

/** As long as a notice is on show. */
const NEWS = 1300;
const SWELL = { scale: 1.3 };

/** Tells of a part of the game that has just opened, at the button that leads there. */
export function announceNew(name: string, button?: DisplayObject): void {
  App.announcements.add({
    turn: Turn.CELEBRATION,
    begin(over) {
      msgTip(Language.getString('news_opened', name));
      if (button?.stage) motion.pulse(button, SWELL, { ms: NEWS / 2 });
      clock.setTimeout(over, NEWS);
    },
  });
}
