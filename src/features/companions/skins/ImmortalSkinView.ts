/*
 * Shows the skins of one companion type by family and lets the player activate, wear or raise
 * them. draw picks the skin to start with and the page of its family. openPage and the events lead
 * to updateData, which rebuilds the cards, finds the selected skin again and ends in itemSelected
 * for the details. The skin getter reads skins by the index in itemList, so the array and the
 * cards must keep the same order. selected holds a subType instead of an index and so survives a
 * new sort.
 */
import { App } from '#core/App';
import { type Companion, companionBy } from '#core/companions/Companion';
import { familyOf } from '#core/companions/lines';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { attributesAt } from '#core/growth/attributes';
import { canRaise, costOf, player } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Image,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { endBelow } from '#widgets/base/endBelow';
import { PopUI } from '#widgets/base/PopUI';
import type { StarRow } from '#widgets/base/StarRow';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { lookCard } from '#widgets/growth/looks/lookCard';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../../character/skills/guide.ts';
import { followerGives } from '../core/growth/lines.ts';
import { ranked, rankWords } from '../core/growth/ranks.ts';
import type { ImmotalUpVo } from '../core/ImmotalUpVo.ts';
import { showBattleSkill } from '../upgrade/battleSkill.ts';
import { offerStar } from './offerStar.ts';
import { nameOf, SKIN_EVENTS, skinScene } from './skinScene.ts';

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;
const { TYPE_CELESTIAL_PET_ACTIVE, STEP_3, STEP_4 } = GuideConst;

interface Page {
  family: number;
  label: TextKey;
}

/** By companion type: the families of its skins, a page each. The numbers are those of the buttons. */
const btnConf: Readonly<Record<number, Readonly<Record<number, Page>> | undefined>> = {
  [PARTNER]: {
    1: { family: ImmortalSonType.FERE, label: 'rank45' },
    3: { family: ImmortalSonType.FERE_FIGHT, label: 'imm161' },
  },
  [PET]: {
    1: { family: ImmortalSonType.PET, label: 'immevo8' },
    2: { family: ImmortalSonType.PET_EVO, label: 'immevo9' },
    3: { family: ImmortalSonType.PET_GOD, label: 'immpet2' },
  },
  [FIRE]: { 1: { family: ImmortalSonType.FIRE, label: 'imm139' } },
  [ZEDLING]: { 1: { family: ImmortalSonType.SWORD, label: 'imm158' } },
};
const BATTLES = 1091;
/** This screen goes no further. */
const MOST_STARS = 20;

const tower = neighbour('society', { gr: 0 });
/** Whose grade strengthens the skins of a companion type: that of the realm, or of the tower. */
const strengthOf: Readonly<Record<number, (() => number) | undefined>> = {
  // Functions, so the grade is read when the attributes are asked for. FIRE and ZEDLING have no
  // entry and count as 0.
  [PARTNER]: () => App.player.turnupInfo.grade,
  [PET]: () => tower.gr,
};

/** Between the cost and the button that gives a star stands the one that puts a skin to use. */
const WIDE = 118;
const NARROW = 252;

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** All skins of a companion, family by family: to find new ones, to let another one follow, and to give them stars. */
export class ImmortalSkinView extends PopUI {
  declare sheet: Group;
  declare btnContent: DisplayObject;
  declare pageBtn1: ToggleButton;
  declare pageBtn2: ToggleButton;
  declare pageBtn3: ToggleButton;
  declare itemList: List;
  declare starGroup: StarRow;
  declare conLab: Label;
  declare upstarGroup: DisplayObject;
  declare upstarGoods: CostLine;
  declare starBtn: RaiseButton;
  declare doBtn: Button;
  declare closeBtn: Button;
  declare attrBtn: EntryButton;
  declare skillBtn: EntryButton;

  private _type = 0;
  private readonly pages = new ToggleButtonGroup();
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  /** In the order that they had as the page opened, so that nothing moves under the finger. */
  private skins: readonly ImmotalUpVo[] = [];
  private selected = 0;

  override initView(): void {
    // Some companions have few skins.
    endBelow(this, true);
    this.itemList.dataProvider = this.cells;
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.skillBtn.artImg.source = 'icons/sign/crossed-swords.png';
    // The order of adding gives each button its index: page 1 is index 0, which is why the page
    // number is selectedIndex + 1 elsewhere.
    for (const button of [this.pageBtn1, this.pageBtn2, this.pageBtn3]) this.pages.addToggleButton(button);
  }

