/*
 * Describes two layouts: a row with a count and a plus button, and a popup in which a ring with
 * four lights surrounds a head. The ids `countLab` and `addBtn` are the fields that `TriesView`
 * declares, so both sides have to change together.
 */
import { Button, columns, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { familyColor, Popup } from '#widgets/look/index';

const tries = (
  <Skin height={44}>
    <Group layout={columns({ gap: 4, align: 'middle' })} verticalCenter={0}>
      <Label id="countLab" style="text" />
      <Button id="addBtn" kind="round" label="+" />
    </Group>
  </Skin>
);

/**
 * Diameter of the ring. The first light has its centre at (75, 0), so its square starts at (69,
 * −6) and reaches 6 beyond the ring.
 */
const RING = 150;
/** Lights at the ends of a cross, which turns. */
const LIGHTS = [
  [RING / 2, 0],
  [RING, RING / 2],
  [RING / 2, RING],
  [0, RING / 2],
];

const match = (
  <Popup family="battle" titleKey="crossarena11" width={320}>
    <Group width={RING + 20} height={RING + 20}>
      <Group id="ringImg" width={RING} height={RING} x={RING / 2 + 10} y={RING / 2 + 10}>
        <Rectangle
          fill
          radius={RING / 2}
          color={0}
          fillAlpha={0}
          lineColor={familyColor.accentShade}
          lineWidth={2}
        />
        {LIGHTS.map(([x, y]) => (
          <Rectangle x={x - 6} y={y - 6} width={12} height={12} radius={6} color={familyColor.accent} />
        ))}
      </Group>
      <Part is="HeadCell" id="headCell" width={96} height={96} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Label id="nameLab" style="heading" size={22} />
  </Popup>
);

export const skins: Record<string, SkinData> = { TriesView: tries, MatchPopup: match };
