/*
 * Shows the chosen suit with its three members and the shared skills, and sends the requests to
 * raise and to wear it. The selection in itemList is the only record of which suit is chosen;
 * everything else is derived from it in updateView, which runs at the start, on a change of
 * selection and on the events listened to. Requests change nothing here by themselves: the view
 * waits for the events that follow. The members of a suit, SUIT_LOOKS and the rows of partList
 * share one order, and indices pass freely between them.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { LookUpFrame } from '#widgets/growth/looks/LookUpFrame';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { nineTabs } from '../core/nineTabs.ts';
import './DarkSkillItem.ts';
import './DarkSuitPart.ts';
import type { SuitPart } from './DarkSuitPart.ts';
import { darkCloths, darkSkills, darkSuits, gradeIn, membersOf, SUIT_LOOKS } from './growth.ts';
import { DarkActiveSkillPopui, DarkPowerPopui } from './popups.ts';
import { figureOfSuit, powerOfSuit } from './seats.ts';

const { DARK_SUIT_RETURN, FASHION_UPDATE, GOODS_UPDATE, IMM_INFO_UPDATE } = GEvent;

/** The suits, each with its cloth, its weapon and its wings, and the skills that all suits have together. */
export class DarkSuitView extends BaseUI {
  declare itemList: List;
  declare partList: List;
  declare conditionLab: Label;
  declare skillList: List;
  declare upgradeBtn: RaiseButton;
  declare maxTip: Label;
  declare wearBtn: Button;
  declare skillBtn: Button;
  declare darkPowerBtn: Button;
  declare darkPowerLab: Label;
  /**
   * This collection and the next are bound to their lists once, in initView. Later changes go
   * through refreshCards.
   */
  private readonly cards = new ArrayCollection<GalleryLook>([]);
  private readonly parts = new ArrayCollection<SuitPart>([]);
  /**
   * The cards are made from this list in order, so an index in itemList is an index here as well.
   */
  private readonly suits = partsOf(darkSuits);

