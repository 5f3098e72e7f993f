import { StepCell } from './StepCell.ts';

/** A day of the calendar. */
export class SignCell extends StepCell {}
