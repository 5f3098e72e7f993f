/*
 * Fills the settings panel with the player's name, character, family and switches, and turns taps
 * into requests to the server. Name, cost and family are written by initData and again on events,
 * so they follow the game's own records and not the tap. The effect level goes the other way: it
 * is applied to App.setCache at once and sent afterwards. App.setCache also holds the time of the
 * last change, which is why the wait between two changes outlasts the panel. selectIndex mirrors
 * the accepted level and tells a real choice from an echo of it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { whenConnected } from '#core/net/whenConnected';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import {
  type Button,
  type CheckBox,
  type EngineEvent,
  Events,
  type Label,
  now,
  type TextInput,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { emblemBox, liveBoxes } from '../liveBoxes.ts';
import type { PlayerHead } from './PlayerHead.ts';
import { PowerSaver } from './PowerSaver.ts';
import { SettingsMsgProxy } from './SettingsMsgProxy.ts';

/** Milliseconds between two changes of the effect level. */
const COOL_DOWN = 5000;

/**
 * The position is the button's index in btnGroup and the value is the level: index 1 is level 2,
 * and a level minus one leads back to its index.
 */
const LEVELS = [1, 2, 3] as const;

const goods = neighbour('goods', {
  getGoodsCountByGoodsId: (_tid: number): number => 0,
  showGoodsDetailsTid: (_tid: number): void => {},
});
const family = neighbour('family', { info: { isJoin: false, name: '' } });

/** Name, character and switches: the content of the settings. */
export class ReNameFrame extends BaseUI {
  declare headItem: PlayerHead;
  declare lookBtn: Button;
  declare nameInput: TextInput;
  declare renameBtn: Button;
  declare renameIcon: ImageIcon;
  declare renameCarQty: Label;
  declare familyNameLab: Label;
  declare maleCheckBtn: CheckBox;
  declare femaleCheckBtn: CheckBox;
  /** A man's head, a woman's, and the line's caption. */
  declare sexImg_1: ImageIcon;
  declare sexImg_2: ImageIcon;
  declare sexImg_3: Label;
  declare skillBtn: CheckBox;
  declare notDoBtn: CheckBox;
  declare teamCheckBtn: CheckBox;
  declare lowBtn: ToggleButton;
  declare middleBtn: ToggleButton;
  declare hideBtn: ToggleButton;
  declare largeBtn: CheckBox;
  declare smallBtn: CheckBox;
  declare bulletinBtn: Button;
  declare newsBtn: Button;
  /** For players with a mark that they may want to hide. */
  declare marksBtn: Button;

  /** The effect level. */
  readonly btnGroup = new ToggleButtonGroup();
  /** The index last accepted. */
  selectIndex = App.setCache.shield - 1;
  /** Rename cards that the player holds, and what a name costs without one. */
  renameCarQtyInt = 0;
  goldQtyConfig = 0;
  /** What a new name is paid with. A tap on its icon tells more of it. */
  goodsTid = 0;

  /** Seconds until the effect level may be changed again. */
  get countDownNum(): number {
    // Rounded up, so it reaches 0 only when the whole wait is over: 1200 ms after a change 3800 ms
    // are left, which gives 4. The changeTime of minus infinity that SetCache starts with gives 0,
    // so the first change is free.
    return Math.max(0, Math.ceil((App.setCache.changeTime + COOL_DOWN - now()) / 1000));
  }

  override initView(): void {
    // The order of adding fixes the indexes 0, 1 and 2 that LEVELS and selectIndex count on.
    for (const button of [this.lowBtn, this.middleBtn, this.hideBtn]) this.btnGroup.addToggleButton(button);
    this.btnGroup.selectedIndex = this.selectIndex;
    this.sexImg_1.source = IconManager.getgameIcon(StaticData.SEX_BOY, 1);
    this.sexImg_2.source = IconManager.getgameIcon(StaticData.SEX_GIRL, 1);
    if (!ComConst.IS_WX_AUDIT) return;
    const { sexImg_1, sexImg_2, sexImg_3, maleCheckBtn, femaleCheckBtn } = this;
    for (const part of [sexImg_1, sexImg_2, sexImg_3, maleCheckBtn, femaleCheckBtn]) part.removeFromParent();
  }

