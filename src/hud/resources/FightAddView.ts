import { App } from '#core/App';
import { SoundIds } from '#core/tables/SoundIds';
import { NumberUtil } from '#core/text/NumberUtil';
import { Turn } from '#widgets/announcements/Announcements';
import { LineBanner } from '#widgets/announcements/LineBanner';

const GAIN = 0x8fe3cb;

/** A gain in fighting power, announced. Gains that come meanwhile add up to the next. */
export class FightAddView extends LineBanner {
  private readonly caption = this.write('heading', 28);
  /** What it says now. */
  readonly amountLab = this.write('number', 30);
  private gain = 0;

  constructor() {
    super();
    this.caption.textKey = 'power_held';
    this.amountLab.textColor = GAIN;
  }

  add(gain: number): void {
    this.gain += gain;
    App.announcements.add({ turn: Turn.POWER, kind: 'power', begin: (over) => this.tell(over) });
  }

  private tell(over: () => void): void {
    this.amountLab.text = `+${NumberUtil.grouped(this.gain)}`;
    this.gain = 0;
    this.play(over, SoundIds.RAISE);
  }
}
