import { EntryBtn } from '../base/EntryBtn.ts';

/** A button of the column at the right, larger than those of the grid. */
export class TopRightBtn extends EntryBtn {}
