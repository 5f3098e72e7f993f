import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { BossNodeRecord } from '../battle/records.ts';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import { DEAD } from '../observers/bossNodes.ts';
import type { ContestRow } from '../observers/ContestObiter.ts';
import { BossPopup } from './BossPopup.ts';
import { EnemyPopup } from './EnemyPopup.ts';
import type { FighterItem, ListedFighter } from './FighterItem.ts';
import { isAlly, lifeOf, ownRecord } from './kin.ts';
import { MapEdgePanel } from './MapEdgePanel.ts';

type Id = number | string;

/** Whoever has read how to fight needs the room for the fight. */
const HINT = 8000;

/**
 * Whose a boss is, at the left edge of a map where players take it from each other: the boss that is being fought, its
 * owner, and the enemy to deal with next. A tap on one of them turns the player to him.
 */
export class BelongView extends MapEdgePanel {
  declare bossBtn: Button;
  declare bossItem: FighterItem;
  declare ownerLab: Label;
  declare ownerItem: FighterItem;
  declare nearBtn: Button;
  declare nearItem: FighterItem;
  declare bubble: DisplayObject;
  /** The records of the map's observer: its bosses, and the other players by their ids. */
  bossList: Readonly<Record<string, BossNodeRecord>> = {};
  playerInfo: Readonly<Record<string, RoleHandler>> = {};
  /** Who has struck the player, the first one first. */
  readonly hateList: Id[] = [];
  curBossId: Id = 0;
  curBelongId: Id = 0;
  curEnemyId: Id = 0;
  protected preEnemId: Id = 0;
  /** What the two lists open. */
  protected readonly bossPopup: new () => BossPopup = BossPopup;
  protected readonly enemyPopup: new () => EnemyPopup = EnemyPopup;
  protected bossFrame: BossPopup | null = null;
  protected enemyFrame: EnemyPopup | null = null;

  constructor(id = 'BelongView') {
    super(id);
    this.top = 262;
  }

  protected get contest(): ContestRow | undefined {
    return App.scene.row.contest;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    this.bossBtn.label = Language.getString('moncamp36');
    this.nearBtn.label = Language.getString('moncamp22');
    this.ownerLab.text = Language.getString('moncamp10');
  }

  override initEvent(): void {
    super.initEvent();
    this.bossBtn.addEventListener(Events.TOUCH_TAP, this.__bossHandler, this);
    this.nearBtn.addEventListener(Events.TOUCH_TAP, this.__nearHandler, this);
    this.bubble.addEventListener(Events.TOUCH_TAP, () => showPart(this.bubble, false));
    const { changed } = this.contest ?? {};
    if (changed) this.listen(changed, this.updateBelong);
    this.listen(KsEvent.HEARTBEAT, this.updateView);
  }

  override initData(): void {
    super.initData();
    this.updateView();
    later(this, HINT, () => showPart(this.bubble, false));
  }

  updateView(): void {
    this.updateBossHp();
    this.updateBelong();
    this.updateNear();
  }

  // The boss

  /** The boss that is being fought. Whoever else the player fights leaves the last one on show. */
  setCurBoss(id: Id): void {
    if (!this.bossList[id] || id === this.curBossId) return;
    this.curBossId = id;
    this.updateBossHp();
    this.updateBelong();
  }

  updateBossHp(): void {
    const boss = this.bossList[this.curBossId] ?? Object.values(this.bossList)[0];
    showPart(this.bossItem, !!boss);
    if (!boss || !this.initFinish) return;
    this.curBossId ||= boss.id;
    const life = lifeOf(boss.attr, boss.state === DEAD);
    this.bossItem.data = {
      name: boss.name ?? '',
      beast: String(boss.model ?? ''),
      life,
      note: life ? percent(life) : returnOf(boss),
      choose: () => this.chooseBoss(boss),
    };
  }

  // Its owner

  updateBelong(): void {
    if (!this.initFinish || !this.bossList[this.curBossId]) return;
    this.curBelongId = this.belong[this.curBossId] || 0;
    const isOwn = String(this.curBelongId) === String(App.playerVo.uid);
    const handler = isOwn ? App.player.playerHandler : this.playerInfo[this.curBelongId];
    const record = isOwn ? ownRecord() : handler?.data;
    showPart(this.ownerItem, true);
    if (!record || !handler) {
      this.emptyBelong();
      return;
    }
    const side = isAlly(record) ? 'ally' : 'enemy';
    const choose = isOwn ? undefined : () => this.chooseEnemy(handler);
    this.ownerItem.data = { ...seen(handler), side, choose };
    this.ownerShown(record, side === 'ally');
  }

