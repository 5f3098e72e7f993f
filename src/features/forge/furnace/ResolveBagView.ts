import { SmeltingAnalysisView } from './SmeltingAnalysisView.ts';

/** The same beside the goods themselves, in the bag. */
export class ResolveBagView extends SmeltingAnalysisView {}
