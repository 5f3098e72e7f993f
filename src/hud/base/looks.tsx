import {
  Image,
  Label,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';

const [FROM, TO] = color.panel;

/** The flat lacquer of the bars: the map goes on behind it. */
export function Lacquer(props: PartProps<'Rectangle'>): PartData {
  return (
    <Rectangle
      fill
      radius={10}
      color={FROM}
      colorTo={TO}
      fillAlpha={0.93}
      lineColor={color.panelLine}
      lineWidth={1.2}
      {...props}
    />
  );
}

/** In a row of few a sign has more room than a finger needs. What lies between them opens nothing. */
const REACH = 84;

interface SignOptions {
  width?: number;
  height?: number;
  sign: number;
  size: number;
  top: number;
}

/** A sign of gold over its name. */
function Sign({ width = 56, height = 62, sign, size, top }: SignOptions): SkinData {
  return (
    <Skin width={width} height={height}>
      <Rectangle
        percentWidth={100}
        maxWidth={REACH}
        horizontalCenter={0}
        top={0}
        bottom={0}
        color={0}
        fillAlpha={0}
        states={{ down: { fillAlpha: 0.2 } }}
      />
      <Image id="artImg" width={sign} height={sign} top={top} horizontalCenter={0} />
      <Label id="labelDisplay" style="text" bold size={size} top={top + sign + 1} horizontalCenter={0} />
      <Image id="iconDisplay" width={16} height={16} horizontalCenter={sign / 2 + 4} top={top - 4} />
    </Skin>
  );
}

/** A feature in the row above the dock, and in the strips that it opens. */
export const signButton = <Sign sign={27} size={15} top={9} />;
/** A screen of the player's own, in the dock. */
export const dockButton = <Sign width={76} height={74} sign={36} size={18} top={8} />;
/** In a line, without a name. */
export const lineButton = (
  <Skin width={42} height={42}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="artImg" width={25} height={25} verticalCenter={0} horizontalCenter={0} />
    <Image id="iconDisplay" width={16} height={16} right={1} top={-1} />
  </Skin>
);
