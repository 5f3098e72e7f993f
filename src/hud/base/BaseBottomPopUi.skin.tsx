import { columns, Group, Image, Skin, type SkinData } from '#engine/skin/parts';

/** The strip grows with its buttons, and stands on the bar below. */
const strip = (
  <Skin height={80}>
    <Image id="barbg" source="core_json.popup_strip_png" height={80} />
    <Group id="selectBtnGroup" left={15} top={8} layout={columns({ gap: 6 })} />
  </Skin>
);

export const skins: Record<string, SkinData> = { BaseBottomPopUi: strip };
