import { RuneCell } from '../RuneCell.ts';

/** A rune that chips have become. */
export class RuneSynthesisItem extends RuneCell {}
