import { TabFrame } from '#widgets/base/TabFrame';

/** Sells what belongs to the exclusive cards. */
export class ExclusiveShopFrame extends TabFrame {}
