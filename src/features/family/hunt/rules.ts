import { App } from '#core/App';
import { inFamily, switchOn } from '#core/gates/gates';
import { gate } from '#core/gates/passes';
import { enterMap } from '#scene/enterMap';
import { HUNT_FRAME, HUNT_MAP_ID, HUNT_SWITCH } from './scene.ts';

/** Leads to the hunting ground, and afterwards back to the camp. */
export function goHunting(): void {
  const isOn = gate(() => App.familyHunter.checkIsOpen(), 'hunt_closed');
  enterMap(HUNT_MAP_ID, { gates: [switchOn(HUNT_SWITCH), inFamily, isOn], back: [HUNT_FRAME] });
}
