/*
 * Presents the god pets in a lineup and, for the selected one, its skill, the pets at work and the
 * buttons to follow, merge and fill the places. The lineup owns the selection: it calls
 * `itemSelected`, which stores the god that the button handlers later act on. God and skin events
 * go to the lineup's `update`, not to the view's own fields. Each handler checks its conditions
 * again when tapped and explains with a message what is missing.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { attributesAt, templateOf } from '#core/growth/attributes';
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
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AttrPopui } from '#widgets/attributes/AttrPopui';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { LookLineup } from '#widgets/growth/looks/LookLineup';
import { plainCard } from '#widgets/growth/looks/lookCard';
import { godPetSkills } from '../core/growth/godPets.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { bestWorkers } from '../core/work.ts';
import { SKIN_EVENTS, skinScene } from '../skins/skinScene.ts';
import { GodSkillPopui } from './GodSkillPopui.ts';
import { areStrong, GOD_EVENTS, godPets, petRow, skillOfGod, WORKERS_NEEDED } from './gods.ts';
import { ImmPetMergePopui } from './ImmPetMergePopui.ts';
import { shownSlots } from './workers.ts';

const { PET } = MasterType;

type EntryButton = Button & { artImg: Image };

/** Lets a god pet follow the player, and other pets work for its skill. */
export class ImmPetMergeView extends BaseUI {
  declare itemList: LookLineup;
  declare skillBtn: EntryButton;
  declare cpBtn: EntryButton;
  declare skillLab: Label;
  declare workLab: Label;
  declare workerList: List;
  declare workBtn: Button;
  declare mergeBtn: Button;
  declare onWorkBtn: Button;
  private readonly workers = new ArrayCollection<GalleryLook>([]);
  /**
   * Undefined until the lineup first shows a god, so the handlers fall back to defaults.
   */
  private god: ImmotalUpVo | undefined;

  override initView(): void {
    this.workerList.dataProvider = this.workers;
    this.cpBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    // Arrow functions keep `this`, because the loop below adds the listeners without passing a
    // context.
    const taps: [Button, () => void][] = [
      [this.onWorkBtn, () => this.__onWorkHandler()],
      [this.mergeBtn, () => this.__mergeHandler()],
      [this.workBtn, () => this.__workHandler()],
      [this.skillBtn, () => App.ui.popup(UIConst.IMM_PET, GodSkillPopui, null, this.god?.temp)],
      [this.cpBtn, () => this.__cpHandler()],
    ];
    for (const [button, act] of taps) button.addEventListener(Events.TOUCH_TAP, act);
    const row = petRow();
    // `listed` is handed over as a function, so the lineup can ask for the current gods again
    // instead of keeping the first list.
    this.itemList.follow({
      look: row,
      growth: row.raise,
      listed: godPets,
      show: (god) => this.itemSelected(god),
      card: ({ temp }) => ({ dot: RedPointUtils.mergePetItemRedpoint(temp) }),
    });
    this.listen([...GOD_EVENTS, ...SKIN_EVENTS], () => this.itemList.update());
  }

  private itemSelected(god: ImmotalUpVo): void {
    // Stored before anything is drawn, so that a tap acts on the god being shown.
    this.god = god;
    const { temp } = god;
    const skill = templateOf(godPetSkills, skillOfGod(temp));
    const atWork = App.imm.petWorkCount();
    setScene(this, skinScene(petRow(), god));
    this.skillBtn.artImg.source = IconManager.getImmActiveSkillIcon(PET, skillOfGod(temp));
    showDot(this.skillBtn, RedPointUtils.checkGodPetSkill(temp));
    this.skillLab.textFlow = parseMarkup(`${skill?.name ?? ''}: ${skill?.desc ?? ''}`);
    // Reaching `WORKERS_NEEDED` is enough to wake the skill. If it were 3, two pets would read "2
    // of 3 pets at work to wake the skill" and three "3 pets at work: the skill is awake".
    this.workLab.text =
      atWork < WORKERS_NEEDED
        ? Language.getString('godpets_working', atWork, WORKERS_NEEDED)
        : Language.getString('godpets_awake', atWork);
    // One card for each shown place. A place whose `sonType` matches no skin passes undefined on,
    // so it still takes up its position in the row.
    refreshCards(
      this.workers,
      shownSlots().map(({ sonType }) =>
        plainCard(petRow(), App.imm.getImmInfoByType(PET)?.stempDict[sonType]),
      ),
    );
    const canFill = RedPointUtils.ImmBattleRedPoint(PET);
    showDot(this.workBtn, canFill);
    // Hidden for the god that already follows the player.
    showPart(this.onWorkBtn, App.imm.getImmInfoByType(PET)?.use !== god.subType);
    const canMerge = god.grade > 0 && areStrong();
    // Merging needs a god that is won and `areStrong()`. Beyond that, the dot needs something to
    // do: places to fill, or no god merged so far. Once a god is merged and nothing can be filled,
    // it stays off.
    showDot(this.mergeBtn, canMerge && (canFill || !App.imm.hadPetMerge));
  }

  /** Lets the god pet follow the player. */
  private __onWorkHandler(): void {
    // With no god selected the grade falls back to 0, which ends in the first message and never
    // reaches the request.
    const { subType = 0, grade = 0 } = this.god ?? {};
    if (!grade) msgTip(Language.getString('immpet14'));
    else if (App.imm.petWorkCount() < WORKERS_NEEDED) msgTip(Language.getString('immpet22'));
    else {
      // `sendOnce` returns whether the request went out, and the tip appears only then, so a tap
      // that sends nothing does not announce anything.
      const hasGone = sendOnce(this, () => ImmortalMsgProxy.useSkin(PET, subType), GEvent.IMM_INFO_UPDATE);
      if (hasGone) msgTip(Language.getString('immpet13'));
    }
  }

  private __mergeHandler(): void {
    // Strength is checked before the grade, so a player who lacks both is told about strength
    // first. The popup gets only the type and looks the god up itself.
    const { subType, grade = 0 } = this.god ?? {};
    if (!areStrong()) msgTip(Language.getString('immpet19'));
    else if (!grade) msgTip(Language.getString('immpet21'));
    else App.ui.popup(UIConst.IMM_PET, ImmPetMergePopui, null, subType);
  }

  /** Sends the strongest pets to all open places. */
  private __workHandler(): void {
    // Sends the complete set from `bestWorkers`, and only if it differs from the current one.
    const { slots, changes } = bestWorkers(PET);
    if (changes) sendOnce(this, () => ImmortalMsgProxy.sendGodPetWork(0, 0, slots), GEvent.GOD_PET_WORK_INFO);
    else msgTip(Language.getString('imm188'));
  }

  /** What the god pet gives, or would give at first. */
  private __cpHandler(): void {
    const { subType = 0, grade = 0 } = this.god ?? {};
    // A god not won yet has grade 0 and is shown with the attributes of grade 1.
    App.ui.popup(UIConst.IMM_PET, AttrPopui, null, attributesAt(petRow().raise, subType, grade || 1));
  }
}
