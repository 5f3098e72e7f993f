import { App } from '#core/App';
import { Channel } from '#core/chat/channels';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { freeRolls } from '#core/seededRandom';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { clock } from '#engine';

const MINUTE = 60_000;
/** The kinds of bulletins, each with its texts. The last one is for days with packs. */
const KINDS = [['fake1_1', 'fake1_2', 'fake1_3', 'fake1_4'], ['fake2'], ['fake3'], ['fake5']] as const;

const activities = neighbour('funny' as string, { packstList: [] as readonly { isExist: boolean }[] });

const luck = freeRolls();
const isNew = () => App.playerVo.grade < MaxLevel.FAKE_BULLETIN_LEVEL;

/**
 * Now and then new players hear some gossip about people who don't exist. It is never about luck or about what somebody
 * has bought: what others seem to win or pay must not lead anybody to do the same.
 */
export class FakeBulletinManager {
  private waiting: number | undefined;

  static get instance(): FakeBulletinManager {
    return instanceOf(FakeBulletinManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.LEVEL_CHANGE, this.__levelHandler, this);
    this.wait();
  }

  end(): void {
    clock.clearTimeout(this.waiting);
    DispatcherManager.removeListener(GEvent.LEVEL_CHANGE, this.__levelHandler, this);
  }

  private __levelHandler(): void {
    if (!isNew()) this.end();
  }

  private wait(): void {
    if (isNew()) this.waiting = clock.setTimeout(() => this.tell(), (3 + luck.index(3)) * MINUTE);
  }

  private tell(): void {
    const hasPacks = activities.packstList.some(({ isExist }) => isExist);
    const texts = KINDS[luck.index(hasPacks ? KINDS.length : KINDS.length - 1)];
    const line = Object.assign(App.chat.getOneChatVo(), {
      op: Channel.BULLETIN,
      name: StringUtil.randomName(),
      text: Language.getString(texts[luck.index(texts.length)]),
      rtime: App.clock.serverSecond,
    });
    App.chat.addOneChatVo(line);
    DispatcherManager.dispatch(GEvent.CHAT_UPDATE, line);
    this.wait();
  }
}
