import { BaseUI } from '#widgets/base/BaseUI';

/** Tells how the five blessings are found. */
export class FiveHelpView extends BaseUI {}
