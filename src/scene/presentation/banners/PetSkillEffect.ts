import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { Language } from '#core/text/Language';
import { StageManager } from '#core/time/StageManager';
import { Container, Ease, Image, TextField, Tween } from '#engine';

const PICTURE = 'map_json.map_pet_skill_png';
const Y = 300;
/** Where the words stand on the picture, beside its sign. */
const WORDS = 0.58;
const PLACE = { width: 380, height: 120 };
/** By then everybody knows. */
const LAST_CHAPTER = 20;
const REST = 2000;

/** Early on, a banner tells that a companion has cast a skill. Where it may not play, it never calls back. */
export class PetSkillEffect extends Container {
  /** Pixels in half a second. */
  static speed = 450;
  private static isTold = false;
  private readonly banner = this.addChild(new Container());
  private shown = false;
  private complete: Callback | null = null;
  private owner: unknown = null;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.banner.addChild(new Image()).source = PICTURE;
    const words = this.banner.addChild(new TextField());
    Object.assign(words, { size: 26, stroke: 3, textColor: 0xfff3b0, strokeColor: 0x0a1218 });
    words.text = Language.getString('fight_pet_strikes');
    words.x = PLACE.width * WORDS - words.textWidth / 2;
    words.y = (PLACE.height - words.textHeight) / 2;
    this.banner.x = (StageManager.stageWidth - PLACE.width) / 4;
    this.banner.y = Y;
  }

  /** Tells it the first time: whoever plays on has seen it. */
  static tellOnce(): void {
    if (PetSkillEffect.isTold) return;
    PetSkillEffect.isTold = true;
    new PetSkillEffect().show();
  }

  show(complete?: Callback | null, owner?: unknown): void {
    if (this.shown || App.playerVo.chapter > LAST_CHAPTER || !App.scene.watched) return;
    this.shown = true;
    this.complete = complete ?? null;
    this.owner = owner;
    App.layer.sceneLayer.addChild(this);
    const half = StageManager.stageWidthHalf;
    const middle = half - PLACE.width / 2;
    const time = (way: number) => (way / PetSkillEffect.speed) * 500;
    Tween.get(this.banner)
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
    Tween.removeTweens(this.banner);
    for (const part of [...this.banner.children]) part.dispose();
    super.dispose();
  }
}
