/*
 * Draws the feast: the frame, the long table with its sums, and the baskets. Dishes and market
 * stalls share one layout and differ in colours and in whether room is left for a price. The ids
 * match the fields that the page and row classes declare.
 */
import { BagPanel, BagParts } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Path,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { CardGround, Frame, RowList } from '#widgets/look/index';

const frame = (
  <Frame
    family="shop"
    scene={{
      view: 'dusk-house-lantern-table',
      hours: ['dusk', 'dawn', 'noon'],
      relic: 'dumplings',
    }}
    titleKey="together_title"
    height={770}
    tabs
  />
);

/** What everybody has brought, above the cloth with its dishes. */
const table = (
  <Skin>
    <Group left={0} right={0} top={0} height={64}>
      <CardGround />
      <Group left={14} top={8} layout={columns({ gap: 12, align: 'middle' })}>
        <Label id="totalLab" style="heading" size={20} maxWidth={212} maxLines={1} shrinks />
        <Label id="ownLab" style="text" maxWidth={90} maxLines={1} shrinks />
      </Group>
      <Label id="joinLab" style="quiet" left={14} top={36} width={300} maxLines={1} shrinks />
      <Button
        id="rechargeBtn"
        kind="gold"
        labelKey="funny3"
        right={10}
        verticalCenter={0}
        width={104}
        height={44}
      />
    </Group>
    <Scroller left={-4} right={-4} top={72} bottom={0} horizontal="off">
      <List
        id="bagList"
        itemRenderer="AllTogetherGiftItem"
        layout={tiles({ columns: 2, gap: 8, padding: 4 })}
      />
    </Scroller>
  </Skin>
);

/**
 * Two places, the gap of 8 and a padding of 4 on each side make 2 × 218 + 8 + 8 = 452. That is
 * just what the scroller has on a page 444 wide, as it sticks out by 4 on both sides.
 */
const WIDTH = 218;
const HEIGHT = 132;

/** The hem of a cloth. */
const BOWS = 7;
/**
 * Starts at the left edge at a height of 90 and hangs seven bows of about 31 each, which add up to
 * the full width. The control point lies 12 lower, so a bow sinks by half of that, to 96. The path
 * then drops to 128 and closes along the bottom.
 */
const scallops = `M0 ${HEIGHT - 42} ${Array.from({ length: BOWS }, () => `q${WIDTH / BOWS / 2} 12 ${WIDTH / BOWS} 0`).join(' ')} V${HEIGHT - 4} H0 Z`;

/** A place at a table, or a stall: what lies there, and what one gets. */
const place = ({ cloth, hem, price }: { cloth: number; hem: number; price?: boolean }): SkinData => (
  <Skin width={WIDTH} height={HEIGHT}>
    <Rectangle fill radius={10} color={cloth} colorTo={hem} lineColor={0xd9b072} lineWidth={1.5} />
    <Path d={scallops} color={0xf6e3b8} fillAlpha={0.16} />
    <Image id="dishImg" width={70} height={70} left={6} top={30} />
    <BagParts
      title={{ left: 10, top: 7, width: WIDTH - (price ? 84 : 20) }}
      bar={{ left: 10, bottom: 8, width: 104 }}
      progress={{ size: 14, right: 8, bottom: 5 }}
      goods={{ x: 80, y: 32 }}
      cost={{ right: 10, top: 6 }}
      button={{ right: 8, bottom: 4, width: 96, height: 32 }}
    />
  </Skin>
);

const baskets = (
  <Skin>
    <Label id="descLab" style="quiet" left={0} right={0} textAlign="center" />
    <RowList id="bagList" itemRenderer="ActivePackageItem" top={30} virtual />
  </Skin>
);

const basket = BagPanel({
  children: <Image id="basketImg" width={62} height={62} right={126} top={52} />,
});

/**
 * The page of the long table sets its skin by name, and the market inherits it; hence the one key
 * that ends in Skin. A price narrows the title from 198 to 134 so that it does not run into the
 * cost.
 */
export const skins: Record<string, SkinData> = {
  AllTogetherFrame: frame,
  AllTogetherGiftViewSkin: table,
  AllTogetherGiftItem: place({ cloth: 0x8a3a34, hem: 0x54211f }),
  AllTogetherGiftItemNew: place({ cloth: 0x3f6a46, hem: 0x22402a, price: true }),
  ActivePackageView: baskets,
  ActivePackageItem: basket,
};
