import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { PathConst } from '#core/tables/PathConst';
import { Events, type Image } from '#engine';
import { AvatarPart } from '#widgets/figure/AvatarPart';
import { FigureView } from '#widgets/figure/FigureView';
import { MountPart } from '#widgets/figure/MountPart';
import type { AvatarRecord, AvatarView } from '../AvatarView.ts';
import { BodyPart } from './BodyPart.ts';
import { groundMark } from './groundMark.ts';
import { StandIn } from './StandIn.ts';

/** As long as nobody knows how tall somebody is. */
const HEAD = 90;

/** Somebody on the map who can be fought. */
export class BattleAvatarView extends FigureView implements AvatarView {
  isPlayer = false;
  private ring: Image | null = null;
  private isSelected = false;
  /** Parts that the present form does without, whatever a scene or a jump shows again. */
  private readonly takenOff = new Set<string>();
  private readonly standIn = new StandIn(this, () => this.isMissing);

  get footy(): number {
    return this.y;
  }

  /** Who rides has it higher. */
  get heady(): number {
    // A body that is absent or reports a height of 0 counts as 90, and the lift comes on top: with
    // a lift of 40 the head is at 130.
    const body = this.getPart();
    return (body?.heady || HEAD) + (body?.lift ?? 0);
  }

  get selected(): boolean {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    if (selected === this.isSelected) return;
    this.isSelected = selected;
    // The mark is made at the first selection and kept for later ones; index 0 puts it beneath the
    // parts.
    this.ring ??= groundMark('game_json.foe_selected_png');
    if (selected) this.addChildAt(this.ring, 0);
    else this.removeChild(this.ring);
  }

  override updatePart(
    resId: string | number | null | undefined,
    kind: string = AvatarConsts.PART_BODY,
  ): void {
    super.updatePart(resId, kind);
    this.standIn.update();
  }

  updateVisible(resId: string | number | null | undefined, kind: string, visible: boolean): void {
    // Only this method changes the set. After a weapon is taken off here, hideWeapon followed by
    // showWeapon leaves it hidden.
    if (visible) this.takenOff.delete(kind);
    else this.takenOff.add(kind);
    if (visible && !this.getPart(kind)) this.updatePart(resId, kind);
    this.showPart(kind, visible);
  }

  /**
   * The empty methods here fulfil AvatarView, so a caller needn't ask what kind of figure it has.
   */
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
    this.showAgain(AvatarConsts.PART_MOUNT);
  }

  hideWeapon(): void {
    this.showPart(AvatarConsts.PART_WEAPON, false);
  }

  showWeapon(): void {
    this.showAgain(AvatarConsts.PART_WEAPON);
  }

  override dispose(): void {
    if (this.disposed) return;
    // While nobody is selected the ring is no child of this view, so it is disposed of by name.
    this.ring?.dispose();
    super.dispose();
  }

  /** Maps have smaller pictures than screens. */
  protected override createPart(kind: string): AvatarPart {
    // Kinds that aren't listed become a plain AvatarPart.
    const types: Record<string, typeof AvatarPart> = {
      [AvatarConsts.PART_BODY]: BodyPart,
      [AvatarConsts.PART_MOUNT]: MountPart,
    };
    const part = new (types[kind] ?? AvatarPart)(kind, PathConst.PATH_AVATAR);
    // Once the parts have found their places.
    part.addEventListener(Events.COMPLETE, this.partLoaded, this, false, -1);
    return part;
  }

  /** Pictures have come: the head may be elsewhere now. */
  protected partLoaded(): void {
    this.standIn.update();
  }

  private get isMissing(): boolean {
    const body = this.getPart();
    // A body that is hidden, or that doesn't exist, is not missing; only a visible one without a
    // texture is.
    return !!body?.visible && !body.texture;
  }

  private showAgain(kind: string): void {
    if (!this.takenOff.has(kind)) this.showPart(kind, true);
  }

  private showPart(kind: string, visible: boolean): void {
    const part = this.getPart(kind);
    if (!part || part.visible === visible) return;
    part.visible = visible;
    if (kind === AvatarConsts.PART_MOUNT) this.arrange();
  }
}
