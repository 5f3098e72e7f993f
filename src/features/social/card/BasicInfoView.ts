/*
 * Fills the page of a player's card in two passes. First preData shows the record that the opener
 * already has and passes its uid on to CardView. Later draw lays what the server told over that
 * record and adds gear, partner and places. Both go through showPerson, so the page looks the same
 * whichever source a value came from. The record itself stays as the opener gave it, and the
 * buttons act on it. Events redraw only the buttons, the emblem or the theme.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { chapter, switchOn } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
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
import { ArrowList } from '#widgets/base/ArrowList';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { askToBlock } from '#widgets/chat/askToBlock';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { CardView } from './CardView.ts';
import type { OtherPassive } from './EncircleItemRender.ts';
import type { CardPlayer } from './PlayerInfoAlert.ts';
import type { LevelGoods } from './xwItemRender.ts';

/** What a player's standing in rankings is called, by the labels that say it. */
const RANKS = {
  tranRank: [RankType.cap, 'card_rank_power'],
  zhanShenRank: [RankType.achievement_rank, 'card_rank_deeds'],
  wanxianRank: [RankType.rank_main_chapter, 'card_rank_road'],
} as const;

/** Whom the player has as a friend, and how to talk to him, as the friends' feature knows it. */
const friends = neighbour('friendSys', {
  // With these, nobody counts as a friend and a request to talk does nothing.
  isFriend: (_uid: number | string): boolean => false,
  talkTo: (_player: CardPlayer): void => {},
});
/**
 * The button for talking is shown only while the interface knows a pop-up of this name.
 */
const PRIVATE_CHAT = 'FriendChatView';
/**
 * The operation that befriend sends to add somebody.
 */
const ADD = 1;
/** The option for small emblems. */
const SMALL = 2;
/**
 * The two places in the middle are typed as null, so a call can't leave them out and shift the
 * uids.
 */
const befriend = request<[op: number, _1: null, _2: null, uids: number | string]>(
  Outgoing.FriendSysMsgProxy.sendFriendListReq,
);

/** Who another player is: standing, gear, partner and places in rankings, and what can be done with him. */
export class BasicInfoView extends CardView {
  /**
   * These fields are only declared: a real field would be set to undefined after the parent's
   * constructor and could wipe a part already put there.
   */
  declare headCell: HeadCell;
  declare levelLab: Label;
  declare familyLab: Label;
  declare titleIcon: AppellIcon;
  declare xwScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare gearList: List;
  declare relicList: List;
  declare passiveList: List;
  /** Partner and places; without either there is none. */
  declare standingGroup: DisplayObject;
  declare cpGroup: DisplayObject;
  declare cpName: Label;
  declare cpRingLv: Label;
  declare tranRank: Label;
  declare zhanShenRank: Label;
  declare wanxianRank: Label;
  declare wanxianLevel: Label;
  declare shieldBtn: Button;
  declare friendBtn: Button;
  /** In its place. */
  declare friendLab: DisplayObject;
  declare sendBtn: Button;
  declare attrBtn: Button;
  declare emblemImg: ImageIcon;
  declare themeImg: ImageIcon;
  /**
   * Set by preData alone. What the server tells is merged into copies, never written back. The uid
   * 0 stands for nobody yet.
   */
  private record: CardPlayer = { uid: 0 };

  override initView(): void {
    // Until the server has told of them.
    showPart(this.standingGroup, false);
    new ArrowList({ scroller: this.xwScroller, back: this.leftBtn, on: this.rightBtn });
  }

  override initEvent(): void {
    super.initEvent();
    this.friendBtn.addEventListener(Events.TOUCH_END, this.__friendHandler, this);
    this.shieldBtn.addEventListener(Events.TOUCH_TAP, this.__shieldHandler, this);
    // Reads the record at the tap, so it is right even if another player has been shown since.
    this.sendBtn.addEventListener(Events.TOUCH_TAP, () => friends.talkTo(this.record), this);
    this.attrBtn.addEventListener(Events.TOUCH_TAP, this.__attrHandler, this);
    // Both depend on the state of the chat: the buttons on the blacklist, the emblem on its
    // option.
    this.listen(GEvent.CHAT_FILTER_CHANGE, () => {
      this.updateButtons();
      this.updateEmblem();
    });
    this.listen(GEvent.THEME_UPDATE, this.updateTheme);
    this.listen(GEvent.FRIEND_LIST_UPDATE, this.updateButtons);
  }

