import { complete } from '#boot/base/viewHooks';
import { App } from '#core/App';
import { Channel, NEWS } from '#core/chat/channels';
import { ObjectUtil } from '#core/ObjectUtil';
import type { ChatVO } from '#core/player/ChatVO';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { type Group, type Label, now } from '#engine';
import { SceneType } from '#scene/SceneType';
import { BaseUI } from '#widgets/base/BaseUI';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { TopToolsBar } from '../top/TopToolsBar.ts';

/** Between the columns of the road, or below the grid. */
const PLACES = {
  between: { width: 322, horizontalCenter: 5 },
  below: { width: 390, horizontalCenter: -38 },
};
const SYSTEM_ROUNDS = 3;
/** While nothing else waits, a bulletin comes once more. */
const LONELY_ROUNDS = 2;
/** Milliseconds. */
const MOMENT = 200;
/** Seconds after which news are old. */
const STALE = 60;

/**
 * News that pass at the top of the road, one after the other; what the server has to say itself comes first. Other maps
 * have panels of their own there, so the line of the chat tells the news.
 */
export class TopBulletinBar extends BaseUI {
  static readonly MAX_COUNT = 10;

  declare contentGroup: Group;
  declare msgTxt: Label;
  private readonly msgDataList: ChatVO[] = [];
  private readonly sysDataList: ChatVO[] = [];
  private playing = false;
  private maxPlayCount = 0;
  private waitsUntil = 0;
  private playCount = 0;
  /** When what passes now was said, and whether the player has left the road since then. */
  private saidAt = 0;
  private wasElsewhere = false;

  static get instance(): TopBulletinBar {
    return instanceOf(TopBulletinBar);
  }

  constructor() {
    super('TopBulletinBar');
    this.touchEnabled = this.touchChildren = false;
  }

  /** Whether a line passes here now. */
  static tells({ op }: ChatVO): boolean {
    return NEWS.includes(op) && !isElsewhere();
  }

  show(): void {
    if (this.parent || StaticData.BANSHU) return;
    App.layer.addToLayer(this, LayerManager.UI);
  }

  /** Something else passes here at this moment. */
  giveWay(): void {
    this.waitsUntil = now() + MOMENT;
  }

  hide(): void {
    this.removeFromParent();
  }

  /** It is always needed again. */
  override dispose(): void {
    this.hide();
  }

  /** The game itself ends. */
  end(): void {
    this.unregister();
    super.dispose();
  }

  /** Takes what is news, of all that is said. */
  __chatDataUpdateHandler(line: ChatVO): void {
    if (!TopBulletinBar.tells(line)) return;
    const isSystem = line.op === Channel.NOTICE;
    // What happened before the player came stands in the chat.
    if (isStale(line.rtime)) return;
    const waiting = isSystem ? this.sysDataList : this.msgDataList;
    if (waiting.length >= TopBulletinBar.MAX_COUNT) App.chat.addChatVoToPools(waiting.shift() as ChatVO);
    // The line itself belongs to the chat.
    const copy = App.chat.getOneChatVo();
    ObjectUtil.oto(line, copy);
    waiting.push(copy);
    this.playNext();
  }

  private playNext(): void {
    if (this.playing) return;
    const isSystem = this.sysDataList.length > 0;
    const line = this.sysDataList.shift() ?? this.msgDataList.shift();
    if (!line) {
      this.hide();
      return;
    }
    complete(this);
    this.playing = true;
    this.playCount = 0;
    this.saidAt = line.rtime;
    this.maxPlayCount = isSystem ? SYSTEM_ROUNDS : this.msgDataList.length ? 1 : LONELY_ROUNDS;
    this.show();
    this.place();
    HtmlUtil.html2flow(this.msgTxt, App.chat.getFormatBulletinString(line));
    App.chat.addChatVoToPools(line);
    this.layoutNow();
    this.msgTxt.x = this.contentGroup.width;
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  /** The bars around it may fold and unfold meanwhile. */
  private place(): void {
    const { lowerEdge, displayState } = TopToolsBar.instance;
    const { width, horizontalCenter } = displayState ? PLACES.below : PLACES.between;
    if (this.y !== lowerEdge) this.y = lowerEdge;
    if (this.width !== width) Object.assign(this, { width, horizontalCenter });
  }

  private __enterFrameHandler(): void {
    // News of a world that the player doesn't know yet would break into a story.
    const isTold = !App.layer.toolsLayer.visible || App.scene.sceneType === SceneType.FIRST_RUN;
    const { isFighting, isTelling, isHeld, isSearching } = App.announcements;
    const isOther = isFighting || isTelling || isHeld || isSearching || now() <= this.waitsUntil;
    const isFree = !isTold && !isOther && !isElsewhere();
    if (this.visible !== isFree) this.visible = isFree;
    this.wasElsewhere ||= isElsewhere();
    if (!isFree) return;
    const isOver = this.wasElsewhere && this.dropStale();
    this.wasElsewhere = false;
    this.place();
    if (isOver || this.msgTxt.x <= -this.msgTxt.width) {
      this.playCount++;
      if (isOver || this.playCount >= this.maxPlayCount) {
        this.unregister();
        this.playing = false;
        this.playNext();
        return;
      }
      this.msgTxt.x = this.contentGroup.width;
    }
    this.msgTxt.x -= App.enterFrame.steps;
  }

  /** After a long fight elsewhere what has waited here is no news any more. Answers whether that holds for what passes now. */
  private dropStale(): boolean {
    for (const waiting of [this.sysDataList, this.msgDataList])
      while (waiting.length && isStale(waiting[0].rtime)) App.chat.addChatVoToPools(waiting.shift()!);
    return isStale(this.saidAt);
  }

  private unregister(): void {
    App.enterFrame.unRegisteEnterFrame(this.__enterFrameHandler, this);
  }
}

const isStale = (rtime: number) => rtime > 0 && App.clock.serverSecond - rtime > STALE;
const isElsewhere = () => !!App.scene.scene && !App.player.isShowMap();
