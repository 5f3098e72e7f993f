import { mix, quality } from '#boot/look/index';
import { columns, Group, Image, List, type PartData, type PartProps, Rectangle } from '#engine/skin/parts';

const DARK = 0x131b23;

function glow(hue: number) {
  return { lineColor: hue, color: mix(0x1a232c, hue, 0.55) };
}

const byQuality = Object.fromEntries(quality.map((hue, index) => [`quality${index}`, glow(hue)]));

/**
 * The border and inner glow of a goods cell. It follows the state "quality1" to "quality7" of the component around it
 * unless a fixed quality is given.
 */
export function GoodsGround({
  quality: fixed,
  ...place
}: PartProps<'Rectangle'> & { quality?: number }): PartData {
  return (
    <Rectangle
      fill
      radius={8}
      colorTo={DARK}
      gradient="out"
      lineWidth={2}
      {...glow(quality[fixed ?? 0])}
      states={fixed === undefined ? byQuality : undefined}
      {...place}
    />
  );
}

/** A sign that there is something to claim or raise; hidden until code shows it. */
export function RedDot(props: PartProps<'Image'>): PartData {
  return (
    <Image
      source="common_json.redpoint_png"
      width={15}
      height={15}
      right={-4}
      top={-4}
      visible={false}
      touchEnabled={false}
      {...props}
    />
  );
}

interface VeilProps extends PartProps<'Group'> {
  sign: string;
  /** Of the sign. */
  size?: number;
  radius?: number;
}

/** Darkens what it lies on, under a sign that says why: it is taken, or still locked. */
export const Veil = ({ sign, size = 28, radius = 8, ...place }: VeilProps): PartData => (
  <Group fill touchEnabled={false} touchChildren={false} {...place}>
    <Rectangle fill radius={radius} color={0x0a0f14} fillAlpha={0.62} />
    <Image source={sign} width={size} height={size} horizontalCenter={0} verticalCenter={0} />
  </Group>
);

/** A line of goods cells, drawn by the row class that is named. */
export function RowOfGoods({ gap = 12, ...list }: PartProps<'List'> & { gap?: number }): PartData {
  return <List layout={columns({ gap, align: 'middle' })} {...list} />;
}
