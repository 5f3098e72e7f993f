/*
 * Shows one painting at a time: its picture, the lids over it, its power, and either a button that
 * raises all pieces or the marks of completion. The shared PartSetPage handles choosing and
 * raising, guided by the set of growths built here. Choosing a group leads to showGroup, which
 * redraws everything from App.eightTrigramsManager, so the page keeps no progress of its own.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { Reached } from '#core/growth/membersAbove';
import { costOf } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Group, type Image, type Label } from '#engine';
import { Doors } from '#hud/base/doors';
import { IconManager } from '#widgets/base/IconManager';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import { type PartSet, PartSetPage, setOf } from '#widgets/growth/sets/PartSetPage';
import { FeedOp } from '../partCollection.ts';
import type { EightTrigramsMaskItem } from './EightTrigramsMaskItem.ts';
import './EightTrigramsMaskItem.ts';
import { EightTrigramsMsgProxy } from './EightTrigramsMsgProxy.ts';
import { EightTrigramsPopui } from './EightTrigramsPopui.ts';
import './EightTrigramsUpgradeItem.ts';
import { EXCHANGE } from './exchange.ts';
import { coveredText, eightTrigrams, isUncovered } from './growth.ts';
import { canTradeAny } from './rules.ts';

const { groups, levels, stars } = eightTrigrams;

/** How far the player has come in asking the fairy: each of its chapters has a painting of its own. */
const fairy = neighbour('askFairy', { lv: 0 });

/**
 * The spread has to come first, since signOf and cardOf replace whatever setOf supplies under
 * those names.
 */
const paintings: PartSet = {
  ...setOf(groups, levels, stars),
  signOf: (group) => ({
    icon: IconManager.getEightTrigramsSmallIcon(group),
    quality: templateOf(groups, group)?.qua,
    grade: '',
    locked: !isUncovered(App.eightTrigramsManager, group),
  }),
  // A piece without a star has not been found yet, so its card is locked.
  cardOf: (part) => ({ locked: App.eightTrigramsManager.getUpgradeStar(part) <= 0 }),
};

/** Old paintings under eight lids. Each piece that is found lifts one, and somebody looks out. */
export class EightTrigramsView extends PartSetPage {
  /**
   * These fields are filled from the skin by id. With declare they emit no code of their own that
   * could reset them.
   */
  declare bigIcon: Image;
  /** The lids, in the order of the pieces. */
  declare maskGroup: Group;
  declare goBtn: Button;
  declare exchangeBtn: Button;
  declare descLab: Label;
  declare maxImg: DisplayObject;
  declare maxGradeLab: DisplayObject;
  declare autoUpgBtn: RaiseAllButton;
  protected override readonly set = paintings;

  override initEvent(): void {
    super.initEvent();
    // The lids stay while the groups change. The handler therefore reads mask.part at the tap,
    // after showGroup has given the lid its present piece.
    for (const mask of this.masks) mask.addEventListener(Events.TOUCH_TAP, () => this.openPart(mask.part));
    new Doors(this, {
      goBtn: {
        art: 'icons/sign/magnifying-glass.png',
        open: () => this.seek(),
      },
      exchangeBtn: {
        art: 'icons/sign/paint-brush.png',
        // Passing the group opens the exchange at the page of the painting on show, while the dot
        // looks at all paintings.
        open: () => void App.ui.openMain(EXCHANGE, this.group),
        dot: canTradeAny,
      },
    });
  }

  override initData(): void {
    const all = paintings.groups();
    // Progress with the fairy counts from 1 and the list from 0: lv 3 picks the third painting, lv
    // 0 the first. A value beyond the last painting falls back to the first.
    this.choose(all[Math.max(fairy.lv, 1) - 1] ?? all[0]);
  }

  protected override openPart(part: number): void {
    App.ui.popup(null, EightTrigramsPopui, null, part);
  }

  protected override conditionOf(_group: number, { have, need, all }: Reached): string {
    return Language.getString('eighttrigrams1', all ? Color.B_S : Color.C_S, have, need);
  }

  protected override showGroup(group: number): void {
    const { eightTrigramsManager: manager } = App;
    const parts = groups.members(group);
    const { name, desc = '' } = templateOf(groups, group) ?? {};
    this.bigIcon.source = IconManager.getEightTrigramsBigIcon(group);
    // Lids and pieces are matched by place, so the skin's mask order must be that of the members.
    for (const [place, mask] of this.masks.entries()) mask.setSubType(group, parts[place]);
    // The first piece not yet found lends the scene its picture. With none missing, the first
    // piece does.
    const missing = parts.find((part) => !manager.getUpgradeStar(part));
    const told = missing ? desc : Language.getString('paintings_found');
    // A painting still covered tells what must be completed first, whatever its pieces are like.
    this.descLab.text = isUncovered(manager, group) ? told : coveredText(group);
    setScene(this, {
      relic: IconManager.getEightTrigramsPopUiIcon(missing ?? parts[0]),
      name,
      note: Language.getString('power_held'),
      value: manager.groupPower(group),
    });
    showPart(this.maxImg, manager.isLastGradeMax(group));
    showPart(this.maxGradeLab, manager.isLastGradeMax(group));
    // One request covers the whole painting, so the group goes where a single piece would
    // otherwise stand.
    const ask = () => EightTrigramsMsgProxy.getPartUpgHandler(FeedOp.GROUP, group);
    this.autoUpgBtn.raiseAll(levels, parts, ask);
    showPart(this.autoUpgBtn, !manager.isLastGradeMax(group));
  }

  private get masks(): readonly EightTrigramsMaskItem[] {
    // The cast holds only as long as the skin puts nothing but EightTrigramsMaskItem parts into
    // maskGroup.
    return this.maskGroup.children as EightTrigramsMaskItem[];
  }

  /** Where the first scrap comes from that is still missing, or else the ink. */
  private seek(): void {
    const parts = groups.members(this.group);
    const missing = parts.find((part) => !App.eightTrigramsManager.getUpgradeStar(part));
    // Costs are read at level 0: the scrap of the missing piece, or the ink that the first piece
    // needs for a level. Without a cost nothing opens.
    const [cost] = missing ? costOf(stars, missing, 0) : costOf(levels, parts[0], 0);
    if (cost) OutputAlert.show(cost.tid, cost.count);
  }
}
