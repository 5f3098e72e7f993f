/*
 * Builds the popup whose buttons lead to marriage, sect, family and friends. A table tells for
 * each of the first three when it shows, what a tap opens and which events bear on its red dot;
 * the friends' door is added to it when the view is set up. Doors ties these entries to the
 * buttons and calls back to dispose the popup or to arrange it again. From initData until dispose
 * a flag on the sect's service stays raised.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { ButtonPopup } from '../base/ButtonPopup.ts';
import { type Door, Doors } from '../base/doors.ts';
import { friendsDoor } from './friendsDoor.ts';

const FAMILY = 1041;

const guide = neighbour('guide', {
  execute: (_report: string, _step: number, _target: unknown): unknown => undefined,
});
const script = neighbour('godScript', { checkOpenCP: (): boolean => false });
const sect = neighbour('martialArt', { info: { fid: 0 }, isOpenBtn: false as boolean });

/**
 * Gives back a question, not an answer, so registration is looked up at each call and not when the
 * module loads. One registered screen is enough: either of the two sect screens makes it true.
 */
const has =
  (...screens: string[]) =>
  () =>
    screens.some((screen) => App.uiset.isRegistered(screen));

/**
 * The keys must equal the button names in the class and in the skin.
 */
export const CONNECTIONS = {
  cpBtn: {
    label: 'bar_marriage',
    art: 'bar_json.marriage_png',
    show: () => has(UIConst.CPFRAME)() && script.checkOpenCP(),
    open: () => SwitchHelps.openCP(),
    frame: UIConst.CPFRAME,
    dot: 'allCpRedHandler',
    events: [
      GEvent.CHILD_INFO_UPDATE,
      GEvent.CHILD_UPGRADE,
      GEvent.CHILD_SWALLOW_UPDATE,
      GEvent.CHILD_SKIN_UPGRADE,
      GEvent.CHILD_MASTER_INFO_UPDATE,
      GEvent.CHILD_SKILL_UPGRADE,
      GEvent.CHILD_GROW_UPDATE,
    ],
  },
  martialartBtn: {
    label: 'bar_sect',
    art: 'bar_json.meditation_png',
    show: () => has(UIConst.MARTIALART, UIConst.MARTIALARTSELF)() && App.player.isDisplaySanJie(),
    // The sect is read at the tap: fid 0 leads to MARTIALART, any other value, such as 7, to
    // MARTIALARTSELF.
    open: () => App.ui.openMain(sect.info.fid ? UIConst.MARTIALARTSELF : UIConst.MARTIALART),
    dot: 'checkMartialArt',
    events: [
      // Tries come back by themselves.
      KsEvent.UPDATE_SECOND10,
      GEvent.MARTIALT_INFO,
      GEvent.MARTIALT_DAY_FEAT,
      GEvent.MARTIALT_LIST,
      GEvent.HARRY_BOX_RES,
      GEvent.CAMP_INFO_UPDATE,
    ],
  },
  familyBtn: {
    label: 'bar_family',
    art: 'bar_json.family_png',
    show: () => has(UIConst.FAMILY)() && isopen(FAMILY),
    open: openFamily,
    dot: anyRed('checkFamilyRedPoint', 'checkOfferShopAll', 'checkCanOffer'),
    events: [
      GEvent.FAMILY_SKILL_UPDATE,
      GEvent.FAMILY_INFO_UPDATE,
      GEvent.FAMILYLAR_INFO_UPDATE,
      GEvent.TASK_FAMILY_UPDATE,
      GEvent.DRAGON_CRAFT_ATTACK_COUNT,
      GEvent.DRAGON_CRAFT_INFO,
      GEvent.DRAGON_CRAFT_MINE_INFO,
      GEvent.DRAGON_ARTIFACE_SMALL,
      GEvent.DRAGON_ARTIFACE_BIG,
      GEvent.DRAGON_ARTIFACE_SKILL,
      GEvent.BATTLESHIP_UPDATE,
      GEvent.FAMILY_WAR_SHIP_INFO,
      GEvent.BATTLE_SHIP_AWARD,
    ],
  },
} satisfies Record<string, Door>;

/** Those whom the player belongs to: partner, sect and family. His friends stand with them. */
export class ConnectionsBtnPopUI extends ButtonPopup {
  declare friendBtn: Button;
  declare cpBtn: Button;
  declare martialartBtn: Button;
  declare familyBtn: Button;

  override initView(): void {
    new Doors(
      this,
      { ...CONNECTIONS, friendBtn: friendsDoor },
      { left: () => this.dispose(), updated: () => this.arrange() },
    );
  }

  /**
   * Both sect guides point at the same button.
   */
  override initData(): void {
    guide.execute(GuideConst.JOIN_FAMILY, GuideConst.STEP_1, this.familyBtn);
    guide.execute(GuideConst.TYPE_MARTIALART, GuideConst.STEP_1, this.martialartBtn);
    guide.execute(GuideConst.TYPE_MARTIALART_CHALLENGE, GuideConst.STEP_1, this.martialartBtn);
    sect.isOpenBtn = true;
  }

  /**
   * Lowers the flag that initData raised, so it doesn't outlive the popup.
   */
  override dispose(): void {
    sect.isOpenBtn = false;
    super.dispose();
  }
}

/**
 * Asks the switch again at the tap, since it may have changed after the button was shown. When
 * closed, the player gets a tip and the result is false.
 */
function openFamily(): boolean {
  const isOpen = isopen(FAMILY);
  if (isOpen) SwitchHelps.openFamily();
  else msgTip(Language.getString('sealdemon07'));
  return isOpen;
}
