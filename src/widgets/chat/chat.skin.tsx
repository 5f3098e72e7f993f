import { Part, Skin, type SkinData } from '#engine/skin/parts';

const emoticon = (
  <Skin>
    <Part is="ImageIcon" id="iconView" left={4} right={4} top={4} bottom={4} />
  </Skin>
);

export const skins: Record<string, SkinData> = { EmoticonItemView: emoticon };
