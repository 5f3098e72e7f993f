/*
 * Builds one skin for each family, alike but for the plate's family and the picture of the sign.
 */
import { color, type FamilyName, FamilyPlate, families, familyColor } from '#boot/look/index';
import { Image, Skin, type SkinData } from '#engine/skin/parts';

const title = (family: FamilyName): SkinData => (
  <Skin>
    <FamilyPlate
      family={family}
      color={familyColor.lacquerFrom}
      colorTo={familyColor.accentInk}
      lineColor={color.edge}
      lineWidth={2}
    />
    <Image
      source={`icons/sign/${families[family].sign}.png`}
      width={25}
      height={25}
      left={16}
      verticalCenter={0}
      tint={familyColor.accent}
    />
  </Skin>
);

/**
 * `FamilyTitle` puts the same name together from the palette that it lies in, so prefix and family
 * key have to match it.
 */
export const skins: Record<string, SkinData> = Object.fromEntries(
  (Object.keys(families) as FamilyName[]).map((family) => [`FamilyTitle.${family}`, title(family)]),
);
