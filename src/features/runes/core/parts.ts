/*
 * Registers the rune classes under their own names, by which skins refer to them, and derives the
 * matching types from the same object.
 */
import { registerPart } from '#engine';
import { RuneCell } from '../RuneCell.ts';
import { RuneLineItem, RunePanel } from './RunePanel.ts';

const parts = { RuneCell, RuneLineItem, RunePanel };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
