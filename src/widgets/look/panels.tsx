import { Card, CardGround, color, type FamilyName, FrameGround, familyColor } from '#boot/look/index';
import {
  Button,
  Group,
  Image,
  Label,
  type PartChildren,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PageButtons } from './lists.tsx';

/** How far the emblem of a result stands above its panel, and where the title is on its ribbon. */
const MEDAL = 66;
const WIDTH = 472;
const EMBLEM = { width: 280, height: 165, above: 98, title: 125 };
/** The light behind it: its width, and how far below its upper edge it comes from. */
const RAYS = { width: 620, centre: 300 };

/** The look of a `ResultFrame`: emblem, title and button, and whatever stands between them. */
export function ResultPanel({ children }: { children: PartChildren }): SkinData {
  return (
    <Skin width={WIDTH}>
      <Image
        source="emblem/rays.png"
        includeInLayout={false}
        x={(WIDTH - RAYS.width) / 2}
        y={MEDAL - RAYS.centre}
        touchEnabled={false}
        states={{ lost: { visible: false } }}
      />
      <Group left={0} right={0} top={EMBLEM.above} bottom={0}>
        <FrameGround />
      </Group>
      <Image
        source="emblem/victory.png"
        width={EMBLEM.width}
        height={EMBLEM.height}
        horizontalCenter={0}
        touchEnabled={false}
        states={{ lost: { source: 'emblem/defeat.png' } }}
      />
      <Group width={190} height={42} horizontalCenter={0} top={EMBLEM.title - 21}>
        <Label
          id="titleLab"
          style="title"
          textColor={0x5a3210}
          horizontalCenter={0}
          verticalCenter={0}
          states={{ lost: { textColor: 0x263340 } }}
        />
      </Group>
      <Group
        left={16}
        right={16}
        top={EMBLEM.height + 6}
        bottom={0}
        layout={rows({ gap: 16, align: 'center', padding: { bottom: 22 } })}
      >
        {children}
        <Button id="confirmBtn" kind="primary" states={{ lost: { kind: 'plain' } }} />
      </Group>
    </Skin>
  );
}

/** What a popup has to say, under a picture that says it, too. */
export function Message({
  source,
  size = 56,
  ...text
}: PartProps<'Label'> & { source: string; size?: number }): PartData {
  return (
    <Card percentWidth={100} padding={[12, 20]} layout={rows({ gap: 14, align: 'center' })}>
      <Image source={source} width={size} height={size} />
      <Label style="text" percentWidth={100} textAlign="center" lineSpacing={4} {...text} />
    </Card>
  );
}

/** Red envelopes: their paper and its light side, the gold on it, and what is written there. */
export const redPaper = {
  light: 0xd8503c,
  from: 0xb93428,
  to: 0x7c1a1c,
  line: 0xf0c674,
  ink: 0xffe9c2,
} as const;

/** Where the pages of such an area begin. */
export const UNDER_PAGES = 48;

/** The look of a `PageArea`: what its pages are called. */
export function PageAreaLook(...labels: readonly PartProps<'Button'>['labelKey'][]): SkinData {
  return (
    <Skin>
      <PageButtons labelKeys={labels} horizontalCenter={0} top={0} />
      <Group id="pageGroup" left={0} right={0} top={UNDER_PAGES} bottom={0} />
    </Skin>
  );
}

/** From what is now to what comes next, in the accent of its frame. */
export function NextArrow({ size, ...place }: PartProps<'Group'> & { size: number }): PartData {
  const [neck, wing] = [size * 0.46, size * 0.27];
  const shaft = `M0 ${wing} H${neck} V0 L${size} ${size / 2} L${neck} ${size} V${size - wing} H0 Z`;
  return (
    <Group width={size} height={size} {...place}>
      <Path d={shaft} color={familyColor.accent} />
    </Group>
  );
}

/** The look of a toggle that grows out of the screen's edge: `<ToggleButton skinName={edgeHandle} … />`. A finger needs more room than there is to see. */
export const edgeHandle = (
  <Skin width={40} height={48}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      left={-12}
      width={36}
      top={0}
      bottom={0}
      radius={12}
      color={0x2c3b48}
      colorTo={0x141c24}
      lineColor={color.panelLine}
      lineWidth={1.5}
    />
    <Image id="seleletDisplay" width={16} height={16} left={3} verticalCenter={0} />
    <Image id="iconDisplay" width={16} height={16} left={16} top={-5} />
  </Skin>
);

/** The ground of somebody or something to turn to: an opponent, a place to go. */
export const LacquerGround = (place: PartProps<'Rectangle'>): PartData => (
  <Rectangle
    fill
    radius={10}
    color={familyColor.accentShade}
    colorTo={familyColor.lacquerTo}
    lineColor={color.edge}
    lineWidth={1.5}
    {...place}
  />
);

/** Dark in a gold edge, under what stands out on any ground: a time, an emblem. */
export const DarkPlate = (place: PartProps<'Rectangle'>): PartData => (
  <Rectangle fill color={0x2b2528} colorTo={0x171316} lineColor={color.edge} lineWidth={2} {...place} />
);

/** The colours of two sides that fight each other: of their light, and of the ground below them. */
export const camps = {
  red: { light: 0xff7a6a, dark: 0x5a201f },
  blue: { light: 0x6fb1ff, dark: 0x1d3763 },
} as const;

/** The ground of whatever belongs to one of these sides. */
export const CampGround = ({
  camp,
  ...place
}: PartProps<'Rectangle'> & { camp: keyof typeof camps }): PartData => (
  <Rectangle
    fill
    radius={10}
    color={camps[camp].dark}
    colorTo={0x17161c}
    lineColor={camps[camp].light}
    {...place}
  />
);

interface MapPanelProps {
  palette: FamilyName;
  width: number;
  gap?: number;
  children: PartChildren;
}

/** The look of a panel on the map, which shines through it: one thing under the other. */
export function MapPanel({ palette, width, gap = 6, children }: MapPanelProps): SkinData {
  const padding = { top: 8, bottom: 10, left: 6, right: 6 };
  return (
    <Skin width={width}>
      <Group fill palette={palette}>
        <CardGround radius={10} fillAlpha={0.78} lineColor={familyColor.accentShade} />
        <Group left={0} right={0} layout={rows({ gap, align: 'center', padding })}>
          {children}
        </Group>
      </Group>
    </Skin>
  );
}
