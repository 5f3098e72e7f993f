/*
 * Lists the towers with their counts from App.campaign and builds the list anew whenever those
 * data change. The scene above it shows the sum of cleared floors and the beast from the top floor
 * of the first tower in the list.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { TowerEntry } from '../hub/towers.ts';
import { AnimalTowerAwards } from './AnimalTowerAwards.ts';
import { isListed } from './offers.ts';

/** A tower with what the player did there today. The last row has an index of -1 and nothing else. */
export interface TowerRow extends TowerEntry {
  mc1: number;
  mc2: number;
  mcb1: number;
}

/** All towers of the beasts. */
export class AnimalsTowerFrame extends BaseUI {
  declare itemList: List;

  override initEvent(): void {
    this.listen(GEvent.UPDATE_ANIMAL_DATAS, this.updateList);
    this.listen(GEvent.UPDATE_ANIMAL_MOP_REWARD, () =>
      App.ui.pop(UIConst.CAMPAIGN, 'AnimalTowerAwards', new AnimalTowerAwards()),
    );
  }

  override initData(): void {
    this.updateList();
  }

  private updateList(): void {
    const { animalSceneList, animalDatas, animalBossDict, maxLevel, sortAt } = App.campaign;
    // The counts lie flat under keys such as cg_3 for tower 3; a missing one is 0.
    const count = (name: string, tower: number) => Number(animalDatas[`${name}_${tower}`]) || 0;
    const towers = animalSceneList.flatMap(({ con = 0, conval = 0 }, index): TowerRow[] => {
      const tower = index + 1;
      // Towers left out don't shift the others: index stays the place in animalSceneList.
      if (!isListed(tower)) return [];
      const [passCount, mc1, mc2, mcb1] = ['cg', 'mc', 'mc2', 'mcb1'].map((name) => count(name, tower));
      return [{ index, passCount, mc1, mc2, mcb1, con, conval }];
    });
    towers.sort(sortAt);
    // The extra row is added after sorting, so it stays last.
    this.itemList.dataProvider = new ArrayCollection<Partial<TowerRow>>([...towers, { index: -1 }]);
    // Taken from the sorted list, so it is the tower on top; an empty list falls back to tower 1.
    const first = (towers[0]?.index ?? 0) + 1;
    setScene(this, {
      name: Language.getString('tower_title'),
      note: Language.getString('tower_cleared'),
      value: towers.reduce((sum, { passCount }) => sum + passCount, 0),
      beast: String(animalBossDict[first]?.[maxLevel(first)]?.res ?? ''),
    });
  }
}
