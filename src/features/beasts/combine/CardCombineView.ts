/*
 * Shows the cards of a kind and quality, takes two of them into slots and asks the server to
 * combine them. The slots lie in App.cardCombine, shared with the lists, while the last result is
 * kept here. Taps change one of these and then call updateView, which draws everything from them.
 * The server's answer empties the slots and sets the result.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { ArrayCollection, type Button, Events, type ItemEvent, type Label, type List } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { CardAutoPopui } from './CardAutoPopui.ts';
import type { CardEntry } from './CardCombineManager.ts';
import { CardCombineMsgProxy, type Combined } from './CardCombineMsgProxy.ts';
import './CardSelectItem.ts';
import { groupsOf, padded, pairedQualities } from './lists.ts';
import { cardsOfKind, groupOf, KINDS } from './rules.ts';

/**
 * Needs a text for every key of KINDS, as initData looks each one up.
 */
const NAMES: Readonly<Record<number, TextKey>> = {
  1: 'combine_aids',
  2: 'combine_heroes',
  3: 'combine_demons',
};
/**
 * The order of this list is the order of kindList, so a selected index leads straight to its kind.
 */
const kinds = Object.keys(KINDS).map(Number);

/** Two cards that the player can spare are laid down, and become another one. */
export class CardCombineView extends PopUI {
  declare kindList: List;
  declare quaList: List;
  declare cardList: List;
  declare leftView: SubjectView;
  declare rightView: SubjectView;
  declare resultView: SubjectView;
  declare resultLab: Label;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare autoBtn: Button;
  declare combineBtn: Button;
  private readonly choices = new ArrayCollection<Choice>([]);
  private readonly qualities = new ArrayCollection<Choice>([]);
  /**
   * Empty objects fill up the grid. They have no tid, by which lay tells them from cards.
   */
  private readonly cards = new ArrayCollection<CardEntry | Record<string, never>>([]);
  /** The groups of cards that there are, which the choice of qualities names. */
  private groups: number[] = [];
  /**
   * The tid of the card made last, or null when there is none to show.
   */
  private result: number | null = null;

  override initView(): void {
    this.kindList.dataProvider = this.choices;
    this.quaList.dataProvider = this.qualities;
    this.cardList.dataProvider = this.cards;
  }

