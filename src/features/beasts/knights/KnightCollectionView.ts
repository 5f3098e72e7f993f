/*
 * Runs the page of one collection, which a subclass supplies with its growths, texts, lights and
 * rules. A tab picks the group, the group gives the list of cards, and one chosen card fills the
 * rest of the page. Tab, list and server events all end in updateView, which redraws from
 * App.knight, so the page itself holds only the choice, the order of the list and what was last
 * shown. Raising a card also drops its stored ranking, so that the ranking popup asks for a new
 * one.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { templateOf } from '#core/growth/attributes';
import { canRaise, costOf, headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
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
import { Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { StarRow } from '#widgets/base/StarRow';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import { askToShow } from '#widgets/chat/showInChat';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { FittedEffect } from '#widgets/goods/FittedEffect';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { PhasesPopup } from '#widgets/growth/sets/PhasesPopup';
import { combineDoor, goalDoor } from '../../talismans/cards/doors.ts';
import { type Collection, gathered, listedCards, promisedBy, stagesOf } from './collections.ts';
import type { CardGroup } from './growth.ts';
import './KnightCollectionItemRender.ts';
import { KnightCollCardRank } from './KnightCollCardRank.ts';

/** In the scene of the frame. */
const AROUND_SUBJECT = { x: 226, y: -262, width: 210, height: 210 };

type DoorName = 'levelsBtn' | 'rankBtn' | 'showBtn' | 'goalGiftBtn' | 'combineImg';

/** A collection in its two groups: all of its cards, and how the chosen one rises in level and stars. */
export abstract class KnightCollectionView extends BaseUI {
  declare upGodBtn: ToggleButton;
  declare gostGodBtn: ToggleButton;
  declare cardList: List;
  declare starView: StarRow;
  /** The level, and how far its star lets it rise. */
  declare gradeTxt: Label;
  declare nowNext: NowNext;
  declare maxGradeTxt: Label;
  declare starLine: CostLine;
  declare descLab: Label;
  declare upBtn: RaiseButton;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  declare levelsBtn: Button;
  declare rankBtn: Button;
  declare showBtn: Button;
  declare goalGiftBtn: Button;
  declare combineImg: Button;
  /**
   * Read from initView on, so a subclass must have it set by then.
   */
  protected abstract readonly collection: Collection;
  private readonly buttonGroup = new ToggleButtonGroup();
  private readonly cardDatas = new ArrayCollection<GalleryLook>([]);
  /** Around the chosen card; each group has its own. */
  private readonly light = GObj.create(FittedEffect);
  private doors: Doors<DoorName> | undefined;
  /**
   * The numbers behind the rows of cardList, in the same order; a selected index is looked up
   * here.
   */
  private cards: readonly number[] = [];
  /**
   * 0 means that nothing is chosen yet, and updateView then draws nothing.
   */
  private card = 0;
  /** The card and the level that were last on show. */
  private shown = { card: -1, level: -1 };

  private get group(): CardGroup {
    // Groups count from 1 and tabs from 0. No selected tab counts as group 1.
    return this.buttonGroup.selectedIndex === 1 ? 2 : 1;
  }

  override initView(): void {
    const { tabs } = this.collection;
    // The order decides the index of each button, and so which group it stands for.
    for (const [index, button] of [this.upGodBtn, this.gostGodBtn].entries()) {
      button.label = Language.getString(tabs[index]);
      this.buttonGroup.addToggleButton(button);
    }
    this.cardList.dataProvider = this.cardDatas;
    this.addChild(Object.assign(this.light, AROUND_SUBJECT));
  }

