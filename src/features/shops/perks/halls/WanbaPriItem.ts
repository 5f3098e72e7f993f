/*
 * Draws one bag of the Wanba list as the gift of a VIP level and handles the tap on it. The level
 * comes from the place in the list, which WanbaPriFrame has sorted, and not from the bag. Only the
 * box whose level equals the player's can be claimed, and one bag that is DONE closes all the
 * others; other taps end in a message or an offer to recharge.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip, toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';

/** The gift of one VIP level at the platform. Whoever has another one is asked to rise there. */
export class WanbaPriItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare vipLab: Label;
  declare descLab: Label;
  declare dataGroup: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initView(): void {
    this.getBtn.label = Language.getString('funny4');
    this.descLab.text = Language.getString('preview1');
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data, level, getBtn } = this;
    if (!this.initFinish || !data) return;
    // The match is exact: a player of level 3 owns box 3, but not 1 and 2. While the level is
    // unknown, no box is his.
    const isOwn = level === App.common.wbInfo.vipLevel;
    const isDone = data.status === BagStatus.DONE;
    this.dataGroup.dataProvider = new ArrayCollection(data.getGoods());
    this.vipLab.text = toChars(level);
    getBtn.skinState = isOwn ? undefined : 'later';
    // The rule speaks for the whole list, so isOwn keeps the dot to a single box.
    showDot(getBtn, isOwn && RedPointUtils.wanbaPriRedPoint());
    showPart(getBtn, !isDone);
    showPart(this.getImg, isDone);
    showPart(this.descLab, isOwn && !isDone);
    this.skinState = isOwn ? 'own' : undefined;
  }

  private get level(): number {
    // Places count from 0 and levels from 1, so the first box is level 1.
    return this.itemIndex + 1;
  }

  private __getHandler(): void {
    const { data, level } = this;
    const record = App.funny.getCurrWbPriFunny();
    if (!data || !record) return;
    const { vipLevel = 0 } = App.common.wbInfo;
    // This comes before the level check, so whoever has taken a gift and then rises is not offered
    // another.
    if (record.bagList.some(({ status }) => status === BagStatus.DONE))
      msgTip(Language.getString('wanbagift15'));
    else if (vipLevel !== level) offerToRise(vipLevel ? 'wanbagift17' : 'wanbagift16');
    else claimBag(this, data);
  }
}

function offerToRise(reason: 'wanbagift16' | 'wanbagift17'): void {
  Alert.show2({
    text: `${Language.getString(reason)}\n${Language.getString('wanbagift28')}`,
    title: Language.getString('5'),
    confirmCall: () => SwitchHelps.openRecharge(),
  });
}
