import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { Turn } from './Announcements.ts';
import { LineBanner } from './LineBanner.ts';

const SIZE = 24;
/** Between the buttons at both sides, for both parts together. */
const ROOM = { maxWidth: 230, maxLines: 1, shrinks: true };

interface News {
  /** The growth that it belongs to. */
  type: number;
  name?: string;
  quality: number;
}

/** A line about what has just become the player's own for good: a realm, gear for a fight, a fashion. */
export class FuncNewOpenView extends LineBanner {
  preData(news?: News): void {
    if (!news) {
      this.dispose();
      return;
    }
    const { type, name = '', quality } = news;
    const key = type === MasterType.TURN_UP ? 'news_realm' : 'news_own';
    this.write('heading', SIZE).text = Language.getString(key);
    const label = Object.assign(this.write('heading', SIZE), { ...ROOM, text: name });
    // A realm has none.
    if (quality > 1) label.textColor = GoodsQuality.getColorByQuality(quality);
  }

  show(): void {
    App.announcements.add({
      turn: Turn.CELEBRATION,
      begin: (over) =>
        this.play(() => {
          this.dispose();
          over();
        }),
    });
  }
}
