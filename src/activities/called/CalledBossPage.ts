import { App } from '#core/App';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Image, Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { Tries } from '#widgets/fights/Tries';
import type { FunnyVo } from '../FunnyVo.ts';
import { bonusOf, starShare } from './bonus.ts';
import type { StarItem } from './StarItem.ts';

/** An event whose bosses players call, and help each other to beat. */
export interface Calling {
  /** The second at which it ends. */
  ends: () => number;
  /** How often the player may still fight, and what once more costs: `buyTry(this, calling.tries)`. */
  tries: Tries;
  /** The second at which the next challenge is back. */
  nextAt: () => number;
  /** Asks the server for the counts. */
  refresh: () => void;
  /** The activity whose `p4` says what is favoured. */
  bonus: () => FunnyVo | null | undefined;
}

/** Seconds. */
interface Times {
  /** Until the event ends; below 0 afterwards. */
  event: number;
  /** Until the next challenge is back; nothing while all are there. */
  challenge: number | undefined;
}

const ASK_AGAIN = 300_000;
/** Where the stars begin beside a theme, and without one. */
const STARS = { beside: 173, alone: 90 } as const;
const SIGNS: Record<number, string | undefined> = {
  1: 'fairy',
  2: 'rabbit',
  3: 'flame',
  4: 'mailed-fist',
  5: 'mailed-fist',
  6: 'daggers',
  7: 'feathered-wing',
  8: 'angel-outfit',
};

/**
 * The page of an event whose bosses are called with an item. It counts down, asks for the challenges that should be back,
 * and shows what the event favours in the parts of a `<BonusStrip />`:
 *
 *     export class SouthRelicBossView extends CalledBossPage {
 *       protected readonly calling = relic;
 *       protected showTimes({ event, challenge }): void { … }
 *     }
 *
 * `calledBosses` is its server side, `CalledTimeView` counts down on its map, `DamageRankPopup` tells who has struck a boss.
 */
export abstract class CalledBossPage extends BaseUI {
  declare themeGroup: DisplayObject;
  declare imgIcon: Image;
  declare descImg: Label;
  declare starGroup: DisplayObject;
  declare starItem1: StarItem;
  declare starItem2: StarItem;
  declare starItem3: StarItem;
  protected lastUpdateCount = 0;

  protected abstract readonly calling: Calling;

  /** Each second, and whenever the page draws. */
  protected abstract showTimes(times: Times): void;

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.updateTimes);
  }

  protected updateTimes(): void {
    const { ends, tries, nextAt, refresh } = this.calling;
    const now = App.clock.serverSecond;
    const left = nextAt() - now;
    const isFull = tries.left() >= tries.most();
    this.showTimes({ event: ends() - now, challenge: isFull ? undefined : Math.max(0, left) });
    if (isFull || left > 0 || (now - this.lastUpdateCount) * 1000 < ASK_AGAIN) return;
    this.lastUpdateCount = now;
    refresh();
  }

  /** Draws what the event favours. Answers what the reached stars add, as a share. */
  protected updateTopView(): number {
    const bonus = bonusOf(this.calling.bonus());
    if (!bonus) return 0;
    const { theme, more, stars } = bonus;
    const sign = SIGNS[theme];
    showPart(this.themeGroup, !!sign);
    this.starGroup.x = sign ? STARS.beside : STARS.alone;
    if (sign) {
      this.imgIcon.source = `icons/sign/${sign}.png`;
      this.descImg.text = Language.getString(`called_theme_${theme}`, more / 10);
    }
    for (const [index, cell] of [this.starItem1, this.starItem2, this.starItem3].entries()) {
      const star = stars[index];
      if (star) cell.show(star);
    }
    return starShare(bonus);
  }
}
