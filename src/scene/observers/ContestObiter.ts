import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { BossNodeRecord } from '../battle/records.ts';
import { BelongView } from '../dungeon/BelongView.ts';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import { type BossNode, bossOf } from './bossNodes.ts';
import type { MapHit } from './roles.ts';
import { SidesObiter } from './SidesObiter.ts';

/** What a map has whose bosses players take from each other. */
export interface ContestRow {
  /** Whose each boss is: ids of players, by the ids of bosses. */
  belong: () => Readonly<Record<string, number | string>>;
  /** The event that says that this has changed. */
  changed: string;
  /** Events by which the player turns to another player (his handler), or to a boss (its record). */
  enemyChosen: string;
  bossChosen: string;
  /** How many of each family are there, where the list of enemies tells. */
  families?: () => Readonly<Record<string, number>>;
}

/**
 * A `SidesObiter` whose bosses belong to somebody, until others take them away. `BelongView` says whose they are:
 * `maps: { [type]: { server: true, observer: () => import('#scene/observers/ContestObiter'), sides: { … }, contest: { … } } }`.
 */
export class ContestObiter extends SidesObiter {
  /** All bosses that there are, also those that have fallen. */
  protected readonly _bossInfo: Record<string, BossNodeRecord> = {};
  protected leftView: BelongView | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.leftView = this.createBelongView();
    this.leftView.bossList = this._bossInfo;
    this.leftView.playerInfo = this._roleDict;
    this.leftView.show();
  }

  protected createBelongView(): BelongView {
    return new BelongView();
  }

  protected override addEvent(): void {
    super.addEvent();
    const { bossChosen, enemyChosen } = App.scene.row.contest ?? {};
    if (bossChosen) this.listen(bossChosen, this.__bossSelectedHandler);
    if (enemyChosen) this.listen(enemyChosen, this.__enemySelectedHandler);
  }

  protected __bossSelectedHandler(boss?: Pick<BossNodeRecord, 'id'>): void {
    if (boss) this.choose(boss.id);
  }

  protected __enemySelectedHandler({ data }: RoleHandler): void {
    if (data) this.choose(data.id);
  }

  protected override updateBossInfo(): void {
    super.updateBossInfo();
    const { id } = this._playerHandler?.selectedFoe?.data ?? {};
    if (id) this.leftView?.setCurBoss(id);
  }

  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    for (const node of nodes) this.learn(node);
    super.__bossNodesHandler(nodes);
    this.leftView?.updateView();
  }

  protected override __bossUpdateHandler(node: BossNode): void {
    super.__bossUpdateHandler(node);
    this.learn(node);
  }

  /** Panels and lists hold the records, so a known one stays and changes. */
  private learn(node: BossNode): void {
    const known = this._bossInfo[node.id];
    if (!known) this._bossInfo[node.id] = bossOf(node);
    else {
      const { attr, ...fields } = node;
      known.attr.take(attr);
      Object.assign(known, fields);
    }
  }

  protected override takeHit(hit: MapHit, by: number | string): void {
    super.takeHit(hit, by);
    const boss = this._bossInfo[hit.id];
    if (boss) boss.attr.lefthp = hit.l ?? 0;
    if (this.isOwn(hit.id) && this._roleDict[by]) this.leftView?.hitBy(by);
  }

  override dispose(): void {
    GObj.disposeObject(this.leftView);
    this.leftView = null;
    super.dispose();
  }
}
