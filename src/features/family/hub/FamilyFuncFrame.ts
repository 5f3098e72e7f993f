import { TabFrame } from '#widgets/base/TabFrame';

/** The rooms of the family's house. */
export class FamilyFuncFrame extends TabFrame {}
