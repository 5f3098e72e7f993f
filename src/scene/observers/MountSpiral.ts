/*
 * Moves a riderless mount along a shrinking spiral until it reaches its landing point. The start
 * of a flight stores the way and places the first frame; the updates after it place the others
 * until the way is used up. The mount then stays in sight until it is hidden, so the caller
 * decides when a rider takes over.
 */
import { App } from '#core/App';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { RoleHandler } from '../fighters/RoleHandler.ts';
import type { Landing } from './script.ts';

const MOUNT = 'mount_newbie';
/** It comes from afar. */
const NEARER = 0.5;

/** A mount without a rider, which comes down in a spiral. */
export class MountSpiral {
  private readonly mount: RoleHandler;
  private way: Landing | null = null;
  private frame = 0;

  constructor() {
    const record = Object.assign(new RoleVO(), { id: MOUNT, m: MOUNT, attr: new BattleAttr() });
    this.mount = new RoleHandler(record as unknown as RoleRecord);
    const view = this.mount.avatar!;
    view.direction8 = AvatarConsts.B_B;
    view.hideName();
    view.hideBody();
    view.hideWeapon();
  }

  get playing(): boolean {
    return this.way !== null;
  }

  start(way: Landing): void {
    this.way = way;
    this.frame = 0;
    this.mount.showAvatar();
    this.place();
  }

  /** Runs on every frame of the scene. */
  update(): void {
    // A step can end the flight, and place() reads the way without a check, so the loop has to
    // test it before each step.
    for (let count = App.enterFrame.steps; count > 0 && this.way; count--) this.place();
  }

  hide(): void {
    this.way = null;
    this.mount.hideAvatar();
  }

  dispose(): void {
    this.way = null;
    this.mount.dispose();
  }

  /**
   * The angle runs from beginAngle to 360 degrees while the radius shrinks to nothing. With
   * beginAngle 0, beginRadius 400 and time 100, frame 25 has angle 90 and radius 300: the mount is
   * 300 above posY, at scale 1 - 0.5 * 300 / 400 = 0.625.
   */
  private place(): void {
    const { time, beginAngle, beginRadius, posX, posY } = this.way!;
    const part = this.frame / time;
    const angle = ((beginAngle + part * (360 - beginAngle)) * Math.PI) / 180;
    const radius = beginRadius * (1 - part);
    const [dx, dy] = [radius * Math.cos(angle), radius * Math.sin(angle)];
    const view = this.mount.avatar!;
    this.mount.initPos(posX - dx, posY - dy);
    view.scaleX = view.scaleY = 1 - (NEARER * dy) / beginRadius;
    if (++this.frame >= time) this.way = null;
  }
}
