/*
 * Lists what can be taken apart, lets the player choose, shows the gains and sends the request.
 * Gear and other goods go separate ways: gear is ticked by kind, with the ticks and their summed
 * gains kept in App.compose, while other goods use one selected recipe and the picker's count.
 * Changes of tab, step or held goods run initData, which filters the recipes, drops stale ticks
 * and ends in chooseFirst and showGains. Since the ticks live outside the view, they have to be
 * cleared when it goes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { turnOf } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { ComposeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { Alert } from '#widgets/dialogs/Alert';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { materialsOf } from '../core/ComposeManager.ts';
import {
  beatsWorn,
  EQUIPMENT,
  goodsLook,
  isOutgrown,
  resolvables,
  toggleResolve,
  untickAll,
} from './recipes.ts';
import { isCrowded } from './rules.ts';

/**
 * Means no filter by turn. It stands first among the steps, so each real turn sits one place later
 * than in the sorted list of turns.
 */
const ALL = 0;
/** What stands below the goods, while there are any. */
const ABOVE_GAINS = 146;

/** Takes goods apart: gear by kinds that the player ticks, all else by one recipe and a count. */
export class SmeltingAnalysisView extends BaseUI {
  declare tabList: List;
  declare stepList: List;
  declare recipeList: List;
  declare gainList: List;
  declare countPicker: CountPicker;
  declare emptyLab: Label;
  declare recipeGroup: DisplayObject;
  declare gainGroup: DisplayObject;
  declare resolveBtn: Button;
  readonly isShort = true;
  private readonly tabs = new ArrayCollection<Choice & { tab: number }>();
  private readonly steps = new ArrayCollection<Choice & { turn: number }>();
  private readonly cells = new ArrayCollection<CellLook>();
  private readonly gains = new ArrayCollection<CellLook>();
  private recipes: ComposeTemp[] = [];
  /** The recipe whose count the picker holds. */
  private counted: ComposeTemp | undefined;

  override initView(): void {
    // Object keys are strings, and the tabs are compared with numbers such as EQUIPMENT, hence the
    // conversion.
    const tabs = Object.keys(App.compose.getResolveDicByResolveType).map(Number);
    this.tabs.replaceAll(
      tabs.map((tab) => ({ tab, text: Language.getString(`vendue_btn_${tab as 1 | 2 | 3 | 4}`) })),
    );
    this.tabList.dataProvider = this.tabs;
    this.stepList.dataProvider = this.steps;
    this.recipeList.dataProvider = this.cells;
    this.gainList.dataProvider = this.gains;
    // Opens with goods that are there.
    this.tabList.selectedIndex = Math.max(
      tabs.findIndex((tab) => resolvables(tab).length > 0),
      0,
    );
  }

  override initEvent(): void {
    this.tabList.addEventListener(Events.CHANGE, this.initData, this);
    this.stepList.addEventListener(Events.CHANGE, this.initData, this);
    this.recipeList.addEventListener(Events.ITEM_TAP, this.choose, this);
    this.countPicker.addEventListener(Events.CHANGE, this.showGains, this);
    this.resolveBtn.addEventListener(Events.TOUCH_TAP, this.resolve, this);
    this.listen(HELD_EVENTS, this.initData);
    // What is left stands chosen at once: nobody means it yet.
    this.listen(GEvent.COMPOSE_RESULT, () => shieldPlace(this.resolveBtn));
  }

  override initData(): void {
    // Listeners may call this before the parts are ready, and there is nothing to fill until then.
    if (!this.initFinish) return;
    const all = resolvables(this.tab);
    this.showSteps(all);
    // Read after showSteps, which rebuilds the list and puts the selection back. Read earlier, the
    // index could point to another turn.
    const turn = this.steps.source[this.stepList.selectedIndex]?.turn ?? ALL;
    this.recipes = all.filter((recipe) => turn === ALL || turnOfRecipe(recipe) === turn);
    // Whatever was smelted or worn since is ticked no longer.
    const ticked = App.compose.equipResolveIdList;
    // Checked against all recipes and not the filtered ones, so choosing another turn doesn't
    // count as losing the ticked gear.
    const lost = this.tab === EQUIPMENT && this.hasLost(all);
    if (lost) untickAll();
    const isFull = this.tab === EQUIPMENT && isCrowded();
    this.cells.replaceAll(
      this.recipes.map((recipe) => {
        // The ticks were read before untickAll ran, so lost has to keep the old marks out of this
        // drawing.
        const worn = !lost && !!ticked[recipe.tid];
        // The dot points at outgrown gear only while the bag is crowded, and goes out once the
        // kind is ticked.
        return { ...goodsLook(recipe.nmat), worn, dot: isFull && !worn && isOutgrown(recipe) };
      }),
    );
    // Others may have come to stand before it.
    const place = this.counted ? this.recipes.indexOf(this.counted) : -1;
    // Follows the recipe itself and not its old row: if a new one comes in above row 2, the
    // selection moves to row 3. When the recipe is gone the selection is left as it is.
    if (place >= 0) this.recipeList.selectedIndex = place;
    this.emptyLab.visible = !this.recipes.length;
    for (const part of [this.gainGroup, this.resolveBtn]) showPart(part, this.recipes.length > 0);
    // The list leaves room below for the gains, and takes that room back when there is nothing to
    // show there.
    this.recipeGroup.bottom = this.recipes.length ? ABOVE_GAINS : 0;
    this.chooseFirst();
  }

  override removeEvent(): void {
    untickAll();
  }

  private get tab(): number {
    return this.tabs.source[this.tabList.selectedIndex]?.tab ?? EQUIPMENT;
  }

