/*
 * Runs the chat window: it switches tabs, sends what is typed and keeps the buttons around the
 * talk up to date. The current tab index decides through CHANNELS both whether the input is shown
 * and where a line goes. Events about the player's circles can close the open tab, and the frame
 * then falls back to the first one. Other events refresh the horn count, the red bag button and
 * the exclusive button, each by a handler that initData also calls once for the first state.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type TextInput,
  type ToggleButton,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabOpen, type Tab, tabsOf } from '#widgets/base/tabs';
import type { EmoticonPanel } from '#widgets/chat/EmoticonPanel';
import { sayTyped } from '#widgets/chat/sayTyped';
import { showPart } from '#widgets/dialogs/showPart';
import type { ChatSettings } from './ChatSettings.ts';

const RED_BAGS = 'RedBagListFrame';

/** Where a line goes that is written on a tab. On the news nobody answers. */
const CHANNELS: Record<number, number | undefined> = {
  0: Channel.WORLD,
  1: Channel.LOCAL,
  3: Channel.FAMILY,
  4: Channel.APPRENTICE,
  5: Channel.MARRIAGE,
  6: Channel.SECT,
};

/** After which the player may no longer belong to those who talk on a tab. */
const CIRCLE_EVENTS = [
  GEvent.FAMILY_INFO_UPDATE,
  GEvent.APPRENTICE_SHIP_INFO,
  GEvent.CP_CPINFO,
  GEvent.MARTIALT_INFO,
];

/** What stands below the talk: the line to join in, and the tools over it. */
const BELOW = 108;

/** The chat: tabs for the world, the realm, and whoever the player belongs to, and a line to join in. */
export class ChatFrame extends TabFrame {
  declare viewGroup: Group;
  declare inputGroup: DisplayObject;
  declare sendLab: TextInput;
  declare sendBtn: Button;
  declare emoticonBtn: Button;
  declare emoticonGsprite: EmoticonPanel;
  declare redEnvelopesBtn: Button;
  declare exclusiveBtn: Button;
  declare hornLab: Label;
  declare installBtn: ToggleButton;
  declare chatSettings: ChatSettings;
  declare taleBtn: ToggleButton;
  declare localBtn: ToggleButton;
  declare familyBtn: ToggleButton | undefined;
  declare apprenticeBtn: ToggleButton | undefined;
  declare marryBtn: ToggleButton | undefined;
  declare sectBtn: ToggleButton | undefined;
  /**
   * Set whenever a tab is shown and undefined until then. The emoticon panel gets it together with
   * the tab buttons.
   */
  private selectedBtn: ToggleButton | undefined;

  override initEvent(): void {
    super.initEvent();
    // The callback looks up the channel at the time of sending, so a line goes to the tab that is
    // open then, not to the one where typing began.
    sayTyped(this, (text) => this.say(text));
    this.redEnvelopesBtn.addEventListener(
      Events.TOUCH_TAP,
      () => App.ui.popupByName(this.id, RED_BAGS),
      this,
    );
    this.exclusiveBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openExclusiveframe(), this);
    this.installBtn.addEventListener(Events.CHANGE, this.__installHandler, this);
    // Going back to the text field puts the emoticons away.
    this.sendLab.addEventListener(Events.FOCUS_IN, () => this.emoticonGsprite.hide());
    // Leaving a family, for example, may close the tab that is being read, so the open tab is
    // checked again after each of these.
    this.listen(CIRCLE_EVENTS, this.leaveClosed);
    this.listen(GEvent.CHAT_HORN, this.__chatHornHandler);
    this.listen([GEvent.RED_BAG_UPDATE, GEvent.RED_BAG_COUNT_UPDATE], this.updateRedHandler);
    this.listen([GEvent.GOODS_UPDATE, GEvent.EXCLUSIVE_INFO_UPDATE], this.__exclusiveHandler);
  }

  override initData(): void {
    // The buttons are handed over through a function, so selectedBtn and the optional buttons are
    // read when it is called. A plain object would keep the values of this moment, when no tab may
    // have been shown yet.
    this.emoticonGsprite.joinTo(this.emoticonBtn, () => {
      const { selectedBtn, taleBtn, localBtn, familyBtn, marryBtn, apprenticeBtn, sectBtn } = this;
      return { selectedBtn, taleBtn, localBtn, familyBtn, marryBtn, apprenticeBtn, sectBtn };
    });
    // The settings start hidden and then follow the state of installBtn.
    showPart(this.chatSettings, false);
    this.updateRedHandler();
    this.__exclusiveHandler();
    this.__chatHornHandler();
    super.initData();
  }

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    // The tab names its button as a string. The cast to 'taleBtn' merely satisfies the type
    // checker; the field that is read is the one the tab names, and it may be undefined.
    this.selectedBtn = this[tab.button as 'taleBtn'];
    // Compared with undefined instead of tested for truth, so that a channel numbered 0 would
    // still count. Index 2 has no entry: its input is hidden and the talk reaches down to 0, while
    // on index 0 it stops at 108.
    const speaks = CHANNELS[tab.index] !== undefined;
    showPart(this.inputGroup, speaks);
    this.viewGroup.bottom = speaks ? BELOW : 0;
    this.emoticonGsprite.hide();
  }

  /** Where nobody would hear the player any more, the world does. */
  private leaveClosed(): void {
    const tab = tabsOf(this.id).find(({ index }) => index === this.tabIndex);
    // An index without a tab is left alone, and so is a tab that is still open. Index 0 is the
    // fallback for everyone else.
    if (tab && !isTabOpen(this.id, tab)) this.showTab(0);
  }

  private say(text: string): void {
    const channel = CHANNELS[this.tabIndex];
    // A tab without a channel drops the text silently, even if something calls this while the
    // input is hidden.
    if (channel !== undefined) ChatMsgProxy.sendChatMsg(channel, text);
  }

  private __installHandler(): void {
    showPart(this.chatSettings, this.installBtn.selected);
  }

  /** Lit while there is a red bag that the player can open. */
  private updateRedHandler(): void {
    // Whether the button is there depends on the popup being known; whether it has a dot depends
    // on a closed bag. The two are set apart from each other.
    showPart(this.redEnvelopesBtn, App.ui.hasPopup(RED_BAGS));
    showDot(this.redEnvelopesBtn, !!App.chat.redbagInfo.closedBag);
  }

  private __exclusiveHandler(): void {
    const has = App.uiset.isRegistered(UIConst.EXCLUSIVE);
    showPart(this.exclusiveBtn, has);
    // The check for the dot is skipped while the exclusive part isn't registered, and the dot is
    // then cleared.
    showDot(this.exclusiveBtn, has && RedPointUtils.checkExclusiveRed());
  }

  private __chatHornHandler(): void {
    this.hornLab.text = Language.getString('chat_horns', App.chat.horn);
  }
}
