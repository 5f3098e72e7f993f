/*
 * Splits the bags of the mascot record into large eggs and small ones and fills the two lists of
 * the page. Small eggs are grouped into one array per stage, and each array becomes a row of
 * stageList. The stage reached is kept in actData.p1, which the renderers of both lists read to
 * decide whether they show.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { HelpType } from '#core/tables/HelpType';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { isEgg, stageOf } from './activities.ts';

/** Small eggs to break, stage by stage, and a large one each in which a mascot waits. */
export class MascotView extends ActivityPage {
  declare eggList: List;
  declare stageList: List;
  declare helpBtn: Button;
  private readonly eggs = new ArrayCollection<FunnyBagData>();
  private readonly stages = new ArrayCollection<readonly FunnyBagData[]>();

  override initView(): void {
    super.initView();
    this.eggList.dataProvider = this.eggs;
    this.stageList.dataProvider = this.stages;
  }

  override initEvent(): void {
    super.initEvent();
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, HelpDescFrame, null, HelpType.MASCOT_DESC),
    );
  }

  protected override draw(record: FunnyVo): void {
    record.actData ??= {};
    const eggs = record.bagList.filter(isEgg);
    // The last hatched egg in the list wins, so the eggs have to come in rising order of stage.
    // This runs before the lists are filled, as their items read p1 while drawing.
    for (const egg of eggs) if (egg.status === BagStatus.DONE) record.actData.p1 = stageOf(egg);
    const packs = record.bagList.filter((bag) => !isEgg(bag));
    // Bags of stages 1, 1, 2 and 2 give [1, 2] and so two rows. Without the comparison, 10 would
    // sort before 2.
    const stages = [...new Set(packs.map(stageOf))].sort((one, other) => one - other);
    this.eggs.replaceAll(eggs);
    this.stages.replaceAll(stages.map((stage) => packs.filter((bag) => stageOf(bag) === stage)));
  }
}
