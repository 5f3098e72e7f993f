/*
 * Shows one page of a tower's floors, describes the chosen floor with its boss and prizes, and
 * starts fights and sweeps. updateViews takes openCount and pageIndex from the campaign data, and
 * select, showFights and tellTop rely on them, so it has to run first. Choosing a floor only runs
 * select again. Results of fights and sweeps come back through UPDATE_ANIMAL_DATAS, which rebuilds
 * the page and selects the place after the cleared floors.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { howToFight } from '#core/gates/howToFight';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type Group,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { climb } from '#widgets/bodies/climb';
import { showPart } from '#widgets/dialogs/showPart';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { showOwnPower } from '#widgets/fights/showOwnPower';
import { buyTry, triesText } from '#widgets/fights/Tries';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { surround } from '#widgets/goods/FittedEffect';
import { roadPicture } from '#widgets/look/index';
import { CopyTab } from '../hub/copyTab.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { TowerFloor } from './AnimalsTowerNode.ts';
import { AnimalsTowerPassFrame } from './AnimalsTowerPassFrame.ts';
import { AnimalsTowerSweepPopui } from './AnimalsTowerSweepPopui.ts';
import { AnimalTowerAwards } from './AnimalTowerAwards.ts';
import { LANDS, STOPS } from './lands.ts';
import { towerName } from './names.ts';
import { offerOf } from './offers.ts';
import {
  clearedIn,
  firstSpoils,
  isCounted,
  isSwept,
  laterSpoils,
  pageOf,
  pageSpoils,
  powerOf,
} from './rules.ts';
import { PAGE } from './scene.ts';
import { fightAtOnce, towerTries } from './tries.ts';

const { DARK_FIVE_INDEX, FIGHT_FERE_A_INDEX, GOD_PET_A_INDEX } = StaticData;
/** Towers that are swept by a popup, from so many floors on. */
const SWEEPS: Record<
  number,
  typeof ConfigConst.TENTACLES_OPEN_SWEEP | typeof ConfigConst.TENTACLES_OPEN_SWEEP_4
> = {
  [GOD_PET_A_INDEX]: ConfigConst.TENTACLES_OPEN_SWEEP,
  [FIGHT_FERE_A_INDEX]: ConfigConst.TENTACLES_OPEN_SWEEP_4,
};
/** Every fifth floor has somebody special. */
const SPECIAL = 5;

/** A tower from below: twenty floors, from those that lie behind the player to the great one. */
export class AnimalsTowerChallengeView extends BaseUI {
  declare landImg: Image;
  declare titleLab: Label;
  declare floorList: List;
  declare itemGroup: PreviewList;
  declare bigGroup: Group;
  declare bigItem: BaseItemView;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare powerLab: Label;
  declare ownLab: Label;
  declare vipLab: Label;
  declare addBtn: Button;
  declare challengeBtn: Button;
  declare grindBtn: Button;
  declare mopBtn: Button;
  declare sweepBtn: Button;
  declare buyBtn: Button;
  /**
   * Counted from 0, as App.campaign.animalIndex and the rows of animalSceneList are. The tables of
   * bosses and the rules take tower, which is one more.
   */
  private _index = 0;
  /**
   * Cleared floors of the whole tower, while passed counts just those on the shown page.
   */
  private openCount = 0;
  private pageIndex = 1;
  /**
   * Keeps the popup for the top from coming back with each later update while this view lives.
   */
  private hadOpenAnimalsTowerPass = false;
  /** A duel stands over the tower and shows its prizes. */
  private isDuelling = false;
  private ring: MeanEffect | null = null;

  /** Counted from 1. */
  private get tower(): number {
    return this._index + 1;
  }

  private get tries() {
    return towerTries(this.tower);
  }

  /**
   * Undefined when there is no floor above the cleared ones; the buttons for fighting and for
   * buying tries are then hidden.
   */
  private get next() {
    return App.campaign.animalBossDict[this.tower]?.[this.openCount + 1];
  }

  /**
   * May come before the parts of the view exist. The index is then only stored, and initView and
   * initData pick it up; afterwards a new index redraws at once. What isn't a number leads to the
   * first tower.
   */
  override preData(index = App.campaign.animalIndex): void {
    this._index = Number(index) || 0;
    App.campaign.animalIndex = this._index;
    if (this.initFinish) this.updateViews();
  }

