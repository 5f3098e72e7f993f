/*
 * Lists the portraits of one side at a time and lets the player sweep that side once enough trials
 * are through. The toggle buttons set type, and everything else reads the side from it. Two
 * updates share the work: updateList decides which portraits are shown, updateGroup refreshes
 * power, sweep state and the figure in the scene. Switching sides runs both, while the events for
 * goods and for ancestors run one each.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { CardGroup } from '../knights/growth.ts';
import { KnightMsgProxy } from '../knights/KnightMsgProxy.ts';
import './AncestorCollectionItem.ts';
import type { AncestorVo } from './AncestorVo.ts';
import { elderOf } from './figures.ts';
import { SWEPT_FROM, TrialOp } from './rules.ts';

/** The portraits of the ancestors, gods and demons, and the daily gift of each side. */
export class AncestorCollectionView extends BaseUI {
  declare godBtn: ToggleButton;
  declare demonBtn: ToggleButton;
  declare capView: PowerView;
  declare cardList: List;
  declare sweepLab: Label;
  declare waitLab: Label;
  declare mopBtn: Button;
  private readonly btnGroup = new ToggleButtonGroup();
  private readonly cardData = new ArrayCollection<AncestorVo>([]);
  /**
   * 1 belongs to godBtn and 2 to demonBtn, the same numbers that the red dot rules are asked with.
   */
  private type: CardGroup = 1;
  /**
   * Copied from the manager by updateGroup and read by sweep, so it is as fresh as the last
   * update.
   */
  private isMop = false;

  override initView(): void {
    this.godBtn.label = Language.getString('knight026');
    this.demonBtn.label = Language.getString('knight027');
    for (const button of [this.godBtn, this.demonBtn]) this.btnGroup.addToggleButton(button);
    this.cardList.dataProvider = this.cardData;
  }

  override initEvent(): void {
    const events = [GEvent.ANCESTOR_INFO, GEvent.KNIGHT_STAR_UPDATE, GEvent.GOODS_UPDATE];
    dots(
      this,
      { on: this.godBtn, rule: () => RedPointUtils.checkAncestorRed(1), events },
      { on: this.demonBtn, rule: () => RedPointUtils.checkAncestorRed(2), events },
    );
    this.btnGroup.addEventListener(Events.CHANGE, this.changeGroup, this);
    this.mopBtn.addEventListener(Events.TOUCH_TAP, this.sweep, this);
    this.listen(GEvent.ANCESTOR_INFO, this.updateGroup);
    this.listen(GEvent.GOODS_UPDATE, this.updateList);
  }

  override initData(): void {
    // Draws nothing directly: the drawing is in changeGroup, which listens to the button group.
    this.btnGroup.selectedIndex = 0;
  }

  override dispose(): void {
    if (this.destory) return;
    this.btnGroup.dispose();
    super.dispose();
  }

  private changeGroup(): void {
    // Index 1 gives side 2; any other index, even that of no selection, gives side 1.
    this.type = this.btnGroup.selectedIndex === 1 ? 2 : 1;
    this.updateGroup();
    this.updateList();
  }

  private get all(): AncestorVo[] {
    return App.knight.ancestorDict[this.type] ?? [];
  }

  /** A tablet that was found may bring somebody nobody knew of. */
  private updateList(): void {
    // The filter makes a new array, so sorting it leaves the order in ancestorDict alone.
    const shown = this.all.filter(({ hide }) => !hide).sort(App.knight.AncestorSort);
    // Replaces the list only if its members or their order changed. Going from A, B to A, B, C is
    // caught by the first test, as C meets undefined; going from A, B, C to A, B passes that test
    // and needs the comparison of lengths.
    if (
      shown.some((one, index) => one !== this.cardData.source[index]) ||
      shown.length < this.cardData.length
    )
      this.cardData.replaceAll(shown);
  }

  private updateGroup(): void {
    const { type, all } = this;
    const { ancestorMopDict, ancestorCapDict, ancestorTasDict } = App.knight;
    this.isMop = ancestorMopDict[type];
    this.capView.update(ancestorCapDict[type]);
    const through = ancestorTasDict[type];
    // Reaching SWEPT_FROM exactly is enough. Button and count then show, and before that the line
    // naming the condition.
    const maySweep = through >= SWEPT_FROM;
    this.sweepLab.text = Language.getString('ancestors_swept', through, all.length);
    this.waitLab.text = Language.getString('ancestors_sweep', SWEPT_FROM);
    for (const part of [this.mopBtn, this.sweepLab]) showPart(part, maySweep);
    showPart(this.waitLab, !maySweep);
    showDot(this.mopBtn, this.isMop);
    this.mopBtn.labelKey = this.isMop ? 'arena13' : 'goal_claimed';
    // The greatest one who is awake stands before the hall.
    const host = all.filter(({ isAct }) => isAct).sort((a, b) => b.cap - a.cap)[0] ?? all[0];
    // With nobody awake the first of the side stands in, hidden or not. Only an empty side leaves
    // the scene as it was.
    if (host) setScene(this, { name: host.temp.name, note: '', value: '', figure: elderOf(host.sonType) });
  }

  private sweep(): void {
    // The button stays tappable when there is nothing to sweep, and answers with a message instead
    // of a request.
    if (!this.isMop) {
      msgTip(Language.getString('campaign71'));
      return;
    }
    const hasGone = sendOnce(
      this,
      () => KnightMsgProxy.sendAncestorInfo(TrialOp.SWEEP, this.type),
      GEvent.ANCESTOR_INFO,
    );
    // The message depends on what sendOnce returns, so a tap that sent nothing doesn't claim
    // otherwise.
    if (hasGone) msgTip(Language.getString('ancestor4'));
  }
}
