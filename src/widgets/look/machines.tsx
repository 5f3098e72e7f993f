import { color } from '#boot/look/index';
import { Group, Part, type PartData, type PartProps, Path, Rectangle } from '#engine/skin/parts';

const WEDGES = [0x8c3b4f, 0xf1dcb0] as const;

/** From the middle to both ends of an arc, its own middle straight up for the first one. */
function wedge(place: number, sectors: number, radius: number): string {
  const at = (turn: number) => {
    const angle = (2 * Math.PI * turn) / sectors;
    return `${radius + radius * Math.sin(angle)} ${radius - radius * Math.cos(angle)}`;
  };
  return `M${radius} ${radius} L${at(place - 0.5)} A${radius} ${radius} 0 0 1 ${at(place + 0.5)} Z`;
}

/**
 * A wheel of prizes with its pointer, a `PointerWheel`: `<Wheel id="machine" size={420} sectors={12} />`. Its sectors
 * have two colours in turn.
 */
export function Wheel({
  id = 'machine',
  size = 420,
  sectors = 12,
  colours = WEDGES,
  great,
  ...place
}: PartProps<'Group'> & {
  size?: number;
  sectors?: number;
  colours?: readonly [number, number];
  /** Prizes that are worth a firework: "0,6". */
  great?: string;
}): PartData {
  const radius = size / 2 - 8;
  return (
    <Group width={size} height={size} {...place}>
      <Rectangle
        fill
        radius={size / 2}
        color={0xd9a441}
        colorTo={0x7c5512}
        lineColor={color.edge}
        lineWidth={2}
      />
      <Group x={8} y={8} width={2 * radius} height={2 * radius} touchChildren={false}>
        {Array.from({ length: sectors }, (_, index) => (
          <Path
            d={wedge(index, sectors, radius)}
            // An odd number has a third shade where the ends meet.
            color={sectors % 2 && !index ? 0xd98f5c : colours[index % 2]}
            lineColor={0xd9a441}
            lineWidth={1.5}
          />
        ))}
      </Group>
      <Part
        is="PointerWheel"
        id={id}
        width={size}
        height={size}
        sectors={sectors}
        radius={radius - 40}
        cell={Math.min(58, (5.6 * (radius - 40)) / sectors)}
        great={great}
      />
    </Group>
  );
}
