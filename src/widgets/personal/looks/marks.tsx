/*
 * Draws the two marks that lie over looks: a plate with a text for the one in use, and a lock for
 * one not owned. InUse spreads the caller's properties last, so they can replace its own height.
 */
import { columns, Group, Image, Label, type PartData, type PartProps, Rectangle } from '#engine/skin/parts';
import { plates } from '#widgets/look/index';

/** On the look that the player has chosen. */
export function InUse(place: PartProps<'Group'>): PartData {
  const { from, to, line } = plates.jade;
  return (
    <Group height={20} touchChildren={false} {...place}>
      <Rectangle fill radius={10} color={from} colorTo={to} lineColor={line} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 8, right: 8 } })}>
        <Label textKey="looks_in_use" style="text" size={15} bold />
      </Group>
    </Group>
  );
}

/** Over a look that isn't owned. */
export function Lock({ size, id }: { size: number; id: string }): PartData {
  // Centred in its parent and closed to touch, so taps are not caught by the lock.
  return (
    <Image
      id={id}
      source="unique_json.unique_lock_png"
      width={size}
      height={size}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
  );
}