  override initEvent(): void {
    const openLooks = () => App.ui.open('PersonalFrame');
    this.headItem.addEventListener(Events.TOUCH_TAP, openLooks);
    this.lookBtn.addEventListener(Events.TOUCH_TAP, openLooks);
    // goodsTid is read at the tap and not here, because showCost switches it between card and
    // jade.
    this.renameIcon.addEventListener(Events.TOUCH_TAP, () => goods.showGoodsDetailsTid(this.goodsTid));
    this.renameBtn.addEventListener(Events.TOUCH_TAP, this.__renameHandler, this);
    this.bulletinBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(null, 'BulletinFrame'));
    this.newsBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popupByName(null, 'AnnouncePopui'));
    this.marksBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('HeadImageFrame'));
    this.btnGroup.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.btnGroup.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.showCost);
    this.listen(GEvent.RENAME_RES_UI, this.showName);
    this.listen(GEvent.NICK_NAME_CHANGE, this.showName);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.showFamily);
    this.listen(GEvent.SETTING_SHIELD, this.__shieldHandler);
    this.followSwitches();
    dots(this, {
      on: this.lookBtn,
      rule: anyRed(
        'checkHeadRp',
        'checkHeadFrameEnter',
        ['checkUniqueRedPoint', 78],
        ['checkUniqueRedPoint', 249],
      ),
      events: [GEvent.GOODS_UPDATE, GEvent.UPDATEHEAD_INFO],
    });
  }

  override initData(): void {
    this.showName();
    this.showCost();
    this.showFamily();
    showPart(this.marksBtn, App.playerVo.topCou > 0);
  }

  override dispose(): void {
    if (this.destory) return;
    this.btnGroup.dispose();
    super.dispose();
  }

  /**
   * Ties each box to a value of the game through isOn and to a request through choose. The tick
   * follows the value, so a switch that the server stores changes only when its answer has come
   * in.
   */
  private followSwitches(): void {
    const { player } = App;
    const events = [GEvent.CHAT_FILTER_CHANGE, GEvent.PLAYER_MODEL_CHANGE];
    const sexBox = (box: CheckBox, sex: number) => ({
      box,
      isOn: () => App.playerVo.sex === sex,
      // Unticking sends nothing: a character is left only by choosing the other one.
      choose: (on: boolean) => on && SettingsMsgProxy.changeSex(sex),
    });
    liveBoxes(this, events, [
      sexBox(this.maleCheckBtn, StaticData.SEX_BOY),
      sexBox(this.femaleCheckBtn, StaticData.SEX_GIRL),
      {
        box: this.skillBtn,
        isOn: () => player.isAuto,
        choose: (on) => SettingsMsgProxy.store({ ult: on ? 1 : 0 }),
      },
      {
        box: this.notDoBtn,
        isOn: () => player.powerSaving,
        choose: (on) => PowerSaver.instance.choose(on),
      },
      {
        box: this.teamCheckBtn,
        // The box asks the opposite of what is stored. Ticked means that isTeam is false, and
        // unticking it sends auto_agree 1.
        isOn: () => !player.isTeam,
        choose: (on) => SettingsMsgProxy.store({ auto_agree: on ? 0 : 1 }),
      },
      emblemBox(this.largeBtn, 1),
      emblemBox(this.smallBtn, 2),
    ]);
  }

  private showFamily(): void {
    const { isJoin, name } = family.info;
    this.familyNameLab.text = Language.getString('family03', isJoin ? name : Language.getString('rename3'));
  }

  // The name

  /** Also after a refusal: the old name stays. */
  private showName(): void {
    this.nameInput.text = App.playerVo.name;
  }

  private showCost(): void {
    const price = TemplateManager.getConfigValue(ConfigConst.CHANGE_NAME_CON).split(ComConst.SPL1);
    this.renameCarQtyInt = goods.getGoodsCountByGoodsId(StaticData.TID_RENAME_CARD);
    // Only a value of exactly two parts sets the price, taken from the second: "200" there gives
    // 200, and text that is no number gives 0. With any other count of parts the former price
    // stays.
    if (price.length === 2) this.goldQtyConfig = Math.trunc(Number(price[1])) || 0;
    const byCard = this.renameCarQtyInt > 0;
    this.goodsTid = byCard ? StaticData.TID_RENAME_CARD : StaticData.TID_JADE_ID;
    this.renameIcon.source = byCard ? 'game_json.icon_changename_png' : 'game_json.icon_jade_png';
    this.renameCarQty.text = `×${byCard ? this.renameCarQtyInt : this.goldQtyConfig}`;
  }

  /**
   * Spaces at the ends don't count. An empty name brings a notice, while the present name does
   * nothing at all. The request goes through sendOnce with RENAME_RES_UI, the same event on which
   * showName writes the valid name back, so a second tap before the answer sends nothing.
   */
  private __renameHandler(): void {
    const name = this.nameInput.text.trim();
    if (!name) msgTip(Language.getString('rename107'));
    else if (name !== App.playerVo.name && this.canRename())
      sendOnce(this, () => SettingsMsgProxy.rename(name), GEvent.RENAME_RES_UI);
  }

  /**
   * Jade is looked at only when no card is held, as a card pays for the name by itself.
   */
  private canRename(): boolean {
    return this.renameCarQtyInt > 0 || canPay({ tid: StaticData.TID_JADE_ID, count: this.goldQtyConfig });
  }

  // The effect level

  private __changingHandler(event: EngineEvent<number>): void {
    // Runs before the group takes the new button. Cancelling here keeps the old one selected and
    // __changeHandler out of it, so a refused tap doesn't start the wait anew.
    if (!this.countDownNum) return;
    event.preventDefault();
    msgTip(Language.getString('moncamp16'));
  }

  private __changeHandler(): void {
    const index = this.btnGroup.selectedIndex;
    // An index equal to selectIndex is a level already in force, such as one set by
    // __shieldHandler. Going on would send it again and restart the wait.
    if (index === this.selectIndex || index < 0) return;
    this.selectIndex = index;
    const level = LEVELS[index];
    App.setCache.changeTime = now();
    // Must be set before settingChange, which dispatches SETTING_SHIELD: __shieldHandler then
    // reads shield, and the old level would put the button back.
    App.setCache.shield = level;
    App.setCache.settingChange(level);
    // The player has been told already.
    whenConnected(() => SettingsMsgProxy.store({ disable_effect: level }));
    msgTip(Language.getString('gameset24', Language.getString(`game_set_${level}`)));
  }

  /** Another device of the player may have changed it. */
  private __shieldHandler(): void {
    // Moved before the group, so that a change event raised by the next line would find both
    // indexes equal and end there. Level 3 gives index 2.
    this.selectIndex = App.setCache.shield - 1;
    this.btnGroup.selectedIndex = this.selectIndex;
  }
}
