import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { Container, Image } from '#engine';
import { NumberView } from '#widgets/effects/NumberView';

/** The length of one bar, in pixels. */
export const BAR = 232;
/** Bars lie behind each other in these colours, by turns. */
const COLOURS = [
  'game_json.hp_boss_0_png',
  'game_json.hp_boss_1_png',
  'game_json.hp_boss_2_png',
  'game_json.hp_boss_3_png',
];
/** Where the bar lies in its frame, and where the number of bars ends. */
const BAR_X = 16;
const BAR_Y = 7;
const COUNT_RIGHT = 295;
const SIGN_WIDTH = 11;
const DIGIT_WIDTH = 18;
const DIGIT_GAP = -4;
const FASTEST = 25;

const textureOf = (bar: number) => COLOURS[bar % COLOURS.length];

/** A boss's life: many bars, one behind the other. What a blow took runs off bit by bit. */
export class BossHpBar extends Container {
  readonly frame = this.addChild(new Image());
  readonly back = this.addChild(new Image());
  private readonly fill = this.addChild(new Image());
  private readonly sign = this.addChild(new Image());
  private readonly count = this.addChild(new NumberView());
  private maxNum = 1;
  /** Life left, and life shown, in pixels of all bars together. */
  private hp = BAR;
  private shown = BAR;
  private speed = 3;
  /** How often the life has changed since the bar was shown. */
  private changes = 0;
  private barsLeft = 0;

  constructor() {
    super();
    this.frame.source = 'game_json.hp_boss_bg_png';
    this.sign.source = 'game_json.hp_boss_times_png';
    this.back.x = this.fill.x = BAR_X;
    this.back.y = this.fill.y = BAR_Y;
    this.sign.y = BAR_Y;
  }

  /** A boss with so many bars and so much life, in percent. */
  start(bars: number, percent: number): void {
    this.maxNum = bars;
    this.changes = 0;
    this.barsLeft = -1;
    this.hp = this.shown = this.pixelsOf(percent);
    this.draw(percent);
  }

  progress(percent: number): void {
    this.changes++;
    this.hp = this.pixelsOf(percent);
    const gap = (this.shown - this.hp) / BAR;
    this.speed = gap * 10 < 3 ? 2 : Math.min(FASTEST, Math.trunc(gap * 12));
  }

  /** One frame on. */
  step(percent: number): void {
    const before = this.shown;
    if (this.changes <= 1) this.shown = this.hp;
    else this.shown = Math.max(this.hp, this.shown - this.speed);
    if (this.shown !== before) this.draw(percent);
  }

  private pixelsOf(percent: number): number {
    return Math.trunc((percent / 100) * this.maxNum * BAR);
  }

  private draw(percent: number): void {
    const { fill, back, shown, hp } = this;
    const bar = Math.floor(shown / BAR);
    let front = Math.trunc(((shown % BAR) * 100) / BAR);
    // At the very end of a bar the next one is whole.
    if (front <= 0 && percent > 0.01) front = 100;
    fill.visible = front > 0;
    fill.width = Math.trunc((BAR * front) / 100);
    fill.source = textureOf(bar);
    const left = Math.ceil(hp / BAR);
    back.source = left <= 1 && hp < BAR ? null : textureOf(bar + COLOURS.length - 1);
    this.showCount(left);
  }

  private showCount(left: number): void {
    if (left === this.barsLeft) return;
    this.barsLeft = left;
    this.count.visible = this.sign.visible = left > 1;
    if (left <= 1) return;
    const { length } = String(left);
    this.count.setNumber(left, BitmapNumberType.BOSS_HP_NUM, DIGIT_GAP);
    this.count.x = COUNT_RIGHT - length * DIGIT_WIDTH - (length - 1) * DIGIT_GAP;
    this.sign.x = this.count.x - SIGN_WIDTH;
  }
}
