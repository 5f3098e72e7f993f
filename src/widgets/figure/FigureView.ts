import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { PathConst } from '#core/tables/PathConst';
import { Container, Events, now } from '#engine';
import { AvatarHelp, type Direction } from './AvatarHelp.ts';
import { AvatarPart } from './AvatarPart.ts';
import { MountPart } from './MountPart.ts';

/**
 * Somebody from head to foot, with weapon, wings and mount. The point between the feet is its origin. All parts move
 * by the clock of the first one.
 */
export class FigureView extends Container {
  protected readonly parts = new Map<string, AvatarPart>();
  /** The first part, which is asked for on every frame. */
  protected leadPart: AvatarPart | undefined;
  protected action: string = AvatarConsts.ACTION_STAND;
  private direction: Direction = AvatarConsts.B_B;
  /** Carries the parts, so that turning left leaves the scale of the figure to its screen. */
  private readonly stack = this.addChild(new Container());

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addEventListener(Events.ADDED_TO_STAGE, () => App.enterFrame.registeEnterFrame(this.update, this));
    this.addEventListener(Events.REMOVED_FROM_STAGE, () =>
      App.enterFrame.unRegisteEnterFrame(this.update, this),
    );
  }

  get direction8(): Direction {
    return this.direction;
  }

  set direction8(direction: Direction) {
    this.direction = direction;
    this.stack.scaleX = AvatarHelp.direction2mirror(direction);
    for (const part of this.parts.values()) part.direction = AvatarHelp.direction2res(direction);
    this.arrange();
  }

  /** How far it rises above the ground, wings and all; 0 until all parts are there. */
  get peak(): number {
    const parts = [...this.parts.values()];
    return parts.every(({ frameSize }) => frameSize) ? -Math.min(0, ...parts.map(({ y }) => y)) : 0;
  }

  /** Shows a resource as one of the parts; null takes that part away. People's resources end with their sex. */
  updatePart(resId: string | number | null | undefined, kind: string = AvatarConsts.PART_BODY): void {
    if (resId === null || resId === undefined || resId === '') {
      GObj.disposeObject(this.parts.get(kind));
      this.parts.delete(kind);
      this.chooseLead();
      this.arrange();
      return;
    }
    let part = this.parts.get(kind);
    if (!part) {
      part = this.stack.addChild(this.createPart(kind));
      part.action = this.action;
      part.direction = AvatarHelp.direction2res(this.direction);
      part.addEventListener(Events.COMPLETE, this.arrange, this);
      this.parts.set(kind, part);
      this.chooseLead();
    }
    part.model = resId;
  }

  getPart(kind: string = AvatarConsts.PART_BODY): AvatarPart | undefined {
    return this.parts.get(kind);
  }

  /** Colours all parts that there are. */
  set tint(tint: number) {
    for (const part of this.parts.values()) part.tint = tint;
  }

  /** Every part shows the action from its start. */
  setAction(action: string): void {
    this.action = action;
    const start = now();
    for (const part of this.parts.values()) {
      part.action = action;
      part.startTime = start;
    }
  }

  /** Shows the frames that are due. */
  update(): void {
    const lead = this.leadPart;
    if (!lead?.frameSize) return;
    const frame = Math.trunc((now() - lead.startTime) / GConfig.PLAY_FIGURE_INTERVAL);
    if (frame === lead.frame) return;
    for (const part of this.parts.values()) part.frame = frame;
  }

  override dispose(): void {
    if (this.disposed) return;
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    for (const part of this.parts.values()) GObj.disposeObject(part);
    this.parts.clear();
    super.dispose();
  }

  private chooseLead(): void {
    this.leadPart = this.parts.values().next().value;
  }

  protected createPart(kind: string): AvatarPart {
    const type = kind === AvatarConsts.PART_MOUNT ? MountPart : AvatarPart;
    return new type(kind, PathConst.PATH_FIGURE);
  }

  /** Parts change places as the figure turns; whoever rides sits higher. */
  protected arrange(): void {
    const ordered = [...this.parts.values()].sort((a, b) => a.order - b.order);
    for (const [index, part] of ordered.entries()) this.stack.setChildIndex(part, index);
    const mount = this.parts.get(AvatarConsts.PART_MOUNT);
    const seat = mount?.visible ? mount.seat : 0;
    for (const part of ordered) part.lift = part.kind === AvatarConsts.PART_MOUNT ? 0 : seat;
  }
}
