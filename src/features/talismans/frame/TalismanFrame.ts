import { TabFrame } from '#widgets/base/TabFrame';

/** Mounts and talismans. Its pages are tabs of the features that they belong to. */
export class TalismanFrame extends TabFrame {}
