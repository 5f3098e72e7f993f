/*
 * Watches a duel of two couples and keeps its displays up to date, on top of what DuelObiter does
 * for any duel. When the fighters have been added, both edge panels get their records; later
 * changes of life only refresh them. The player's first attack is reported to the server once. On
 * leaving, all displays made here are disposed of, together with the shared list of fighters.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { Label } from '#engine';
import type { AttackVO } from '#scene/battle/AttackVO';
import { DuelObiter } from '#scene/observers/DuelObiter';
import { NpcHpView } from '#scene/presentation/bars/NpcHpView';
import { RoleHpView } from '#scene/presentation/bars/RoleHpView';
import { CpArenaMsgProxy } from '../arena/CpArenaMsgProxy.ts';
import { Op } from '../arena/rules.ts';
import { CpArenaPlayerView, Side } from './CpArenaPlayerView.ts';

/** From the upper edge of the stage. */
const TARGET_TOP = 96;
const BUFF_TOP = 166;

/** Two couples on a map of their own: how both stand is read at the edges, and the target's life at the top. */
export class MapCpArenaObiter extends DuelObiter {
  /**
   * Moved from the lower edge to the upper one; bottom has to be cleared for top to place it
   * alone.
   */
  private readonly roleHpView = Object.assign(GObj.create(RoleHpView), {
    bottom: undefined,
    top: TARGET_TOP,
  });
  private readonly myPlayerView = new CpArenaPlayerView();
  private readonly otherPlayerView = new CpArenaPlayerView();
  private readonly buffLab = Object.assign(new Label(), {
    style: 'title',
    size: 26,
    textColor: Color.C,
    stroke: 3,
    touchEnabled: false,
    horizontalCenter: 0,
    top: BUFF_TOP,
  });
  /** The server knows that the fight has begun. */
  private isFirst = false;

  /**
   * Runs after the base class, whose myRole and otherRole are read here.
   */
  protected override addRoleHandler(): void {
    super.addRoleHandler();
    const recordsOf = (side: DuelObiter['myRole']) => side.flatMap(({ data }) => data ?? []);
    const { name, sex, currentHead: head } = App.playerVo;
    const { attr } = this._playerHandler?.data ?? {};
    // The player isn't taken from myRole but put together from playerVo and the handler's attr.
    // While the handler has no data the row is left out. He goes first, as the panel keeps just
    // the first two.
    const own = attr ? [{ name, sex, head, attr }] : [];
    this.myPlayerView.preData([...own, ...recordsOf(this.myRole)], Side.OWN);
    this.otherPlayerView.preData(recordsOf(this.otherRole), Side.OTHER);
    // The panels have their data by now in either case; they are put on the screen only while the
    // scene is watched.
    if (!App.scene.watched) return;
    this.myPlayerView.show();
    this.otherPlayerView.show();
    LayerManager.instance.addToLayer(this.buffLab, LayerManager.UI);
  }

  /** A player's life has a bar of its own. */
  protected override updateBossInfo(): void {
    const foe = this._playerHandler?.selectedFoe?.data;
    NpcHpView.instance.hide();
    if (foe) this.roleHpView.show(foe);
  }

  override playerAttack(attack: AttackVO | null): void {
    super.playerAttack(attack);
    // A null attack doesn't count as the beginning, and after the first real one the flag stops
    // further reports.
    if (!attack || this.isFirst) return;
    this.isFirst = true;
    CpArenaMsgProxy.sendCpArenaOp(Op.FIRST_HIT);
  }

  protected override updateHurtadd(): number {
    const bonus = super.updateHurtadd();
    // The bonus comes in tenths, so 125 is shown as 12.5. At 0 the text is emptied, which hides
    // the label without removing it.
    this.buffLab.text = bonus ? Language.getString('CpArena31', bonus / 10) : '';
    return bonus;
  }

  /**
   * Refreshes both couples along with the target, since a blow may have hit any of the four.
   */
  protected override updateHpView(): void {
    const foe = this._playerHandler?.selectedFoe?.data;
    if (foe) this.roleHpView.progress(foe);
    this.myPlayerView.updateHp();
    this.otherPlayerView.updateHp();
  }

  override dispose(): void {
    // Covers the panels that were never shown as well, because they are created with the observer.
    for (const view of [this.roleHpView, this.myPlayerView, this.otherPlayerView, this.buffLab])
      GObj.disposeObject(view);
    App.ui.closeAll();
    // Read before the base class tears itself down, so the answer doesn't depend on what
    // super.dispose() leaves behind.
    const { isLatest } = this;
    super.dispose();
    // The list lives in App.cpArena and outlasts this observer, so it is emptied only where
    // isLatest held.
    if (isLatest) App.cpArena.roleList = [];
  }
}
