import { App } from '#core/App';
import { usable } from '#core/globals';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ComConst } from '#core/tables/ComConst';
import { GConfig } from '#core/tables/GConfig';
import { KsEvent } from '#core/tables/KsEvent';
import type { EngineEvent, Image, SkeletonDisplay } from '#engine';
import { AvatarHelp, type Direction } from '#widgets/figure/AvatarHelp';
import type { AvatarView } from '../AvatarView.ts';
import { BonesMovie } from './BonesMovie.ts';
import { groundMark } from './groundMark.ts';
import { StandIn } from './StandIn.ts';

/** What goes on until something else is asked for. */
const LASTING: readonly string[] = [AvatarConsts.ACTION_STAND, AvatarConsts.ACTION_WALK];

/** Somebody on a map who moves on bones, and is drawn in one direction only. */
export class BonesView extends BonesMovie implements AvatarView {
  isPlayer = false;
  private action: string = AvatarConsts.ACTION_STAND;
  private mirror: 1 | -1 = 1;
  private isShown = false;
  private ring: Image | null = null;
  private readonly standIn = new StandIn(this, () => !this.bones);

  constructor() {
    super();
    this.addEventListener(KsEvent.COMPLETE, this.__completeHandler, this);
  }

  get direction8(): Direction {
    return AvatarConsts.R_B;
  }

  /** Who looks to the left is the mirror of who looks to the right; there are no other pictures. */
  set direction8(direction: Direction) {
    this.mirror = AvatarHelp.direction2mirror(direction);
    if (this.bones) this.bones.scaleX = this.mirror;
  }

  get footy(): number {
    return this.y;
  }

  get heady(): number {
    return this.bones ? -this.bones.getBoundsIn(this).y : 0;
  }

  get selected(): boolean {
    return !!this.ring;
  }

  set selected(selected: boolean) {
    if (selected === this.selected) return;
    if (selected) this.ring = this.addChildAt(groundMark('game_json.foe_selected_png'), 0);
    else {
      this.ring?.dispose();
      this.ring = null;
    }
  }

  /** Only the body can be changed: there are no other parts. */
  updatePart(resId: string | number | null | undefined): void {
    if (!usable(resId)) return;
    this.source = ComConst.RES_URL + GConfig.PATH_BONES_MAP + resId;
    this.standIn.update();
  }

  /** The dead don't rise again; from all else it comes back to standing. */
  setAction(action: string): void {
    this.action = action;
    this.play(action, LASTING.includes(action) ? 0 : 1);
  }

  show(): void {
    if (this.disposed || this.isShown) return;
    this.isShown = true;
    this.visible = true;
    this.alpha = 1;
    App.avatarLayer.register(this);
  }

  hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    App.avatarLayer.unregister(this);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.hide();
    super.dispose();
  }

  updateVisible(): void {}
  updateData(): void {}
  updateHp(): void {}
  updateRealm(): void {}
  acrAction(): void {}
  acrOver(): void {}
  addShield(): void {}
  removeShield(): void {}
  hideName(): void {}
  hideBody(): void {}
  hideMount(): void {}
  showMount(): void {}
  hideWeapon(): void {}
  showWeapon(): void {}

  protected override begin(bones: SkeletonDisplay): void {
    bones.scaleX = this.mirror;
    this.standIn.update();
    super.begin(bones);
  }

  private __completeHandler({ data }: EngineEvent<{ error?: string } | undefined>): void {
    if (!data?.error && this.action !== AvatarConsts.ACTION_DIE) this.play(AvatarConsts.ACTION_STAND);
  }
}
