/*
 * Shows a relative's wish for a card and lets the player give that card. A tap on the button runs
 * the gates, then asks, and nothing is sent before the player confirms. The card comes from the
 * wish through wishOf, both for the texts and for the giving.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { heldCount } from '#core/goods/held';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { Alert } from '#widgets/dialogs/Alert';
import type { CardWish } from '../../family/state/protocol.ts';
import { whileCollecting } from './activities.ts';
import { wishOf } from './wishes.ts';

/** A relative who asks for a card. */
export class FiveCollectHelpItem extends BaseItemRenderer<CardWish | undefined> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare descLab: Label;
  declare giveBtn: Button;

  override initEvent(): void {
    this.headCell.touchEnabled = true;
    this.headCell.addEventListener(Events.TOUCH_TAP, this.__headHandler, this);
    this.giveBtn.addEventListener(Events.TOUCH_TAP, this.__giveHandler, this);
  }

  override dataChanged(): void {
    const { data: wish } = this;
    if (!this.initFinish || !wish) return;
    this.headCell.setHeadData(Number(wish.head), 0, wish.sex);
    // A frame of 0 or less is passed on as undefined.
    this.headCell.setFrameData(wish.hfrm > 0 ? wish.hfrm : undefined);
    this.nameLab.text = wish.name;
    this.descLab.text = this.wanted;
  }

  private get wanted(): string {
    // Without a wish the lookup uses id 0, and where no template is found the name is an empty
    // string.
    const { name = '' } = TemplateManager.getGoodsTempsById(this.data ? wishOf(this.data) : 0) ?? {};
    return Language.getString('five_collect4', name);
  }

  private __giveHandler(): void {
    const { data: wish } = this;
    if (!wish) return;
    const { uid } = App.playerVo;
    // The callback below uses the wish, uid and card taken here, so it gives what the player was
    // asked about even if this renderer gets other data while the alert is open.
    const card = wishOf(wish);
    // Collecting must still be on, the wish must be somebody else's and the player must hold the
    // card. Number() on both sides makes "42" and 42 the same player.
    const mayGive = passes(
      whileCollecting,
      gate(() => Number(wish.uid) !== Number(uid), 'five_collect9'),
      gate(() => heldCount(card) > 0, 'public015'),
    );
    if (!mayGive) return;
    const confirmCall = () => {
      // The last argument maps a card id to a count, so one card is given.
      FunnyMsgProxy.sendGoodsToOther(1, Number(uid), Number(wish.uid), { [card]: 1 });
      msgTip(Language.getString('five_collect15'));
    };
    Alert.show2({ text: Language.getString('five_collect14', wish.name, this.wanted), confirmCall });
  }

  private __headHandler(): void {
    const { grade: familyGrade, name: familyName } = App.family.info;
    if (this.data)
      App.ui.popupByName(null, 'PlayerInfoAlert', { uid: this.data.uid, familyGrade, familyName });
  }
}
