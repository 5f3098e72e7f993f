/*
 * Draws one treasure and gives its button one of two jobs. While something can be claimed, a tap
 * sends the claim; otherwise it leads to the place where the treasure is won. draw and the tap
 * handler both go by count, so the label and the action agree.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { PavilionRow } from '../protocol.ts';
import { Preview, TOWER_TAB } from '../rules.ts';
import { WulinLeagueMsgProxy } from '../WulinLeagueMsgProxy.ts';

/** It is won in the contest of the sects, the others in the tower. */
const OF_SECT = 1;

/** A treasure of the league: what earns it, and how often it can still be claimed. */
export class PavilionItem extends BaseItemRenderer<PavilionRow> {
  declare descTxt: Label;
  declare preStrLab: Label;
  declare lastNumLab: Label;
  declare getBtn: Button;
  declare boxBtn: Button;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.boxBtn.addEventListener(
      Events.TOUCH_TAP,
      () => GObj.create(BoxFrame).show(Preview.TREASURE, this.data.count, 1, this.data.type),
      this,
    );
  }

  protected override draw({ type, count, taken }: PavilionRow): void {
    this.descTxt.text = Language.getString(`xiwuConditon0${type}`);
    this.preStrLab.text = Language.getString(`xiwuRewardName0${type}`);
    this.lastNumLab.text = count > 0 ? Language.getString('xiwu06', count) : '';
    // The count goes before taken: with a count of 1 the claim is offered even if taken is set.
    // With 0, taken decides between the claimed label and the way to win it.
    this.getBtn.label = Language.getString(count > 0 ? '104' : taken ? 'sword38' : 'league_win');
    this.getBtn.enabled = count > 0 || !taken;
    this.getBtn.kind = count > 0 ? 'primary' : 'plain';
    showDot(this.getBtn, count > 0);
  }

  private __getHandler(): void {
    const { type, count } = this.data;
    // With a count of 0 a tap can come just from a treasure not yet taken, since draw disables the
    // button otherwise.
    if (count > 0) {
      WulinLeagueMsgProxy.sendPavilion(type);
      // Shown right after sending, without waiting for the answer; the row changes when new data
      // is drawn.
      msgTip(Language.getString('xiwu08'));
    } else if (type === OF_SECT) SwitchHelps.openSect(UIConst.LEADER);
    else App.ui.openMain(UIConst.LINGXIAO, TOWER_TAB);
  }
}
