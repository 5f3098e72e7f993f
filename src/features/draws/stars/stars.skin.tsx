/*
 * Lays out the windows of the star houses as trees of parts and gathers them under the names they
 * are looked up by. The ids matter as much as the looks: code reaches a part by its id, as the
 * test does with tenBox and oneBtn. Lists name their row by itemRenderer, and two of these rows
 * have their skins here as well.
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
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, CardGround, color, Frame, Land, Popup, RowList } from '#widgets/look/index';

/**
 * Shared by the landscape, the street on it and the strip of numbers below, which starts at 262 +
 * 10 = 272. A new height moves all of them together.
 */
const SKY = { width: 444, height: 262 };
const stars = [
  [30, 30],
  [84, 62],
  [132, 24],
  [190, 54],
  [246, 20],
  [300, 58],
  [352, 28],
  [408, 60],
] as const;

/**
 * The order of the children is the order of drawing: the street covers the stars, and the two
 * small buttons lie on top of the street so that they stay within reach.
 */
const town = (
  <Skin>
    <Land scene="moon-lantern-startown" height={SKY.height}>
      {stars.map(([x, y]) => (
        <Path d="M0 -7 L2 -2 L7 0 L2 2 L0 7 L-2 2 L-7 0 L-2 -2 Z" color={0xfff2b8} x={x} y={y} />
      ))}
      <Group id="streetGroup" {...SKY} touchChildren={false} />
      <Button id="rulesBtn" kind="small" label="?" left={6} top={6} width={36} />
      <Button id="previewBtn" kind="small" labelKey="lgp1" right={6} top={6} width={130} />
    </Land>
    <Group left={0} right={0} top={SKY.height + 10} height={44}>
      <CardGround />
      <Label id="starsLab" style="gold" left={14} verticalCenter={0} />
      <Label id="townLab" style="text" right={14} verticalCenter={0} />
    </Group>
    <CheckBox id="tenBox" labelKey="star_ten" horizontalCenter={0} bottom={94} />
    <Group
      left={0}
      right={0}
      bottom={0}
      height={88}
      layout={columns({ gap: 20, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" broad={190} />
      <Part is="DrawButton" id="goldenBtn" broad={190} />
    </Group>
  </Skin>
);

const together = (
  <Skin>
    <RowList id="bagList" itemRenderer="BagRow" />
  </Skin>
);

/**
 * The heights build on each other: the level items start at 24 and are 100 high, so they end 10
 * above the card at 134, and the card ends at 218, 10 above the rows. The button and the claimed
 * label share the right side of the card, so whoever shows one has to hide the other.
 */
const shop = (
  <Skin>
    <Label textKey="southrelic5" style="quiet" horizontalCenter={0} top={0} />
    <List
      id="bigRewardGroup"
      itemRenderer="TheStarsDuihuanBigItem"
      layout={columns({ gap: 6 })}
      horizontalCenter={0}
      top={24}
    />
    <Card left={0} right={0} top={134} height={84} />
    <Part is="GoodsItemView" id="itemView" width={62} height={62} left={12} top={145} />
    <Label id="levelLab" style="gold" size={20} left={88} top={150} />
    <Label id="proLab" style="text" left={88} top={182} />
    <Button id="getBtn" kind="primary" labelKey="104" right={14} top={154} width={130} height={44} />
    <Label id="img_get" textKey="activity_claimed" style="quiet" right={30} top={166} />
    <RowList id="bagList" itemRenderer="BagRow" top={228} />
  </Skin>
);

/**
 * Five of these at a width of 82 with gaps of 6 take 434, so a wider item or another level needs a
 * look at the window's width.
 */
const level = (
  <Skin width={82} height={100}>
    <Card fill />
    <Label id="levelLab" style="quiet" size={14} horizontalCenter={0} top={5} />
    <Part is="GoodsItemView" id="itemView" width={56} height={56} horizontalCenter={0} top={28} />
    <Image id="hasImg" source="goods_json.cell_worn_png" width={26} height={26} right={6} bottom={6} />
  </Skin>
);

const preview = (
  <Popup titleKey="lgp1" width={440}>
    <List id="itemList" itemRenderer="TheStarsPreviewItem" layout={rows({ gap: 8 })} />
  </Popup>
);

const houses = (
  <Skin width={400}>
    <Label id="txt_name" style="gold" left={8} top={6} />
    <Rectangle id="img_bg" left={0} right={0} top={34} radius={9} color={color.card} fillAlpha={0.6} />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 5, gap: 16 })}
      left={14}
      top={44}
    />
  </Skin>
);

/**
 * The keys must match the names used elsewhere: TheStarsDuihuanBigItem and TheStarsPreviewItem are
 * the very strings given as itemRenderer above.
 */
export const skins: Record<string, SkinData> = {
  TheStarsFrame: (
    <Frame family="festival" scene={{ view: 'aurora-pagoda-stars', height: 150 }} height={740} tabs />
  ),
  TheStarsView: town,
  TheStarsServerTaskView: together,
  TheStarsDuihuanView: shop,
  TheStarsDuihuanBigItem: level,
  TheStarsPreviewPop: preview,
  TheStarsPreviewItem: houses,
};
