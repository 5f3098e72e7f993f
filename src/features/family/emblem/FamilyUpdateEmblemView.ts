/*
 * Shows the family's emblems in two lists, with the details of one chosen emblem beside them.
 * `initData` sorts the templates into the lists and picks the one to show; a choice in either list
 * replaces `curTemp`, and `updateEmblem` draws whatever it holds. That method also parses the
 * price that `__activeHandler` later compares with the player's money, so it has to run before a
 * purchase. Wearing and buying go to the server as requests, and the update events redraw the
 * view.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { Office } from '../state/protocol.ts';
import { emblemIds, emblemTemplate } from '../state/rules.ts';
import { emblemOf } from './emblemOf.ts';
import './parts.ts';

/**
 * The office is looked up when the gate is tested, so a change of leader counts without reopening
 * the view.
 */
const isLeader = gate(() => App.family.info.jobType === Office.LEADER, 'famadmin13');

/** All emblems: those that come with the family's grade, and those for money. The leader chooses. */
export class FamilyUpdateEmblemView extends BaseUI {
  declare levelList: List;
  declare buyList: List;
  declare badgeImg: Image;
  declare nameLab: Label;
  declare powerLab: Label;
  declare attrLab: Label;
  declare condLab: Label;
  declare usedImg: DisplayObject;
  declare priceGroup: DisplayObject;
  declare priceImg: Image;
  declare priceLab: Label;
  declare useBtn: Button;
  declare activeBtn: Button;
  private readonly levelEmblems = new ArrayCollection<UpgradeTemp>([]);
  private readonly boughtEmblems = new ArrayCollection<UpgradeTemp>([]);
  /** The one on show. */
  private curTemp: UpgradeTemp | undefined;
  /**
   * Belongs to the emblem on show: `updateEmblem` sets it anew along with the labels.
   */
  private price = { tid: 0, count: 0 };

  override initView(): void {
    this.levelList.dataProvider = this.levelEmblems;
    this.buyList.dataProvider = this.boughtEmblems;
  }

