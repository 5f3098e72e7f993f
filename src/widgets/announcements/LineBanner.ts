/*
 * Shows a few labels in a row over a ground picture and lets them pass on the announcement line.
 * The labels have to be written and filled before play, which measures them once, puts the banner
 * on the line and calls back when it has faded.
 */
import { App } from '#core/App';
import { SoundIds } from '#core/tables/SoundIds';
import { Container, Ease, Image, Label, Tween } from '#engine';

const GROUND = 'core_json.announcement_bg_png';
const HEIGHT = 44;
const SPACE = 10;
const RISE = 14;
const GROW = 200;
const SHOWN = 900;
const LEAVE = 250;

/** A few words that pass on the line of announcements. */
export class LineBanner extends Container {
  private readonly ground = new Image();
  private readonly labels: Label[] = [];

  constructor() {
    super();
    this.ground.source = GROUND;
    this.addChild(this.ground);
  }

  override dispose(): void {
    Tween.removeTweens(this);
    super.dispose();
  }

  /** One part of the words; they stand side by side around the middle of the line. */
  write(style: 'heading' | 'number', size: number): Label {
    const label = this.addChild(Object.assign(new Label(), { style, size }));
    this.labels.push(label);
    return label;
  }

  play(over: () => void, sound = SoundIds.NEWS, shown = SHOWN): void {
    this.arrange();
    this.alpha = 0;
    this.y = RISE;
    App.announcements.line.show(this, sound);
    Tween.get(this)
      .to({ alpha: 1, y: 0 }, GROW, Ease.backOut)
      .wait(shown)
      .to({ alpha: 0 }, LEAVE)
      .call(() => {
        // It is off the line before over runs, since that may bring the next banner at once.
        this.removeFromParent();
        over();
      });
  }

  private arrange(): void {
    const { labels, ground } = this;
    // Widths of 60 and 40 make 110 with the space between, so the labels stand at -55 and 15.
    let x = -labels.reduce((width, label) => width + SPACE + label.width, -SPACE) / 2;
    for (const label of labels) {
      label.x = x;
      label.y = (HEIGHT - label.height) / 2;
      x += label.width + SPACE;
    }
    ground.x = -ground.width / 2;
  }
}
