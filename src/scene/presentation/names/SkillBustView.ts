import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { StaticData } from '#core/tables/StaticData';
import { StageManager } from '#core/time/StageManager';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { frameScript } from '../../frameScript.ts';
import { SceneType } from '../../SceneType.ts';
import { Told } from '../Told.ts';

/** Between the fighters and the life of a boss. */
const Y = 366;
/** As long as the script below. */
const LASTS = 540;
/** Half the width of a picture that hasn't come yet. */
const HALF_WIDTH = 330;

const topBar = neighbour('topToolsBar', { stepAside: (_milliseconds: number): void => {} });

const addressOf = (name: string) => ComConst.RES_URL + PATH.skill + name + FileConst.png;

function show(picture: ImageIcon, scale: number, alpha: number): void {
  picture.scaleX = picture.scaleY = scale;
  picture.alpha = alpha;
}

/** The caster's face sweeps over the screen, and his eye flashes. */
export class SkillBustView extends Told {
  private static readonly script = frameScript<SkillBustView>([
    [
      6,
      10,
      ({ bust }) => {
        bust.x += 92;
        bust.alpha += 0.2;
      },
    ],
    [11, 22, ({ bust }) => (bust.x += 1)],
    [
      11,
      11,
      ({ bust, flash }) => {
        bust.alpha = 1;
        show(flash, 1.9, 0.26);
      },
    ],
    [12, 12, ({ flash }) => show(flash, 0.86, 1)],
    [13, 13, ({ flash }) => show(flash, 1, 1)],
    [
      23,
      27,
      ({ bust }) => {
        bust.x += 2;
        bust.alpha -= 0.2;
      },
    ],
    [28, 31, ({ flash }) => (flash.alpha -= 0.25)],
    [32, 32, (view) => view.dispose()],
  ]);

  private readonly bust = this.addChild(new ImageIcon());
  private readonly flash = this.addChild(new ImageIcon());

  /** The stretch of the road where it has been seen. */
  private seenOn = 0;

  constructor() {
    super();
    const { flash } = this;
    flash.loadCompleteCall(() => {
      flash.anchorX = (flash.texture?.width ?? 0) / 2;
      flash.anchorY = (flash.texture?.height ?? 0) / 2;
    });
    flash.source = addressOf('busteffect');
  }

  /**
   * What the player is just being told goes before it. On the road the skill strikes every half minute: there the fight stays
   * in sight once he has seen the face.
   */
  start(): void {
    const { sceneType, mapId } = App.scene;
    const isKnown = sceneType === SceneType.CHAPTER && mapId === this.seenOn;
    if (App.announcements.isCentral || isKnown) return;
    this.seenOn = mapId;
    const { bust, flash } = this;
    bust.source = addressOf(`bust${App.playerVo.sex || StaticData.SEX_BOY}`);
    const half = bust.texture ? bust.texture.width / 2 : HALF_WIDTH;
    this.x = StageManager.stageWidthHalf;
    this.y = Y;
    bust.x = -half - 472;
    flash.x = 432 - half;
    flash.y = 42;
    bust.alpha = flash.alpha = 0;
    App.layer.sceneLayer.addChild(this);
    App.announcements.hold(LASTS);
    topBar.stepAside(LASTS);
    this.tell();
  }

  override update(): void {
    SkillBustView.script(this, ++this._enterFrame);
  }

  /** Leaves the screen; the next skill uses it again. */
  override dispose(): void {
    this.stopTelling();
    this.removeFromParent();
  }
}
