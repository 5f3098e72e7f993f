import { Container, Image } from '#engine';

/** Points that the bar falls in a frame. */
const FALL = 6;
const EDGE = 3;
/** As wide as what the map tells below it: further right stands the column of buttons. */
const WIDTH = 134;

/** The life of an ordinary foe: one short bar. */
export class CommonHpBar extends Container {
  readonly frame = this.addChild(new Image());
  private readonly fill = this.addChild(new Image());
  private percent = 100;

  constructor() {
    super();
    this.frame.source = 'game_json.hp_npc_bg_png';
    this.frame.width = WIDTH + 2 * EDGE;
    this.fill.source = 'game_json.hp_npc_png';
    this.fill.x = this.fill.y = EDGE;
  }

  /** The fall of a slain foe has been seen. */
  get isEmpty(): boolean {
    return this.percent < 1;
  }

  start(percent: number): void {
    this.draw(percent);
  }

  /** One frame on. Life that comes back doesn't show: the next foe has a bar of its own. */
  step(percent: number): void {
    if (this.percent > percent) this.draw(Math.max(percent, this.percent - FALL));
  }

  private draw(percent: number): void {
    this.percent = percent;
    this.fill.width = (WIDTH * percent) / 100;
  }
}
