/*
 * Describes how the views, rows and popups of the camp look and exports them in one table. The ids
 * of the parts match the fields that the classes declare, and an `itemRenderer` names the class of
 * a row, so a name has to change in both places at once. Texts, pictures and visibility come
 * largely from the classes, while the sizes here follow from a few shared constants. Parts are
 * drawn in their order, so a later one covers an earlier one.
 */
import { BonusStrip, StrikersLook } from '#activities/called/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  DottedArea,
  Frame,
  Niche,
  PlaceGround,
  PlateCount,
  Popup,
  PricePlate,
  ShelfBoard,
  Showcase,
  shelfInks,
} from '#widgets/look/index';

/**
 * Fits two posters and the gap between them, 217 + 10 + 217, and also three wares of 148. Changing
 * it means changing those widths too.
 */
const WIDTH = 444;
/**
 * The dark colour shared by the poster's title and the pill behind its count.
 */
const INK = 0x3a2412;
/**
 * Two of these widths and the gap of the tiles fill `WIDTH` exactly.
 */
const POSTER = { width: 217, height: 300 } as const;

const frame = <Frame family="battle" titleKey="camp_title" height={800} tabs />;

/** The board of the camp, to which all is nailed. */
const Board = ({ children, ...place }: PartProps<'Group'> & { children?: PartChildren }) => (
  <Group {...place}>
    <Rectangle
      left={-6}
      right={-6}
      top={0}
      bottom={0}
      radius={10}
      color={0x4a2f1c}
      colorTo={0x2c1a10}
      lineColor={0x7f5a34}
      lineWidth={2}
    />
    {children}
  </Group>
);

/**
 * The head takes 40 and the board starts at 46, so 6 stay free between them. The board stretches
 * to the bottom, and only the list in it scrolls. Its background reaches 6 beyond either side,
 * which makes it 456 wide while the posters keep to 444.
 */
const posters = (
  <Skin width={WIDTH}>
    <Group left={0} right={0} top={0} height={40}>
      <Label id="timeLab" style="text" left={2} top={-2} maxLines={1} shrinks maxWidth={310} />
      <Label id="callLab" style="gold" size={16} left={2} top={19} />
      <Button id="recordBtn" kind="small" labelKey="camp_log" right={0} verticalCenter={0} />
    </Group>
    <Board left={0} right={0} top={46} bottom={0}>
      <Scroller left={0} right={0} top={8} bottom={4} horizontal="off">
        <List
          id="bossList"
          itemRenderer="ActiveCampItem"
          layout={tiles({ columns: 2, gap: 10, padding: { bottom: 8 } })}
        />
      </Scroller>
    </Board>
  </Skin>
);

/**
 * The parts at the foot share the same 46 in height: the price with `callBtn`, the pair in
 * `challengeGroup`, and `rewardBtn`. They overlap, so the renderer has to show just the set that
 * fits the state of the boss. The land is larger than its window of 193 by 108 and is clipped: 236
 * wide from -21, it loses 21 on the left and 22 on the right. The goods are scaled to 0.82, which
 * brings their 236 down to about 193, the width of the picture.
 */
