/*
 * Dresses the scene of a tabbed frame for the tab that is shown: its id looks up a relic and
 * perhaps a note in one table, which serves both the hall's frame and that of the blue diamonds.
 */
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';

interface Sight {
  relic: string;
  note?: 'gamehall_new_note' | 'gamehall_today_note';
}

/**
 * The keys are the tab ids from feature.ts.
 */
const SIGHTS: Record<string, Sight | undefined> = {
  RegisterGiftView: { relic: 'gate', note: 'gamehall_new_note' },
  GrowGiftView: { relic: 'pagoda' },
  ActiveGiftView: { relic: 'calendar', note: 'gamehall_today_note' },
  BlueDiamondView: { relic: 'blue-diamond' },
  NewPlayerGiftView: { relic: 'gift' },
  DayGiftView: { relic: 'sands-of-time' },
  GradeGiftView: { relic: 'crystal-growth' },
};

/** What the game hall gives to everybody who plays there. */
export class QQHallFrame extends TabFrame {
  protected override tabShown({ id, label }: Tab): void {
    // An id without an entry gives no relic and an empty note instead of an error.
    const { relic, note } = SIGHTS[id] ?? {};
    setScene(this, {
      name: label ? Language.getString(label) : '',
      note: note ? Language.getString(note) : '',
      relic,
    });
  }
}

/** What it gives to blue diamonds. */
export class BlueDiamondFrame extends QQHallFrame {}
