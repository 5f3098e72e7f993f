import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { OneTwelfthData } from '#activities/OneTwelfthData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { showPart } from '#widgets/dialogs/showPart';
import { TwelveWheelPage } from './TwelveWheelPage.ts';

const SLOTS = 12;

/** The beasts of the twelve years. The rat, who came first, finds out which of them gives its present next. */
export class OneTwelfthView extends TwelveWheelPage {
  protected readonly event = GEvent.ONE_TWELFTH_UPDATE;

  override initView(): void {
    super.initView();
    showPart(this.helpBtn, App.tavrelSDK.is4399Game());
  }

  override initEvent(): void {
    super.initEvent();
    // Told of a prize that has left the wheel, the player knows that there was no draw.
    this.listen(this.event, () => {
      if (this.wonPlace() === undefined) this.flow.end();
    });
  }

  private get state(): OneTwelfthData {
    return App.funny.oneTwelfthData ?? new OneTwelfthData();
  }

  protected get tip(): [number, number, number, number] {
    const { totalMoney, eachMoney, canGetAward } = this.state;
    return [totalMoney, eachMoney, canGetAward, SLOTS];
  }

  protected fill({ bagList }: FunnyVo): void {
    const prizes = bagList.slice(0, SLOTS).flatMap((bag) => bag.getGoods()[0] ?? []);
    const { packageIDList } = this.state;
    this.machine.prizes = prizes;
    this.machine.gone = prizes.flatMap(({ tid }, place) => (packageIDList[tid] ? place : []));
  }

  protected wonPlace(): number | undefined {
    const { prizes } = this.machine;
    return this.remaining.find((place) => prizes[place].tid === this.state.award);
  }

  protected send(): void {
    FunnyMsgProxy.sendOnetwelfth(this.record?.bagList[0].id ?? 0, 1);
  }
}
