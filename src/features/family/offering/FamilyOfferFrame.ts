/*
 * Draws the altar window out of App.family and sends the day's offering. The constructor drops the
 * offer held from before and asks for a new one, so the window can first be drawn without an offer
 * and fills up once OFFER_INFO comes. Events lead to updateView, which reads the shared state
 * afresh instead of taking data from the event. The handlers send a request, open the shop,
 * scroll, or flip showsMembers and draw again.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { usable } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { OfferInfo, OfferLine } from '../state/offerings.ts';
import type { Member } from '../state/protocol.ts';
import { offeringsADay } from './wares.ts';
import './parts.ts';

const ID = 'FamilyOfferFrame';
const ALTAR = 'incense';
/**
 * PAGE is two rows of members: a row is 52 high with a gap of 8, and 2 * 60 = 120.
 */
const [PAGE, SMOOTH] = [120, 200];

/** The family's altar of offerings: who stands before it today, and who has already brought something. */
export class FamilyOfferFrame extends BaseUI {
  declare lineGroup: DisplayObject;
  declare memberGroup: DisplayObject;
  declare lineList: List;
  declare noneLab: Label;
  declare memberScroller: Scroller;
  declare memberList: List;
  declare changeBtn: Button;
  declare changeBtn2: Button;
  declare arrowBtn: Button;
  declare countLab: Label;
  declare worthLab: Label;
  declare shopBtn: Button;
  declare offerBtn: Button;
  private readonly lines = new ArrayCollection<OfferLine>([]);
  private readonly members = new ArrayCollection<Member>([]);
  private showsMembers = false;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
    // An undefined offer means that no answer has come yet, which updateView keeps apart from an
    // offer without lines. Without this reset an old offer would be shown until the answer
    // arrives.
    App.family.familyOfferInfo = undefined;
    FamilyMsgProxy.sendOfferInfo();
    App.family.refreshMembers();
  }

  override initView(): void {
    this.lineList.dataProvider = this.lines;
    this.memberList.dataProvider = this.members;
  }

  override initEvent(): void {
    this.offerBtn.addEventListener(Events.TOUCH_TAP, this.__offerHandler, this);
    this.shopBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(ID, 'FamilyOfferShopPopui'));
    for (const button of [this.changeBtn, this.changeBtn2])
      button.addEventListener(Events.TOUCH_TAP, this.__changeHandler, this);
    this.arrowBtn.addEventListener(Events.TOUCH_TAP, this.__arrowHandler, this);
    const events = [GEvent.OFFER_INFO, GEvent.FAMILY_INFO_UPDATE, GEvent.OFFER_SHOP_INFO];
    dots(
      this,
      { on: this.shopBtn, rule: anyRed('checkOfferShopAll'), events },
      { on: this.offerBtn, rule: anyRed('checkCanOffer'), events },
    );
    // The member list is asked for in the constructor and may come later than the offer, so it
    // needs its own redraw.
    this.listen([GEvent.OFFER_INFO, GEvent.FAMILY_INFO_UPDATE, GEvent.FAMILY_MEMBER_LIST], this.updateView);
    // What others have brought meanwhile was not told.
    this.listen(KsEvent.GAME_RECONNECTION, () => FamilyMsgProxy.sendOfferInfo());
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { info, familyOfferInfo: offer } = App.family;
    // An empty name falls back to the placeholder text too, which is why this isn't a test for
    // undefined alone.
    const name = offer?.name || Language.getString('rank10');
    // Nobody stands there until somebody has come.
    const subject = offer && (offer.name ? dressOf(offer) : { relic: ALTAR });
    // Before an answer the subject is undefined and its spread adds nothing. With an answer but no
    // name the altar's incense stands there instead of a figure.
    setScene(this, { name, note: Language.getString('offer_today'), ...subject });
    // The lists hold on to these two collections from initView on, so their contents are replaced
    // and never the collections themselves.
    this.lines.replaceAll(offer?.lines ?? []);
    // The call to be the first needs an offer that has arrived and has no lines. While the answer
    // is still out, nothing claims that the altar is empty.
    showPart(this.noneLab, !!offer && !this.lines.length);
    // Refilled on OFFER_INFO too, since the rows read from the offer whether a member has brought
    // something and don't listen for it themselves.
    this.members.replaceAll([...info.memberList]);
    showPart(this.lineGroup, !this.showsMembers);
    showPart(this.memberGroup, this.showsMembers);
    this.countLab.text = `${Language.getString('family_offer_9')}\n${Language.getString('public022', info.tributeCount, offeringsADay())}`;
    // With one offering a day, a count of 0 is ready, and a count of 1 turns the button to 'later'
    // and empties the worth label.
    const isReady = !!offer && info.tributeCount < offeringsADay();
    this.offerBtn.skinState = isReady ? undefined : 'later';
    this.worthLab.text = isReady && offer.worth ? Language.getString('offer_worth', offer.worth) : '';
  }

  /**
   * Tests at the tap the same two conditions as isReady in updateView, each with its own text key
   * for the refusal. Only when both hold does the request go out, tied to the OFFER_INFO event
   * that also redraws the window.
   */
  private __offerHandler(): void {
    const { info, familyOfferInfo } = App.family;
    const open = passes(
      gate(() => !!familyOfferInfo, 'family_offer_2'),
      gate(() => info.tributeCount < offeringsADay(), 'family_offer_12'),
    );
    if (open) sendOnce(this, FamilyMsgProxy.sendOfferCost, GEvent.OFFER_INFO);
  }

  /** What was offered, or who has done so. */
  private __changeHandler(): void {
    this.showsMembers = !this.showsMembers;
    this.updateView();
  }

  /** On to the next members, and from the last ones back to the first. */
  private __arrowHandler(): void {
    const { memberScroller: view } = this;
    const end = view.maxScrollV;
    // With an end of 300 the taps lead to 120, 240, 300 and then 0. Math.min keeps the last step
    // from running past the end.
    view.scrollTo(view.scrollV >= end ? 0 : Math.min(view.scrollV + PAGE, end), SMOOTH);
  }
}

/** People and those who go with them have models that end with a sex. */
function dressOf({ sex, avatar = {} }: OfferInfo) {
  // Joins key and end as text, so 31 and 1 become "311" and not 32. An unusable key gives
  // undefined.
  const model = (key: string | number | undefined, end: number = StaticData.SEX_BOY) =>
    usable(key) ? `${key}${end}` : undefined;
  // Body and weapon fall back to a default key, so a figure has both, while a wing is left out if
  // there is none. Only the body follows the sex, with a missing or zero one read as SEX_BOY. The
  // company keeps its four places in order, undefined where nobody goes along.
  const { b, w, wing, pet, fere, fire, sword } = avatar;
  return {
    figure: {
      [AvatarConsts.PART_BODY]: model(usable(b) ? b : GConfig.AVATAR_DEFAULT, sex || StaticData.SEX_BOY),
      [AvatarConsts.PART_WEAPON]: model(usable(w) ? w : GConfig.AVATAR_DEFAULT),
      ...(usable(wing) && { [AvatarConsts.PART_WING]: model(wing) }),
    },
    company: [pet, fere, fire, sword].map((key) => model(key)),
    scale: 1.1,
  };
}
