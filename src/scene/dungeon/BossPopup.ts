/*
 * Joins three sources into rows: the bosses and players handed to `setBossRoleList`, and the
 * contest's table from boss id to owner id. `updateView` builds all rows anew whenever the contest
 * reports a change. The lists may arrive before the skin is ready: they are kept, and `initData`
 * shows them.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { BossNodeRecord, RoleRecord } from '../battle/records.ts';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import type { OwnedBoss } from './BossItem.ts';
import { ownRecord } from './kin.ts';

/** The bosses of a map, each with its owner. A tap on one leads the player to it. */
export class BossPopup extends PopUI {
  declare titleLab: Label;
  declare itemGroup: List;
  private readonly rows = new ArrayCollection<OwnedBoss>();
  /**
   * Goes into every row, where true hides the owner's label.
   */
  protected readonly isCommon: boolean = false;
  private bosses: Readonly<Record<string, BossNodeRecord>> = {};
  private players: Readonly<Record<string, RoleHandler>> = {};

  setBossRoleList(
    bosses: Readonly<Record<string, BossNodeRecord>>,
    players: Readonly<Record<string, RoleHandler>>,
  ): void {
    this.bosses = bosses;
    this.players = players;
    this.updateView();
  }

  override initView(): void {
    this.titleLab.text = Language.getString('moncamp21');
    this.itemGroup.dataProvider = this.rows;
  }

  override initEvent(): void {
    const { changed, bossChosen } = App.scene.row.contest ?? {};
    if (changed) this.listen(changed, this.updateView);
    if (bossChosen) this.listen(bossChosen, () => this.__closeHandler());
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    // Too early for the skin; `initData` calls again.
    if (!this.initFinish) return;
    const owners = App.scene.row.contest?.belong() ?? {};
    this.rows.replaceAll(
      Object.values(this.bosses).map((boss) => ({
        boss,
        belong: this.ownerOf(owners[boss.id]),
        isCommon: this.isCommon,
      })),
    );
  }

  private ownerOf(id: number | string | undefined): RoleRecord | undefined {
    // No entry, or an id of 0, means that nobody owns the boss.
    if (!id) return undefined;
    // Ids come as numbers or strings, so both sides are compared as text. The player's own record
    // comes from `ownRecord`, not from `players`; an owner found in neither place counts as none.
    const isOwn = String(id) === String(App.playerVo.uid);
    return (isOwn ? ownRecord() : this.players[id]?.data) ?? undefined;
  }
}
