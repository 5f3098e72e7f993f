/*
 * Draws the seats of the array, the joins left and the attributes it gives, all from
 * App.godScript.polySpiritInfo. initData is also the redraw: it runs again at each
 * GOD_SCRIPT_UPDATE, the same event that ends the wait for a join. Empty seats carry the invite
 * function, and the main button sends the members only when every seat is taken.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { grownAttributes } from '#core/growth/attributes';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import { shareGame } from '#widgets/platform/shareGame';
import type { Seat } from '#widgets/teams/PlayerSeat';
import { ArrayOp, GodScriptMsgProxy } from '../board/GodScriptMsgProxy.ts';
import { arrayTemplate, joinsLeft, membersOf } from './array.ts';

/** Where nothing can be shared, the server itself finds somebody. */
function invite(): void {
  if (App.share.canShare) shareGame({ name: 'PolySpiritArray' });
  else GodScriptMsgProxy.sendGodSeatExtend(ArrayOp.INVITE, 0, []);
}

/** Five players stand in the array. Once all are there it is joined, and grows by a grade. */
export class PolySpiritArrayView extends BaseUI {
  declare seatList: List;
  declare polyBtn: Button;
  declare helpBtn: Button;
  declare numLab: Label;
  declare attrLab: Label;
  declare lvLab: Label;

  override initEvent(): void {
    this.polyBtn.addEventListener(Events.TOUCH_TAP, this.__polyHandler, this);
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () => {
      void App.ui.popupByName(null, 'HelpDescFrame', HelpType.POLY_SPIRIT_DESC);
    });
    this.listen(GEvent.GOD_SCRIPT_UPDATE, this.initData);
  }

  override initData(): void {
    const state = App.godScript.polySpiritInfo;
    this.seatList.dataProvider = new ArrayCollection(
      Array.from({ length: StaticData.POLY_SPIRIT_NUM }, (_, place): Seat => {
        // The length comes from the constant and not from the list, so a short list or a null in
        // it still gives a seat, with an invitation in place of a player.
        const player = state.list[place];
        return player ? { player } : { invite };
      }),
    );
    this.numLab.text = Language.getString('godscript_9', joinsLeft(state));
    // Grade 0 would multiply everything to nothing, so it previews grade 1. An attack of 31 reads
    // 31 at grades 0 and 1, and 62 at grade 2.
    const given = grownAttributes(arrayTemplate()?.attrid, (value) => value * Math.max(state.grade, 1));
    const gives = AttributeUtil.getAttrStringArrByAttrTemp(given, 'attrType3');
    if (!state.grade) gives.unshift(Language.getString('gives_preview'));
    this.attrLab.textFlow = parseMarkup(gives.join('\n'));
    this.lvLab.text = Language.getString('godscript_22', state.grade);
    showDue(this.polyBtn, RedPointUtils.checkPolySpiritRedPoint());
  }

  /** Those who are being joined already no longer stand there for a second tap. */
  private __polyHandler(): void {
    const state = App.godScript.polySpiritInfo;
    // While a join awaits its answer the members count as none, so a second tap ends at the notice
    // about missing players and sends nothing.
    const members = isWaiting(this) ? [] : membersOf(state);
    // Used-up joins are reported first, even if seats are empty as well.
    if (!joinsLeft(state)) msgTip(Language.getString('26'));
    else if (members.length < StaticData.POLY_SPIRIT_NUM) msgTip(Language.getString('godscript_20'));
    else
      sendOnce(
        this,
        () => GodScriptMsgProxy.sendGodSeatExtend(ArrayOp.JOIN, 1, members),
        GEvent.GOD_SCRIPT_UPDATE,
      );
  }
}
