import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { lifeShare } from '#core/lifeShare';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import type { ListedFighter } from '../dungeon/FighterItem.ts';
import { FighterList } from '../dungeon/FighterList.ts';
import { type Revival, ReviveView } from '../dungeon/ReviveView.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import type { MapResult } from '../MapResult.ts';
import { MapBattleObiter } from './MapBattleObiter.ts';
import type { RoleLife } from './roles.ts';

/** What a kind of dungeon has beside its fight. */
export interface DungeonRow {
  /** The ways back for the fallen. Without it a fall is the end. */
  revival?: () => Revival;
  /** Shows who fights along, or the bosses to choose from. */
  list?: 'team' | 'bosses';
  /** The player's own damage grows with those who are there, in thousandths. */
  hurtAdd?: (roles: Readonly<Record<string, BattleAvatarHandler>>) => number;
  /** The player has left, whatever the end was. */
  left?: () => void;
}

const campaign = neighbour('campaign', { goodsList: [] as object[] });
const family = neighbour('family', { info: { isJoin: false, familyId: 0 as number | string } });

/**
 * A map with bosses of the server, for one player or a team: who fights along, the way back after a fall, and a boss to
 * choose. `maps: { [type]: { server: true, observer: () => import('#scene/observers/DungeonObiter'), dungeon: { … } } }`.
 * Whoever leaves takes nothing of it along but what was won.
 */
export class DungeonObiter extends MapBattleObiter {
  /** Made when the player first falls. */
  protected revivieView: ReviveView | null = null;
  protected fighterList: FighterList | null = null;
  /** Whom the player has turned to. */
  protected chosen: string | null = null;

  protected get dungeon(): DungeonRow {
    return App.scene.row.dungeon ?? {};
  }

  protected override init(): void {
    super.init();
    this.fightersChanged();
  }

  protected override addEvent(): void {
    super.addEvent();
    for (const event of [
      GEvent.MAP_ADD_ROLE,
      GEvent.MAP_ATTACK,
      GEvent.MAP_BOSS_ATTACK,
      GEvent.MAP_BOSS_NODES,
    ])
      this.listen(event, this.fightersChanged);
  }

  /** Turns to a boss of the map. */
  choose(id: number | string): void {
    this.chosen = String(id);
    if (this._playerHandler) this._playerHandler.selectedFoe = this.getSelected(id);
    this.fightersChanged();
  }

  override getCurrMonster(x: number, y: number): BattleAvatarHandler | null {
    const foe = this.chosen === null ? null : this.getSelected(this.chosen);
    return foe && !foe.isDie ? foe : super.getCurrMonster(x, y);
  }

  /** Somebody has come, gone, or lost life. */
  protected fightersChanged(): void {
    const { hurtAdd, list } = this.dungeon;
    if (hurtAdd) this.hurtadd = hurtAdd(this._roleDict);
    if (!list || !App.scene.watched) return;
    const fighters = list === 'bosses' ? this.bosses() : this.team();
    // Whoever fights alone has his life over his head.
    if (list === 'team' && fighters.length < 2 && !this.fighterList) return;
    this.fighterList ??= this.showList(list);
    this.fighterList.fighters = fighters;
  }

  private showList(list: DungeonRow['list']): FighterList {
    const view = new FighterList(list === 'bosses');
    view.show();
    return view;
  }

  protected team(): ListedFighter[] {
    const own = this._playerHandler;
    const { isJoin, familyId } = family.info;
    const isKin = (id: unknown) => isJoin && String(id) === String(familyId);
    return [...(own ? [own] : []), ...Object.values(this._roleDict)].flatMap((role) => {
      const { data } = role;
      if (!data) return [];
      const { name, sex, head, familyid, attr } = data;
      const isOwn = role === own;
      return {
        name: isOwn ? App.playerVo.name : name,
        sex: isOwn ? App.playerVo.sex : sex,
        head: isOwn ? App.playerVo.currentHead : head,
        life: role.isDie ? 0 : lifeShare(attr.lefthp, attr.maxhp),
        isKin: !isOwn && isKin(familyid),
      };
    });
  }

  protected bosses(): ListedFighter[] {
    return Object.values(this._nodeDict).flatMap(({ data, isDie }) =>
      data
        ? {
            name: data.name ?? '',
            beast: String(data.model ?? ''),
            life: isDie ? 0 : lifeShare(data.attr.lefthp, data.attr.maxhp),
            isChosen: String(data.id) === this.chosen,
            choose: () => this.choose(data.id),
          }
        : [],
    );
  }

  // The player falls

  protected override __roleHpHandler(life: RoleLife): void {
    super.__roleHpHandler(life);
    if (this.isOwn(life.id) && this.isRevival && life.rtime !== undefined) this.showRevival(life.rtime);
    this.fightersChanged();
  }

  protected override gotoBirth(): void {
    super.gotoBirth();
    if (this.isRevival) this.showRevival(this._playerHandler?.data?.rtime);
  }

  protected override __revivalCallBack(seconds: number): void {
    this.revivieView?.hide();
    super.__revivalCallBack(seconds);
  }

  /** Nobody comes back once the fight is over. */
  protected override __mapResultHandler(result: MapResult): void {
    this.revivieView?.hide();
    super.__mapResultHandler(result);
  }

  private showRevival(until?: number): void {
    const { revival } = this.dungeon;
    if (!revival || !App.scene.watched) return;
    this.revivieView ??= new ReviveView();
    const now = App.clock.serverSecond;
    const way = revival();
    const end = until && until > now ? until : way.wait && now + way.wait;
    this.revivieView.show({ ...(end && { until: end }), ...way });
  }

  override dispose(): void {
    const { left } = this.dungeon;
    GObj.disposeObject(this.revivieView);
    GObj.disposeObject(this.fighterList);
    this.revivieView = this.fighterList = null;
    this.hurtadd = 0;
    campaign.goodsList.length = 0;
    super.dispose();
    left?.();
  }
}
