import { PopUI } from '#widgets/base/PopUI';

/** How money becomes iron, and iron a reward. */
export class ComposeBuyAwardPopui extends PopUI {}
