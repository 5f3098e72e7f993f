import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { type DisplayObject, motion } from '#engine';
import { Turn } from './Announcements.ts';
import { LineBanner } from './LineBanner.ts';

const SIZE = 26;
/** Between the buttons at both sides. */
const ROOM = { maxWidth: 340, maxLines: 1, shrinks: true };
const SWELL = { scale: 1.3 };
const SWELLS = 650;

/** Tells of a part of the game that has just opened, and shows the button that leads there. */
export function announceNew(name: string, button?: DisplayObject): void {
  App.announcements.add({
    turn: Turn.CELEBRATION,
    onMap: true,
    begin(over) {
      const banner = new LineBanner();
      const text = Language.getString('news_opened', name);
      Object.assign(banner.write('heading', SIZE), { ...ROOM, text });
      banner.play(() => {
        banner.dispose();
        over();
      });
      if (button?.stage) motion.pulse(button, SWELL, { ms: SWELLS });
    },
  });
}
