import { PopUI } from '#widgets/base/PopUI';

/** What rows of three, four and five bring. */
export class EliminateDropFrame extends PopUI {}
