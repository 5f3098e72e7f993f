/** The looks of gifts, for skins of other rooms. */
export { GiftParts } from './GiftParts.tsx';
export { GradeAction } from './GradeAction.tsx';
export { PrizeAction } from './PrizeAction.tsx';
