/*
 * Draws one opponent and starts a fight or a sweep against him. A tap on either button goes
 * through hasTry, which lets it pass or else shows a tip and dispatches MARTIART_SHRESH with true,
 * upon which MartialArtProvokeView suggests buying a try. MARTIALT_INFO redraws the row, because
 * the dot and the sweep button depend on the player's state as well as on the row's data.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { isReadyToProvoke } from '../hall/rules.ts';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { Opponent } from '../state/protocol.ts';
import { victoryRewards } from '../state/rules.ts';
import { maySweep } from './maySweep.ts';

export interface Rival extends Opponent {
  /** The strongest of those who are no stronger than the player. */
  isMatch?: boolean;
}

/** Somebody of another sect, with what it brings to beat him. */
export class MartialArtProvokeItem extends BaseItemRenderer<Rival> {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare sectLab: Label;
  declare capLab: Label;
  declare scoreLab: Label;
  declare fightBtn: Button;
  declare sweepBtn: Button;

  override initEvent(): void {
    this.fightBtn.addEventListener(Events.TOUCH_TAP, this.__fightHandler, this);
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.__sweepHandler, this);
    this.listen(GEvent.MARTIALT_INFO, this.dataChanged);
  }

  protected override draw(data: Rival): void {
    const { name, fid, cap, lv } = data;
    this.subjectView.show({ figure: figureOfPlayer(data) });
    this.nameLab.text = name;
    this.sectLab.text = Language.getString(`martialart_name_${fid}`);
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    // Only a strictly greater strength gets Color.C; an equal one gets Color.B, in line with the
    // sweep button below, which also counts equal strength as beatable.
    this.capLab.textColor = cap > App.player.totalCap ? Color.C : Color.B;
    this.scoreLab.text = Language.getString('martialart103', `+${victoryRewards(lv).score}`);
    showDot(this.fightBtn, !!data.isMatch && isReadyToProvoke());
    // Whoever is stronger has to be fought.
    showPart(this.sweepBtn, maySweep() && cap <= App.player.totalCap);
  }

  /** Whoever has none left is offered one. */
  private get hasTry(): boolean {
    // Reading this getter has side effects when no try is left, so read it once per tap and never
    // just to draw something.
    const isThere = App.martialArt.info.foct > 0;
    if (!isThere) {
      msgTip(Language.getString('arena9'));
      DispatcherManager.dispatch(GEvent.MARTIART_SHRESH, true);
    }
    return isThere;
  }

  private __fightHandler(): void {
    // The order matters: hasTry comes last, so no purchase is offered while the scene can't be
    // switched.
    if (!App.scene.isCanSwitc() || !this.hasTry) return;
    // Kept outside the row because the text for a won fight in feature.ts works out the rewards
    // from this level once the fight is over.
    App.martialArt.provoked = this.data.lv;
    sendOnce(this, () => MartialArtMsgProxy.fight(this.data.uid), [
      GEvent.MARTIALT_INFO,
      GEvent.SCENE_SWITCH,
    ]);
  }

  private __sweepHandler(): void {
    if (this.hasTry)
      sendOnce(this, () => MartialArtMsgProxy.sweep(this.data.uid), [
        GEvent.PROVOKE_RESULT,
        GEvent.MARTIALT_INFO,
      ]);
  }
}
