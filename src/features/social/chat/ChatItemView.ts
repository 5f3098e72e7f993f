/*
 * Draws one line of the chat with its time, marks and buttons, and opens what it shows. The
 * inherited TalkLine does the common part; dataChanged adds what depends on the speaker and on
 * whether the player is a game master. Lines of the house have no real speaker, so the buttons to
 * seal or block are hidden on them. The tap handlers read the data of the row when they run, since
 * the row may have been given another line by then.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { describeShow, type ItemShow } from '#core/chat/ItemShow';
import type { ChatVO } from '#core/player/ChatVO';
import { DateUtil } from '#core/text/DateUtil';
import { markup } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Group, type Label } from '#engine';
import { askToBlock } from '#widgets/chat/askToBlock';
import { TalkLine } from '#widgets/chat/TalkLine';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { openShow } from './openShow.ts';
import { SmallIconItem } from './SmallIconItem.ts';

const MOST_MARKS = 10;

/** A line that somebody has said. A tap on a shown piece opens it. */
export class ChatItemView extends TalkLine {
  declare gmImg: DisplayObject;
  declare titleImg: AppellIcon;
  declare timeLab: Label;
  declare iconGroup: Group;
  declare sealBtn: Button;
  declare shieldImg: DisplayObject;
  private readonly icons: SmallIconItem[] = [];

  override initEvent(): void {
    super.initEvent();
    this.sealBtn.addEventListener(Events.TOUCH_TAP, this.__sealHandler, this);
    // A row without data ignores the tap.
    this.shieldImg.addEventListener(Events.TOUCH_TAP, () => this.data && askToBlock(this.data), this);
    this.textLab.addEventListener(Events.LINK, () => this.data && openShow(this.data), this);
  }

  override dataChanged(): void {
    const { data: line } = this;
    if (!this.initFinish || !line) return;
    const { isGM } = App.playerVo;
    // A missing uid and the string '0' both mean that no player has spoken.
    const isHouse = !line.uid || line.uid === '0';
    // Set back to undefined for a player's line, because a row that showed the house before would
    // otherwise keep that skin.
    this.skinState = isHouse ? 'house' : undefined;
    super.dataChanged();
    // What few have said stays for days.
    this.timeLab.text = line.rtime ? DateUtil.getTimeDesc(line.rtime).trim() : '';
    // The sign for game masters depends on urt of the speaker, with 1 and 2 both counting, and not
    // on isGM, which is about the player who reads.
    showPart(this.gmImg, !isHouse && (line.urt === 1 || line.urt === 2));
    showPart(this.titleImg, line.apid > 0);
    this.titleImg.setData(line.apid, 1);
    // The icons array is kept by the row and passed in each time, with at most MOST_MARKS as the
    // limit.
    SmallIconItem.updateIconList(line, this.iconGroup, this.icons, false, MOST_MARKS);
    // Made-up players have no account to ban.
    showPart(this.sealBtn, isGM && !isHouse && !this.isOwn && !!line.openid);
    // Game masters get no button to block; theirs is the one to seal.
    showPart(this.shieldImg, !isHouse && !this.isOwn && !isGM);
  }

  /** A piece that somebody shows can be tapped. */
  protected override textOf(line: ChatVO): string {
    // Lines without a piece take their text from the common formatter; the rest is for shown
    // pieces.
    if (!line.item) return App.chat.getFormatBulletinString(line);
    const piece = describeShow(line.item as ItemShow);
    // This link is what the LINK listener on textLab answers to. The markup goes in as markup() so
    // that it is told apart from plain text.
    return Language.getString('chat_shows', markup(`<a href="event:item"><u>${piece}</u></a>`));
  }

  private __sealHandler(): void {
    // Taken before the question opens, so the answer concerns the player who was asked about, even
    // if the row shows another line meanwhile.
    const { uid = 0, openid = '', name = '' } = this.data ?? {};
    Alert.show2({
      text: Language.getString('chat19', name),
      confirmCall: () => {
        // Without data the defaults 0 and '' apply and nothing is sent. A uid that isn't a number
        // becomes NaN, which also fails the comparison.
        if (Number(uid) > 0 && openid) ChatMsgProxy.sendSealPlayer(uid, openid);
      },
    });
  }
}