  override initView(): void {
    this._index = App.campaign.animalIndex;
    this.ring = surround(this.buyBtn);
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, this.challenge);
    this.onTap(this.grindBtn, this.grind);
    this.onTap(this.mopBtn, this.mop);
    this.onTap(this.sweepBtn, this.openSweep);
    this.onTap(this.buyBtn, () => offerOf(this.tower)?.open());
    this.onTap(this.addBtn, this.buy);
    this.onTap(this.vipLab, () => SwitchHelps.openVipView());
    this.listen([GEvent.UPDATE_ANIMAL_DATAS, GEvent.FUNNY_USER_UPDATE], this.updateViews);
    // AnimalsTowerFrame answers the same event with a popup over CAMPAIGN, so this view leaves the
    // prizes to it while that window is open.
    this.listen(GEvent.UPDATE_ANIMAL_MOP_REWARD, () => {
      if (!App.ui.getUIById(UIConst.CAMPAIGN))
        App.ui.pop(UIConst.ANIMALS_TOWER, 'AnimalTowerAwards', new AnimalTowerAwards());
    });
  }

  override initData(): void {
    this.updateViews();
  }

  private updateViews(): void {
    const { tower } = this;
    const { animalDatas, animalBossDict, maxLevel } = App.campaign;
    const floors = maxLevel(tower);
    this.openCount = clearedIn(animalDatas, tower);
    const { page, passed } = pageOf(this.openCount, floors);
    this.pageIndex = page;
    this.landImg.source = roadPicture('realm', LANDS[this._index % LANDS.length], STOPS);
    // Floors on the pages before this one. With a PAGE of 20, page 2 and 5 passed, before is 20:
    // the player's figure stands at index 5, which is floor 26, and index 4, floor 25, is a
    // special one.
    const before = (page - 1) * PAGE;
    const stops = climb(PAGE, passed, (index) => {
      const floor = before + index + 1;
      if (index === passed) return { name: String(floor), figure: ownFigure() };
      const beast = String(animalBossDict[tower]?.[floor]?.res ?? '');
      return { name: String(floor), ...((index + 1) % SPECIAL === 0 && { beast }) };
    });
    this.floorList.dataProvider = new ArrayCollection(
      stops.map((stop, index): TowerFloor => ({ ...stop, choose: () => this.choose(index) })),
    );
    this.proBar.value = (100 * passed) / PAGE;
    this.proLab.text = Language.getString('public022', passed, PAGE);
    // Only the first of the page's prizes is shown as the great one; without any, its group is
    // hidden.
    const [great] = TemplateManager.getPreviewGInfoByKey(pageSpoils(tower, page));
    this.bigItem.data = great ?? null;
    showPart(this.bigGroup, !!great);
    this.showOffers();
    // The place after the cleared floors is the next one to fight, so each update moves the choice
    // there, even if the player had picked another floor.
    this.select(passed);
    this.tellTop();
  }

  /** The player has come to the top, and has seen what it brings. */
  private tellTop(): void {
    const floors = App.campaign.maxLevel(this.tower);
    // Without the check for 0 floors, a tower whose floors aren't known would count as climbed,
    // since 0 cleared is not less than 0. During a duel the popup is held back, and endDuel asks
    // again.
    if (!floors || this.openCount < floors || this.isDuelling || this.hadOpenAnimalsTowerPass) return;
    this.hadOpenAnimalsTowerPass = true;
    App.ui.popup(null, AnimalsTowerPassFrame);
  }

  /** What this tower has beside its floors. */
  private showOffers(): void {
    const { tower, tries } = this;
    const extra = App.campaign.getVipCount(ConfigConst.VIP_EXTRA_COUNT_2)?.[1];
    const bonus = extra ? `\n${Language.getString('campaign73', extra)}` : '';
    this.vipLab.textFlow = parseMarkup(triesText(tries, 'public153') + bonus);
    showPart(this.vipLab, isCounted(tower));
    // Buying a try makes sense only where tries are counted and a floor is left to fight.
    showPart(this.addBtn, isCounted(tower) && !!this.next);
    showPart(this.sweepBtn, tower in SWEEPS);
    showDot(this.sweepBtn, RedPointUtils.checkPetAndFerePoint(tower));
    showPart(this.buyBtn, !!offerOf(tower));
    if (this.ring) this.ring.visible = tower !== DARK_FIVE_INDEX;
    const isDue = RedPointUtils.checkAnimalTowerChalRedPoint(tower);
    // Both buttons get the same dot, because showFights shows one of them at most.
    for (const button of [this.challengeBtn, this.grindBtn]) showDot(button, isDue);
    showDot(this.mopBtn, RedPointUtils.checkAnimalTowerMopRedPoint(tower));
  }

  // The chosen floor

  private get passed(): number {
    return pageOf(this.openCount, App.campaign.maxLevel(this.tower)).passed;
  }

  /**
   * Places count from 0 on the page, and the one equal to passed is next. Higher ones are refused,
   * and lower ones can be chosen only where the tower allows sweeping.
   */
  private choose(place: number): void {
    const { passed } = this;
    if (place > passed) msgTip(Language.getString('animal4'));
    else if (place < passed && !App.campaign.isAnimalsTowerMop(this.tower))
      msgTip(Language.getString('campaign67'));
    else this.select(place);
  }

  private select(place: number): void {
    const { tower, pageIndex, passed } = this;
    // A place equal to PAGE lies beyond the list. With a PAGE of 20, place 20 becomes 19, so the
    // selection and the boss stay on the last floor of the page.
    const last = Math.min(place, PAGE - 1);
    const floor = (pageIndex - 1) * PAGE + place + 1;
    const boss = App.campaign.animalBossDict[tower]?.[(pageIndex - 1) * PAGE + last + 1];
    // Cleared floors show what a later victory brings, the others what the first one does.
    const isCleared = place < passed;
    this.floorList.selectedIndex = last;
    this.titleLab.text = towerName(this._index);
    this.itemGroup.goods = TemplateManager.getPreviewGInfoByKey(
      isCleared ? laterSpoils(tower, floor) : firstSpoils(tower, floor),
    );
    const power = powerOf(boss);
    this.powerLab.text = NumberUtil.grouped(power);
    showOwnPower(this.ownLab, power);
    setScene(this, {
      name: boss?.name,
      note: Language.getString('tower_guards'),
      value: (pageIndex - 1) * PAGE + last + 1,
    });
    this.showFights(isCleared);
  }

  /** The next floor is fought, on its map or at once; cleared ones are swept. */
  private showFights(isCleared: boolean): void {
    // Fighting needs a place that isn't cleared and a floor that exists. With neither a next floor
    // nor a cleared choice, all three buttons are hidden.
    const isNext = !isCleared && !!this.next;
    const isDuel = howToFight({ power: powerOf(this.next) }) === 'duel';
    showPart(this.challengeBtn, isNext && !isDuel);
    showPart(this.grindBtn, isNext && isDuel);
    showPart(this.mopBtn, isCleared && App.campaign.isAnimalsTowerMop(this.tower));
    // A tower already swept keeps its button in sight, but it can't be pressed.
    this.mopBtn.enabled = !isSwept(App.campaign.animalDatas, this.tower);
    this.challengeBtn.label = Language.getString('tower_challenge', this.openCount + 1);
  }

  // Fights

  private mayFight(): boolean {
    // Towers whose tries aren't counted can be fought without limit; for the others a tip explains
    // the refusal.
    const may = !isCounted(this.tower) || this.tries.left() > 0;
    if (!may) msgTip(Language.getString('animal6'));
    return may;
  }

  private challenge(): void {
    if (!this.mayFight()) return;
    const { tower, openCount, _index } = this;
    // True when this fight is for the top floor of that one tower: with 40 floors, once 39 are
    // cleared. The way back then leads to the beasts' tab instead of the tower.
    const isLast = tower === GOD_PET_A_INDEX && openCount + 1 >= App.campaign.maxLevel(tower);
    enterMap(App.campaign.animalSceneList[_index]?.mapid ?? 0, {
      back: isLast ? [UIConst.CAMPAIGN, CopyTab.BEASTS] : [UIConst.ANIMALS_TOWER, _index],
    });
  }

  private grind(): void {
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same prizes.
    if (isWaiting(this)) return;
    const { next, tower, openCount } = this;
    if (!this.mayFight() || !App.scene.isCanSwitc() || !next) return;
    // The guard's health isn't in the floor's row but in the attributes that its attrid points to.
    const guard = TemplateManager.getAttriTempsById(next.attrid ?? 0);
    const reward = TemplateManager.getPreviewByKey(firstSpoils(tower, openCount + 1)) ?? '';
    // Has to be set before the duel starts: claim brings an update while the duel may still be up,
    // and tellTop would put its popup over the prizes.
    this.isDuelling = true;
    FightAnimationFrame.show(
      next.name,
      powerOf(next),
      Number(guard?.hp),
      reward,
      this.claim,
      this,
      this.endDuel,
      String(next.res ?? ''),
    );
  }

  /** The fight at once is won: the server pays for it. */
  private claim(): void {
    // While this request waits for its update, isWaiting in grind keeps the next duel from
    // starting with the old openCount.
    sendOnce(this, () => fightAtOnce(this.tower), GEvent.UPDATE_ANIMAL_DATAS);
  }

  private endDuel(): void {
    this.isDuelling = false;
    // The view may have been closed during the duel. If not, this makes up for the popup that
    // tellTop held back.
    if (!this.disposed) this.tellTop();
  }

  private mop(): void {
    sendOnce(this, () => CampaignMsgProxy.animalMop(this.tower), GEvent.UPDATE_ANIMAL_DATAS);
  }

  /** Challenges that come with the VIP grade don't make room for more to buy. */
  private buy(): void {
    buyTry(this, { ...this.tries, most: () => StaticData.ANIMAL_MAX_CHALLENGE_TIME });
  }

  private openSweep(): void {
    // A missing config value counts as 0, so the popup then opens from the start. With a need of
    // 30, 29 cleared floors still give the tip.
    const need = Number(TemplateManager.getConfigValue(SWEEPS[this.tower])) || 0;
    if (this.openCount < need) msgTip(Language.getString('anima21', need));
    else App.ui.popup(null, AnimalsTowerSweepPopui, null, this.tower);
  }
}
