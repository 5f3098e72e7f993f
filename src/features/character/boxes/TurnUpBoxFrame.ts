import { TreasureBoxFrame } from './TreasureBoxFrame.ts';

/** Boxes that open for whoever has come to a realm. */
export class TurnUpBoxFrame extends TreasureBoxFrame {}
