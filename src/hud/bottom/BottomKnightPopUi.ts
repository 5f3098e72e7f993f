/*
 * Describes the entries behind the row's knightBtn and builds their popup. The row filters the
 * same table to decide whether its button shows, whether one entry opens directly and whether a
 * dot is lit. Reaching KNIGHT_CH is a condition of every entry but animalsBtn, which asks the
 * player instead.
 */
import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseBottomPopUi } from '../base/BaseBottomPopUi.ts';
import { type Door, Doors } from '../base/doors.ts';

/**
 * With the empty object given here there are no types to go through, and the handbook's dot stays
 * dark.
 */
const handbook = neighbour('handbook', { allDict: {} as object });

/** The knights come first. */
const isBegun = () => standing.chapter() >= StaticData.KNIGHT_CH;

/** A screen whose chapter has been reached. */
const to = (screen: string): Pick<Door, 'open' | 'show' | 'frame'> => ({
  frame: screen,
  open: () => App.ui.openMain(screen),
  // All three must hold, and isFrameOpen is asked last, only for a registered screen once the
  // chapter is reached.
  show: () => App.uiset.isRegistered(screen) && isBegun() && isFrameOpen(screen),
});

export const COLLECTIONS = {
  knightBtn: {
    label: 'bar_knights',
    art: 'bar_json.visored_helm_png',
    open: UIConst.KNIGHT,
    show: isBegun,
    dot: 'checkKnightType',
  },
  animalsBtn: {
    label: 'bar_beasts',
    art: 'bar_json.lion_png',
    open: UIConst.ANIMALS,
    // Does not wait for isBegun, so the beasts can be there before the knights. If they are the
    // only entry, a tap on the row opens them directly.
    show: () => App.player.isDisplayAnimals(),
    dot: 'checkAnimalsEnterRedPoint',
    events: [GEvent.ELFCHANGE, GEvent.ANIMALS_UPGRADE, GEvent.ANIMALS_SKILL],
  },
  monsterBtn: {
    label: 'bar_monsters',
    art: 'bar_json.goblin_head_png',
    ...to('MonsterView'),
    dot: 'checkMonsterPoint',
    events: [GEvent.MONSTER_GRADE_UPDATE, GEvent.MONSTER_STAR_UPDATE, GEvent.MONSTER_GROUP_UPDATE],
  },
  hallowsBtn: {
    label: 'bar_hallows',
    art: 'bar_json.holy_grail_png',
    ...to('HallowsFrame'),
    dot: 'checkHallowsTogBtn',
  },
  handbookBtn: {
    label: 'bar_handbook',
    art: 'bar_json.secret_book_png',
    open: () => SwitchHelps.openHandbookFrame(),
    show: () =>
      App.uiset.isRegistered(UIConst.HANDBOOK) && isBegun() && SwitchHelps.openHandbookFrame.isOpen(),
    // Object.keys yields strings, hence Number. One red type is enough, and the search stops
    // there.
    dot: () => Object.keys(handbook.allDict).some((type) => RedPointUtils.checkHandBookItemRed(Number(type))),
    events: [GEvent.HANDBOOK_UPDATE],
  },
} satisfies Record<string, Door>;

/** What players gather: knights and beasts, monsters, hallows and the book of all of them. */
export class BottomKnightPopUi extends BaseBottomPopUi {
  declare knightBtn: Button;
  declare animalsBtn: Button;
  declare monsterBtn: Button;
  declare hallowsBtn: Button;
  declare handbookBtn: Button;

  override initBtnGroup(): void {
    new Doors(this, COLLECTIONS, { left: () => this.dispose(), updated: () => this.updateBtnShow() });
  }
}
