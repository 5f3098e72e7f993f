import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKeys } from '#core/text/textKeys';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { showDot } from '../base/dots.ts';
import { showPart } from '../dialogs/showPart.ts';
import { withBagRoom } from '../dialogs/withBagRoom.ts';

/** Something to reach, and what it brings. */
export interface Goal {
  /** May hold markup. */
  title: string;
  progress: number;
  /** 0 when nothing is known of it. */
  target: number;
  /** How both are written, where they aren't plain numbers. */
  written?: (amount: number) => string;
  claimed?: boolean;
  /** What it brings, in words or as goods. */
  reward?: string;
  goods?: readonly GoodsInfo[];
  /** A picture behind the row, where goals differ in kind. */
  ground?: string;
  claim: (row: DisplayObject) => void;
  /** Leads to where it is done. */
  go?: () => void;
}

const GROUND = 'core_json.row_bg_png';

/** A goal with its progress and one button: first it leads there, then it claims. */
export class ClaimRow<Data = Goal | undefined> extends BaseItemRenderer<Data> {
  declare groundImg: Image;
  declare titleLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  /** In place of both, on a ladder: how much it takes. */
  declare needLab: Label | undefined;
  declare rewardLab: Label;
  declare goodsList: List;
  declare actionBtn: Button;
  /** Says that it was claimed, in place of the button. */
  declare getImg: DisplayObject | undefined;

  /** What the row shows. Rows for records of another kind make a goal of them. */
  protected get goal(): Goal | undefined {
    return this.data as Goal | undefined;
  }

  /** The goal is reached, and its reward waits. */
  get canUpgrade(): boolean {
    const { goal } = this;
    return !!goal?.target && goal.progress >= goal.target && !goal.claimed;
  }

  /** Of the steps of a ladder only the next one leads there: the others go the same way. */
  private get isNext(): boolean {
    const { needLab, parent, itemIndex } = this;
    const before = needLab && parent instanceof List ? parent.getRendererAt(itemIndex - 1) : undefined;
    const goal = before instanceof ClaimRow ? (before.goal as Goal | undefined) : undefined;
    return !goal || goal.progress >= goal.target;
  }

  override initEvent(): void {
    this.actionBtn.addEventListener(Events.TOUCH_TAP, this.act, this);
    // Only now the step before it is known.
    if (this.needLab) this.addEventListener(Events.ADDED_TO_STAGE, this.dataChanged, this);
  }

  override dataChanged(): void {
    const { goal, canUpgrade, actionBtn } = this;
    if (!this.initFinish || !goal) return;
    const { title, progress, target, written, claimed, reward = '', goods = [], ground = GROUND, go } = goal;
    this.groundImg.source = ground;
    this.titleLab.textFlow = parseMarkup(title);
    this.proBar.value = target ? (100 * progress) / target : 100;
    const [have, need] = [progress, target].map((amount) => written?.(amount) ?? amount);
    this.proLab.text = target ? Language.getString('public022', have, need) : '';
    if (this.needLab) {
      this.needLab.text = (written ?? NumberUtil.goodsCount)(target);
      this.skinState = progress >= target ? 'reached' : undefined;
    }
    this.rewardLab.text = reward;
    this.goodsList.dataProvider = new ArrayCollection([...goods]);
    showPart(this.goodsList, goods.length > 0);
    showPart(actionBtn, !claimed && (canUpgrade || (!!go && this.isNext)));
    if (this.getImg) showPart(this.getImg, !!claimed);
    actionBtn.kind = canUpgrade ? 'smallPrimary' : 'small';
    actionBtn.label = Language.getString(canUpgrade ? '104' : '103');
    showDot(actionBtn, canUpgrade);
  }

  /** For rows that lead nowhere else: their button always claims, and is an outline until it can. */
  protected onlyClaims(label: keyof TextKeys = '104'): void {
    this.actionBtn.label = Language.getString(label);
    this.actionBtn.skinState = this.canUpgrade ? undefined : 'later';
  }

  /** What its button does. */
  act(): void {
    const { goal, canUpgrade } = this;
    if (canUpgrade) withBagRoom(goal?.goods ?? [], () => goal?.claim(this));
    else goal?.go?.();
  }
}