  override initEvent(): void {
    // Each list is paired with the other, so that the two together have one selection.
    for (const [list, other] of [
      [this.levelList, this.buyList],
      [this.buyList, this.levelList],
    ]) {
      list.addEventListener(Events.CHANGE, () => {
        // Clearing a selection sets the index to -1. Should that raise a change event too, it ends
        // here and doesn't clear the choice just made in the other list.
        if (list.selectedIndex < 0) return;
        other.selectedIndex = -1;
        this.curTemp = list.selectedItem as UpgradeTemp;
        this.updateEmblem();
      });
    }
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.__useHandler, this);
    this.activeBtn.addEventListener(Events.TOUCH_TAP, this.__activeHandler, this);
    this.listen([GEvent.FAMILY_EMBLEM_UPDATE, GEvent.FAMILY_INFO_UPDATE], this.update);
  }

  override initData(): void {
    // An id without a template yields an empty array, which `flatMap` drops, so the lists hold
    // real templates alone.
    const templates = emblemIds().flatMap((id) => emblemTemplate(id) ?? []);
    const isOfLevel = (template: UpgradeTemp) => App.family.isLevelEmblem(emblemOf(template));
    this.levelEmblems.replaceAll(templates.filter(isOfLevel).sort((a, b) => emblemOf(a) - emblemOf(b)));
    this.boughtEmblems.replaceAll(
      templates.filter((one) => !isOfLevel(one)).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0)),
    );
    // The worn emblem stands in one list at most; in the other `findIndex` gives -1, which leaves
    // nothing selected there.
    for (const [list, emblems] of [
      [this.levelList, this.levelEmblems],
      [this.buyList, this.boughtEmblems],
    ] as const)
      list.selectedIndex = emblems.source.findIndex((one) => emblemOf(one) === App.family.info.useBadge);
    // If the worn emblem has no template, the first one is shown. With no templates at all this
    // stays undefined, and `updateEmblem` returns early.
    this.curTemp = emblemTemplate(App.family.info.useBadge) ?? templates[0];
    this.updateEmblem();
  }

  /**
   * Redraws the rows in place and keeps `curTemp`, so an update from the server doesn't throw the
   * player back to the worn emblem as `initData` would.
   */
  private update(): void {
    this.levelEmblems.refresh();
    this.boughtEmblems.refresh();
    this.updateEmblem();
  }

  private updateEmblem(): void {
    if (!this.curTemp) return;
    const { name, desc, cost = '', attrid = 0 } = this.curTemp;
    const id = emblemOf(this.curTemp);
    const { useBadge, badges } = App.family.info;
    const [isOwned, isUsed] = [!!badges[id], useBadge === id];
    const isLevel = App.family.isLevelEmblem(id);
    this.badgeImg.source = IconManager.getFamilyEmblem(id);
    this.nameLab.text = Language.getString('familyEmblem01', name ?? '');
    this.condLab.text = desc ?? '';
    // A cost of '7,300|8,5' gives tid 7 and count 300; whatever follows the first bar is ignored.
    // An empty cost gives tid 0, and the price labels are then left alone.
    const [tid, count] = cost.split('|')[0].split(',').map(Number);
    this.price = { tid, count };
    if (tid) {
      this.priceImg.source = IconManager.getIconByMoneyTid(tid);
      this.priceLab.text = String(count);
    }
    const attributes = TemplateManager.getAttriTempsById(attrid);
    showPart(this.powerLab, !!attributes);
    showPart(this.attrLab, !!attributes);
    if (attributes) {
      this.powerLab.textFlow = Language.getFlow('familyEmblem02', attributes.p1 ?? 0);
      const lines = AttributeUtil.getAttrStringArrByAttrId(attrid).map((line) => {
        // A line such as 'Name 50' is split at the space so that the text can place label and
        // value separately; a line without a space gets an empty value.
        const [label, value = ''] = line.split(' ');
        return Language.getString('familyEmblem05', label, value);
      });
      this.attrLab.text = lines.join('\n');
    }
    // A locked emblem shows its price and buy button, or, if it comes with a grade, its condition
    // instead. An owned one shows the use button, or the used mark once it is worn.
    const isForSale = !isOwned && !isLevel;
    showPart(this.usedImg, isUsed);
    for (const part of [this.priceGroup, this.activeBtn]) showPart(part, isForSale);
    showPart(this.useBtn, isOwned && !isUsed);
    showPart(this.condLab, !isOwned && isLevel);
  }

  private __useHandler(): void {
    const id = this.chosen();
    if (!id) return;
    const { tcbc, badges } = App.family.info;
    // Both conditions are tested at the tap: a set `tcbc` stops the change, and so does an emblem
    // that the family doesn't own.
    if (
      passes(
        gate(() => !tcbc, 'famadmin45'),
        gate(() => !!badges[id], 'famadmin43'),
      )
    )
      FamilyMsgProxy.sendChangEmblem(id);
  }

  private __activeHandler(): void {
    const id = this.chosen();
    if (!id) return;
    // Having exactly the price is enough. With less, no request goes out: the close event is
    // dispatched and the recharge screen opens.
    if (App.shop.getMoneyByMoneyTid(this.price.tid) >= this.price.count) {
      FamilyMsgProxy.sendActiveEmblem(id);
      return;
    }
    DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
    SwitchHelps.openRecharge();
  }

  /** The emblem on show, for a leader who doesn't use it already. */
  private chosen(): number {
    // 0 stands for no valid choice, and both handlers stop on it. The leader gate is tested here,
    // so neither handler has to repeat it.
    if (!this.curTemp || !passes(isLeader)) return 0;
    const id = emblemOf(this.curTemp);
    return id === App.family.info.useBadge ? 0 : id;
  }
}
