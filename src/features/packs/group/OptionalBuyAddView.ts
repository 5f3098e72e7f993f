import { OptionalBuyView } from './OptionalBuyView.ts';

/** Those that are earned by recharging. */
export class OptionalBuyAddView extends OptionalBuyView {}
