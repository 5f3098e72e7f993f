/*
 * Draws the ground of a plate from its family's `plate` entry; the caller's props are spread last
 * and win.
 */
import { Group, type PartData, type PartProps, Rectangle } from '#engine/skin/parts';
import { type FamilyName, families } from './families.ts';

const GOLD = 0xc79a4f;
const END = 7;

/** The ground of a title or a tab, in the form of its family. */
export function FamilyPlate({
  family,
  ...look
}: Omit<PartProps<'Rectangle'>, 'shape' | 'round' | 'radius'> & { family: FamilyName }): PartData {
  const { ends, ...form }: { ends?: boolean } & PartProps<'Rectangle'> = families[family].plate;
  if (!ends) return <Rectangle fill {...form} {...look} />;
  // Only the radius is taken from the form here: a `shape` or `round` beside `ends` would have no
  // effect.
  return (
    <Group fill touchChildren={false}>
      <Rectangle fill radius={form.radius} color={GOLD} lineColor={0x7d5a2a} />
      <Rectangle left={END} right={END} top={0} bottom={0} radius={form.radius} {...look} />
    </Group>
  );
}
