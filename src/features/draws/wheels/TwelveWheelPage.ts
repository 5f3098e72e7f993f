import { WonOncePage } from '#activities/draws/WonOncePage';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';

/** What was recharged, what brings a draw, the draws that wait, and of how many. */
type Tip = [recharged: number, each: number, left: number, all: number];

/** Twelve prizes, each of which is won once. */
export abstract class TwelveWheelPage extends WonOncePage {
  protected abstract readonly tip: Tip;

  protected get earned(): { left: number; text: string } {
    const [recharged, each, left, all] = this.tip;
    const money = [recharged, each].map((amount) => TolvaneUtil.moneyText(amount));
    return { left, text: Language.getString('onetwelfth_1', ...money, left, all) };
  }
}
