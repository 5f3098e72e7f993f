/*
 * Gives both kinds of attribute row the same one-label skin, and the popup a wider label for many
 * lines.
 */
import { Label, Skin, type SkinData } from '#engine/skin/parts';
import { Popup } from '../look/index.ts';

const line = (
  <Skin height={24}>
    <Label id="attrLab" style="text" verticalCenter={0} />
  </Skin>
);

const popup = (
  <Popup titleKey="ha_10" width={340}>
    <Label id="attrLab" style="text" width={280} lineSpacing={6} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  CurrentAttrItem: line,
  LegendAttrItem: line,
  AttrPopui: popup,
};
