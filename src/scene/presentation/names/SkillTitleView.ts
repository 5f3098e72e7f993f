/*
 * Shows the name of a skill over a ground and a light at the right edge of the stage. The picture
 * has to be set before start, which puts the three parts in their first places and calls tell;
 * update then plays the script frame by frame. Its last frame recycles the view and drops the
 * picture, so each showing needs a new setName.
 */
import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { StageManager } from '#core/time/StageManager';
import { Bitmap, type Texture } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { frameScript } from '../../frameScript.ts';
import { Told } from '../Told.ts';

const Y = 224;
const NAME_Y = 76;
const LIGHT_Y = 38;

const addressOf = (name: string) => ComConst.RES_URL + PATH.skill + name + FileConst.png;

/** The name of a great skill, which slides in at the right edge. */
export class SkillTitleView extends Told {
  private static readonly script = frameScript<SkillTitleView>([
    [1, 6, (view) => view.slide(-8, 12, -7)],
    [7, 36, (view) => view.slide(-1, 1, 0.5)],
    [
      37,
      46,
      (view) => {
        // The ground vanishes at once on frame 37, while name and light take ten frames to fade.
        view.back.alpha -= 1;
        view.nameBmp.alpha -= 0.1;
        view.light.alpha -= 0.1;
      },
    ],
    [47, 47, (view) => view.recycle()],
  ]);

  private readonly back = this.addChild(new ImageIcon());
  private readonly light = this.addChild(new ImageIcon());
  private readonly nameBmp = this.addChild(new Bitmap());

  constructor() {
    super();
    this.back.source = addressOf('bg');
    this.light.source = addressOf('bgeffect');
    this.light.y = LIGHT_Y;
  }

  setName(picture: Texture): void {
    this.nameBmp.texture = picture;
    this.nameBmp.y = NAME_Y - picture.height / 2;
  }

  start(): void {
    const { back, light, nameBmp } = this;
    if (!nameBmp.texture) return;
    this.x = StageManager.stageWidth - 2;
    this.y = Y;
    back.x = 78 - (back.texture?.width ?? 0);
    // The right edge of the name starts 108 left of the origin; six steps of 12 and thirty of 1
    // bring it to 6 left of it.
    nameBmp.x = -nameBmp.texture.width - 108;
    light.x = back.x - 90;
    // The script has left all three at 0 after an earlier showing.
    back.alpha = light.alpha = nameBmp.alpha = 1;
    App.layer.sceneLayer.addChild(this);
    this.tell();
  }

  override update(): void {
    SkillTitleView.script(this, ++this._enterFrame);
  }

  recycle(): void {
    this.stopTelling();
    this.nameBmp.texture = null;
    this.removeFromParent();
  }

  /** It is used again for the next skill. */
  override dispose(): void {
    this.recycle();
  }

  private slide(back: number, name: number, light: number): void {
    this.back.x += back;
    this.nameBmp.x += name;
    this.light.x += light;
  }
}
