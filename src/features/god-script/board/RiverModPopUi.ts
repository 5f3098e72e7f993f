/*
 * Lists RIVERS, marks those that godLv has reached as open, and asks the server to change the
 * river when one is chosen. A river's place in RIVERS is also its id in godUseId and sendRiverMod,
 * so the order of that table matters.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { DO, GodScriptMsgProxy } from './GodScriptMsgProxy.ts';
import { RIVERS } from './levels.ts';
import type { River } from './RiverItem.ts';
import './RiverItem.ts';

/** The rivers that the script has brought. One of them flows over the board. */
export class RiverModPopUi extends PopUI {
  declare riverList: List;

  override initEvent(): void {
    this.riverList.addEventListener(Events.CHANGE, this.__chooseHandler, this);
    this.listen([GEvent.TASK_GOD_SCRIPT_UPDATE, GEvent.GOD_SCRIPT_UPDATE], this.initData);
  }

  override initData(): void {
    const { godLv, godUseId } = App.godScript;
    this.riverList.dataProvider = new ArrayCollection<River>(
      RIVERS.map((river) => ({ ...river, isOpen: godLv >= river.level })),
    );
    // Set after the data provider, so that the index refers to the new rows.
    this.riverList.selectedIndex = godUseId;
  }

  private __chooseHandler(): void {
    const { selectedIndex: river } = this.riverList;
    const { godLv, godUseId } = App.godScript;
    const { level } = RIVERS[river];
    // The selection goes back to the river in use until the server confirms. With godUseId 0, a
    // tap on 1 sends 1 while the list shows 0 again.
    this.riverList.selectedIndex = godUseId;
    if (godLv < level) msgTip(Language.getString('godscript_25', level));
    else if (river !== godUseId)
      sendOnce(this, () => GodScriptMsgProxy.sendRiverMod(DO, river), GEvent.TASK_GOD_SCRIPT_UPDATE);
  }
}
