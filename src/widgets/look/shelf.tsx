import {
  columns,
  Group,
  Label,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';
import { GoodsGround } from './goods.tsx';

/** On the paper of a price: what the player can pay, what is written smaller, and what he can't pay. */
export const shelfInks = { price: 0x4a2f12, quiet: 0x7d5f38, short: 0xb5321e } as const;

/** Behind goods on a shelf, which a `ShelfBoard` at its foot carries: 112 high under three in a row. */
export const Niche = ({
  width = 148,
  height = 112,
  quality,
}: {
  width?: number;
  height?: number;
  /** Without it the quality of the component around it. */
  quality?: number;
}): PartData => (
  <GoodsGround
    left={5}
    right={5}
    top={0}
    bottom={undefined}
    height={height + 2}
    shape="arch"
    radius={width * 0.36}
    quality={quality}
  />
);

/** The board on which goods stand. It goes on through the whole row. */
export const ShelfBoard = (place: PartProps<'Rectangle'>): PartData => (
  <Rectangle
    left={0}
    right={0}
    height={11}
    color={0x7a4a34}
    colorTo={0x4c2c20}
    lineColor={0x2c1912}
    {...place}
  />
);

/** The price of goods, on paper that hangs from their board. */
export const PricePlate = ({
  children,
  ...place
}: PartProps<'Group'> & { children: PartChildren }): PartData => (
  <Group height={28} horizontalCenter={0} {...place}>
    <Rectangle fill radius={7} color={0xfbf0d2} colorTo={0xe9d3a2} lineColor={0xb58a4c} lineWidth={1.5} />
    <Group
      fill
      layout={columns({ gap: 3, align: 'middle', justify: 'center', padding: { left: 6, right: 7 } })}
    >
      {children}
    </Group>
  </Group>
);

/** How many are left, behind the price and apart from it: "5" and "3 left" are not 53. */
export const PlateCount = ({ id }: { id: string }): PartData => (
  <Group>
    <Label id={id} style="text" size={15} textColor={shelfInks.quiet} left={6} />
  </Group>
);