const poster = (
  <Skin width={POSTER.width} height={POSTER.height}>
    <Image id="outImg" fill touchEnabled={false} />
    <Label
      id="nameLab"
      style="title"
      size={21}
      textColor={INK}
      horizontalCenter={0}
      top={18}
      maxLines={1}
      shrinks
      maxWidth={190}
    />
    <Label id="capLab" style="text" size={15} textColor={0x6b4722} horizontalCenter={0} top={43} />
    <Group width={193} height={108} horizontalCenter={0} top={63}>
      <Group fill clipRadius={6} touchEnabled={false} touchChildren={false}>
        <Part is="ImageIcon" id="landImg" width={236} height={130} x={-21} y={-14} />
      </Group>
      <Part is="SubjectView" id="bossView" tall={96} broad={170} x={96} y={103} />
      <Image id="inImg" fill touchEnabled={false} />
      <Button id="bossBtn" kind="bare" fill />
      <Label id="rankLab" style="count" size={15} right={8} top={6} stroke={3} strokeColor={0x17121f} />
      <Label id="lastTime" style="count" size={15} left={8} top={6} stroke={3} strokeColor={0x17121f} />
      <Group left={6} right={6} bottom={4} height={16} touchEnabled={false} touchChildren={false}>
        <ProgressBar id="proBar" kind="life" left={0} right={42} verticalCenter={0} />
        <Label id="proLab" style="count" size={15} right={0} verticalCenter={0} />
      </Group>
    </Group>
    <Part is="PreviewList" id="rewardList" width={236} scaleX={0.82} scaleY={0.82} left={12} top={178} />
    <Group left={12} right={12} bottom={14} height={46}>
      <Group id="countBg" left={0} width={78} height={38} verticalCenter={0} touchEnabled={false}>
        <Rectangle fill radius={19} color={INK} fillAlpha={0.82} />
      </Group>
      <Part is="ImageIcon" id="itemIcon" width={34} height={34} left={5} verticalCenter={0} />
      <Label id="countLab" style="count" size={17} left={42} verticalCenter={0} />
      <Button id="callBtn" kind="smallPrimary" width={108} right={0} verticalCenter={0} />
      <Group id="challengeGroup" fill layout={columns({ gap: 7, align: 'middle', justify: 'center' })}>
        <Button id="helpBtn" kind="small" width={88} />
        <Button id="challengeBtn" kind="smallPrimary" width={98} />
      </Group>
      <Button id="rewardBtn" kind="smallPrimary" width={150} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * The height kept free at the foot of the help page. The card in it is 8 lower, 74, which leaves a
 * gap below the list.
 */
const STRIP = 82;

/**
 * The scene is 172 high and the list starts at 180, which leaves the same gap of 8 as above the
 * foot. `emptyBoss` lies over the middle of the list, and `ActiveHelpView` shows it only when
 * there are no bosses. The attempts and the recovery time stand on one line above the latest
 * record.
 */
const help = (
  <Skin width={WIDTH}>
    <Showcase family="battle" view="dusk-rock-pine-campfire" width={WIDTH} height={172}>
      <Label id="timeLab" style="text" left={14} top={12} stroke={3} strokeColor={0x17121f} />
      <Button id="helpBtn" kind="round" label="?" right={8} top={8} />
      <BonusStrip star="AcBossStarItem" left={0} bottom={8} />
    </Showcase>
    <Group left={0} right={0} top={180} bottom={STRIP}>
      <Scroller fill horizontal="off">
        <List id="bossList" itemRenderer="ActiveHelpItem" layout={rows({ gap: 8, virtual: true })} />
      </Scroller>
      <Group
        id="emptyBoss"
        width={360}
        horizontalCenter={0}
        verticalCenter={0}
        layout={rows({ gap: 10, align: 'center' })}
      >
        <Image source="relic/drum.png" width={120} height={120} />
        <Label style="text" textKey="camp_quiet" width={340} textAlign="center" />
      </Group>
    </Group>
    <Card left={0} right={0} bottom={0} height={STRIP - 8} />
    <Group left={12} right={10} bottom={0} height={STRIP - 8}>
      <Label id="chCount" style="text" left={0} top={9} />
      <Label id="recoveryLab" style="quiet" left={0} top={9} horizontalCenter={30} />
      <Button id="addCountBtn" kind="round" label="+" right={0} top={4} width={32} height={32} />
      <Group id="recordGroup" left={0} right={0} bottom={4} height={32}>
        <Label
          id="recordLab"
          style="quiet"
          size={15}
          left={0}
          verticalCenter={0}
          maxLines={1}
          shrinks
          maxWidth={330}
        />
        <Button id="recordBtn" kind="pill" labelKey="camp_log" right={0} verticalCenter={0} />
      </Group>
    </Group>
  </Skin>
);

/**
 * The texts start at 124, clear of the figure, and may grow to 190, ending at 314. The button
 * takes 104 at 12 from the right edge and so starts at 328. A longer name has to shrink, or it
 * would run under the button. The bar ends at 266, just before its percentage at 272.
 */
const helped = (
  <Skin width={WIDTH} height={106}>
    <Card fill />
    <Part is="SubjectView" id="bossView" tall={88} broad={104} x={62} y={98} />
    <Label id="nameLab" style="heading" size={20} left={124} top={8} maxLines={1} shrinks maxWidth={190} />
    <Label id="callerLab" style="quiet" left={124} top={33} maxLines={1} shrinks maxWidth={190} />
    <ProgressBar id="proBar" kind="life" left={124} width={142} top={58} />
    <Label id="proLab" style="count" size={15} left={272} top={54} />
    <Label id="lastTime" style="quiet" size={15} left={124} bottom={8} />
    <Label id="rankLab" style="gold" size={16} left={232} bottom={8} />
    <Button id="challengeBtn" kind="smallPrimary" width={104} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * Only a scene of 180 and the shared board below it, from 188 to the bottom. `ActiveCampRankView`
 * gives that board its ranking and its row renderer.
 */
const ranking = (
  <Skin width={WIDTH}>
    <Showcase family="battle" view="dawn-gate-rock-trophies" width={WIDTH} height={180} />
    <Part is="RankBoard" id="board" left={0} right={0} top={188} bottom={0} />
  </Skin>
);

/**
 * Three tiles of 148 without a gap between the columns make up 444, so the boards of neighbouring
 * wares meet in one shelf. The group of the money has no width of its own, and its dark ground
 * fills whatever size the group has. The scene ends at 164 and the wares start at 174.
 */
const shop = (
  <Skin width={WIDTH}>
    <Showcase family="shop" view="mist-pavilion-rock-trader" width={WIDTH} height={164}>
      <Label id="timeLab" style="text" left={14} top={12} stroke={3} strokeColor={0x17121f} />
      <Label id="costLab" style="text" size={16} left={14} top={36} stroke={3} strokeColor={0x17121f} />
      <Image source="prop/counter.png" right={10} bottom={0} width={228} height={60} touchEnabled={false} />
      <Group left={12} bottom={10} height={42}>
        <Rectangle fill radius={21} color={0x17121f} fillAlpha={0.72} />
        <Group fill layout={columns({ gap: 6, align: 'middle', padding: { left: 8, right: 16 } })}>
          <Part is="ImageIcon" id="moneyIcon" width={32} height={32} />
          <Label id="moneyLab" style="number" size={26} />
        </Group>
      </Group>
    </Showcase>
    <Scroller left={0} right={0} top={174} bottom={0} horizontal="off">
      <List
        id="bagList"
        itemRenderer="ActiveCampShopItem"
        layout={tiles({ columns: 3, gap: 0, rowGap: 10 })}
      />
    </Scroller>
  </Skin>
);

/**
 * How far down a ware its shelf board lies. `ware` and `good` both measure from it, so that the
 * goods stay on the board when it moves.
 */
const BOARD = 112;

/** Goods on their board; the price that hangs from it is the button. */
const ware = (
  <Skin width={148} height={BOARD + 54}>
    <Niche quality={5} />
    <Part is="ActiveShopGoodItem" id="goodItem" fill />
    <ShelfBoard top={BOARD} />
    <PricePlate id="priceGroup" top={BOARD + 5} minWidth={84}>
      <Part is="ImageIcon" id="moneyIcon" width={20} height={20} />
      <Label id="priceLab" style="button" size={18} textColor={shelfInks.price} />
      <PlateCount id="limitLab" />
    </PricePlate>
    <Label
      id="getImg"
      textKey="shop_sold_out"
      style="quiet"
      size={15}
      top={BOARD + 12}
      horizontalCenter={0}
    />
    <DottedArea id="buyBtn" width={112} height={54} horizontalCenter={0} top={BOARD} />
  </Skin>
);

/**
 * As large as `ware`, 148 by 166, because it fills that skin as its `goodItem`. The icon starts at
 * 112 - 80 = 32 and ends at 108, 4 above the board. The name goes below the board, at 145.
 */
const good = (
  <Skin width={148} height={BOARD + 54}>
    <Part is="GoodsItemView" id="item" width={76} height={76} horizontalCenter={0} top={BOARD - 80} />
    <Label
      id="nameLab"
      style="text"
      size={16}
      horizontalCenter={0}
      top={BOARD + 33}
      maxLines={1}
      shrinks
      maxWidth={140}
    />
  </Skin>
);

/**
 * The figure stands on the left; the texts start at 206 and take 210, which ends at 416 within the
 * 420 of the group. The popup has no title key, since `ActiveCampPrePopui` sets `titleLab` itself.
 * The list below gets four rows of 82 with gaps of 7, 349 in all.
 */
const preview = (
  <Popup family="battle" width={460}>
    <Group width={420} height={150}>
      <Part is="SubjectView" id="bossView" tall={140} broad={190} x={100} y={146} />
      <Group left={206} top={6} width={210} layout={rows({ gap: 8 })}>
        <Label id="nameLab" style="title" size={24} maxLines={1} shrinks maxWidth={210} />
        <Label id="descLab" style="quiet" width={206} />
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Part is="ImageIcon" id="rewardIcon" width={34} height={34} />
          <Label id="countLab" style="number" size={22} />
        </Group>
      </Group>
    </Group>
    <List id="partList" itemRenderer="ActiveCampPreItem" layout={rows({ gap: 7 })} />
  </Popup>
);

/**
 * The medal and its label share a centre line: 36 + 20 and 8 + 48 both give 56. The label ends at
 * 104, before the divider at 108, and the goods run from 118 to 418 within the 424 of the row. The
 * divider and the medal have no source here, because `ActiveCampPreItem` picks them by the index
 * of the row.
 */
const part = (
  <Skin width={424} height={82}>
    <PlaceGround fill />
    <Image id="rankImg" width={40} height={40} left={36} top={6} />
    <Label
      id="rankLab"
      style="gold"
      size={16}
      left={8}
      width={96}
      textAlign="center"
      bottom={8}
      maxLines={2}
    />
    <Image id="splitImg" width={3} height={60} left={108} verticalCenter={0} />
    <Part is="PreviewList" id="rewardList" left={118} width={300} verticalCenter={0} />
  </Skin>
);

/**
 * The rays turn around their own middle: the anchor of 115 is half of 230, and 120 by 95 is the
 * centre of the group. They come before the box and so lie behind it. At 230 they are taller than
 * the 190 of the group, so they are kept out of the layout. `boxGroup` needs its id, since
 * `ActiveCampResultPopui` adds the opening effect to it.
 */
const result = (
  <Popup family="battle" titleKey="acboss30" width={420}>
    <Group layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="youLab" style="quiet" />
      <Label id="nameLab" style="heading" />
    </Group>
    <Group id="boxGroup" width={240} height={190}>
      <Image
        id="effect"
        source="emblem/rays.png"
        width={230}
        height={230}
        anchorX={115}
        anchorY={115}
        x={120}
        y={95}
        touchEnabled={false}
        includeInLayout={false}
      />
      <Image
        id="boxImg"
        source="relic/mimic-chest.png"
        width={150}
        height={142}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Label id="rewardLab" style="gold" />
    <List id="rewardList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Button id="getBtn" kind="primary" minWidth={170} />
  </Popup>
);

/**
 * The log is a single label inside a scroller: the popup can grow with the text up to 380, and
 * from there on the text scrolls. The label is 10 narrower than the scroller.
 */
const records = (
  <Popup family="battle" width={460}>
    <Scroller width={420} maxHeight={380} horizontal="off">
      <Label id="recordLab" style="text" width={410} lineSpacing={9} />
    </Scroller>
  </Popup>
);

/**
 * The keys are the names that the classes and the `itemRenderer` entries above go by, such as
 * `ActiveHelpItem`, so a new row or popup needs its entry here. The list of strikers has no look
 * of its own and takes the shared `StrikersLook`.
 */
export const skins: Record<string, SkinData> = {
  ActiveCampFrame: frame,
  ActiveCampView: posters,
  ActiveCampItem: poster,
  ActiveHelpView: help,
  ActiveHelpItem: helped,
  ActiveCampRankView: ranking,
  ActiveCampShopView: shop,
  ActiveCampShopItem: ware,
  ActiveShopGoodItem: good,
  ActiveCampPrePopui: preview,
  ActiveCampPreItem: part,
  ActiveCampResultPopui: result,
  ActiveCampRecordPopui: records,
  ACDamageRankPopui: <StrikersLook />,
};
