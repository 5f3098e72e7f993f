/*
 * Draws the two wheels, the popup of grand prizes and its rows. Both wheels give their ring the id
 * machine, which the views fill with prizes, and pass the centres of its twelve places as one flat
 * list of x and y. The order of that list is the order of the prizes, so moving a pair moves a
 * prize.
 */
import { WonOnceLook } from '#activities/draws/index';
import { Button, List, Part, Path, Rectangle, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { CardGround, Popup, RowOfGoods } from '#widgets/look/index';

/** Five above, two in the middle, five below. */
const YEARS = { width: 444, height: 344, cell: 60 };
/**
 * Gives the upper left corner of a place, before the margin is added. Index 4 lies at 304,0 at the
 * end of the top row, 5 and 6 stand in the middle, and 7 starts the bottom row at 0,240.
 */
const yearAt = (index: number): [number, number] => {
  if (index < 5) return [76 * index, 0];
  if (index < 7) return [index === 5 ? 73 : 238, 120];
  return [76 * (index - 7), 240];
};
/**
 * Moves each corner by 70,52 to get the place itself: index 0 becomes 70,52 and index 6 becomes
 * 308,172. A bare join puts commas between the pairs too.
 */
const years = Array.from({ length: 12 }, (_, index) => {
  const [x, y] = yearAt(index);
  return `${x + 70},${y + 52}`;
}).join();

const zodiac = (
  <WonOnceLook>
    <Rectangle fill radius={26} color={0x7c3a34} colorTo={0x3a1c22} lineColor={0xd9a441} lineWidth={3} />
    <Rectangle
      left={16}
      right={16}
      top={14}
      bottom={14}
      radius={18}
      color={0xd9b072}
      colorTo={0xa87a44}
      alpha={0.9}
    />
    <Rectangle left={28} right={28} top={102} height={140} radius={12} color={0x7c3a34} alpha={0.55} />
    <Part is="SubjectView" relic="sundial" tall={110} x={226} y={234} />
    <Part
      is="PrizeRing"
      id="machine"
      {...YEARS}
      places={years}
      great="0,1"
      loops={2}
      pace={100}
      still
      runner="goldrat_5"
      runnerTall={44}
    />
  </WonOnceLook>
);

/** Two on top, then rows of the tray. */
const CAKES = '166,58,278,58,70,142,146,142,222,142,298,142,374,142,70,226,146,226,222,226,298,226,374,226';

/**
 * The first two places are marked as great and large. This fits because the view sorts the grand
 * prizes of a tray to the front.
 */
const bakery = (
  <WonOnceLook doors={<Button id="yuLanBtn" kind="small" labelKey="107" width={104} />}>
    <Rectangle fill radius={26} color={0x26305c} colorTo={0x14182e} lineColor={0xc9b2f5} lineWidth={3} />
    <Rectangle
      x={92}
      y={10}
      width={260}
      height={260}
      radius={130}
      color={0xf6eec4}
      colorTo={0xd9c078}
      alpha={0.85}
    />
    <Rectangle
      left={24}
      right={24}
      top={102}
      height={166}
      radius={20}
      color={0x6b4a3a}
      colorTo={0x46302a}
      lineColor={0xd9a441}
      lineWidth={3}
    />
    <Path d="M60 268 L384 268 L410 326 L34 326 Z" color={0x8a4a34} lineColor={0x4a2420} lineWidth={3} />
    <Path d="M110 300 Q140 276 170 300 T230 300 T290 300 T340 300" lineColor={0xf28a2e} lineWidth={6} />
    <Part is="SubjectView" relic="mooncake" tall={64} x={52} y={90} />
    <Part
      is="PrizeRing"
      id="machine"
      width={444}
      height={344}
      places={CAKES}
      great="0,1"
      large="0,1"
      cell={58}
      loops={2}
      pace={100}
      still
      runner="rabbit_5"
      runnerTall={50}
    />
  </WonOnceLook>
);

/**
 * The renderer is found by its name, which must match the one given to registerPart.
 */
const grand = (
  <Popup titleKey="plenty_grand" width={400}>
    <Scroller width={372} maxHeight={420} horizontal="off">
      <List id="itemList" itemRenderer="CumulativeRechargeItem" layout={rows({ gap: 8 })} />
    </Scroller>
  </Popup>
);

const trayRow = (
  <Skin width={372} height={84}>
    <CardGround />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={14} y={11} />
  </Skin>
);

/**
 * The keys are the names of the view classes, so renaming a class means renaming its key.
 */
export const skins: Record<string, SkinData> = {
  CumulativeRechargeItem: trayRow,
  CumulativeRechargePopUi: grand,
  CumulativeRechargeView: bakery,
  OneTwelfthView: zodiac,
};
