import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { GMath } from '#core/text/GMath';
import { Container } from '#engine';
import { ImageIcon } from '#widgets/base/ImageIcon';

const FADE_IN = 25;
/** How far a cloud drifts when nobody says. */
const WAY = 672;

/** A cloud that drifts over the map to the right. */
export class CloudEffect extends Container {
  static readonly MAX_FILE_NUM = 2;
  /** Pixels a frame. */
  static readonly dspeed = 1;

  private readonly picture = this.addChild(new ImageIcon());
  private endX = 0;
  private speed = CloudEffect.dspeed;
  private started = false;
  private _enterFrame = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** The points are those of the cloud's middle. Without an end it goes as far as clouds go, and as fast. */
  start(x: number, y: number, endX = 0, speed: number = CloudEffect.dspeed): void {
    this.endX = endX || x + WAY;
    this.speed = endX ? speed : CloudEffect.dspeed;
    this.started = false;
    this.alpha = this._enterFrame = 0;
    const { picture } = this;
    picture.loadCompleteCall(() => {
      const { width, height } = picture.texture ?? { width: 0, height: 0 };
      this.endX -= width / 2;
      this.x = x - width / 2;
      this.y = y - height / 2;
      this.started = true;
    });
    // It belongs to the map from now on: one whose picture never comes goes with it, too.
    App.avatarLayer.registerEffect(this);
    const number = GMath.randomInt(1, CloudEffect.MAX_FILE_NUM);
    picture.source = `${ComConst.RES_URL + PATH.mapeffect}cloud${number}${FileConst.png}`;
  }

  update(): void {
    if (!this.started) return;
    this.x += this.speed;
    if (++this._enterFrame <= FADE_IN) this.alpha += 1 / FADE_IN;
    if (this.x < this.endX) return;
    this.alpha -= 0.05;
    if (this.alpha <= 0) this.dispose();
  }

  override dispose(): void {
    if (this.disposed) return;
    App.avatarLayer.unregisterEffect(this);
    this.picture.dispose();
    super.dispose();
  }
}
