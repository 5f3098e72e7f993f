import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Handler } from '#core/Handler';
import { StageManager } from '#core/time/StageManager';
import { now, resources, type Texture } from '#engine';
import { BaseScene } from './BaseScene.ts';
import { BattleAction } from './BattleAction.ts';
import { PlayerHandler } from './fighters/PlayerHandler.ts';
import { isDue } from './isDue.ts';
import type { PathPoint } from './MapData.ts';
import { BgsLayer } from './map/BgsLayer.ts';
import { GamepadManager } from './map/GamepadManager.ts';
import { KSCamera } from './map/KSCamera.ts';
import { Steering } from './map/Steering.ts';
import type { MapObiter } from './observers/MapObiter.ts';

/** How often a player who stands about is asked for the next step. */
const ASK_EVERY = 200;
/** What the camera makes up in a frame of the way to the player. */
const SOFTNESS = 0.2;

/** A map on which the player fights. */
export class BattleScene extends BaseScene {
  /** Nothing goes on while this is set: somebody has something to say. */
  pause = false;
  /** Runs the map. The scene manager sets it before the entry. */
  obiter: MapObiter | null = null;
  /** So far beside the player the view has its middle, towards whom he fights. */
  lean = 0;
  protected _playerHandler: PlayerHandler | null = null;
  /** The point that the camera looks at. */
  protected _cx = 0;
  protected _cy = 0;
  private readonly camera = new KSCamera();
  private readonly steering = new Steering();
  private playing = false;
  private askAt = 0;

  override start(): void {
    super.start();
    this.$start();
  }

  /** The fight begins, or goes on after a reconnection; what the player is doing then comes to its end first. */
  $start(): void {
    this.playing = true;
    if (!this._playerHandler || this._playerHandler.isIdle) this.actionOverHandler();
  }

  /** The player is free to act. */
  actionOverHandler(): void {
    if (this.isActing) this.obiter?.actionNext();
  }

  exit(): void {
    this.obiter?.exit();
  }

  /** Centres the view on a point, as far as the map goes. */
  moveCamera(x: number, y: number): void {
    this._cx = x;
    this._cy = y;
    // On a stage of another size the same point is shown.
    this.camera.target = { x, y };
    this.camera.moveCamera(x, y);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.stop();
    this.removeEvent();
    this.camera.dispose();
    GObj.disposeObject(this.obiter);
    this.obiter = null;
    this._playerHandler?.dispose();
    this._playerHandler = null;
    BattleAction.instance.endAll();
    App.avatarLayer.clear();
    GObj.disposeObject(this.background);
    super.dispose();
  }

  protected override createScene(): void {
    if (App.scene.watched) {
      this.createBackground();
      this.createPad();
    }
    this.addChild(App.avatarLayer);
    this.createPlayer();
    this.addEvent();
    if (!this.obiter) return;
    this.obiter.playerHandler = this._playerHandler;
    this.obiter.start(this.mapData, this);
  }

  /** While the scene is there. */
  protected addEvent(): void {
    App.enterFrame.registeEnterFrame2(this.__enterFrameHandler, this);
  }

  protected removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrameHandler, this);
  }

  protected __enterFrameHandler(): void {
    this.obiter?.update();
    if (this._playerHandler && this.mapData) this.steering.update(this._playerHandler, this.mapData);
    App.avatarLayer.update();
    this.moveMap();
    this.askAgain();
  }

  /** The camera goes after the player, softly: a step aside in a fight doesn't jerk the whole picture. */
  protected moveMap(): void {
    if (!this._playerHandler) return;
    const { x, y } = this._playerHandler;
    const middle = x + this.lean;
    if (middle !== this._cx || y !== this._cy) this.moveCamera(nearer(this._cx, middle), nearer(this._cy, y));
  }

  /** A finger on the map may lead the player. */
  protected get isSteered(): boolean {
    return true;
  }

  protected get isActing(): boolean {
    return this.playing && !this.stopped && !this.pause && !this.steering.isOn;
  }

  /**
   * A step that starts no action would be the last one: the player was stunned, a popup was open, the server late. So
   * whoever stands about is asked again.
   */
  protected askAgain(): void {
    if (!this._playerHandler?.isIdle) this.askAt = now() + ASK_EVERY;
    else if (isDue(this.askAt)) {
      this.askAt = now() + ASK_EVERY;
      this.actionOverHandler();
    }
  }

  private createBackground(): void {
    const background = new BgsLayer();
    if (this.mapData) background.updateData(this.mapData);
    this.background = this.addChildAt(background, 0);
  }

  private createPad(): void {
    const pad = GamepadManager.instance;
    const pictures = ['game_json.pad_knob_png', 'game_json.pad_base_png'] as const;
    const [knob, base] = pictures.map((name) => resources.get<Texture>(name));
    pad.init(StageManager.stage, knob, base);
    pad.enabled = this.isSteered;
  }

  /** The player's figure is the same on all maps. */
  private createPlayer(): void {
    const { x, y } = this.entrance;
    App.player.playerHandler ??= GObj.create(PlayerHandler, PlayerHandler.createRecord());
    const player = App.player.playerHandler;
    this._playerHandler = player;
    player.enterMap(x, y);
    player._actionOverHandler = Handler.create(this, this.actionOverHandler);
    // The scene leads the camera, which by itself only minds the size of the stage.
    this.camera.scene = this;
    this.camera.locked = true;
    const { cx, cy } = this.mapData ?? {};
    this.moveCamera(cx || x, cy || y);
  }

  /** Where the player enters: a place of birth, or the beginning of the road. */
  private get entrance(): PathPoint {
    const { role, cx = 0, cy = 0 } = this.mapData ?? {};
    const road = role?.nodes?.find(({ paths }) => paths?.length);
    return role?.birth?.[0] ?? road?.paths?.[0] ?? { x: cx, y: cy };
  }
}

function nearer(from: number, to: number): number {
  const way = to - from;
  return Math.abs(way) <= 1 ? to : from + way * Math.min(1, SOFTNESS * App.enterFrame.steps);
}
