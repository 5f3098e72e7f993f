import { App } from '#core/App';
import { SoundIds } from '#core/tables/SoundIds';
import { NumberUtil } from '#core/text/NumberUtil';
import { Container, Ease, Image, Label, Tween } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';

const GROUND = 'core_json.announcement_bg_png';
const HEIGHT = 44;
const SPACE = 10;
const GAIN = 0x8fe3cb;
const RISE = 14;
const GROW = 200;
const SHOWN = 900;
const LEAVE = 250;

/** A gain in fighting power, announced. Gains that come meanwhile add up to the next. */
export class FightAddView extends Container {
  /** What it says now. */
  readonly amountLab = this.write('number', 30);
  private readonly ground = new Image();
  private readonly caption = this.write('heading', 28);
  private gain = 0;

  constructor() {
    super();
    this.ground.source = GROUND;
    this.addChildAt(this.ground, 0);
    this.caption.textKey = 'power_held';
    this.amountLab.textColor = GAIN;
  }

  add(gain: number): void {
    this.gain += gain;
    App.announcements.add({ turn: Turn.POWER, kind: 'power', begin: (over) => this.play(over) });
  }

  override dispose(): void {
    Tween.removeTweens(this);
    super.dispose();
  }

  private play(over: () => void): void {
    this.amountLab.text = `+${NumberUtil.grouped(this.gain)}`;
    this.gain = 0;
    this.arrange();
    this.alpha = 0;
    this.y = RISE;
    App.announcements.line.show(this, SoundIds.RAISE);
    Tween.get(this)
      .to({ alpha: 1, y: 0 }, GROW, Ease.backOut)
      .wait(SHOWN)
      .to({ alpha: 0 }, LEAVE)
      .call(() => {
        this.removeFromParent();
        over();
      });
  }

  /** Around the middle of the line. */
  private arrange(): void {
    const { caption, amountLab: amount, ground } = this;
    const width = caption.width + SPACE + amount.width;
    caption.x = -width / 2;
    amount.x = caption.x + caption.width + SPACE;
    for (const label of [caption, amount]) label.y = (HEIGHT - label.height) / 2;
    ground.x = -ground.width / 2;
  }

  private write(style: 'heading' | 'number', size: number): Label {
    return this.addChild(Object.assign(new Label(), { style, size }));
  }
}