  protected get belong(): Readonly<Record<string, Id>> {
    return this.contest?.belong() ?? {};
  }

  /** Nobody has it, or somebody who isn't here. */
  protected emptyBelong(): void {
    this.ownerItem.data = { name: Language.getString('moncamp20'), life: 0, note: '', head: 0 };
  }

  /** Runs after each look at an owner who is there, for panels that tell others of him. */
  protected ownerShown(_owner: NonNullable<RoleHandler['data']>, _isAlly: boolean): void {}

  // The next enemy

  updateNear(): void {
    if (!this.initFinish) return;
    this.curEnemyId = this.getCurEnemyId();
    this.alertHitTips();
    const enemy = this.playerInfo[this.curEnemyId];
    showPart(this.nearItem, !!enemy?.data);
    if (enemy?.data)
      this.nearItem.data = { ...seen(enemy), side: 'enemy', choose: () => this.chooseEnemy(enemy) };
  }

  /** Who strikes the player comes first, then the owners of bosses, then anybody who is no friend. */
  getCurEnemyId(): Id {
    const { hateList, playerInfo } = this;
    const current = playerInfo[this.curEnemyId];
    if (current?.isDie) {
      this.forget(this.curEnemyId);
      this.curEnemyId = 0;
    }
    if (this.curEnemyId && hateList.includes(this.curEnemyId)) return this.curEnemyId;
    for (const id of hateList) {
      this.curEnemyId = id;
      if (playerInfo[id] && !playerInfo[id].isDie) return id;
    }
    const owner = Object.values(this.belong).find((id) => this.isEnemy(playerInfo[id]));
    if (owner) return owner;
    if (playerInfo[this.curEnemyId]) return this.curEnemyId;
    return this.anyEnemy(Object.values(playerInfo).filter((one) => this.isEnemy(one)))?.data?.id ?? 0;
  }

  /** One of several who have done nothing yet. */
  protected anyEnemy(enemies: readonly RoleHandler[]): RoleHandler | undefined {
    return enemies[0];
  }

  private isEnemy(one: RoleHandler | undefined): boolean {
    return !!one?.data && !isAlly(one.data);
  }

  /** Somebody has struck the player. */
  hitBy(id: Id): void {
    if (!this.playerInfo[id] || this.hateList.includes(id)) return;
    this.hateList.push(id);
    this.updateNear();
  }

  private forget(id: Id): void {
    const index = this.hateList.indexOf(id);
    if (index >= 0) this.hateList.splice(index, 1);
  }

  /** A word of warning when somebody new goes for the player. */
  protected alertHitTips(): void {
    const isNew = this.curEnemyId !== this.preEnemId && this.hateList.includes(this.curEnemyId);
    if (isNew) this.nearItem.warn();
    this.preEnemId = this.curEnemyId;
  }

  // Taps

  protected chooseBoss(boss: BossNodeRecord): void {
    showPart(this.bubble, false);
    if (this.contest) DispatcherManager.dispatch(this.contest.bossChosen, boss);
  }

  protected chooseEnemy(enemy: RoleHandler): void {
    if (this.contest) DispatcherManager.dispatch(this.contest.enemyChosen, enemy);
  }

  protected __bossHandler(): void {
    GObj.disposeObject(this.bossFrame);
    this.bossFrame = new this.bossPopup();
    this.bossFrame.setBossRoleList(this.bossList, this.playerInfo);
    this.bossFrame.show();
  }

  protected __nearHandler(): void {
    GObj.disposeObject(this.enemyFrame);
    this.enemyFrame = new this.enemyPopup();
    this.enemyFrame.enemyList = this.playerInfo;
    this.enemyFrame.show();
  }

  override dispose(): void {
    GObj.disposeObject(this.bossFrame);
    GObj.disposeObject(this.enemyFrame);
    this.bossList = this.playerInfo = {};
    super.dispose();
  }
}

/** When a fallen boss stands up again. */
function returnOf({ rtime = 0 }: BossNodeRecord): string {
  const left = rtime - App.clock.serverSecond;
  return left > 0
    ? Language.getString('war_boss_back', DateUtil.format2(left))
    : Language.getString('moncamp19');
}

const percent = (life: number) => Language.getString('public096', life.toFixed(2));

/** A player as the panel shows him. */
function seen({ data, isDie }: RoleHandler): ListedFighter {
  const { name, sex, head, attr } = data!;
  const life = lifeOf(attr, isDie);
  return { name, sex, head: head || 1, life, note: percent(life) };
}
