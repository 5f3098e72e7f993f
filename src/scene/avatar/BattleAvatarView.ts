import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { PathConst } from '#core/tables/PathConst';
import { AvatarPart } from '#widgets/figure/AvatarPart';
import { FigureView } from '#widgets/figure/FigureView';
import type { AvatarRecord, AvatarView } from '../AvatarView.ts';

/** Somebody on the map who can be fought. */
export class BattleAvatarView extends FigureView implements AvatarView {
  selected = false;
  isPlayer = false;

  get footy(): number {
    return this.y;
  }

  get heady(): number {
    return this.getPart()?.heady ?? 0;
  }

  updateVisible(resId: string | number | null | undefined, kind: string, visible: boolean): void {
    this.updatePart(visible ? resId : null, kind);
  }

  updateData(_record: AvatarRecord): void {}
  updateHp(): void {}
  updateRealm(_within: number): void {}

  show(): void {
    this.visible = true;
    this.alpha = 1;
    App.avatarLayer.register(this);
  }

  hide(): void {
    App.avatarLayer.unregister(this);
  }

  acrAction(): void {}
  acrOver(): void {}
  addShield(): void {}
  removeShield(): void {}

  hideName(): void {}

  hideBody(): void {
    this.showPart(AvatarConsts.PART_BODY, false);
  }

  hideMount(): void {
    this.showPart(AvatarConsts.PART_MOUNT, false);
  }

  showMount(): void {
    this.showPart(AvatarConsts.PART_MOUNT, true);
  }

  hideWeapon(): void {
    this.showPart(AvatarConsts.PART_WEAPON, false);
  }

  showWeapon(): void {
    this.showPart(AvatarConsts.PART_WEAPON, true);
  }

  /** Maps have smaller pictures than screens. */
  protected override createPart(kind: string): AvatarPart {
    return new AvatarPart(kind, PathConst.PATH_AVATAR);
  }

  private showPart(kind: string, visible: boolean): void {
    const part = this.getPart(kind);
    if (part) part.visible = visible;
  }
}
