import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { type FunnyBagData, goodsOf } from '../FunnyBagData.ts';
import { FunnyMsgProxy } from '../FunnyMsgProxy.ts';
import type { FunnyVo } from '../FunnyVo.ts';
import { type ChoicePlace, type Chosen, chosenAt, placesOf, rewardId } from './choices.ts';
import type { Candidate } from './OptionalBuySelectItem.ts';

/**
 * Fills the places of an activity's tiers with rewards of the player's choice, and sends each tier by itself. It opens
 * with the record and, if need be, the place that was tapped:
 *
 *     App.ui.popup(null, OptionalGemPopUi, null, record, 7);
 */
export abstract class ChoicePopup extends PopUI {
  declare tierList: List;
  /** The places of the tier on show, and what it offers. */
  declare selGroup: List;
  declare itemList: List;
  declare countLab: Label;
  declare receiveBtn: Button;

  /** Names the tiers, with their numbers behind it. */
  protected readonly tierKey: string = 'optionalgem_';
  /** Tells how many places are taken. */
  protected readonly countKey: 'optional_grand16' | '466' = '466';
  private readonly tiers = new ArrayCollection<Choice>();
  private readonly places = new ArrayCollection<Candidate>();
  private readonly offered = new ArrayCollection<Candidate>();
  private funnyVo: FunnyVo | null = null;
  private boxIndex = 1;
  /** The rewards on the places of the tier, in their order; 0 for none. */
  private chosen: number[] = [];
  private locked = new Set<number>();

  /** Where a record has its places, and what the server knows of them. */
  protected placesOf(record: FunnyVo): ChoicePlace[] {
    return placesOf(record);
  }

  protected chosenAt(record: FunnyVo, place: number): Chosen {
    return chosenAt(record, place);
  }

  protected nameOf(_bag: FunnyBagData, index: number): string {
    return Language.getString(`${this.tierKey}${index + 1}` as 'optionalgem_1');
  }

  /** Whether the player hears that places of a tier are free. */
  protected isAwaited(_bag: FunnyBagData): boolean {
    return true;
  }

  protected override draw(record?: unknown, place?: unknown): void {
    if (record) this.funnyVo = record as FunnyVo;
    this.boxIndex = Number(place) || 1;
    const { funnyVo, boxIndex } = this;
    if (!funnyVo) return;
    this.showTiers();
    const { tier = 1 } = this.placesOf(funnyVo).find(({ place }) => place === boxIndex) ?? {};
    this.tierList.selectedIndex = tier - 1;
    this.readTier();
  }

  override initView(): void {
    this.tierList.dataProvider = this.tiers;
    this.selGroup.dataProvider = this.places;
    this.itemList.dataProvider = this.offered;
  }

  override initEvent(): void {
    this.tierList.addEventListener(Events.CHANGE, this.readTier, this);
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.send, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showTiers);
  }

  private get tier(): number {
    return Math.max(this.tierList.selectedIndex, 0) + 1;
  }

  private get bag(): FunnyBagData | undefined {
    return this.funnyVo?.bagList[this.tier - 1];
  }

  private get tierPlaces(): number[] {
    const places = this.funnyVo ? this.placesOf(this.funnyVo) : [];
    return places.filter(({ tier }) => tier === this.tier).map(({ place }) => place);
  }

  protected showTiers(): void {
    const { funnyVo } = this;
    if (!funnyVo) return;
    const vacant = this.placesOf(funnyVo).filter(({ place }) => !this.chosenAt(funnyVo, place).pos_);
    this.tiers.replaceAll(
      funnyVo.bagList.map((bag, index) => ({
        text: this.nameOf(bag, index),
        dot: funnyVo.isExist && this.isAwaited(bag) && vacant.some(({ tier }) => tier === index + 1),
      })),
    );
  }

  /** What the server knows of the tier stands on its places again; what was not sent is forgotten. */
  private readTier(): void {
    const { funnyVo, locked } = this;
    if (!funnyVo) return;
    const known = this.tierPlaces.map((place) => this.chosenAt(funnyVo, place));
    const offered = (this.bag?.rewardList ?? []).map(rewardId);
    // What is no longer offered leaves its place to something else.
    this.chosen = known.map(({ pos_ }) => (offered.includes(pos_) ? pos_ : 0));
    locked.clear();
    for (const { pos_, pos_state_ } of known) if (pos_state_) locked.add(pos_);
    this.showChoice();
  }

  private showChoice(): void {
    const { bag, chosen, locked } = this;
    const rewards = bag?.rewardList ?? [];
    const ids = rewards.map(rewardId);
    const candidates = rewards.map(({ tempId, count }, index): Candidate => {
      const id = ids[index];
      const isLocked = locked.has(id);
      const tap = isLocked ? undefined : () => this.toggle(id);
      return { goods: goodsOf(tempId, count), use: chosen.includes(id), isLocked, tap };
    });
    this.offered.replaceAll(candidates);
    this.places.replaceAll(
      chosen.map((id): Candidate => {
        const candidate = candidates[ids.indexOf(id)];
        return candidate ? { ...candidate, use: false } : { goods: null, use: false };
      }),
    );
    const filled = chosen.filter(Boolean).length;
    const isFull = filled === chosen.length;
    const colour = isFull ? Color.DQ1_S : Color.F_S;
    this.countLab.textFlow = Language.getFlow(this.countKey, colour, filled, chosen.length);
    this.receiveBtn.skinState = isFull ? undefined : 'later';
  }

  /** Takes a reward to the first free place, or off its own. */
  private toggle(id: number): void {
    const { chosen } = this;
    const place = chosen.indexOf(id);
    const free = chosen.indexOf(0);
    if (place >= 0) chosen[place] = 0;
    else if (free >= 0) chosen[free] = id;
    else msgTip(Language.getString('optionalbuy11'));
    this.showChoice();
  }

  private send(): void {
    const { bag, chosen, tierPlaces } = this;
    if (!bag) return;
    if (chosen.includes(0)) {
      msgTip(Language.getString('optionalbuy10'));
      return;
    }
    const choices = Object.fromEntries(tierPlaces.map((place, index) => [place, chosen[index]]));
    FunnyMsgProxy.sendOptionalGemSel(bag.id, choices);
    msgTip(Language.getString('optionalbuy9'));
  }
}