  /**
   * Gear has no single current recipe, so callers tell the two ways apart by undefined. Elsewhere
   * no selection means the first row, and an empty list gives undefined too.
   */
  private get current(): ComposeTemp | undefined {
    return this.tab === EQUIPMENT ? undefined : this.recipes[Math.max(this.recipeList.selectedIndex, 0)];
  }

  /**
   * True as soon as one ticked kind has fewer held than were ticked. Two ticked with one held is a
   * loss, and a recipe that has left the list counts as 0 held.
   */
  private hasLost(all: readonly ComposeTemp[]): boolean {
    const counts = new Map(all.map(({ tid, nmat }) => [String(tid), heldCount(nmat)]));
    return Object.entries(App.compose.equipResolveIdList).some(
      ([tid, count]) => (counts.get(tid) ?? 0) < count,
    );
  }

  /** By rebirth turns, where gear of several is there. */
  private showSteps(all: readonly ComposeTemp[]): void {
    const normal = MaxLevel.REVOLVE_LEFE_NORMAL_STEP;
    const turns = [...new Set(all.map(turnOfRecipe))].sort((a, b) => a - b);
    // Has to be read before the list is replaced, since it looks up the old entry by the old
    // index.
    const chosen = this.steps.source[this.stepList.selectedIndex]?.turn ?? ALL;
    this.steps.replaceAll(
      [ALL, ...turns].map((turn) => ({
        turn,
        text: !turn
          ? Language.getString('public120')
          : turn > normal
            ? Language.getString('517', turn - normal)
            : Language.getString('vendue38', turn),
      })),
    );
    // For turns 1 and 3 with 3 chosen, the index is 1 + 1 = 2. A turn that is gone gives -1 + 1 =
    // 0, which falls back to all.
    this.stepList.selectedIndex = Math.max(turns.indexOf(chosen) + 1, 0);
    // A single turn leaves nothing to filter by, so the list is hidden then.
    showPart(this.stepList, this.tab === EQUIPMENT && turns.length > 1);
  }

  private choose(): void {
    if (this.tab !== EQUIPMENT) {
      this.chooseFirst();
      return;
    }
    const place = this.recipeList.selectedIndex;
    const recipe = this.recipes[place];
    // The tick is the mark for gear, so the selection is dropped once the row has been read. The
    // redraw below then shows the new tick.
    this.recipeList.selectedIndex = -1;
    if (!recipe) return;
    toggleResolve(recipe);
    this.initData();
  }

  /** Everything that is there, unless the player takes less. Goods that come meanwhile leave that choice alone. */
  private chooseFirst(): void {
    const { current } = this;
    if (this.tab !== EQUIPMENT && this.recipeList.selectedIndex < 0 && current)
      this.recipeList.selectedIndex = 0;
    showPart(this.countPicker, !!current);
    if (current) {
      // The picker's limit follows the goods held, but never goes above what one request may
      // merge.
      this.countPicker.maxCount = Math.min(heldCount(current.nmat), MaxLevel.MERGE_MAX_NUM);
      // Only a newly chosen recipe starts at the full count. For the same one the player's number
      // stands, even when more goods arrive.
      if (current !== this.counted) this.countPicker.selectedCount = this.countPicker.maxCount;
    }
    // Set after the comparison above. Set any earlier, a change of recipe would go unnoticed and
    // the old count would stay.
    this.counted = current;
    this.showGains();
  }

  private showGains(): void {
    const { current } = this;
    // For one recipe each material is multiplied by the count: 3 apiece at a count of 4 show 12.
    // For gear the sums are ready in App.compose and need no count.
    const sums = current
      ? materialsOf(current).map(({ tid, count }) => [tid, count * this.countPicker.selectedCount] as const)
      : Object.entries(this.tab === EQUIPMENT ? App.compose.equipResolveList : {}).map(
          ([tid, count]) => [Number(tid), count] as const,
        );
    showDot(this.resolveBtn, this.tab === EQUIPMENT && sums.length > 0);
    this.gains.replaceAll(sums.map(([tid, count]) => goodsLook(tid, count)));
  }

  private resolve(): void {
    const { current, tab } = this;
    const kinds = App.compose.equipResolveIdList;
    if (tab === EQUIPMENT && !Object.keys(kinds).length) msgTip(Language.getString('smelting47'));
    else if (tab === EQUIPMENT) {
      // One ticked kind that beats what is worn is enough to ask first. Without such a kind the
      // request goes out at once.
      const isBetter = resolvables(tab).some((recipe) => kinds[recipe.tid] && beatsWorn(recipe));
      if (!isBetter) this.resolveTicked();
      else
        Alert.show2({
          text: Language.getString('forge_apart_useful'),
          confirmCall: () => this.resolveTicked(),
        });
    } else if (!current) msgTip(Language.getString('smelting29'));
    else {
      const count = this.countPicker.selectedCount;
      sendOnce(this, () => GoodsMsgProxy.sendBaseCompose(current.tid, count), GEvent.COMPOSE_RESULT);
    }
  }

  private resolveTicked(): void {
    const kinds = App.compose.equipResolveIdList;
    // The question may stay open while goods change, and initData can clear the ticks meanwhile,
    // so they are looked at again before sending.
    if (!Object.keys(kinds).length) return;
    const ask = () => GoodsMsgProxy.sendBaseCompose(null, null, kinds);
    // When sendOnce turns the request down the ticks stay, and the player can press again without
    // choosing anew.
    if (!sendOnce(this, ask, GEvent.COMPOSE_RESULT)) return;
    untickAll();
    this.initData();
  }
}

/**
 * Goods without a template or a step are sorted as step 0.
 */
const turnOfRecipe = ({ nmat }: ComposeTemp) => turnOf(TemplateManager.getGoodsTempsById(nmat)?.step ?? 0);
