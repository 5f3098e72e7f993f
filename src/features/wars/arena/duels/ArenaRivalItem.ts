/*
 * Draws one rival with his place, figure and power, and sends the challenge or the sweep against
 * him. Both taps pass through hasTry, which asks for a purchase instead when no challenge is left.
 * Only the challenge stores the rival in App.arena, where the text shown after a victory looks him
 * up.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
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
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { RIVAL_SWEPT, type Rival } from '../protocol.ts';
import { SWEEP_VIP } from '../rules.ts';

/** Somebody in the arena whose place the player can take. */
export class ArenaRivalItem extends BaseItemRenderer<Rival> {
  declare rankLab: Label;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare capLab: Label;
  declare fightBtn: Button;
  declare sweepBtn: Button;

  override initEvent(): void {
    this.fightBtn.addEventListener(Events.TOUCH_TAP, this.__fightHandler, this);
    this.sweepBtn.addEventListener(Events.TOUCH_TAP, this.__sweepHandler, this);
  }

  protected override draw(data: Rival): void {
    const { rank, name, cap } = data;
    this.rankLab.text = String(rank);
    this.nameLab.text = name;
    this.subjectView.show({ figure: figureOfPlayer(data) });
    this.capLab.text = Language.getString('public018', NumberUtil.goodsCount(cap));
    // Equal power doesn't count as stronger: at 500 against 500 the sweep button can still show,
    // at 501 against 500 it can't.
    const isStronger = cap > App.player.totalCap;
    this.capLab.textColor = isStronger ? Color.C : Color.B;
    const maySweep = App.vip.vipInfo.vipGrade >= SWEEP_VIP || App.supreme.checkSilverlegeOpen();
    showPart(this.sweepBtn, maySweep && !isStronger);
    showDot(this.fightBtn, App.arena.canBeat(data));
  }

  /** Whoever has no challenge left is asked to buy one. */
  private get hasTry(): boolean {
    const isThere = (App.arena.arenaVo.count || 0) > 0;
    if (!isThere) DispatcherManager.dispatch(GEvent.ARENA_BUY);
    return isThere;
  }

  private __fightHandler(): void {
    // The scene is checked first because reading hasTry can open the purchase: where the scene
    // can't be switched, nobody is asked to buy.
    if (!App.scene.isCanSwitc() || !this.hasTry) return;
    // Set before the request goes out, so that the rival is known by the time the fight is over.
    App.arena.rival = this.data;
    sendOnce(this, () => ArenaMsgProxy.challenge(this.data.uid), [GEvent.ARENA_INFO, GEvent.SCENE_SWITCH]);
  }

  private __sweepHandler(): void {
    if (this.hasTry)
      sendOnce(this, () => ArenaMsgProxy.sweep(this.data.uid), [GEvent.ARENA_INFO, RIVAL_SWEPT]);
  }
}