  override initEvent(): void {
    this.pages.addEventListener(Events.CHANGE, this.openPage, this);
    this.itemList.addEventListener(Events.CHANGE, this.itemSelected, this);
    this.doBtn.addEventListener(Events.TOUCH_TAP, this.wear, this);
    this.attrBtn.addEventListener(Events.TOUCH_TAP, this.__attrClickHandler, this);
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (this.row && this.skin) showBattleSkill(this.row, this.skin.temp);
    });
  }

  /** Opens on a skin that can be activated, unless one is named. */
  protected override draw(type: number, skin?: number): void {
    // Set first, since row looks the companion up by it.
    this._type = type;
    const { row } = this;
    if (!row) return;
    // An entry may be a single event or a list of them; flat makes one list of both.
    this.listen([row.raise.event, SKIN_EVENTS, GEvent.GOODS_UPDATE].flat(), this.updateData);
    const isNew = ({ subType, grade }: ImmotalUpVo) => !grade && canRaise(row.raise, subType);
    const all = App.imm.getImmInfoByType(type)?.skins.shown() ?? [];
    // The named skin wins, then the first inactive one that canRaise allows, then the one being
    // worn.
    this.selected = skin ?? all.find(isNew)?.subType ?? row.worn();
    this.hideBtnhandler(row);
    const family = App.imm.getImmSonType(type, this.selected);
    const pages = Object.entries(btnConf[type] ?? {});
    // From button number to index: FERE_FIGHT stands under 3 and so gives index 2. A family
    // without a page falls back to 1, the first button.
    this.pages.selectedIndex = Number(pages.find(([, page]) => page.family === family)?.[0] ?? 1) - 1;
    if (type === PET) guide.execute(TYPE_CELESTIAL_PET_ACTIVE, STEP_3, this.starBtn, this.closeBtn);
  }

  override removeEvent(): void {
    this.pages.dispose();
    if (this._type === PET) guide.execute(TYPE_CELESTIAL_PET_ACTIVE, STEP_4, this.starBtn);
  }

  private get row(): Companion | undefined {
    return companionBy(this._type);
  }

  private get skin(): ImmotalUpVo | undefined {
    // Undefined while the page has no skins or nothing is selected; the callers check for that.
    return this.skins[this.itemList.selectedIndex];
  }

  private get buttons(): readonly ToggleButton[] {
    return [this.pageBtn1, this.pageBtn2, this.pageBtn3];
  }

  /** Further families come when the companion is far enough, or with the first of them that the player has. */
  private hideBtnhandler(row: Companion): void {
    const { _type } = this;
    const pages = btnConf[_type] ?? {};
    // Integer keys come in ascending order, so this drops page 1: partners keep 3, pets 2 and 3,
    // the others none, which hides the row of buttons for them.
    const [, ...further] = Object.keys(pages).map(Number);
    const { sgradeDict = {} } = App.imm.getImmInfoByType(_type) ?? {};
    const isOpen = App.imm.isOpenEvo(_type) || (_type === PARTNER && !isopen(BATTLES));
    const isKnown = (template: UpgradeTemp) => {
      const skin = UpgradeTemplate.getSubTypeByTid(template.tid);
      return sgradeDict[skin] > 0 || canRaise(row.raise, skin);
    };
    const hasMore = further.some((page) => isOpen || this.templatesOf(page).some(isKnown));
    showPart(this.btnContent, hasMore);
    for (const [index, button] of this.buttons.entries()) {
      // Partners have no page 2, so their second button is hidden and the third keeps its number.
      const page = pages[index + 1];
      if (page) button.label = Language.getString(page.label);
      showPart(button, !!page);
    }
  }

  private templatesOf(page: number): UpgradeTemp[] {
    return App.imm.getSkinUpgradeTemp(btnConf[this._type]?.[page]?.family ?? 0);
  }

  private openPage(): void {
    // Emptied so that updateData sees another length and sorts the new family; two families of
    // equal size would otherwise leave the old skins in place.
    this.skins = [];
    this.updateData();
  }

  private updateData(): void {
    const { row, _type } = this;
    const { upDict } = App.imm.getImmInfoByType(_type) ?? {};
    const templates = this.templatesOf(this.pages.selectedIndex + 1);
    // Until companion, data and templates are all there, the cards stay as they are.
    if (!row || !upDict || !templates.length) return;
    // These steps build a new array, so the sort leaves the templates alone. Its length decides:
    // with 6 skins before and 6 now the order stays, with 7 all are sorted again.
    const shown = templates
      .map(({ tid }) => upDict[UpgradeTemplate.getSubTypeByTid(tid)])
      .filter((skin) => skin && !skin.hide);
    // Some show only once the player has them, or their goods.
    if (shown.length !== this.skins.length)
      this.skins = shown.sort((a, b) => UpgradeTemplate.sortUpHandler2(a, b));
    // name and dot stand after the spread, so they win over whatever lookCard sets there.
    refreshCards(
      this.cells,
      this.skins.map((skin) => ({
        ...lookCard(row, skin),
        name: nameOf(row, skin),
        dot: canRaise(row.raise, skin.subType),
      })),
    );
    // findIndex gives -1 when the selected skin is of another family; the first card is taken
    // then, and itemSelected makes it the selected one.
    this.itemList.selectedIndex = Math.max(
      this.skins.findIndex(({ subType }) => subType === this.selected),
      0,
    );
    // Called directly too, because a new star can leave the index as it was and still change
    // stars, cost and buttons.
    this.itemSelected();
    this.updateRepoint();
  }

  private updateRepoint(): void {
    for (const [index, button] of this.buttons.entries())
      showDot(button, RedPointUtils.checkImmSkinRedpoint(this._type, this.templatesOf(index + 1)));
  }

  private itemSelected(): void {
    const { row, skin, starBtn, doBtn } = this;
    if (!row || !skin) return;
    const { subType, grade, temp } = skin;
    this.selected = subType;
    setScene(this, skinScene(row, skin));
    // A companion without a skinSwitch shows its stars from the start.
    const hasStars = !row.skinSwitch || isopen(row.skinSwitch);
    this.starGroup.stars = grade;
    showPart(this.starGroup, hasStars);
    // With stars switched off, an inactive skin can still be activated here, while an active one
    // has nothing more to get.
    showPart(this.upstarGroup, hasStars || !grade);
    // Only an inactive skin is tested for its rank; conLab shows the description once the test
    // passes or where there is none.
    const rank = !grade && ranked(row.type, player, temp);
    this.conLab.text = rank && !rank.test() ? rankWords(temp) : (temp.desc ?? '');
    offerStar(starBtn, row, subType, MOST_STARS);
    const isWearable = grade > 0 && subType !== row.worn();
    // The two exclude each other: wearing needs a grade above 0, study a grade of 0. So one button
    // can serve both, and its label follows from isWearable alone.
    const leads = isWearable || this.isToBeStudied;
    doBtn.labelKey = isWearable ? 'imm2' : 'companions_study';
    showPart(doBtn, leads);
    starBtn.left = leads ? NARROW : WIDE;
    const cost = costOf(row.raise, subType, grade);
    // At 20 stars the cost is hidden, even where costOf still names one.
    showPart(this.upstarGoods, grade < MOST_STARS && cost.length > 0);
    this.upstarGoods.cost = cost;
  }

  /** Partners who fight by themselves are won by their study. */
  private get isToBeStudied(): boolean {
    const { skin, _type } = this;
    const isFighter = !!skin && familyOf(_type, skin.subType) === ImmortalSonType.FERE_FIGHT;
    return isFighter && !skin.grade && SwitchHelps.openImmBattle.isOpen();
  }

  /** Lets a skin follow the player, or leads to where it is won. */
  private wear(): void {
    const { row, skin } = this;
    if (!row || !skin) return;
    // Study comes first, since such a skin has grade 0 and can't be worn yet.
    if (this.isToBeStudied) {
      SwitchHelps.openImmBattle(skin.subType);
      return;
    }
    // wear may be one number or several; flat puts them and the skin into one argument list.
    const request = [row.wear, skin.subType].flat() as [number];
    sendOnce(this, () => App.socket.sendArgs(...request), row.event);
  }

  /** What the skin gives now; one that isn't active, what it would begin with. */
  private __attrClickHandler(): void {
    const { row, skin } = this;
    if (!row || !skin) return;
    // Grade 0 counts as star 1; grade 5 stays 5.
    const stars = Math.max(skin.grade, 1);
    const bonus = App.imm.getAttrAdd(strengthOf[row.type]?.() ?? 0, row.type);
    const given = bonus
      ? followerGives(row.raise.master, skin.subType, stars, bonus)
      : attributesAt(row.raise, skin.subType, stars);
    App.ui.popupByName(row.frame, 'AttrPopui', given);
  }
}
