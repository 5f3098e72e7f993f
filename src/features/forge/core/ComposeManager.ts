import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { ComposeTemp } from '#core/tables/templates';

const COMPOSE = 1;
const RESOLVE = 2;
const EQUIPMENT = 2;
/** From a slot of the gear to that of the god suit. */
const TO_COLOUR = 10;

/** The materials of a recipe: what making takes, or taking apart gives. */
export function materialsOf(recipe: ComposeTemp): Amount[] {
  const fields = recipe as unknown as Record<string, number | undefined>;
  const places = Array.from({ length: MaxLevel.COMP_MATE_COUNT }, (_, index) => index + 1);
  return amountsOf(
    places.map((place) => ({ tid: fields[`mat${place}`] ?? 0, count: fields[`ct${place}`] ?? 0 })),
  );
}

/** What the forge asks for a recipe beside the materials. */
export function feeOf({ gold = 0, p = 0 }: ComposeTemp): Amount[] {
  return amountsOf([
    { tid: StaticData.TID_GOLD_ID, count: gold },
    { tid: StaticData.TID_POINT_ID, count: p },
  ]);
}

/** The recipes by which goods are made and taken apart, and what the player has chosen to take apart. */
export class ComposeManager {
  /** What the ticked equipment will give. */
  equipResolveList: Record<string, number> = {};
  /** How many pieces are ticked, by their recipe. */
  equipResolveIdList: Record<string, number> = {};
  private sorted: ComposeTemp[] | undefined;

  /** All recipes of a kind: 1 to make something, 2 to take it apart. */
  getComposeByType(kind: number): ComposeTemp[] {
    return this.recipes.filter(({ mtype }) => mtype === kind);
  }

  /** The recipes for taking apart, by what they are for. */
  get getResolveDicByResolveType(): Record<string, ComposeTemp[]> {
    const dictionary: Record<string, ComposeTemp[]> = {};
    for (const recipe of this.getComposeByType(RESOLVE)) {
      dictionary[recipe.p1] ??= [];
      dictionary[recipe.p1].push(recipe);
    }
    return dictionary;
  }

  /** The recipes that turn goods into something better. */
  getComposeByMat(tid: number): ComposeTemp[] {
    return this.getComposeByType(COMPOSE).filter(({ mat1 }) => mat1 === tid);
  }

  /** The recipe by which the first piece for a slot is made. */
  getTidByEquipSubType(slot: number): number {
    return this.getTidByColorEquipSubType(slot + TO_COLOUR);
  }

  getTidByColorEquipSubType(slot: number): number {
    return this.firstFor(slot)?.tid ?? 0;
  }

  /** The recipe that takes goods as a material. */
  getTemplatesByMatId(tid: number): ComposeTemp | undefined {
    return this.getComposeByMat(tid)[0];
  }

  /** The piece that a slot of a companion begins with. */
  getTidByImmEquipSubType(slot: number): number {
    return this.firstFor(slot)?.nmat ?? 0;
  }

  getTemplatesByNmatId(tid: number): ComposeTemp | undefined {
    return this.getComposeByType(COMPOSE).find(({ nmat }) => nmat === tid);
  }

  /** How often a recipe can be made with what the player has. */
  getCountByTemp(recipe: ComposeTemp): number {
    const costs = [...materialsOf(recipe), ...feeOf(recipe)];
    return costs.length ? Math.min(...costs.map(({ tid, count }) => Math.floor(heldCount(tid) / count))) : 0;
  }

  private get recipes(): ComposeTemp[] {
    this.sorted ??= Object.values(TemplateManager.allTemplateData?.composetemp ?? {}).sort(
      (a, b) => a.tid - b.tid,
    );
    return this.sorted;
  }

  /** Makes a piece of a kind out of something that is no piece itself. */
  private firstFor(sonType: number): ComposeTemp | undefined {
    return this.getComposeByType(COMPOSE).find(
      ({ nmat, mat1 = 0 }) =>
        GoodsTemplate.sonType(nmat) === sonType && GoodsTemplate.masterType(mat1) !== EQUIPMENT,
    );
  }
}
