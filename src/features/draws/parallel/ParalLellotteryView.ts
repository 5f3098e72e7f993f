/*
 * Shows the lottery of the gate, with twelve prizes on the ring and the great one as the
 * thirteenth. The number of great prizes left comes from `paralLellotteryVo`, and it decides what
 * the scene offers. The base classes run the draw; this view adds the tip for impatient taps and
 * its own answer when goods are lacking.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import type { Amount } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { TwinLotteryView } from './TwinLotteryView.ts';

/** The place of the great prize. */
const GREAT = 12;

/** A gate between two worlds: the light runs through both of them, and the great prize lies where they meet. */
export class ParalLellotteryView extends TwinLotteryView {
  declare greatGroup: DisplayObject;

  override initEvent(): void {
    super.initEvent();
    for (const button of [this.oneBtn, this.tenBtn])
      button.addEventListener(Events.TOUCH_TAP, ({ target }) => {
        // The buttons stay enabled during a draw, so a tap in that time gets a tip.
        if (target === button && this.flow.isPlay) msgTip(Language.getString('holidayFunny11'));
      });
  }

  /**
   * The count is looked up by the activity's id and then by the id of its last bag, the same two
   * keys under which the world sends it. Without a record or a message yet it is 0.
   */
  protected override get greatLeft(): number {
    const { id = 0, bagList = [] } = this.record ?? {};
    const left = App.funny.paralLellotteryVo.greatAward[`remainCount_${id}`];
    return left?.[bagList.at(-1)?.id ?? 0] ?? 0;
  }

  /** Its scene promises no great prize that others have won. */
  protected override offersOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    return this.greatLeft ? bagList : bagList.slice(0, GREAT);
  }

  /**
   * The offers depend on the count, so the scene is drawn again with it. The count may come before
   * there is a record.
   */
  protected override showLeft(): void {
    super.showLeft();
    if (this.record) this.drawScene(this.record);
  }

  /**
   * A list of twelve bags or fewer has no great prize; its group, its label and its cell on the
   * ring are then hidden together.
   */
  protected override draw(record: FunnyVo): void {
    super.draw(record);
    const hasGreat = record.bagList.length > GREAT;
    showPart(this.greatGroup, hasGreat);
    showPart(this.lastLab, hasGreat);
    this.machine.itemsList[GREAT].visible = hasGreat;
  }

  /**
   * Missing jade leads to the recharge, other goods to a tip with their name, which is empty if no
   * template is found.
   */
  protected override lack({ tid }: Amount): void {
    if (tid === StaticData.TID_JADE_ID) SwitchHelps.openRecharge();
    else msgTip(Language.getString('mount03', TemplateManager.getGoodsTempsById(tid)?.name ?? ''));
  }
}
