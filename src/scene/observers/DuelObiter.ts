import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { whenConnected } from '#core/net/whenConnected';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { now } from '#engine';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { approach } from '../approach.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { BattleRobotHandler } from '../fighters/BattleRobotHandler.ts';
import type { RobotVO } from '../fighters/RobotVO.ts';
import { LIVES, strengthen } from '../fighters/strengthen.ts';
import { isDue } from '../isDue.ts';
import type { MapResult } from '../MapResult.ts';
import { MapBattleObiter } from './MapBattleObiter.ts';

/** What a duel has beside its fight. */
export interface DuelRow {
  /** Whom the player meets there: the same records until the next fight. */
  rivals: () => readonly RobotVO[];
  /** Who fights at the player's side. */
  partners?: () => readonly RobotVO[];
  /**
   * One side has fallen. Whoever walks away has lost. It is told again when the connection turns out to have been lost; the
   * server counts each fight once.
   */
  over: (won: boolean) => void;
  /** What the victor reads, a moment later. */
  wonText?: () => string;
  /** The longer it lasts, the harder all strike: pairs of a second and what is added from then on, in thousandths. */
  bonuses?: () => readonly (readonly number[])[];
}

/** How far those of a side stand from each other, and how far a helper keeps to the side of the player. */
const APART = 110;
const ASIDE = { x: 20, y: 40 };
/** Milliseconds in which both sides look at each other, and until the end is spoken of. */
const GREETING = 1300;
const SEE_FALL = 1200;
/** How often a second the robots look around. */
const STEPS = 2;

/**
 * The player against somebody who isn't there, or with a partner against two, until one side has fallen. The client
 * plays all of them: `maps: { [type]: { observer: () => import('#scene/observers/DuelObiter'), duel: { … } } }`. The map
 * has a place of birth for each side.
 */
export class DuelObiter extends MapBattleObiter {
  /** The robots at the player's side, and those of the other one. */
  protected myRole: BattleRobotHandler[] = [];
  protected otherRole: BattleRobotHandler[] = [];
  /** Seconds since the greeting. */
  protected time = 0;
  /** Whom the player meets first. */
  private rival?: RobotVO;
  private nextStep = 0;
  private readonly fallen = new Set<BattleRobotHandler>();
  /** What the player strikes harder by anyway. */
  private ownHurtadd = 0;

  /** His fall ends it only when nobody is left at his side. */
  override get canFall(): boolean {
    return true;
  }

  protected override init(): void {
    super.init();
    this.ownHurtadd = App.player.playerAttrsInfo.hurtadd;
    this.addRoleHandler();
    this.waiting = true;
    App.scene.later(GREETING, () => this.__wait2Second());
  }

  /** Both sides stand face to face. */
  protected addRoleHandler(): void {
    const [own, other] = this._data?.role?.birth ?? [];
    const { rivals, partners } = App.scene.row.duel ?? {};
    const player = this._playerHandler;
    if (!player || !own || !other) return;
    this.strengthenPlayer();
    this.myRole = (partners?.() ?? []).map((record, index) => fighterAt(record, own, index + 1));
    const others = rivals?.() ?? [];
    [this.rival] = others;
    this.otherRole = others.map((record, index) =>
      // Its life is shown as large as that of a boss.
      fighterAt(Object.assign(record, { isboss: true, hpBars: LIVES }), other, index),
    );
    const ahead = AvatarHelp.getDirection8(own.x, own.y, other.x, other.y);
    for (const { avatar } of [player, ...this.myRole]) if (avatar) avatar.direction8 = ahead;
    for (const { avatar } of this.otherRole)
      if (avatar) avatar.direction8 = AvatarHelp.reverseDirection8(ahead);
  }

  override update(): void {
    super.update();
    if (this._isend || this.waiting || !this.otherRole.length) return;
    if (!this.otherRole.some(isAlive)) this.end(true);
    else if (this._playerHandler?.isDie && !this.myRole.some(isAlive)) this.end(false);
    else if (isDue(this.nextStep)) {
      this.nextStep = now() + 1000 / STEPS;
      this.updateHurtadd();
      this.checkRobotAction();
      this.updateHpView();
      this.time += 1 / STEPS;
    }
  }

  /** There is no road to follow. */
  override actionNext(): boolean {
    if (this.getMonster()) super.actionNext();
    return true;
  }

  // Who fights whom

