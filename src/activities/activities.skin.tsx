/*
 * Lays out the windows, pages and rows of activities as data and hands them over in one table from
 * names to skins. The pages share a frame: a line of text above a scroller with their list, which
 * takes the height that is left. Lists name their rows by string, and some of these strings are
 * keys of the same table, so a rename has to reach both. Code finds the parts by their ids.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { DarkPlate, DottedArea, Frame, Niche, Popup, RedDot, ShelfBoard } from '#widgets/look/index';
import { BagPanel, GOODS_TOP } from './look/index.ts';

/**
 * Three wares of 148 side by side fill this exactly, so the shop's columns, the width of a ware
 * and this number change together.
 */
const WIDTH = 444;

/**
 * Offsets count from GOODS_TOP, where the goods of the panel begin. The sign is 24 high beside a
 * cell of 62, and (62 - 24) / 2 = 19 puts it in the middle.
 */
const exchange = (
  <BagPanel>
    <Image id="equalImg" source="funny_json.funny_equal_png" width={24} height={24} y={GOODS_TOP + 19} />
    <Part is="GoodsItemView" id="resultView" width={62} height={62} y={GOODS_TOP} />
    <Image id="maxImg" source="funny_json.funny_max_png" width={34} height={18} y={GOODS_TOP} />
    <CheckBox id="hookBox" labelKey="activity_remind" x={344} y={GOODS_TOP + 12} />
  </BagPanel>
);

/** What there is to know, and the bags below it. */
const Page = ({ children }: { children: PartData }): SkinData => (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
      <Scroller width={WIDTH} percentHeight={100} horizontal="off">
        {children}
      </Scroller>
    </Group>
  </Skin>
);

/**
 * Differs from the page for goals and exchanges only in the row that its list names.
 */
const page = (
  <Page>
    <List id="bagList" itemRenderer="BagRow" layout={rows({ virtual: true })} />
  </Page>
);

/** Goals and exchanges alike. */
const bags = (
  <Page>
    <List id="bagList" itemRenderer="FunnyBagSItem" layout={rows({ virtual: true })} />
  </Page>
);

/**
 * With a gap of 0 the three columns take 3 * 148 = 444; any gap would make them wider than the
 * scroller, which doesn't move sideways.
 */
const shop = (
  <Page>
    <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 0 })} />
  </Page>
);

/** Goods as they are, without the frame of a cell. */
const unframed = (
  <Skin width={84} height={84}>
    <Part is="ImageIcon" id="iconDisplay" fill />
    <Image id="qualityDisplay" visible={false} />
    <Label id="numTxt" style="count" right={0} bottom={0} />
    <RedDot id="redPoint" />
    <Image id="newImg" visible={false} />
  </Skin>
);

/**
 * The line that the ware is built around. The goods are 84 high and start at 100 - 86 = 14, so
 * they end at 98, just above the board. The area for taps starts at the board and covers price and
 * name.
 */
const BOARD = 100;

/** A ware in its niche on a board, from which the price hangs. */
const ware = (
  <Skin width={148} height={BOARD + 70}>
    <Niche height={BOARD} />
    <Part
      is="GoodsItemView"
      id="item"
      skinName={unframed}
      showEffect={false}
      horizontalCenter={0}
      top={BOARD - 86}
    />
    <ShelfBoard top={BOARD} />
    <Group top={BOARD + 5} height={30} horizontalCenter={0} minWidth={90}>
      <DarkPlate radius={7} lineWidth={1.5} />
      <Group
        fill
        layout={columns({ gap: 6, align: 'middle', justify: 'center', padding: { left: 7, right: 8 } })}
      >
        <Part is="CostLine" id="costLine" />
        <Label id="limitLab" style="quiet" size={14} />
        <Label id="getImg" textKey="activity_claimed" style="quiet" size={15} />
      </Group>
    </Group>
    <Label
      id="nameLab"
      style="text"
      size={16}
      top={BOARD + 40}
      horizontalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={140}
    />
    <DottedArea id="buyBtn" width={120} height={68} horizontalCenter={0} top={BOARD} />
  </Skin>
);

/**
 * The single row is only the start: SummerPartyBoxPopUi puts tiles in its place and gives
 * goodsScroller a fixed height for more than eight goods.
 */
const preview = (
  <Popup titleKey="107" width={400}>
    <Scroller id="goodsScroller" horizontal="off">
      <List id="dataGroup" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 15 })} />
    </Scroller>
    <Label id="bottomDescLab" style="quiet" width={350} textAlign="center" />
    <Button id="getBtn" labelKey="offline006" kind="primary" />
  </Popup>
);

/**
 * The first heading and its list share nowGroup, so one id reaches both.
 */
const paidTrack = (
  <Popup width={450} titleKey="achievement2">
    <Group id="nowGroup" layout={rows({ gap: 8, align: 'center' })}>
      <Label style="gold" textKey="track_now" />
      <List
        id="itemList1"
        itemRenderer="GoodsItemRenderer"
        layout={tiles({ columns: 5, gap: 10, align: 'center' })}
      />
    </Group>
    <Label style="text" textKey="track_all" />
    <List
      id="itemList2"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 5, gap: 10, align: 'center' })}
    />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="CostLine" id="costLine" />
      <Button id="sureBtn" kind="gold" labelKey="achievement3" />
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = {
  ActivityFrame: <Frame family="festival" scene={{ view: 'pavilion-lantern-activity' }} height={750} tabs />,
  ActivityPage: page,
  BaseFunnyPreBox: preview,
  BagRow: <BagPanel />,
  FunnyBagSItem: exchange,
  FunnyBagView: bags,
  FunnyShopItem: ware,
  FunnyShopView: shop,
  PaidTrackPopup: paidTrack,
};
