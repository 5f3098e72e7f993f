/*
 * Describes the entries behind the row's flashBtn and builds their popup. The row reads the same
 * table for its dot and events, and to see whether a single entry can open without the popup, so a
 * change to FORMS reaches both places. Inside the popup, Doors works the buttons: its left
 * callback disposes the popup, and updated lays the buttons out again.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { BaseBottomPopUi } from '../base/BaseBottomPopUi.ts';
import { type Door, Doors, toScreen } from '../base/doors.ts';

const gods = neighbour('godwill', { checkCond: (): boolean => false });

/**
 * The row shows its button as soon as this or isFlashOpen holds. checkCond is asked only where the
 * screen is registered.
 */
export const isGodWillOpen = (): boolean => App.uiset.isRegistered(UIConst.GOD_WILL) && gods.checkCond();
export const isFlashOpen = (): boolean => App.uiset.isRegistered(UIConst.FLASH) && App.player.isOpenFlaash();
/**
 * Needs the flash open as well: its own view alone is not enough.
 */
const areMemoriesOpen = (): boolean => App.uiset.isRegistered('AbhijnanaView') && isFlashOpen();

export const FORMS = {
  flashBtn: {
    label: 'bar_flash',
    art: 'bar_json.flash_png',
    open: () => SwitchHelps.openFlaash(),
    frame: UIConst.FLASH,
    show: isFlashOpen,
    dot: 'checkFlashRedPoint',
  },
  godGeneralBtn: {
    label: 'bar_god_will',
    art: 'bar_json.temple_png',
    open: UIConst.GOD_WILL,
    show: isGodWillOpen,
    dot: 'checkGodWillRedPoint',
  },
  mythicalAni: {
    label: 'bar_animals',
    art: 'bar_json.dragon_png',
    open: () => SwitchHelps.openMythicalAni(true),
    show: () => App.uiset.isRegistered(UIConst.MYTHICAL_ANI) && SwitchHelps.openMythicalAni.isOpen(),
    dot: 'checkMaEnterRed',
    events: [GEvent.MYTHICAL_UPG, GEvent.MYTHICAL_PART_UPG],
  },
  abhijnanaBtn: {
    label: 'bar_memories',
    art: 'bar_json.memory_png',
    ...toScreen('AbhijnanaView'),
    show: areMemoriesOpen,
    dot: 'checkAbhijnana',
    events: [GEvent.ABHIJNANA_UPDATE],
  },
} satisfies Record<string, Door>;

/** The forms that the player can take, and who comes to help. */
export class BottomGodPopUi extends BaseBottomPopUi {
  declare flashBtn: Button;
  declare godGeneralBtn: Button;
  declare mythicalAni: Button;
  declare abhijnanaBtn: Button;

  override initBtnGroup(): void {
    new Doors(this, FORMS, { left: () => this.dispose(), updated: () => this.updateBtnShow() });
  }
}
