import { App } from '#core/App';
import type { Handler } from '#core/Handler';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import type { AvatarRecord, AvatarView } from './AvatarView.ts';
import { BattleAction } from './BattleAction.ts';
import type { PathPoint } from './MapData.ts';
import { stepView } from './stepView.ts';

/**
 * Leads somebody over the map: along a path, point by point. Whoever wants to know what comes next installs
 * `_actionOverHandler`: it runs each time that a walk, a pose or a timed action has ended.
 *
 * The constructor runs `init`, which makes the view. So a subclass gives no initial values to fields that its own
 * `init` fills: `private pet!: Follower`, not `private pet = null`.
 */
export abstract class AvatarHandler<
  Record extends AvatarRecord = AvatarRecord,
  View extends AvatarView = AvatarView,
> {
  /** Pixels per sixtieth of a second. */
  speed: number = StaticData.ROLE_SPEED;
  _actionOverHandler: Handler | null = null;
  protected _avo: Record | null;
  protected _avatar: View | null = null;
  /** An attack's pose or a timed action is under way, and holds the walk. */
  protected _onaction = false;
  /** What was begun last has ended. */
  protected _actionOver = true;

  private path: readonly PathPoint[] = [];
  private next = 0;
  /** The point that the walk leads to, what is left of the way, and the step of a frame. */
  private goal: PathPoint | null = null;
  private left = 0;
  private dx = 0;
  private dy = 0;
  /** The pose is another than standing. */
  private posing = false;

  constructor(record: Record) {
    this._avo = record;
    this.init();
  }

  /** Makes and shows the view, and calls `start`. */
  protected abstract init(): void;

  get avatar(): View | null {
    return this._avatar;
  }

  get x(): number {
    return this._avatar?.x ?? 0;
  }

  get y(): number {
    return this._avatar?.y ?? 0;
  }

  get disposed(): boolean {
    return !this._avo;
  }

  get isMoving(): boolean {
    return !this._actionOver;
  }

  /** Nothing is under way. */
  get isIdle(): boolean {
    return this._actionOver && !this._onaction;
  }

  /** Takes the place of the walk so far; no path stops it, and nobody is told. The list is only read. */
  set paths(path: readonly PathPoint[] | null | undefined) {
    this.path = path ?? [];
    this.next = 0;
    this.left = 0;
    this.goal = null;
    this._actionOver = !this.path.length;
    if (this.path.length) this.computePaths(this.path);
  }

  start(): void {
    App.enterFrame.registeEnterFrame(this.update, this);
  }

  stop(): void {
    App.enterFrame.unRegisteEnterFrame(this.update, this);
  }

  /** Runs on every frame. */
  update(): void {
    if (!this._avatar) return;
    if (this.isIdle) {
      if (this.posing) this.stand();
      return;
    }
    this.posing = true;
    if (this._onaction) return;
    if (this.left > 0) this.playWalk();
    if (this.left <= 0) this.nextPoint();
  }

  /** Stops whatever is under way and stands; nobody is told. */
  wait(): void {
    if (this._avatar) BattleAction.instance.endOf(this._avatar);
    this.paths = null;
    this._onaction = false;
    this.stand();
  }

  /** A new stretch of the road begins, or the map ends. */
  nodeEnd(): void {}

  initPos(x: number, y: number): void {
    if (!this._avatar) return;
    this._avatar.x = x;
    this._avatar.y = y;
  }

  /** The walk, the pose or the timed action has ended. Whoever still has a way to go goes it first. */
  actionOver(): void {
    this._onaction = false;
    if (this.left > 0 || this.path[this.next]) {
      this._avatar?.setAction(AvatarConsts.ACTION_WALK);
      return;
    }
    this._actionOver = true;
    this._actionOverHandler?.execute();
  }

  /** A timed action has carried the avatar to its point; the walk goes on from there. */
  acrOver(): void {
    if (!this._avatar) return;
    this._onaction = false;
    this.goal = null;
    this._avatar.acrOver();
  }

  dispose(): void {
    this.stop();
    this._actionOverHandler = null;
    this.paths = null;
    this._avatar?.dispose();
    this._avatar = null;
    this._avo = null;
  }

  /** Carries the avatar to a point by a timed action. Answers whether there is such a way. */
  acrAction(_type: number, _x: number, _y: number): boolean {
    return false;
  }

  protected computePaths(_path: readonly PathPoint[]): void {}

  /** One frame of the walk. */
  protected playWalk(): void {
    const { _avatar: view, goal } = this;
    if (!view || !goal || this.left <= 0) return;
    const frames = App.enterFrame.steps;
    this.left -= this.speed * frames;
    if (this.left > 0) {
      stepView(view, this.dx * frames, this.dy * frames);
      return;
    }
    this.left = 0;
    this.initPos(goal.x, goal.y);
  }

  protected stand(): void {
    this.posing = false;
    this._avatar?.setAction(AvatarConsts.ACTION_STAND);
  }

  private nextPoint(): void {
    const point = this.path[this.next];
    if (!point) {
      this.actionOver();
      return;
    }
    this.next++;
    // Whoever comes back to life is there at once.
    if (point.d) this.initPos(point.x, point.y);
    if (!point.a || !this.acrAction(point.a, point.x, point.y)) this.walkTo(point);
  }

  private walkTo(point: PathPoint): void {
    const { x, y } = this;
    this.left = GMath.distance(x, y, point.x, point.y);
    if (!this.left || !this._avatar) return;
    this.dx = ((point.x - x) / this.left) * this.speed;
    this.dy = ((point.y - y) / this.left) * this.speed;
    this._avatar.direction8 = AvatarHelp.getDirection8(x, y, point.x, point.y);
    // A walk goes on through its points without a new start.
    if (!this.goal) this._avatar.setAction(AvatarConsts.ACTION_WALK);
    this.goal = point;
  }
}