  override removeEvent(): void {
    // Takes back what showPerson attached to the level label.
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.levelLab);
  }

  /** The whole record of whoever is shown, as the opener has it. */
  override preData(record?: unknown): void {
    // Stored before anything is drawn, as the buttons read it. If the parts aren't ready yet,
    // showPerson and updateButtons return without effect.
    this.record = (record ?? { uid: 0 }) as CardPlayer;
    this.showPerson(this.record);
    this.updateButtons();
    super.preData(this.record.uid);
  }

  protected override draw(player: OtherPlayerVo): void {
    // The later spread wins, so the server's values replace the opener's wherever known lets them
    // through.
    this.showPerson({ ...this.record, ...known(player) });
    this.showGoods(player);
    const { wifeName, grade } = player.cpInfo;
    showPart(this.cpGroup, !!wifeName);
    this.cpName.text = wifeName ? Language.getString('card_married', wifeName) : '';
    this.cpRingLv.text = Language.getString('card_ring', grade);
    const places = player.rankInfo as Record<string, number>;
    // The keys of RANKS are names of labels on this class, so a new ranking needs its label as
    // well as its entry.
    for (const [label, [type, text]] of Object.entries(RANKS))
      tell(this[label as keyof typeof RANKS], text, places[type]);
    tell(this.wanxianLevel, 'card_realm', player.basicInfo.rgrade);
    // Reads the visibility that the lines above have just set, so it has to come after them. If
    // all five are hidden, the group goes too.
    const standing = [this.cpGroup, this.tranRank, this.zhanShenRank, this.wanxianRank, this.wanxianLevel];
    showPart(
      this.standingGroup,
      standing.some(({ visible }) => visible),
    );
    this.updateButtons();
    this.updateEmblem();
    this.updateTheme();
  }

  /** The family's sign, as large as the player likes such signs, if he does. */
  private updateEmblem(): void {
    // The server's badge comes before the opener's. Before the server has answered, the opener's
    // alone decides.
    const { useBadge = 0 } = { ...this.record, ...this.player?.basicInfo } as CardPlayer;
    const { emblemStatus } = App.chat;
    showPart(this.emblemImg, useBadge > 0 && emblemStatus > 0);
    // Cleared when there is no badge, so the sign of whoever was shown before can't linger.
    this.emblemImg.source = useBadge ? IconManager.getFamilyEmblem(useBadge) : null;
    this.emblemImg.width = this.emblemImg.height = emblemStatus === SMALL ? 18 : 26;
  }

  private updateTheme(): void {
    // The player's own theme is read live, so a change shows at once. Another's is known only
    // after the server's answer, and until then there is no picture.
    const theme = this.isOwn ? App.playerVo.curTheme : this.player?.basicInfo.theme;
    this.themeImg.source = theme ? IconManager.getThemeItem(theme) : null;
  }

  private showPerson({
    head,
    hGrade,
    hfrm,
    hfGrade,
    sex,
    grade,
    vip,
    familyname,
    apid = 0,
    ...more
  }: CardPlayer): void {
    // The labels exist only from then on.
    if (!this.initFinish) return;
    // Head, frame and sex fall back to 1 when they are absent or 0.
    this.headCell.setData(Number(head) || 1, hGrade, hfrm || 1, hfGrade, sex || 1);
    // What is 0 or absent becomes falsy and is dropped before joining. With grade 50, no VIP and
    // one rebirth, two pieces remain with a single dot between them.
    const words = [
      grade && Language.getString('public028', grade),
      vip && Language.getString('seat_vip', vip),
      more.relife && Language.getString('card_rebirth', more.relife),
    ];
    this.levelLab.text = words.filter(Boolean).join(' · ');
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.levelLab, more as { bluegrade: number; bluetype: number });
    this.familyLab.text = familyname || Language.getString('card_no_family');
    this.titleIcon.setData(apid, 1);
  }

  /** Gear, what is carried besides, and passive skills, in one line. */
  private showGoods({ equipInfo, xwInfo, encircleInfo }: OtherPlayerVo): void {
    const { worn = [] } = equipInfo as { worn?: number[] };
    // Each worn id becomes a goods string with a count of 1, such as "7,1" for 7, and goodsList
    // may return several entries, hence the flattening.
    this.gearList.dataProvider = new ArrayCollection(worn.flatMap((tid) => goodsList(`${tid},1`)));
    const relics = Object.entries(xwInfo as Record<string, number>).flatMap(([tid, lv]): LevelGoods[] => {
      const temp = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(tid));
      // An empty list drops the entry: one at level 0 or without a template isn't shown, and
      // neither is any while the table isn't there.
      return temp && lv ? [{ temp, lv }] : [];
    });
    this.relicList.dataProvider = new ArrayCollection(relics);
    const passives = Object.entries(encircleInfo as Record<string, number>);
    this.passiveList.dataProvider = new ArrayCollection(
      passives.map(([sontype, grade]): OtherPassive => ({ sontype: Number(sontype), grade })),
    );
  }

  // What can be done

  private get isOwn(): boolean {
    // A uid may come as a number or as a string, so 12 and "12" have to count as the same player.
    return String(this.record.uid) === String(App.playerVo.uid);
  }

  private get isBlocked(): boolean {
    // Looks only at the list's own keys. A numeric uid is turned into a string key by the
    // language.
    return Object.hasOwn(App.chat.blacklist, this.record.uid);
  }

  private updateButtons(): void {
    // The events and preData may call this before the parts are there.
    if (!this.initFinish) return;
    const { uid } = this.record;
    // The friend button and its label exclude each other, and on the player's own card all four
    // parts are hidden.
    const isFriend = friends.isFriend(uid);
    const { isOwn } = this;
    showPart(this.shieldBtn, !isOwn);
    showPart(this.friendBtn, !isOwn && !isFriend);
    showPart(this.friendLab, !isOwn && isFriend);
    showPart(this.sendBtn, !isOwn && App.ui.hasPopup(PRIVATE_CHAT));
    this.shieldBtn.label = Language.getString(this.isBlocked ? 'chat28' : 'card_block');
  }

  private __friendHandler(): void {
    // Nothing is sent unless both the chapter and the switch let the player through. The button
    // changes later, when FRIEND_LIST_UPDATE arrives.
    if (passes(chapter(StaticData.FRIEND_CH), switchOn(1189, 'public032')))
      befriend(ADD, null, null, this.record.uid);
  }

  private __shieldHandler(): void {
    const { uid, name = '' } = this.record;
    // Decided anew at the tap by the same test that sets the label. Unblocking is sent straight
    // away, blocking goes through askToBlock.
    if (this.isBlocked) ChatMsgProxy.sendRemoveBlackList(uid);
    else askToBlock({ uid, name });
  }

  private __attrHandler(): void {
    // Does nothing until the server has told of the player.
    if (this.player) App.ui.popupByName(null, 'AttrPopui', this.player.attrsInfo);
  }
}

/** What somebody doesn't have isn't mentioned. */
function tell(label: Label, text: (typeof RANKS)[keyof typeof RANKS][1] | 'card_realm', value: number): void {
  // Both 0 and undefined hide the label, so a ranking that the server doesn't mention needs no
  // special case.
  showPart(label, !!value);
  label.text = Language.getString(text, value || 0);
}

/** What the server has told; the rest is as the opener knows it. Whoever has left a family or put off a title has none. */
function known({ basicInfo, updateTime }: OtherPlayerVo): object {
  const { familyname, apid } = basicInfo;
  // Empty values are dropped, so a grade told as 0 doesn't wipe out the 80 that the opener knew.
  // Family and title are the exceptions below.
  const told = Object.fromEntries(Object.entries(basicInfo).filter(([, value]) => value));
  // Once the player's data has arrived, even an empty family name counts and replaces the
  // opener's.
  if (updateTime.player !== undefined) told.familyname = familyname;
  // A title of 0 was told and takes the old one away; undefined was not told and leaves it.
  return apid === undefined ? told : { ...told, apid };
}
