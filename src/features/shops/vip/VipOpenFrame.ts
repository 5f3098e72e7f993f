import { TabFrame } from '#widgets/base/TabFrame';

/** What the VIP grades open early. */
export class VipOpenFrame extends TabFrame {}
