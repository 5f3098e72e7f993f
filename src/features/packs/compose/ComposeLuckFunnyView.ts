/*
 * Shows the ten draws of the cauldron on top of a general page for things that are won once.
 * Opening it asks the server about the first bag of the running record. From the record come the
 * number of draws left, the line of text beside it, and the prizes and gaps of the machine. A tap
 * on the start button leads to `send`, and the server alone picks what is won.
 */
import { moneyText } from '#activities/BagRow';
import { WonOncePage } from '#activities/draws/WonOncePage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { drawsOf, isWon, luck } from './activities.ts';

const SLOTS = 10;

/** Ten things lie around the cauldron. One after the other jumps out of it. */
export class ComposeLuckFunnyView extends WonOncePage {
  protected readonly event = GEvent.COMPOSE_LUCK_UPDATE;
  protected override readonly frame = UIConst.COMPOSE_FUNNY;
  protected override readonly help = HelpType.COMPOSE_LUCK_FUNNY;

  override initData(): void {
    super.initData();
    const [first] = App.funny.running(luck)[0]?.bagList ?? [];
    if (first) FunnyMsgProxy.sendComposeLuck(first.id);
  }

  protected get earned(): { left: number; text: string } {
    const { record } = this;
    if (!record) return { left: 0, text: '' };
    const { money, opened, left } = drawsOf(record);
    if (opened >= SLOTS) return { left, text: Language.getString('compose_funny_4', left) };
    // `p4` lists the total sum that each draw asks for, so the entry at index `opened` belongs to
    // the next one. With 30 recharged and 3 draws open, the next asks for 68, and 38 are missing.
    const next = parseNotation(record.p4, 'numbers')[opened] ?? 0;
    const missing = moneyText(Math.floor(Math.max(next - money, 0)));
    return { left, text: Language.getString('compose_funny_3', missing, left, SLOTS) };
  }

  protected fill({ bagList }: FunnyVo): void {
    const bags = bagList.slice(0, SLOTS);
    this.machine.prizes = bags.flatMap((bag) => bag.getGoods()[0] ?? []);
    // Places are indexes into the first ten bags, the same numbers that the ring in the skin uses.
    this.machine.gone = bags.flatMap((bag, place) => (isWon(bag) ? place : []));
  }

  /** What is won already and still lies there. */
  protected wonPlace(): number | undefined {
    const { bagList = [] } = this.record ?? {};
    return this.remaining.find((place) => isWon(bagList[place]));
  }

  protected send(): void {
    FunnyMsgProxy.sendComposeFunnyLuck(this.record?.bagList[0].id ?? 0);
  }
}
