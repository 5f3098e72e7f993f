import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import { isAlly } from './kin.ts';

/** The enemies on a map, to choose one. Whoever is chosen is seen on the map, so the list closes. */
export class EnemyPopup extends PopUI {
  declare titleLab: Label;
  declare itemGroup: List;
  protected readonly rows = new ArrayCollection<unknown>();
  private players: Readonly<Record<string, RoleHandler>> = {};

  /** The other players on the map; the list stays true while they come and go. */
  set enemyList(players: Readonly<Record<string, RoleHandler>>) {
    this.players = players;
    this.updateView();
  }

  override initView(): void {
    this.titleLab.text = Language.getString('moncamp22');
    this.itemGroup.dataProvider = this.rows;
  }

  override initEvent(): void {
    const { events = {} } = App.scene.row.sides ?? {};
    for (const event of [events.come, events.leave]) if (event) this.listen(event, this.updateView);
    const { enemyChosen } = App.scene.row.contest ?? {};
    if (enemyChosen) this.listen(enemyChosen, () => this.__closeHandler());
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    if (this.initFinish) this.rows.replaceAll(this.enemies());
  }

  protected enemies(): readonly unknown[] {
    return Object.values(this.players).filter(({ data }) => data && !isAlly(data));
  }
}
