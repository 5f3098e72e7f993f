/*
 * Fills the shared page for sets of parts with the talisman cards, grouped by kind. cardSet tells
 * the page which cards a kind has, how far it has come and how a card looks; the frame adds the
 * popups, the doors and the summary of the chosen kind. Grades are read from App.talisman whenever
 * they are needed, and showGroup brings summary and doors up to date together.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import type { Reached } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { Doors } from '#hud/base/doors';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import { activateAll } from '#widgets/growth/sets/activateAll';
import { type PartSet, PartSetPage } from '#widgets/growth/sets/PartSetPage';
import { PhasesPopup } from '#widgets/growth/sets/PhasesPopup';
import { TalismanOp } from '../frame/requests.ts';
import { TalismanMsgProxy } from '../frame/TalismanMsgProxy.ts';
import { combineDoor, goalDoor } from './doors.ts';
import { cardLevels, cardStars, cardsOf, cardTypes } from './growth.ts';
import { TalismanAuxItemView } from './TalismanAuxItemView.ts';

const { GOAL_TYPE_TALISMAN, TID_TALISMAN_SOUL } = StaticData;

const levelOf = (card: number) => cardLevels.grade(App.talisman, card);

const cardSet: PartSet = {
  ways: [cardLevels, cardStars],
  group: cardTypes,
  groups: () => partsOf(cardTypes),
  partsOf: cardsOf,
  reach: (type) => cardTypes.progress(type),
  // The kind has no name of its own here: it takes that of its first entry, or stays blank without
  // one.
  signOf: (type) => ({ text: App.talisman.getTalimanAuxType()[type]?.[0]?.name ?? '' }),
  cardOf(card) {
    // The defaults keep a card without a template drawable, with a blank name and tid 0.
    const { tid = 0, name = '', qua } = templateOf(cardLevels, card) ?? {};
    const star = cardStars.grade(App.talisman, card);
    return {
      name,
      quality: qua,
      relic: IconManager.getTalismanAuxHeadIconByTid(tid),
      note: star ? `★${star}` : '',
    };
  },
};

type DoorName = 'typeBtn' | 'goalGiftBtn' | 'combineImg';

/** Written talismans that help, by their kinds. Each card is raised by itself, and with all of them their kind. */
export class TalismanAuxFrame extends PartSetPage {
  declare descLab: Label;
  declare typeBtn: Button;
  declare oneKeyBtn: RaiseAllButton;
  declare goalGiftBtn: Button;
  declare combineImg: Button;
  protected override readonly set = cardSet;
  private doors: Doors<DoorName> | undefined;
  protected override readonly style = {
    grade: (level: number) => Language.getString('public028', level),
    attack: attackMean,
  };

  override initEvent(): void {
    super.initEvent();
    // The doors get functions and not values, because the chosen kind and today's goal can change
    // after they are built.
    this.doors = new Doors(this, {
      typeBtn: {
        label: 'cards_levels',
        art: 'icons/sign/laurel-crown.png',
        // A kind without grades has no phases to show, so its door stays hidden.
        show: () => cardTypes.top(this.group) > 0,
        open: () => App.ui.popup(UIConst.TALISMAN, PhasesPopup, null, cardTypes, this.group),
      },
      goalGiftBtn: goalDoor(TID_TALISMAN_SOUL, () => App.goal.checkIsTodayByGoalType(GOAL_TYPE_TALISMAN)),
      combineImg: combineDoor(UIConst.TALISMAN),
    });
  }

  protected override openPart(card: number): void {
    App.ui.popup(UIConst.TALISMAN, TalismanAuxItemView, null, card);
  }

  protected override conditionOf(_type: number, { have, need, all }: Reached): string {
    // The colour tells whether the condition is met; the numbers are what is there and what is
    // needed.
    return Language.getString('cards_progress', all ? Color.B_S : Color.C_S, have, need);
  }

  protected override showGroup(type: number): void {
    const cards = cardsOf(type);
    const powers = cards.map((card) => attributesAt(cardLevels, card, levelOf(card))?.p1 ?? 0);
    // The kind's own power is where the sum below starts: cards of 30 and 20 with a kind of 10
    // make 60. What has no attributes yet counts as 0.
    const own = attributesAt(cardTypes, type, cardTypes.grade(App.talisman, type))?.p1 ?? 0;
    // The card with the highest level lends its picture. toSorted works on a copy, so the cards
    // keep their order, and of equal levels the first one wins.
    const best = cards.toSorted((a, b) => levelOf(b) - levelOf(a))[0] ?? 0;
    setScene(this, {
      name: cardSet.signOf(type).text,
      note: Language.getString('power_held'),
      value: powers.reduce((sum, power) => sum + power, own),
      relic: cardSet.cardOf(best).relic,
    });
    const rises = cardTypes.top(type) > 0;
    this.descLab.text = rises ? Language.getString('talisman01', '') : Language.getString('cards_alone');
    // The button works on stars, not on levels, and the request is sent with one card at a time.
    activateAll(this.oneKeyBtn, cardStars, (card) => TalismanMsgProxy.sendTalisman(TalismanOp.AUX, card));
    // The doors are set after super.initEvent, so a group shown before that finds none.
    this.doors?.update();
  }
}