  override initView(): void {
    this.itemList.dataProvider = this.cards;
    this.partList.dataProvider = this.parts;
    this.skillList.dataProvider = new ArrayCollection([...partsOf(darkSkills)]);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.partList.addEventListener(Events.ITEM_TAP, () => this.openPart(this.partList.selectedIndex));
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearClickHandler, this);
    this.listen(
      [DARK_SUIT_RETURN, FASHION_UPDATE, IMM_INFO_UPDATE, GOODS_UPDATE, GEvent.PLAYER_ATTR_UPDATE],
      this.updateView,
    );
    new Doors(this, {
      skillBtn: {
        art: 'icons/sign/crossed-swords.png',
        // The suit is read when the door is opened, not when it is set up, so the popup gets the
        // one chosen at that moment.
        open: () => App.ui.popup(UIConst.DARK_SUIT, DarkActiveSkillPopui, null, this.suit),
      },
      darkPowerBtn: {
        art: 'icons/sign/moon.png',
        open: () => App.ui.popup(UIConst.DARK_SUIT, DarkPowerPopui, null, {}),
      },
    });
  }

  override initData(): void {
    this.updateView();
  }

  private get suit(): number {
    // Without a selection the index is -1, which Math.max lifts to 0, so the first suit counts as
    // chosen.
    return this.suits[Math.max(this.itemList.selectedIndex, 0)];
  }

  private updateView(): void {
    // Taken before the cards are refreshed, because the getter reads the list's selection.
    // Afterwards the same suit is selected again by its id.
    const { suit } = this;
    refreshCards(
      this.cards,
      this.suits.map((one) => cardOf(one)),
    );
    this.itemList.selectedIndex = this.suits.indexOf(suit);
    const template = templateOf(darkSuits, suit);
    // The cards are up to date by now; without a template the rest of the view stays as it was.
    if (!template) return;
    const level = App.darkSeries.getDarkSuitLevel(suit);
    setScene(this, {
      name: template.name,
      note: noteOf(level),
      value: powerOfSuit(suit),
      figure: figureOfSuit(suit),
      scale: 1.3,
    });
    this.darkPowerLab.text = String(App.player.playerAttrsInfo.sdpower ?? 0);
    refreshCards(this.parts, partsOfSuit(suit));
    const isTop = this.upgradeBtn.raise(darkSuits, suit).is === 'top';
    this.upgradeBtn.label = Language.getString(level ? 'public098' : 'imm11');
    // The suit's next level needs that same grade of all three members: at level 1 the text asks
    // for grade 2.
    this.conditionLab.text = Language.getString('dark_suit_waits', level + 1);
    for (const part of [this.upgradeBtn, this.conditionLab]) showPart(part, !isTop);
    showPart(this.maxTip, isTop);
    showPart(this.wearBtn, this.unworn.length > 0);
  }

  /** What the player has of the suit and doesn't wear, each with its request. */
  private get unworn(): [id: number, ...unknown[]][] {
    // Members stand in the order of SUIT_LOOKS, so one index finds both the look and its member.
    const members = membersOf(this.suit);
    return SUIT_LOOKS.flatMap((look, index) => {
      const one = members[index];
      const isUnworn = gradeIn(look, one) > 0 && look.worn() !== one;
      // A look's wear may be one id or an id with leading arguments, and flat makes one plain list
      // of either: [5, 2] and 41 become [5, 2, 41]. The outer brackets are for flatMap, which
      // takes them off and leaves each request whole.
      return isUnworn ? [[look.wear, one].flat() as [number]] : [];
    });
  }

  private __wearClickHandler(): void {
    const wear = () => {
      // The getter runs once, before the first request goes out, so the list can't change while it
      // is walked.
      for (const request of this.unworn) App.socket.sendArgs(...request);
    };
    // The tip appears only if sendOnce reports success; the two events are those that answer a
    // change of cloth or of weapon and wings.
    if (sendOnce(this, wear, [FASHION_UPDATE, IMM_INFO_UPDATE])) msgTip(Language.getString('imm7'));
  }

  /** Cloths are raised on their own page, and the others in a popup. */
  private openPart(index: number): void {
    // The index came in as an argument, so clearing the selection doesn't lose it, and no row
    // stays marked.
    this.partList.selectedIndex = -1;
    const { master } = SUIT_LOOKS[index];
    if (master === darkCloths.master) SwitchHelps.openNineFrame(nineTabs.cloths.index);
    else App.ui.popup(UIConst.DARK_SUIT, LookUpFrame, null, master, membersOf(this.suit)[index]);
  }
}

/**
 * The card of a suit is dotted when the suit itself can rise or when one of its members has a dot,
 * so the player finds the way to a part from the card.
 */
function cardOf(suit: number): GalleryLook {
  const { name = '', qua } = templateOf(darkSuits, suit) ?? {};
  const level = App.darkSeries.getDarkSuitLevel(suit);
  return {
    name,
    quality: qua,
    grade: level || '',
    locked: !level,
    figure: figureOfSuit(suit),
    worn: App.darkSeries.getBattleInfoArr().includes(suit),
    dot: canRaise(darkSuits, suit) || partsOfSuit(suit).some(({ dot }) => dot),
  };
}

function partsOfSuit(suit: number): SuitPart[] {
  const members = membersOf(suit);
  const [, weapon, wing] = members;
  // Cloths call on their own page, from where this one opens.
  const dots = [false, RedPointUtils.darkWeaponRedPoint(weapon), RedPointUtils.darkWingRedPoint(wing)];
  // Here dots, members and SUIT_LOOKS are read with the same index. A new kind of member needs its
  // place in all three.
  return SUIT_LOOKS.map((look, index) => {
    // For weapon and wings the template's cost serves as the id of the goods whose icon is shown.
    const { name = '', qua, cost } = templateOf(look.raise, members[index]) ?? {};
    return {
      name,
      quality: qua,
      icon:
        look.master === darkCloths.master
          ? 'icons/sign/cloak.png'
          : IconManager.getGoodsBigIconURL(Number(cost)),
      grade: gradeIn(look, members[index]),
      dot: dots[index],
    };
  });
}
