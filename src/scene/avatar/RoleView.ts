/*
 * Dresses a player's figure with a label, ground lights, a shield and a trail of after-images,
 * each made when first needed except the head of the trail. Records and life go on to the label.
 * The trail follows the body part between acrAction and acrOver, and its images live on the avatar
 * layer, so hide and dispose must end it explicitly.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import type { Image } from '#engine';
import type { RoleRecord } from '../battle/records.ts';
import { BattleAvatarView } from './BattleAvatarView.ts';
import type { BodyPart } from './BodyPart.ts';
import { GhostView } from './GhostView.ts';
import { groundMark } from './groundMark.ts';
import { RoleName } from './RoleName.ts';

const REALMS_IN_STAGE = 10;

/** A player's figure, or a robot's. */
export class RoleView extends BattleAvatarView {
  private label: RoleName | null = null;
  private shield: Image | null = null;
  private realm: Image | null = null;
  private light: Image | null = null;
  private readonly ghost = new GhostView();

  get nameLabel(): RoleName | null {
    return this.label;
  }

  override updateData(record: RoleRecord): void {
    this.label ??= this.addChild(new RoleName());
    this.label.updateData(record);
    // In a crowd nobody shall look for himself.
    if (record.uid === App.playerVo.uid)
      this.light ??= this.addChildAt(groundMark('game_json.own_light_png'), 0);
    this.partLoaded();
  }

  override updateHp(): void {
    this.label?.updateHp();
  }

  /** Who moves fast leaves images behind. */
  override acrAction(): void {
    const body = this.getPart() as BodyPart | undefined;
    if (body) this.ghost.start(body);
  }

  override acrOver(): void {
    this.ghost.stop();
  }

  /** Light on the ground, in the colour of the stage that the realm has reached. */
  override updateRealm(within: number): void {
    if (!within) {
      this.realm?.dispose();
      this.realm = null;
      return;
    }
    this.realm ??= this.addChildAt(groundMark('game_json.realm_ring_png'), 0);
    // Ten realms make a stage: 1 to 10 give quality 1, 11 gives 2 and 25 gives 3.
    this.realm.tint = GoodsQuality.getColorByQuality(Math.ceil(within / REALMS_IN_STAGE));
  }

  override addShield(): void {
    if (this.shield) return;
    this.shield = this.addChild(groundMark('game_json.shield_ball_png'));
    // Raised to the middle of the body as it is now: a heady of 100 lifts it by 50. Later parts do
    // not move it.
    this.shield.y -= this.heady / 2;
  }

  override removeShield(): void {
    this.shield?.dispose();
    this.shield = null;
  }

  override hideName(): void {
    if (this.label) this.label.visible = false;
  }

  override hide(): void {
    super.hide();
    // The images are no children of this view and would stay on the map, fading, if they were only
    // stopped.
    this.ghost.clear();
  }

  override dispose(): void {
    if (this.disposed) return;
    // The head of the trail was never added as a child, so it has to be named here.
    for (const part of [this.ghost, this.label, this.shield, this.realm, this.light]) part?.dispose();
    super.dispose();
  }

  protected override partLoaded(): void {
    super.partLoaded();
    if (this.label) this.label.y = -this.heady;
  }
}
