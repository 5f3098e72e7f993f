/*
 * Fills one tile of the tower list from its `TowerRow` and the shared campaign data. `draw` sets
 * picture, name, progress and buttons and ends in `updateDots`, which two events also call alone,
 * so that dots change without a full drawing. Taps lead to the challenge frame, the sweep or the
 * offer. A row with a negative index is no tower but the note that more will rise.
 */
import { App } from '#core/App';
import { CondHelp } from '#core/gates/CondHelp';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { surround } from '#widgets/goods/FittedEffect';
import { towersBefore } from '../hub/towers.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import type { TowerRow } from './AnimalsTowerFrame.ts';
import { towerName } from './names.ts';
import { offerOf } from './offers.ts';
import { clearedIn, isSwept } from './rules.ts';
import { PAGE } from './scene.ts';

const DUSK = 0x5a6080;

/** A tower: how far it is climbed, and the ways up. */
export class AnimalsTowerItem extends BaseItemRenderer<TowerRow> {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare floorLab: Label;
  declare proBar: ProgressBar;
  declare condLab: Label;
  declare lockImg: DisplayObject;
  declare challengeBtn: Button;
  declare mopBtn: Button;
  declare buyBtn: Button;

  /**
   * Rows count from 0, while rules, campaign tables and the sweep message count towers from 1: row
   * 0 is tower 1.
   */
  private get tower(): number {
    return this.data.index + 1;
  }

  override initView(): void {
    surround(this.buyBtn);
  }

  override initEvent(): void {
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, this.open, this);
    this.mopBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    // The offer is looked up again at the tap, so one that has closed since the tile was drawn
    // opens nothing.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => offerOf(this.tower)?.open());
    this.listen([GEvent.UPDATE_ANIMAL_DATAS, GEvent.TOTAL_FIGHT_CHANGE], this.updateDots);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  protected override draw(data: TowerRow): void {
    const { index, passCount = 0 } = data;
    const isTower = index >= 0;
    const isOpen = isTower && App.campaign.isOpenAnimalsTower(data);
    const floors = App.campaign.maxLevel(this.tower);
    // The boss of the highest floor lends the tile its picture; without one the name falls back to
    // an empty string.
    const top = App.campaign.animalBossDict[this.tower]?.[floors];
    this.subjectView.tint = isOpen ? 0xffffff : DUSK;
    this.subjectView.show(isTower ? { beast: String(top?.res ?? '') } : { relic: 'pagoda' });
    this.nameLab.text = isTower ? towerName(index) : Language.getString('tower_more');
    this.floorLab.text = isTower ? Language.getString('public022', passCount, floors) : '';
    // 15 of 60 floors give 25; a tower without floors gives 0 instead of a division by zero.
    this.proBar.value = floors ? (100 * passCount) / floors : 0;
    this.proBar.visible = isOpen;
    this.lockImg.visible = isTower && !isOpen;
    this.condLab.text = isTower && !isOpen ? this.need() : '';
    showPart(this.challengeBtn, isOpen);
    showPart(this.mopBtn, isOpen && passCount >= PAGE);
    showPart(this.buyBtn, isTower && !!offerOf(this.tower));
    this.updateDots();
  }

  /** What opens it. */
  private need(): string {
    // The tower's own condition is named first. Once that is met, the earlier tower is named if it
    // has fewer than 20 cleared floors; its number counts from 1, hence `before - 1` for the name.
    const { con, conval } = this.data;
    if (!CondHelp.isReach(con, conval)) return CondHelp.getCondText(con, conval);
    const before = towersBefore(this.tower);
    const isDone = clearedIn(App.campaign.animalDatas, before) >= PAGE;
    // That of the partners waits for them, too.
    return before && !isDone
      ? Language.getString('tower_need', PAGE, towerName(before - 1))
      : Language.getString('4');
  }

  private updateDots(): void {
    // Events can come before the tile is set up or has a row, and the note about further towers
    // has no dots to ask for.
    if (!this.initFinish || !this.data || this.data.index < 0) return;
    showDot(this.challengeBtn, RedPointUtils.checkAnimalTowerChalRedPoint(this.tower));
    showDot(this.mopBtn, RedPointUtils.checkAnimalTowerMopRedPoint(this.tower));
    this.mopBtn.enabled = !isSwept(App.campaign.animalDatas, this.tower);
  }

  private open(): void {
    App.campaign.animalIndex = this.data.index;
    SwitchHelps.openAnimalsChallengeFrame(this.data.index);
  }

  private sweep(): void {
    sendOnce(this, () => CampaignMsgProxy.animalMop(this.tower), GEvent.UPDATE_ANIMAL_DATAS);
  }
}
