import { recordMarkup } from '#core/chat/bulletins';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { CelebrityMsgProxy } from '../../../events/celebrity/CelebrityMsgProxy.ts';
import { CATCH, type FlyingBagFields, type FlyingOffer } from '../protocol.ts';
import { FlyRedBagInfo, Giver } from './FlyRedBagInfo.ts';
import { FlyRedBagView } from './FlyRedBagView.ts';
import { MarryRedBagMsgProxy } from './MarryRedBagMsgProxy.ts';

type Bags = Record<string, FlyRedBagInfo>;
/** The bag as the last message had it; nothing once it is gone. */
export type Find = () => FlyRedBagInfo | undefined;

/** The red bags that drift over the map, one after the other. Each comes once; the list keeps it as long as it is there. */
export class FlyRedBagManager {
  /** Of celebrities, and of newlyweds, by their ids. */
  newRedBagList: Bags = {};
  redBagList: Bags = {};
  /** What was caught of them, as markup. */
  newNoticeList: string[] = [];
  noticeList: string[] = [];

  private readonly waiting: Find[] = [];
  private view: FlyRedBagView | null = null;

  end(): void {
    this.waiting.length = 0;
    GObj.disposeObject(this.view);
  }

  /** Bags that wait for somebody. */
  get bags(): FlyRedBagInfo[] {
    return [this.newRedBagList, this.redBagList].flatMap((bags) => Object.values(bags));
  }

  // What the server offers

  takeCelebrityBags({ rmd, not }: FlyingOffer): void {
    if (!rmd) return;
    const known = this.newRedBagList;
    this.newRedBagList = bagsOf(rmd, Giver.CELEBRITY);
    for (const id of freshIn(this.newRedBagList, known)) this.addShowList(id);
    this.updateNewNoticeList(not);
    DispatcherManager.dispatch(GEvent.FLY_RED_BAG);
  }

  takeWeddingBags({ rmd, not }: FlyingOffer): void {
    this.updateRedBagList(rmd);
    this.updateNoticeList(not);
    DispatcherManager.dispatch(GEvent.FLY_RED_BAG);
  }

  /** Lets a celebrity's bag fly when its turn comes. */
  addShowList(id: string): void {
    this.fly(() => this.newRedBagList[id]);
  }

  updateNewNoticeList(lines: FlyingOffer['not'] = []): void {
    this.newNoticeList = lines.map(recordMarkup);
  }

  updateRedBagList(rmd: FlyingOffer['rmd']): void {
    if (!rmd) return;
    const known = this.redBagList;
    this.redBagList = bagsOf(rmd, Giver.NEWLYWEDS);
    for (const id of freshIn(this.redBagList, known)) this.fly(() => this.redBagList[id]);
  }

  updateNoticeList(lines: FlyingOffer['not'] = []): void {
    this.noticeList = lines.map(recordMarkup);
  }

  // Catching

  catchBag({ type, redBagId }: FlyRedBagInfo): void {
    if (type === Giver.NEWLYWEDS) MarryRedBagMsgProxy.getRedBag(redBagId);
    else CelebrityMsgProxy.sendRedbag(CATCH, redBagId);
  }

  private fly(find: Find): void {
    this.waiting.push(find);
    this.flyNext();
  }

  private flyNext(): void {
    while (!this.view && this.waiting.length) {
      const find = this.waiting.shift()!;
      const bag = find();
      if (!bag || bag.get) continue;
      this.view = GObj.create(FlyRedBagView);
      this.view.once(GEvent.DISPOSE, () => {
        this.view = null;
        this.flyNext();
      });
      this.view.fly(find);
    }
  }
}

function bagsOf(offered: readonly FlyingBagFields[], type: number): Bags {
  const bags = offered.map((fields) => {
    const bag = Object.assign(new FlyRedBagInfo(), { type });
    ObjectUtil.oto(fields, bag);
    return bag;
  });
  return Object.fromEntries(bags.map((bag) => [bag.redBagId, bag]));
}

const freshIn = (bags: Bags, known: Bags) =>
  Object.keys(bags).filter((id) => !known[id] && bags[id].get !== 1);
