/*
 * Manages which pets work for one god pet and merges that god with the pet that follows the
 * player. `draw` stores the god's type and runs the full refresh, which the work, skill and VIP
 * events run again. The refresh rebuilds the places and the candidate cards from `App.imm`. Taps
 * send a request without changing the shown state themselves, so the popup changes only when one
 * of those events arrives.
 */
import { App } from '#core/App';
import { familyOf } from '#core/companions/lines';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { tiles } from '#engine/skin/layouts';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot, showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { lookCard } from '#widgets/growth/looks/lookCard';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { bestWorkers, WORKERS, type WorkSlot } from '../core/work.ts';
import { nameOf, skinScene } from '../skins/skinScene.ts';
import '../work/ImmWorkItem.ts';
import { GodSkillPopui } from './GodSkillPopui.ts';
import { petRow, skillOfGod } from './gods.ts';
import { placesWith, shownSlots } from './workers.ts';

const { PET } = MasterType;

const PLACES = { columns: 5, gap: 8 };
/** Below a place stands what opens it. Where all are open, their rows move together. */
const CONDITION = 42;
/**
 * Half of 42 is 21, so the rows move down by 21 at the top and give up the same 21 at the bottom.
 * The total padding stays 0.
 */
const WITHOUT_CONDITIONS = { rowHeight: 88, padding: { top: CONDITION / 2, bottom: -CONDITION / 2 } };

/** The pets that work for a god pet, place by place; and the god pet shares its power with whoever follows the player. */
export class ImmPetMergePopui extends PopUI {
  declare desc: Label;
  declare skillBtn: Button & { artImg: Image };
  declare workGroup: List;
  declare itemGroup: List;
  declare oneKeyBtn: Button;
  declare mergeBtn: Button;
  declare mergedLab: Label;
  private readonly slots = new ArrayCollection<WorkSlot>([]);
  private readonly cards = new ArrayCollection<GalleryLook>([]);
  /**
   * In the same order as `cards`, since a tap is resolved by its index.
   */
  private petDatas: readonly ImmotalUpVo[] = [];
  private curType = 0;

  override initView(): void {
    this.workGroup.dataProvider = this.slots;
    this.itemGroup.dataProvider = this.cards;
    this.desc.textFlow = parseMarkup(Language.getString('immpet15'));
  }

  override initEvent(): void {
    this.itemGroup.addEventListener(Events.ITEM_TAP, this.__selectedChangeHandler, this);
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    this.mergeBtn.addEventListener(Events.TOUCH_TAP, this.__mergeHandler, this);
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_PET, GodSkillPopui, null, this.god?.temp),
    );
    this.listen(
      [GEvent.GOD_PET_WORK_INFO, GEvent.GOD_PET_SKILL_INFO, GEvent.VIP_INFO_UPDATE],
      this.__workInfoUpdateHandler,
    );
  }

  /** Takes the god pet. */
  protected override draw(god: number): void {
    // Must be set first, because the `god` getter used by the refresh looks the pet up by this
    // type.
    this.curType = god;
    this.__workInfoUpdateHandler();
  }

  private get god(): ImmotalUpVo | undefined {
    return App.imm.getImmInfoByType(PET)?.upDict[this.curType];
  }

  private __workInfoUpdateHandler(): void {
    const { god } = this;
    if (!god) return;
    // `hadPetMerge` holds the type of the merged god, so another god may be merged while this one
    // still offers the button. The button's dot is stricter: it shows only while no god is merged
    // at all.
    const isMerged = App.imm.hadPetMerge === this.curType;
    setScene(this, {
      ...skinScene(petRow(), god),
      note: Language.getString('godpets_work_power'),
      value: App.imm.getWorkPetCap(),
    });
    this.skillBtn.artImg.source = IconManager.getImmActiveSkillIcon(PET, skillOfGod(god.temp));
    showDot(this.skillBtn, RedPointUtils.checkGodPetSkill(god.temp));
    const slots = shownSlots();
    // The layout depends on all places: a single closed one brings back the room for conditions in
    // every row.
    const isAllOpen = slots.every(({ cond }) => App.imm.workCond(cond));
    this.workGroup.layout = tiles({ ...PLACES, ...(isAllOpen ? WITHOUT_CONDITIONS : {}) });
    this.slots.replaceAll(slots);
    this.updatePetDate();
    // Marks the button by the same `changes` that its handler checks, so the mark and the tap
    // agree on whether there is something to send.
    showDue(this.oneKeyBtn, bestWorkers(PET).changes);
    showPart(this.mergeBtn, !isMerged);
    showDot(this.mergeBtn, !App.imm.hadPetMerge);
    showPart(this.mergedLab, isMerged);
    this.mergedLab.text = Language.getString('godpets_merged', nameOf(petRow(), god));
  }

  /** Who may work: the strongest first. */
  private updatePetDate(): void {
    const { petCapDict: powers, godPetWork } = App.imm;
    // Without companion info the dictionary is empty, and the cards are cleared rather than left
    // over from before.
    const { upDict = {} } = App.imm.getImmInfoByType(PET) ?? {};
    const power = ({ subType }: ImmotalUpVo) => powers[subType] ?? 0;
    // Pets not won yet and families that may not work are left out. A pet without a known power
    // counts as 0, and equal powers are ordered by `subType` to keep the order stable. Powers of
    // 900 for pet 7, 1200 for pet 3 and 900 for pet 5 give 3, 5, 7.
    this.petDatas = Object.values(upDict)
      .filter(({ grade, subType }) => grade > 0 && WORKERS[PET].includes(familyOf(PET, subType)))
      .sort((a, b) => power(b) - power(a) || a.subType - b.subType);
    // The values of `godPetWork` are the pets, its keys the places. The set makes the check for
    // each card cheap.
    const working = new Set(Object.values(godPetWork));
    refreshCards(
      this.cards,
      this.petDatas.map((pet) => ({
        ...lookCard(petRow(), pet),
        worn: working.has(pet.subType),
        dot: false,
      })),
    );
  }

  /**
   * Sends a whole set of places with 0 as first argument. `__mergeHandler` uses the same message
   * with 1 and the god's type, and no places.
   */
  private send(places: Record<string, number>): void {
    sendOnce(this, () => ImmortalMsgProxy.sendGodPetWork(0, 0, places), GEvent.GOD_PET_WORK_INFO);
  }

  /** A pet that is tapped goes to work, or comes back from there. */
  private __selectedChangeHandler(): void {
    // The pet has to be read before the index is reset, as -1 finds none. The reset leaves no card
    // selected, since a tap here is an action and not a choice that lasts.
    const pet = this.petDatas[this.itemGroup.selectedIndex];
    const places = pet && placesWith(pet.subType);
    this.itemGroup.selectedIndex = -1;
    // `placesWith` may give no places for a pet, and then nothing is sent.
    if (places) this.send(places);
  }

  private __oneKeyHandler(): void {
    const { slots, changes } = bestWorkers(PET);
    // The order of the checks matters: having no pet to send gets its own message, and only after
    // that does "no changes" mean that the best pets are at work already.
    if (!Object.keys(slots).length) msgTip(Language.getString('immpet20'));
    else if (changes) this.send(slots);
    else msgTip(Language.getString('imm188'));
  }

  private __mergeHandler(): void {
    sendOnce(this, () => ImmortalMsgProxy.sendGodPetWork(1, this.curType), GEvent.GOD_PET_WORK_INFO);
  }
}