  override initEvent(): void {
    this.kindList.addEventListener(Events.CHANGE, this.changeCards, this);
    this.quaList.addEventListener(Events.CHANGE, this.changeCards, this);
    this.cardList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => this.lay(item as CardEntry));
    this.leftBtn.addEventListener(Events.TOUCH_TAP, () => this.takeBack('curLeftItemVo'));
    this.rightBtn.addEventListener(Events.TOUCH_TAP, () => this.takeBack('curRightItemVo'));
    // The kind is passed on to draw of the popup, which starts with the kind shown here.
    this.autoBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, CardAutoPopui, null, this.kind));
    this.combineBtn.addEventListener(Events.TOUCH_TAP, this.__combineHandler, this);
    this.listen(GEvent.COMBINE_GET_ITEM, this.__combinedHandler);
    // A change of goods redraws but leaves the result, so a new card stays in view when the bag is
    // updated after it.
    this.listen(GEvent.GOODS_UPDATE, this.updateView);
  }

  /** Opens on a kind of which there is a pair. */
  override initData(): void {
    // The manager outlives the window, so cards from an earlier visit are removed first.
    App.cardCombine.clearData();
    this.choices.replaceAll(kinds.map((kind) => ({ text: Language.getString(NAMES[kind]) })));
    // findIndex gives -1 when no kind has a pair, and the window then opens on the first.
    this.kindList.selectedIndex = Math.max(
      kinds.findIndex((kind) => pairedQualities(kind).length > 0),
      0,
    );
    this.updateView();
  }

  /**
   * The shared slots are emptied only while destory is not set, so a repeated call leaves them
   * alone.
   */
  override dispose(): void {
    if (!this.destory) App.cardCombine.clearData();
    super.dispose();
  }

  /**
   * An index of -1 finds nothing and falls back to the first kind.
   */
  private get kind(): number {
    return kinds[this.kindList.selectedIndex] ?? kinds[0];
  }

  /** Cards of another kind or quality don't go with those that lie there. */
  private changeCards(): void {
    App.cardCombine.clearData();
    this.result = null;
    this.updateView();
  }

  /**
   * Draws the whole window from the slots, the chosen kind and quality, and the result. It can be
   * called by events before the parts exist, hence the first check. The groups must be known
   * before the index is limited, and the index before the cards are listed.
   */
  private updateView(): void {
    if (!this.initFinish) return;
    const { curLeftItemVo: left, curRightItemVo: right } = App.cardCombine;
    const groups = groupsOf(this.kind);
    // A group stays as long as the left card belongs to it, even if no other card is left.
    // Otherwise laying down the last one would move the choice to another quality.
    this.groups = Object.keys(groups)
      .map(Number)
      .filter((group) => groups[group].length > 0 || (left && groupOf(this.kind, left.tid) === group));
    // Keeps the index within the groups: -1 becomes 0, and 4 becomes 2 when only three groups are
    // left. Without groups it is 0, and held below is empty.
    const chosen = Math.min(Math.max(this.quaList.selectedIndex, 0), Math.max(this.groups.length - 1, 0));
    // Group 0 has no quality to name, so it gets a general text and no colour.
    this.qualities.replaceAll(
      this.groups.map((quality) => ({
        text: quality ? PlayerAttribute.QUA_NAME[quality] : Language.getString('cb_1'),
        colour: quality ? GoodsQuality.getColorByQuality(quality) : undefined,
      })),
    );
    this.quaList.selectedIndex = chosen;
    if (this.quaList.parent) showPart(this.quaList.parent, this.groups.length > 0);
    const held = groups[this.groups[chosen]] ?? [];
    // A card in the left slot still counts, so the window isn't empty when the only card has been
    // laid down.
    const isEmpty = !held.length && !left;
    // An empty window gets no fillers, because __combineHandler goes by the length of this list.
    this.cards.replaceAll(isEmpty ? [] : padded(held));
    this.combineBtn.label = Language.getString(isEmpty ? 'combine_get' : 'cards_combine');
    // Three states: 'door' leads to where cards come from, no state means two cards are ready, and
    // 'later' means that one is missing.
    this.combineBtn.skinState = isEmpty ? 'door' : left && right ? undefined : 'later';
    this.autoBtn.enabled = pairedQualities(this.kind).length > 0;
    this.cardList.selectedIndex = -1;
    this.leftView.show({ relic: pictureOf(left?.tid) });
    this.rightView.show({ relic: pictureOf(right?.tid) });
    this.resultView.show({ relic: pictureOf(this.result) });
    // Id 0 stands for no result, and the rule is shown in place of a name.
    this.resultLab.text =
      TemplateManager.getGoodsTempsById(this.result ?? 0)?.name ?? Language.getString('combine_rule');
  }

  /**
   * The left slot is filled first, then the right. With both taken a further card is not laid
   * down, though the old result still disappears. After the left card is taken back, the next one
   * goes there again.
   */
  private lay(card: Partial<CardEntry>): void {
    const { cardCombine } = App;
    if (!card.tid) return;
    if (!cardCombine.curLeftItemVo) cardCombine.curLeftItemVo = card as CardEntry;
    else if (!cardCombine.curRightItemVo) cardCombine.curRightItemVo = card as CardEntry;
    this.result = null;
    this.updateView();
  }

  private takeBack(slot: 'curLeftItemVo' | 'curRightItemVo'): void {
    App.cardCombine[slot] = null;
    this.updateView();
  }

  /**
   * With two cards it sends them. With fewer it asks for two, or shows where the first card of the
   * kind comes from if the list is empty. Both tids are read from the cards held at the tap, so
   * later changes to the slots don't alter the request.
   */
  private __combineHandler(): void {
    const { curLeftItemVo: left, curRightItemVo: right } = App.cardCombine;
    if (left && right)
      sendOnce(
        this,
        () => CardCombineMsgProxy.requestOneCombine(left.tid, right.tid),
        GEvent.COMBINE_GET_ITEM,
      );
    else if (this.cards.length) msgTip(Language.getString('combine_two'));
    else OutputAlert.show(cardsOfKind(this.kind)[0]);
  }

  /**
   * Also runs after an automatic combination, of which only the first card is shown. The slots are
   * emptied before redrawing, since their cards are used up, and an answer without goods leaves no
   * result.
   */
  private __combinedHandler({ goods }: Combined): void {
    App.cardCombine.clearData();
    this.result = goods[0]?.tid ?? null;
    this.updateView();
  }
}

/**
 * Gives null for an empty slot or an unknown card. As a const it exists only after the class is
 * defined, which is early enough because it is called from methods alone.
 */
const pictureOf = (card: number | null | undefined): string | null => {
  const template = TemplateManager.getGoodsTempsById(card ?? 0);
  return template ? IconManager.getGoodsIconURL(template.icon) : null;
};
