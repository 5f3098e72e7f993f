import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { AvatarHandler } from '../AvatarHandler.ts';
import { type AvatarView, createView } from '../AvatarView.ts';
import { NpcView } from '../avatar/NpcView.ts';
import { frameScript } from '../frameScript.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { stepView } from '../stepView.ts';
import type { BattleAvo } from './BattleAvo.ts';
import { headingOf } from './headingOf.ts';

/** Whom it goes with, or whom it strikes. */
export interface Companion {
  readonly x: number;
  readonly y: number;
  readonly avatar: AvatarView | null;
}

/** Where it stays: pixels behind its owner and to the left, seen in the way the owner looks. */
export type Station = readonly [behind: number, left: number];

/** The part of the way that it covers in a frame, the most pixels, and when it counts as walking. */
const EASING = 0.09;
const MOST = 16;
const WALKING = 0.8;
/** Left so far behind, it doesn't walk but appears beside its owner. */
const LOST = 700;
/** Beside the foe, when it strikes from nearby. */
const BESIDE = 46;
const DASH = 0.28;

/**
 * Goes with a role and joins in when that strikes. It is only to be looked at: its part of the damage belongs to the
 * hit of its owner.
 */
export class Follower extends AvatarHandler<BattleAvo> {
  owner: Companion | null = null;
  /** How its blow looks; a common one when there is none. */
  look: SkillInfo | null = null;
  /** It strikes from where it is. */
  isFar = false;
  station: Station = [48, 0];
  protected foe: Companion | null = null;
  private frame = 0;
  private isWalking = false;
  private isShown = false;
  /** How its owner stood when it last looked. */
  private seen = { x: Number.NaN, y: Number.NaN, direction8: 0 };

  private static readonly strike = frameScript<Follower>([
    [1, 12, (follower) => follower.dash()],
    [12, 12, (follower) => follower.blow()],
    [13, 42, () => {}],
  ]);

  protected override init(): void {
    const view = createView(NpcView);
    this._avatar = view;
    this.updateModel();
    this.initPos(this._avo!.x, this._avo!.y);
    view.setAction(AvatarConsts.ACTION_STAND);
  }

  get data(): BattleAvo | null {
    return this._avo;
  }

  /** Name and looks follow the record. */
  updateModel(): void {
    if (!this._avo || !this._avatar) return;
    this._avatar.updateData(this._avo);
    this._avatar.updatePart(this._avo.model);
  }

  show(): void {
    if (this.isShown || !this._avatar) return;
    this.isShown = true;
    this.comeBack();
    this._avatar.show();
    this.start();
  }

  hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    this.foe = null;
    this.stop();
    this._avatar?.hide();
  }

  /** Strikes somebody, or the air before it. The number tells several followers apart. */
  attack(foe: Companion | null = null, _index = 1): void {
    if (!this.isShown || !this._avatar) return;
    this.foe = foe?.avatar ? foe : this;
    this.frame = 0;
    this.seen.x = Number.NaN;
  }

  override update(): void {
    if (!this._avatar || !this.owner?.avatar) return;
    for (let count = App.enterFrame.steps; count > 0; count--) {
      if (this.foe) this.fight();
      else this.follow();
    }
  }

  override dispose(): void {
    this.hide();
    super.dispose();
    this.owner = this.foe = null;
  }

  private fight(): void {
    this.frame++;
    if (this.foe?.avatar && Follower.strike(this, this.frame)) return;
    this.foe = null;
    this.stand();
  }

  /** Rushes to the foe's side; who strikes from afar only turns. */
  private dash(): void {
    const { foe, _avatar: view } = this;
    if (!foe || !view || foe === this) return;
    view.direction8 = AvatarHelp.getDirection8(view.x, view.y, foe.x, foe.y);
    if (this.isFar) return;
    const side = view.x < foe.x ? -BESIDE : BESIDE;
    stepView(view, DASH * (foe.x + side - view.x), DASH * (foe.y - view.y));
  }

  private blow(): void {
    const { foe, _avatar: view } = this;
    const look = this.look ?? StaticData.SKILL_INFO_COMMON[0];
    if (!view) return;
    this.isWalking = false;
    view.setAction(look?.action ?? AvatarConsts.ACTION_ATTACK);
    if (!look) return;
    if (foe?.avatar && foe !== this) {
      SkillAction.action(look, view, foe.avatar);
      if (look.bruise) SkillAction.do(look.bruise, view.direction8, foe.x, foe.avatar.footy);
    } else if (look.attack) SkillAction.do(look.attack, view.direction8, view.x, view.footy);
  }

  private follow(): void {
    if (!this.isWalking && !this.ownerMoved()) return;
    const view = this._avatar!;
    const { x, y } = this.home;
    const way = Math.hypot(x - view.x, y - view.y);
    if (way > LOST) this.comeBack();
    const step = Math.min(MOST, EASING * way);
    const isWalking = step > WALKING;
    if (isWalking) {
      view.direction8 = AvatarHelp.getDirection8(view.x, view.y, x, y);
      stepView(view, ((x - view.x) / way) * step, ((y - view.y) / way) * step);
    }
    if (isWalking === this.isWalking) return;
    this.isWalking = isWalking;
    view.setAction(isWalking ? AvatarConsts.ACTION_WALK : AvatarConsts.ACTION_STAND);
    if (!isWalking) view.direction8 = this.owner!.avatar!.direction8;
  }

  private ownerMoved(): boolean {
    const { seen, owner } = this;
    const { x, y, avatar } = owner!;
    const { direction8 } = avatar!;
    if (x === seen.x && y === seen.y && direction8 === seen.direction8) return false;
    seen.x = x;
    seen.y = y;
    seen.direction8 = direction8;
    return true;
  }

  private comeBack(): void {
    if (!this.owner?.avatar) return;
    const { x, y } = this.home;
    this.initPos(x, y);
  }

  /** The place that it keeps beside its owner. */
  private get home(): { x: number; y: number } {
    const { x, y, avatar } = this.owner!;
    const [behind, left] = this.station;
    const ahead = headingOf(avatar!.direction8);
    return { x: x - ahead.x * behind + ahead.y * left, y: y - ahead.y * behind - ahead.x * left };
  }
}
