import { App } from '#core/App';
import type { Callback } from '#core/PairList';
import { StageManager } from '#core/time/StageManager';
import { Container, Ease, Image, Tween } from '#engine';

const PICTURE = 'map_json.map_pet_skill_png';
const Y = 300;
/** By then everybody knows. */
const LAST_CHAPTER = 20;
const REST = 2000;

/** Early on, a banner tells that a companion has cast a skill. Where it may not play, it never calls back. */
export class PetSkillEffect extends Container {
  /** Pixels in half a second. */
  static speed = 450;
  private readonly picture = this.addChild(new Image());
  private shown = false;
  private complete: Callback | null = null;
  private owner: unknown = null;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.picture.source = PICTURE;
    this.picture.x = (StageManager.stageWidth - this.picture.width) / 4;
    this.picture.y = Y;
  }

  show(complete?: Callback | null, owner?: unknown): void {
    if (this.shown || App.playerVo.chapter > LAST_CHAPTER || !App.scene.watched) return;
    this.shown = true;
    this.complete = complete ?? null;
    this.owner = owner;
    App.layer.sceneLayer.addChild(this);
    const half = StageManager.stageWidthHalf;
    const middle = half - this.picture.width / 2;
    const time = (way: number) => (way / PetSkillEffect.speed) * 500;
    Tween.get(this.picture)
      .to({ x: middle }, time(middle), Ease.sineInOut)
      .wait(REST)
      .to({ x: middle + half / 2, alpha: 0 }, time(half), Ease.sineIn)
      .call(this.dispose, this);
  }

  override dispose(): void {
    if (this.disposed) return;
    const { complete, owner } = this;
    this.complete = this.owner = null;
    complete?.call(owner);
    Tween.removeTweens(this.picture);
    this.picture.dispose();
    super.dispose();
  }
}
