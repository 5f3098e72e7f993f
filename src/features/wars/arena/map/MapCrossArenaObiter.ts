import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { whenConnected } from '#core/net/whenConnected';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { now } from '#engine';
import { approach } from '#scene/approach';
import { AvatarType } from '#scene/battle/AvatarType';
import type { BattleAvatarHandler } from '#scene/fighters/BattleAvatarHandler';
import { BattleRobotHandler } from '#scene/fighters/BattleRobotHandler';
import { robotOf } from '#scene/fighters/robotOf';
import { strengthen } from '#scene/fighters/strengthen';
import type { PathPoint } from '#scene/MapData';
import type { MapResult } from '#scene/MapResult';
import { MapBattleObiter } from '#scene/observers/MapBattleObiter';
import type { MapHit, RoleMessage } from '#scene/observers/roles';
import { RoleHpView } from '#scene/presentation/bars/RoleHpView';
import { FightingWinFrame } from '../../../campaign/state/results/FightingWinFrame.ts';
import { ResultsLoseFrame } from '../../../campaign/state/results/ResultsLoseFrame.ts';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp, Result, Status } from '../protocol.ts';
import { fightPreview, LOSS } from '../rules.ts';
import { RingBar } from './RingBar.ts';

const { LEFT_FACE, ROLE_ATTACK_DIS } = StaticData;
/** Milliseconds in which one sees how somebody falls. */
const SEE_FALL = 1200;
/** The longer it lasts, the harder all strike: so much more (in thousandths) after each of so many milliseconds. */
const HARDER = { by: 100, every: 8000 } as const;
const TARGET_TOP = 100;

/**
 * One against one, on the ladder or in its finals: both enter from their sides and fight until one has fallen. A player
 * who isn't there is fought as his mirror image, which the client plays.
 */
export class MapCrossArenaObiter extends MapBattleObiter {
  /** The side that the player enters from. */
  selfFace = LEFT_FACE;
  leftBirth: PathPoint | null = null;
  rightBirth: PathPoint | null = null;
  /** Of the opponent: a mirror image, or a player. */
  protected foeType: number = AvatarType.ROLE;
  protected _mirrorDict: Record<string, BattleRobotHandler> = {};
  private readonly roleHpView = Object.assign(GObj.create(RoleHpView), {
    bottom: undefined,
    top: TARGET_TOP,
  });
  private readonly bar = new RingBar();
  /** When the first blow could fall; 0 before that. */
  private began = 0;

  override get canFall(): boolean {
    return true;
  }

  protected override init(): void {
    super.init();
    const [left = null, right = null] = this._data?.role?.birth ?? [];
    Object.assign(this, { leftBirth: left, rightBirth: right });
    this.strengthenPlayer();
    const isFinal = App.arena.crossArenaVo.status === Status.FINALS;
    const question = isFinal
      ? Language.getString('ladder_exit_finals')
      : Language.getString('ladder_exit', LOSS);
    this._exitBar?.changeAlertTxt(question);
    if (App.scene.watched) this.bar.show();
  }

  protected override __addRoleHandler(messages: readonly RoleMessage[]): void {
    const isMirror = ({ type }: RoleMessage) => type === AvatarType.ROBOT;
    const birth = this.selfFace === LEFT_FACE ? this.rightBirth : this.leftBirth;
    const place = birth ? { x: Math.trunc(birth.x), y: Math.trunc(birth.y) } : {};
    for (const message of messages) {
      if (!message.id) continue;
      this.foeType = isMirror(message) ? AvatarType.ROBOT : AvatarType.ROLE;
      if (!isMirror(message) || this._mirrorDict[message.id]) continue;
      const record = Object.assign(robotOf({ ...message }, true), place);
      strengthen(record.attr.fill());
      this._mirrorDict[message.id] = GObj.create(BattleRobotHandler, record);
    }
    const players = messages.filter((message) => !isMirror(message));
    if (players.length) super.__addRoleHandler(players.map((message) => ({ ...message, ...place })));
  }

  protected override getSelected(id: number | string): BattleAvatarHandler | null {
    return this._mirrorDict[id] ?? super.getSelected(id);
  }

  /** There is only one, and it counts also when it has fallen. */
  override getMonster(): BattleAvatarHandler | null {
    return [...Object.values(this._mirrorDict), ...Object.values(this._roleDict)][0] ?? null;
  }

