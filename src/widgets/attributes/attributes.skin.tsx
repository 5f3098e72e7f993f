import { Label, Skin, type SkinData } from '#engine/skin/parts';

const line = (
  <Skin height={24}>
    <Label id="attrLab" style="text" verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { CurrentAttrItem: line, LegendAttrItem: line };
