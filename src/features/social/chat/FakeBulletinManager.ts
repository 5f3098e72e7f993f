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
import type { TextKey } from '#core/text/TextTable';
import { clock } from '#engine';

const MINUTE = 60_000;
/** The kinds of bulletins, each with its texts. The last one is for days with packs. */
const KINDS: readonly TextKey[][] = [
  ['fake1_1', 'fake1_2', 'fake1_3', 'fake1_4', 'gossip_1', 'gossip_2'],
  ['fake2', 'gossip_3', 'gossip_4', 'gossip_5', 'gossip_6', 'gossip_7'],
  ['fake3', 'gossip_8', 'gossip_9', 'gossip_10', 'gossip_11', 'gossip_12'],
  ['fake5'],
];

const activities = neighbour('funny' as string, { packstList: [] as readonly { isExist: boolean }[] });

const luck = freeRolls();
const isNew = () => App.playerVo.grade < MaxLevel.FAKE_BULLETIN_LEVEL;

/**
 * Now and then new players hear some gossip about people who don't exist. It is never about luck or about what somebody
 * has bought: what others seem to win or pay must not lead anybody to do the same.
 */
export class FakeBulletinManager {
  private waiting: number | undefined;
  /** Nobody laughs twice: each waits until all were told. */
  private readonly told = new Set<TextKey>();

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
    const kinds = hasPacks ? KINDS : KINDS.slice(0, -1);
    const key = this.choose(kinds[luck.index(kinds.length)]) ?? this.choose(kinds.flat()) ?? this.beginAnew();
    const line = Object.assign(App.chat.getOneChatVo(), {
      op: Channel.BULLETIN,
      name: StringUtil.randomName(),
      text: Language.getString(key),
      rtime: App.clock.serverSecond,
    });
    App.chat.addOneChatVo(line);
    DispatcherManager.dispatch(GEvent.CHAT_UPDATE, line);
    this.wait();
  }

  private choose(texts: readonly TextKey[]): TextKey | undefined {
    const fresh = texts.filter((key) => !this.told.has(key));
    const key = fresh[luck.index(fresh.length)];
    if (key) this.told.add(key);
    return key;
  }

  private beginAnew(): TextKey {
    this.told.clear();
    return this.choose(KINDS[0])!;
  }
}
