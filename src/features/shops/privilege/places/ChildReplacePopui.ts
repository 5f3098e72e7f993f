import { ChildChoosePopui } from './ChildChoosePopui.ts';

/** Sends another child, who begins anew. */
export class ChildReplacePopui extends ChildChoosePopui {}
