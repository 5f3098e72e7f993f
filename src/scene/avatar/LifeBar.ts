import { Container, Image } from '#engine';

interface Life {
  lefthp: number;
  maxhp: number;
}

const WIDTH = 70;
const EDGE = 2;
/** Whoever has less than this share of his life is in danger, and his bar is as red as a foe's. */
const DANGER = 0.3;
const RED = 'game_json.hp_foe_png';

/** How much life somebody has, in the smallest space. */
export class LifeBar extends Container {
  private readonly ground = this.addChild(new Image());
  private readonly fill = this.addChild(new Image());
  private length = WIDTH - 2 * EDGE;

  constructor(private readonly colour: string) {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.ground.source = 'game_json.hp_role_bg_png';
    this.fill.source = colour;
    this.fill.x = this.fill.y = EDGE;
    this.x = -WIDTH / 2;
  }

  /** Who has any life left shows some. Made-up players and others without life of their own have no bar. */
  update(life: Life | undefined): void {
    const isTold = !!life && life.maxhp > 0;
    if (this.visible !== isTold) this.visible = isTold;
    if (!isTold) return;
    const share = Math.min(1, Math.max(0, life.lefthp / life.maxhp));
    const length = Math.ceil((WIDTH - 2 * EDGE) * share);
    if (length === this.length) return;
    this.length = length;
    this.fill.visible = length > 0;
    this.fill.width = length;
    this.fill.source = share < DANGER ? RED : this.colour;
  }
}