  /** Whom a fighter should attack. The other side turns to the player's partner first. */
  protected getAtkObject(fighter: BattleAvatarHandler): BattleAvatarHandler | null {
    const isRival = this.otherRole.some((rival) => rival === fighter);
    if (isRival) return [...this.myRole, this._playerHandler].find((one) => one && isAlive(one)) ?? null;
    const far = ({ x, y }: BattleAvatarHandler) => Math.hypot(x - fighter.x, y - fighter.y);
    return this.otherRole.filter(isAlive).sort((one, other) => far(one) - far(other))[0] ?? null;
  }

  /** Whoever strikes can be struck: nobody stays out of the other's reach. */
  override checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    const point = player && foe && approach(player, foe, StaticData.ROLE_ATTACK_DIS);
    if (point) player.paths = [point];
    return !point;
  }

  override getMonster(): BattleAvatarHandler | null {
    return this._playerHandler && this.getAtkObject(this._playerHandler);
  }

  /** The robots look around: those at the player's side go to their foe, the others wait until one is in reach. */
  protected checkRobotAction(): void {
    for (const robot of [...this.myRole, ...this.otherRole]) {
      if (robot.isDie) this.carryOff(robot);
      else if (!robot.isMoving) this.lead(robot);
    }
  }

  private carryOff(robot: BattleRobotHandler): void {
    if (this.fallen.has(robot)) return;
    this.fallen.add(robot);
    App.scene.later(SEE_FALL, () => robot.hideAvatar());
  }

  private lead(robot: BattleRobotHandler): void {
    const foe = this.getAtkObject(robot);
    const reach = StaticData.ROLE_ATTACK_DIS;
    const isFar = !!foe && !!approach(robot, foe, reach);
    robot.selectedFoe = isFar ? null : foe;
    if (!isFar || !this.myRole.includes(robot)) return;
    // A little aside, and still within reach.
    const point = approach(robot, foe, reach - Math.hypot(ASIDE.x, ASIDE.y));
    if (point) robot.paths = [{ ...point, x: point.x + ASIDE.x, y: point.y + ASIDE.y }];
  }

  /** They have their own mind. */
  protected override answerHit(): void {}

  /** What all strike harder by now, in thousandths. */
  protected updateHurtadd(): number {
    const bonuses = App.scene.row.duel?.bonuses?.() ?? [];
    const [, bonus = 0] = bonuses.findLast(([from]) => this.time >= from) ?? [];
    for (const { data, isDie } of [...this.myRole, ...this.otherRole])
      if (data && !isDie) data.attr.hurtadd = bonus;
    this.hurtadd = bonus;
    return bonus;
  }

  /** Runs after each step, for observers that show how all stand. */
  protected updateHpView(): void {}

  // The end

  /** Nobody leaves anything behind here. */
  protected override groupOver(): void {}

  /** No other fight that the player has gone for meanwhile has taken the place of this one. */
  protected get isLatest(): boolean {
    return !!this.rival && App.scene.row.duel?.rivals()[0] === this.rival;
  }

  /** The player may be home by the time at which the connection is back. */
  private report(won: boolean): void {
    const { duel } = App.scene.row;
    if (duel && this.isLatest) whenConnected(() => duel.over(won));
  }

  private end(won: boolean): void {
    this._isend = true;
    for (const robot of [...this.myRole, ...this.otherRole]) robot.selectedFoe = null;
    this.updateHpView();
    this.report(won);
    App.scene.later(SEE_FALL, () => this.showResult({ win: won }));
  }

  protected override showResult({ win }: MapResult): void {
    if (!win) super.showResult({ win });
    else if (!App.scene.watched) App.scene.resultsReturn();
    else {
      App.ui.popup(null, ResultFrame, {
        title: Language.getString('fight_won'),
        text: App.scene.row.duel?.wonText?.(),
        won: true,
        next: App.scene.wayHome(),
      });
    }
  }

  override dispose(): void {
    if (!this._isend) this.report(false);
    this.hurtadd = this.ownHurtadd;
    for (const robot of [...this.myRole.splice(0), ...this.otherRole.splice(0)]) GObj.disposeObject(robot);
    super.dispose();
  }
}

const isAlive = ({ isDie }: BattleAvatarHandler): boolean => !isDie;

/** One of a side, beside those who stand there already. */
function fighterAt(record: RobotVO, { x, y }: { x: number; y: number }, index: number): BattleRobotHandler {
  strengthen(record.attr.fill());
  return GObj.create(BattleRobotHandler, Object.assign(record, { x, y: y + index * APART }));
}
