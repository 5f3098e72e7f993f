/*
 * Draws one large egg of the basket from its bag and lets a tap claim it or look inside.
 * dataChanged turns status and stage into picture, name and marks, and a tap on a claimable egg
 * goes through claimBag to hatch. hatch writes the new stage into the shared record in App.funny
 * and dispatches MASCOT_GET_UPDATE, on which the renderer of the following stage grows into view.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label, Tween } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { isRevealed, stageOf } from './activities.ts';
import { grow } from './grow.ts';
import { preview } from './preview.ts';

/**
 * The egg skin has the same width; growing ends at it, so both must change together.
 */
const EGG_WIDTH = 84;

/** The egg of a mascot. The next one comes when it has hatched. */
export class MascotEggItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare eggImg: Image;
  declare nameLab: Label;
  declare lightImg: DisplayObject;
  declare claimImg: DisplayObject;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__eggHandler, this);
    this.listen(GEvent.MASCOT_GET_UPDATE, (stage: number) => {
      // When stage 1 hatches, the renderer that holds stage 2 answers. grow does nothing if it is
      // visible already.
      if (this.data && stageOf(this.data) === stage + 1) grow(this, 'width', EGG_WIDTH);
    });
  }

  override removeEvent(): void {
    Tween.removeTweens(this);
  }

  override dataChanged(): void {
    const { data: egg, initFinish } = this;
    if (!initFinish || !egg) return;
    const stage = stageOf(egg);
    const isHatched = egg.status === BagStatus.DONE;
    this.eggImg.source = IconManager.getMascotIcon(`${isHatched ? 'name' : 'egg'}${stage}`);
    // Stage 1 reads entry 0 of the list; a stage beyond its end leaves the name empty.
    this.nameLab.text = Language.getString('mascot_names').split('|')[stage - 1] ?? '';
    showPart(this, isRevealed(stage, App.funny.mascotBuyVo));
    const isReady = egg.status === BagStatus.CLAIMABLE;
    for (const part of [this.lightImg, this.claimImg, this.redImg]) part.visible = isReady;
    this.getImg.visible = isHatched;
  }

  private __eggHandler(): void {
    const { data: egg } = this;
    if (!egg) return;
    if (egg.status === BagStatus.CLAIMABLE) claimBag(this, egg, { send: (id) => this.hatch(id) });
    else preview(egg, Language.getString('mascot2', egg.conditionList[0]?.p3 ?? 0));
  }

  private hatch(id: number): void {
    const { mascotBuyVo: record } = App.funny;
    // Without a record there is nowhere to keep the stage, so the request is not sent either.
    if (!record || !this.data) return;
    PlayerMsgProxy.sendGetActReward(id);
    msgTip(Language.getString('magic_practice39'));
    const stage = stageOf(this.data);
    // Written before the event goes out, since isRevealed reads this value: a listener that
    // redraws would otherwise still find the next stage hidden.
    record.actData.p1 = stage;
    DispatcherManager.dispatch(GEvent.MASCOT_GET_UPDATE, stage);
  }
}
