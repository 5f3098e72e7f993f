/*
 * Shows two slots above the map's lower edge: who last felled the player, and the current target.
 * The map hands both over through preData, which replaces the rows of the list, and each row draws
 * itself according to its position. Choosing a fighter goes through chooseFoe, which either
 * announces the new foe or tells why he can't be picked.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import type { RoleRecord } from '#scene/battle/records';
import type { FighterItem } from '#scene/dungeon/FighterItem';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import { popupFrom } from '#widgets/base/popupFrom';
import { FairylandEnemyPopUi } from '../popups/FairylandEnemyPopUi.ts';

/** Who let the player fall last, and the enemy to turn to next. */
export class FairylandPlayerView extends BaseUI {
  declare playerList: List;
  /**
   * Starts with two empty slots, so that the button for the enemies is there before any data
   * arrives.
   */
  private readonly rows = new ArrayCollection<{ role: RoleRecord | null }>([{ role: null }, { role: null }]);

  constructor() {
    super('FairylandPlayerView');
    this.horizontalCenter = -42;
    this.bottom = 200;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initView(): void {
    this.playerList.dataProvider = this.rows;
  }

  /** The slots of the map's observer, of which the middle one is not used. */
  override preData([killer, , target]: readonly (RoleRecord | null)[] = []): void {
    // The order matters, as the rows know their role by index: 0 is the killer and 1 the target. A
    // missing fighter becomes null, so there are always two rows.
    this.rows.replaceAll([{ role: killer ?? null }, { role: target ?? null }]);
  }
}

/**
 * Index of the target's row, the one whose button opens the list of enemies.
 */
const ENEMIES = 1;

export class FairylandPlayerItem extends BaseItemRenderer<{ role: RoleRecord | null }> {
  declare listBtn: Button;
  declare fighterItem: FighterItem;

  override initEvent(): void {
    this.listBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The position is checked at the time of the tap, since it isn't known yet when the listener
      // is added.
      if (this.itemIndex === ENEMIES) popupFrom(this, FairylandEnemyPopUi);
    });
  }

  protected override draw(data: { role: RoleRecord }): void {
    const { role } = data;
    // Until somebody has felled the player, there is nobody to take revenge on.
    this.visible = !!role || this.itemIndex === ENEMIES;
    const { lefthp = 0, maxhp = 0 } = role?.attr ?? {};
    // Without a record this is 0 / 0, which gives NaN and is turned into 0. The limits keep the
    // share between 0 and 1, so 1200 of 1000 counts as full.
    const ratio = Math.min(1, Math.max(0, lefthp / maxhp || 0));
    this.listBtn.label = Language.getString(
      this.itemIndex === ENEMIES ? 'fairysland_di_2' : 'fairysland_di_1',
    );
    this.listBtn.enabled = this.itemIndex === ENEMIES;
    // The bar takes a percentage and the note the same with one decimal, cut off and not rounded:
    // a share of 0.3337 gives 333 / 10 = 33.3. An empty slot still gets an object, and its choose
    // does nothing.
    this.fighterItem.data = {
      name: role?.name,
      sex: role?.sex ?? 0,
      head: role?.head ?? 0,
      life: 100 * ratio,
      note: Language.getString('public096', Math.trunc(1000 * ratio) / 10),
      side: role ? 'enemy' : undefined,
      choose: () => role && chooseFoe(role),
    };
  }
}

/** Makes somebody the player's foe, unless he has just stood up. */
export function chooseFoe(role: RoleRecord): void {
  // A fighter with a status from the manager gets the player a message instead of the event, so
  // the foe chosen before stays.
  if (App.fairyland.getRoleStatus(role.id)) msgTip(Language.getString('fairysland42'));
  else DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, role);
}
