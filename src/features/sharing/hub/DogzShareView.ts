/*
 * Shows how many invited friends have come, seats for them, and the beast they bring. `update`
 * redraws everything from `App.share`, on opening and again on `SHARE_DOGZ_UPDATE`, so the view
 * keeps no progress of its own. One button either invites or claims, and `isBeastWaiting` decides
 * between the two both when drawing and when tapped.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { Seat } from '#widgets/teams/PlayerSeat';
import { DogzShowPopUi } from './DogzShowPopUi.ts';
import { BEAST, BEAST_FRIENDS, isBeastWaiting, Reward } from './records.ts';
import { SharePlayerItem, seatsOf } from './SharePlayerItem.ts';

/** The fighting power that it brings whoever it follows. */
function powerOfBeast(): number {
  // Follows a chain of templates: first reward goods, its template, the grade template by `utid`,
  // the attributes by `attrid`, and there `p1`. A missing link passes 0 on as the next id, and
  // where no attributes are found the power is 0.
  const [bridle] = TemplateManager.getPreviewGInfoByKey(Reward.BEAST);
  const { utid = 0 } = TemplateManager.getGoodsTempsById(bridle?.tid) ?? {};
  const { attrid = 0 } = TemplateManager.upgradeTempCate?.getGradeTempByTId(utid) ?? {};
  return TemplateManager.getAttriTempsById(attrid)?.p1 ?? 0;
}

/** A beast that comes with the first friends. */
export class DogzShareView extends BaseUI {
  declare seatList: List;
  declare goodsList: List;
  declare todayLab: Label;
  declare showBtn: Button;
  declare getBtn: Button;
  declare takenLab: Label;
  private readonly seats = new ArrayCollection<Seat>();

  override initView(): void {
    this.seatList.itemRenderer = SharePlayerItem;
    this.seatList.dataProvider = this.seats;
  }

  override initEvent(): void {
    this.showBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.SHARE, DogzShowPopUi, BEAST, powerOfBeast()),
    );
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.SHARE_DOGZ_UPDATE, this.update);
  }

  override initData(): void {
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey(Reward.BEAST));
    this.update();
  }

  private update(): void {
    const { dogzShareVo, goldBeanData = [] } = App.share;
    const { in: friends, ind, ina } = dogzShareVo;
    // The count stops at `BEAST_FRIENDS`, however many friends have come.
    setScene(this, {
      name: Language.getString('share_beast_name'),
      note: Language.getString('share_friends'),
      value: Language.getString('public022', Math.min(friends, BEAST_FRIENDS), BEAST_FRIENDS),
      beast: BEAST,
    });
    // There are as many seats as `BEAST_FRIENDS`, whatever the length of `goldBeanData`. A place
    // without a friend gets an empty record, which `seatsOf` turns into a seat that invites.
    this.seats.replaceAll(
      seatsOf(Array.from({ length: BEAST_FRIENDS }, (_, place) => goldBeanData[place] ?? {})),
    );
    this.todayLab.text = ind ? Language.getString('share_came_today', ind) : '';
    const isWaiting = isBeastWaiting(dogzShareVo);
    // Button and label exclude each other: `ina` above 0 hides the button and shows the label, and
    // a missing `ina` counts as not taken.
    showPart(this.getBtn, !(ina > 0));
    showPart(this.takenLab, ina > 0);
    this.getBtn.label = Language.getString(isWaiting ? '104' : 'seat_invite');
    showDot(this.getBtn, isWaiting);
  }

  private __getHandler(): void {
    // Read anew at the tap, so the action follows the present state and not the label drawn
    // earlier.
    if (!isBeastWaiting(App.share.dogzShareVo)) {
      App.share.share();
      return;
    }
    const goods = TemplateManager.getPreviewGInfoByKey(Reward.BEAST);
    const claim = () => App.share.getDogzShareReward();
    // The claim is handed over as a callback, so the request goes out only when `withBagRoom` runs
    // it.
    withBagRoom(goods, () => void sendOnce(this, claim, GEvent.SHARE_DOGZ_UPDATE, { isQuick: true }));
  }
}