  override initEvent(): void {
    const { levels, stars, calls } = this.collection;
    this.buttonGroup.addEventListener(Events.CHANGE, this.changeCollectionData, this);
    this.cardList.addEventListener(Events.CHANGE, () => this.choose(this.cards[this.cardList.selectedIndex]));
    // A growth may name one event or several. They are flattened and freed of duplicates, so an
    // event that levels and stars share is listened to once.
    const events = [...new Set([levels.event, stars.event].flat())];
    // Goods count too, because what the bag holds can decide whether a card can rise.
    const means = [...events, GEvent.GOODS_UPDATE];
    dots(
      this,
      { on: this.upGodBtn, rule: () => calls(1), events: means },
      { on: this.gostGodBtn, rule: () => calls(2), events: means },
    );
    this.doors = new Doors(this, {
      levelsBtn: {
        label: 'knights_levels',
        art: 'icons/sign/laurel-crown.png',
        // Card and collection are read on opening, so the popup follows the latest choice.
        open: () =>
          App.ui.popup(UIConst.KNIGHT, PhasesPopup, null, stagesOf(this.collection), this.card, true),
      },
      rankBtn: { label: 'knights_rank', art: 'icons/sign/podium.png', open: () => this.openRanking() },
      showBtn: {
        label: 'knight31',
        art: 'icons/sign/conversation.png',
        open: () => this.showCard(),
        // A card at level 0 can't be shown to others.
        show: () => this.level > 0,
      },
      goalGiftBtn: goalDoor(StaticData.TID_KNIGHT_SOUL),
      combineImg: combineDoor(UIConst.KNIGHT),
    });
    // Listens to growth alone: a change in the bag redraws the page but leaves the ranking as it
    // is.
    this.listen(events, this.forgetRanking);
    this.listen(means, this.updateView);
  }

  /** Opens on a group where something can be done. */
  override initData(): void {
    const { calls } = this.collection;
    // The second tab opens only if it calls and the first doesn't; with both or neither calling it
    // is the first. The cards themselves are filled in by changeCollectionData, which listens to
    // the tabs.
    this.buttonGroup.selectedIndex = !calls(1) && calls(2) ? 1 : 0;
  }

  override dispose(): void {
    // A second call must not dispose the buttons and the light again.
    if (this.destory) return;
    this.buttonGroup.dispose();
    GObj.disposeObject(this.light);
    super.dispose();
  }

  private get level(): number {
    return this.collection.levels.grade(App.knight, this.card);
  }

  /**
   * Takes the list afresh for the new group, in the order that listedCards gives now. The first
   * card that can rise is chosen, otherwise the first of all. An empty group yields undefined,
   * which choose ignores.
   */
  private changeCollectionData(): void {
    this.cards = listedCards(this.collection, this.group);
    this.light.start(this.collection.lights[this.group - 1]);
    const calls = this.cards.find((card) => this.canRise(card));
    this.choose(calls ?? this.cards[0]);
  }

  private choose(card: number | undefined): void {
    // Also catches a list without a selection, whose index finds no card.
    if (!card) return;
    this.card = card;
    this.updateView();
  }

  private canRise(card: number): boolean {
    const { levels, stars } = this.collection;
    return canRaise(levels, card) || canRaise(stars, card);
  }

  private updateView(): void {
    const { collection, group } = this;
    if (!this.initFinish || !this.card) return;
    // What has been found joins in; nothing else moves under the finger.
    const cards = listedCards(collection, group);
    // Takes the new list only when it has grown, say from 5 cards to 6. At equal length the old
    // order stays, even if listedCards would now sort differently.
    if (cards.length > this.cards.length) this.cards = cards;
    refreshCards(
      this.cardDatas,
      this.cards.map((card) => this.lookOf(card)),
    );
    // Set after the refill, since a new list may have moved the chosen card to another row.
    this.cardList.selectedIndex = this.cards.indexOf(this.card);
    this.tellRise();
    this.updateCard();
    this.doors?.update();
  }

  private lookOf(card: number): GalleryLook {
    const { levels, stars } = this.collection;
    const { tid = 0, name = '', qua } = templateOf(levels, card) ?? {};
    // Stars and not levels decide whether a card is locked: without a star it has the lock and no
    // note.
    const star = stars.grade(App.knight, card);
    return {
      name,
      quality: qua,
      relic: IconManager.getCollKnightHeadIconByTid(tid),
      grade: levels.grade(App.knight, card) || '',
      locked: !star,
      note: star ? `★${star}` : '',
      dot: this.canRise(card),
    };
  }

