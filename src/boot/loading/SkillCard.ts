import { Container, Image, Tween } from '#engine';

const HIGHEST = 480;
const LOWEST = 490;
/** Percentage at which the card gives way to its caption. */
const TURN = 70;

/** The skill that a new role of one channel is given: the card bobs until the game is nearly there. */
export class SkillCard extends Container {
  private readonly card = new Image();
  private readonly caption = new Image();
  private step = 1;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.card, { x: 280, y: HIGHEST, visible: false });
    Object.assign(this.caption, { x: 215, y: 580, visible: false });
    this.card.source = 'newcard_json.loading_skill_gift_png';
    this.caption.source = 'newcard_json.loading_get_skill_png';
    this.addChild(this.card);
    this.addChild(this.caption);
  }

  /** Runs in each frame. */
  update(percent: number): void {
    const { card, caption } = this;
    if (percent < 1 || caption.visible) return;
    card.visible = true;
    card.y += this.step;
    if (card.y < HIGHEST) this.step = 1;
    else if (card.y > LOWEST) this.step = -1;
    if (percent < TURN) return;
    card.visible = false;
    caption.visible = true;
    Tween.get(caption).wait(100).to({ y: 300, alpha: 0 }, 300);
  }

  override dispose(): void {
    Tween.removeTweens(this.caption);
    this.card.dispose();
    this.caption.dispose();
    super.dispose();
  }
}