  // Both come in

  /** A player who is there goes his way by himself. */
  override toNode(index: number): void {
    const mirror = Object.values(this._mirrorDict)[0];
    const isLeft = this.selfFace === LEFT_FACE;
    const sides = isLeft ? [this._playerHandler, mirror] : [mirror, this._playerHandler];
    for (const [side, fighter] of sides.entries()) {
      const { paths } = this._playerNodes[index + side] ?? {};
      if (fighter && paths?.length) fighter.paths = [...paths];
    }
  }

  override actionNext(goOn = true): boolean {
    const player = this._playerHandler;
    if (this._nodeLen <= 0 || !goOn || this._isend || !player) return false;
    if (this._nodeIndex < this._nodeLen - 1) {
      this.toNode(this._nodeIndex++);
      return true;
    }
    const foe = player.selectedFoe ?? this.getMonster();
    if (!foe) return false;
    if (player.isDie || foe.isDie) {
      this.release();
      this.showFightResult(!player.isDie);
      return false;
    }
    this.began ||= now();
    player.selectedFoe = foe;
    if (foe.selectedFoe !== player) foe.selectedFoe = player;
    return super.actionNext();
  }

  /** Nobody keeps out of the other's reach. */
  override checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    const point = player && foe && approach(player, foe, ROLE_ATTACK_DIS);
    if (point) player.paths = [point];
    return !point;
  }

  override update(): void {
    super.update();
    if (this._isend || !this.began) return;
    const bonus = HARDER.by * Math.floor((now() - this.began) / HARDER.every);
    this.hurtadd = bonus;
    const foe = this.getMonster();
    if (foe?.data) Object.assign(foe.data.attr, { hurtadd: bonus });
    this.bar.update(bonus, true);
    this.updateBossInfo();
    // The fallen ask for no next step.
    if (this._playerHandler?.isDie || foe?.isDie) this.actionNext();
  }

  protected override updateBossInfo(): void {
    const data = this.getMonster()?.data;
    if (!data) return;
    this.roleHpView.show(data);
    this.roleHpView.progress(data);
  }

  protected override takeHit(hit: MapHit, by: number | string): void {
    const mirror = this._mirrorDict[hit.id];
    if (mirror) mirror.updateHp(hit.l ?? 0);
    else super.takeHit(hit, by);
    this.updateBossInfo();
  }

  /** Nobody leaves anything behind here. */
  protected override groupOver(): void {}

  // The end

  /** The client tells the end of a fight against a mirror image, once. With `show` the player reads of it. */
  showFightResult(win: boolean, show = false): void {
    if (this.foeType === AvatarType.ROBOT && !this._isend) {
      this._isend = true;
      const isLadder = App.arena.crossArenaVo.status === Status.LADDER;
      const over = isLadder ? CrossOp.LADDER_OVER : CrossOp.FINALS_OVER;
      whenConnected(() => ArenaMsgProxy.crossArenaRequest(over, win ? Result.WON : Result.LOST));
      App.scene.later(SEE_FALL, () => this.showFightResult(win, true));
    }
    if (!show) return;
    const goods = TemplateManager.getPreviewGInfoByKey(fightPreview(win));
    if (!App.scene.watched) App.scene.resultsReturn();
    else if (win) FightingWinFrame.openFightWinFrame(goods, true);
    else ResultsLoseFrame.openResultsLoseFrame(goods);
    this.release();
  }

  /** The server tells the end of a fight against a player. Without an opponent there is nothing to tell. */
  protected override __mapResultHandler(result: MapResult): void {
    if (!this.getMonster()) super.__mapResultHandler(result);
    else if (!this._isend) {
      this._isend = true;
      this.showFightResult(!!result.win, true);
    }
  }

  private release(): void {
    for (const fighter of [this._playerHandler, this.getMonster()]) if (fighter) fighter.selectedFoe = null;
  }

  override dispose(): void {
    GObj.disposeObject(this.bar);
    GObj.disposeObject(this.roleHpView);
    this.hurtadd = 0;
    this.leftBirth = this.rightBirth = null;
    for (const mirror of Object.values(this._mirrorDict)) GObj.disposeObject(mirror);
    this._mirrorDict = {};
    super.dispose();
  }
}