  /** The same card has another level than before. */
  private tellRise(): void {
    // Speaks only if the card is the one shown before and its level differs. Card 12 going from 4
    // to 5 gives the tip, while a switch from card 12 to 13 is silent. The first drawing is silent
    // as well, because the record starts at card -1.
    const { card, level, shown } = this;
    if (shown.card === card && shown.level !== level) msgTip(Language.getString('knight30'));
    this.shown = { card, level };
  }

  private updateCard(): void {
    const { card, level, collection } = this;
    const { levels, stars, cap } = collection;
    const { tid = 0, name } = templateOf(levels, card) ?? {};
    const star = stars.grade(App.knight, card);
    setScene(this, {
      name,
      note: Language.getString(star ? 'power_held' : 'power_preview'),
      value: star ? cap(card) : promisedBy(collection, card),
      relic: IconManager.getCollKnightHeadIconByTid(tid),
    });
    this.starView.stars = star;
    // The limit is how far the level may rise for now, while levels.top is the end of all levels.
    const { limit } = headroom(levels, card);
    const isCapped = level >= limit;
    this.gradeTxt.text = star ? Language.getString('knights_reach', level, limit) : '';
    // True while only the star holds the card back. With a limit of 20 and a top of 100, level 20
    // waits, but level 100 does not, since nothing follows it.
    const isWaiting = star > 0 && isCapped && level < levels.top(card);
    this.nowNext.follow(levels, card, {
      grade: (at) => Language.getString('public028', at),
      waits: isWaiting ? Language.getString('knight035') : undefined,
      attack: attackMean,
    });
    this.updateWays(star);
  }

  /** The first star wakes a card; from then on it has two ways to rise. */
  private updateWays(star: number): void {
    const { card, level, upgradeBtn, upBtn } = this;
    const { levels, stars } = this.collection;
    // Before the first star the large button buys that star, afterwards it buys levels. Its label
    // and cost switch along with it.
    const main = star ? levels : stars;
    const isTop = level >= levels.top(card);
    upgradeBtn.raise(main, card);
    upgradeBtn.label = Language.getString(star ? 'public008' : 'public012');
    // A sleeping card pays the star cost from grade 0.
    this.costLine.cost = costOf(main, card, star ? level : 0);
    // Button and cost go together at the top level, and the text for the highest level takes their
    // place.
    for (const part of [upgradeBtn, this.costLine]) showPart(part, !isTop);
    showPart(this.maxGradeTxt, isTop);
    // The button is set up in either case, as raise comes first in the condition. It shows only
    // for a card that is awake and has a star left to gain; before the first star it would offer
    // the same step as the large button.
    const hasNext = upBtn.raise(stars, card).is !== 'top' && star > 0;
    this.starLine.cost = costOf(stars, card, star);
    for (const part of [upBtn, this.starLine]) showPart(part, hasNext);
    // The description appears only where the second way is hidden.
    this.descLab.text = hasNext ? '' : (templateOf(levels, card)?.desc ?? '');
  }

  // The world

  private openRanking(): void {
    // The popup is opened first and then given its card, because setRankList is what fills it and
    // may send a request.
    App.socket.asking(() => {
      const ranking = App.ui.popup(UIConst.KNIGHT, KnightCollCardRank);
      ranking.setRankList(this.collection.levels.master, this.card);
      return ranking;
    });
  }

  /** Whoever has raised a card stands elsewhere among those who have it. */
  private forgetRanking(): void {
    // With the entry gone, setRankList asks again without waiting for the stored one to age. Only
    // the chosen card is dropped, and a collection without rankings is left alone.
    delete App.knight.collKnightRankList[this.collection.levels.master]?.[this.card];
  }

  private showCard(): void {
    const { card, level, group, collection } = this;
    const { levels, stars } = collection;
    // KnightCardShow reads these short keys on the other side. Level and stars belong to the card,
    // but cap and pro describe the whole group.
    askToShow(templateOf(levels, card)?.name ?? '', {
      mt: levels.master,
      st: card,
      gr: level,
      star: stars.grade(App.knight, card),
      sw: 0,
      cap: collection.totalCap(group),
      pro: gathered(collection, group),
    });
  }
}
