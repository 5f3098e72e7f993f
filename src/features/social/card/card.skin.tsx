/*
 * Describes the card, its tabs and their rows as data, exported by class name. The `id` of a part
 * is how a class reaches it: `CollectionInfoView` declares `cardList` and fills the part of that
 * id here. Lists name their renderer as a string in the same way. These links are plain text, so a
 * name has to be changed on both sides. The order of parts matters too, since later ones lie over
 * earlier ones.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  color,
  DarkPlate,
  Empty,
  Frame,
  Gallery,
  GoodsGround,
  Laurels,
  RowList,
  RowOfGoods,
  Showcase,
} from '#widgets/look/index';

/**
 * Side of a cell in the strip of gear, relics and passives. The strip is `CELL` + 6 = 72 high and
 * starts at 98, so it ends at 170, 10 above `standingGroup`.
 */
const CELL = 66;

const frame = (
  <Frame
    family="clan"
    scene={{
      view: 'gate-willow-visit',
      hours: ['noon', 'dawn', 'dusk', 'mist', 'aurora', 'frost', 'rain'],
      height: 196,
    }}
    height={684}
    tabs
  />
);

/**
 * One line of standing. Its width of 200 fits the 206 of a tile in `standingGroup`; longer text
 * shrinks instead of wrapping.
 */
const Rank = ({ id }: { id: string }): PartData => (
  <Label id={id} style="text" width={200} maxLines={1} shrinks />
);

/** Says that somebody has nothing of a kind. */
const None = (): PartData => (
  <Label
    id="noneLab"
    textKey="list_empty"
    style="quiet"
    size={20}
    horizontalCenter={0}
    verticalCenter={0}
    visible={false}
  />
);

/**
 * The strip at the top clips a picture 252 high to 70: with y at -78, the part from 78 to 148
 * shows. `friendBtn` and `friendLab` share the middle of the lower edge, so they would overlap if
 * both were visible.
 */
const basic = (
  <Skin>
    <Group left={0} right={0} top={-3} height={70} clipRadius={8} touchEnabled={false}>
      <Part is="ImageIcon" id="themeImg" y={-78} width={444} height={252} alpha={0.32} />
    </Group>
    <Part is="HeadCell" id="headCell" width={60} height={60} left={4} top={2} />
    <Group left={80} right={0} top={6} layout={rows({ gap: 4 })}>
      <Label id="levelLab" style="gold" />
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="emblemImg" width={26} height={26} />
        <Label id="familyLab" style="quiet" />
      </Group>
    </Group>
    <Part is="AppellIcon" id="titleIcon" right={4} top={0} />
    <Label textKey="card_carried" style="quiet" left={4} top={74} />
    <Group left={0} right={0} top={98} height={CELL + 6}>
      <Scroller id="xwScroller" fill vertical="off">
        <Group layout={columns({ gap: 8 })}>
          <RowOfGoods id="gearList" gap={8} itemRenderer="GoodsItemRenderer" />
          <RowOfGoods id="relicList" gap={8} itemRenderer="xwItemRender" />
          <RowOfGoods id="passiveList" gap={8} itemRenderer="EncircleItemRender" />
        </Group>
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-10} verticalCenter={0} />
      <Button id="rightBtn" kind="round" label="›" right={-10} verticalCenter={0} />
    </Group>
    <Card
      id="standingGroup"
      left={0}
      right={0}
      top={180}
      padding={[10, 14]}
      layout={rows({ gap: 8, align: 'justify' })}
    >
      <Group layout={tiles({ columns: 2, columnWidth: 206, rowHeight: 26 })}>
        <Rank id="tranRank" />
        <Rank id="wanxianRank" />
        <Rank id="zhanShenRank" />
        <Rank id="wanxianLevel" />
      </Group>
      <Group id="cpGroup" layout={columns({ gap: 12, align: 'middle' })}>
        <Image source="icons/seat/ring.png" tint={color.title} width={22} height={22} />
        <Label id="cpName" style="text" maxWidth={250} maxLines={1} shrinks />
        <Label id="cpRingLv" style="gold" />
      </Group>
    </Card>
    <Group left={0} right={0} bottom={66} layout={columns({ gap: 10, justify: 'center' })}>
      <Button id="attrBtn" kind="small" labelKey="card_attributes" />
      <Button id="shieldBtn" kind="small" labelKey="card_block" />
      <Button id="sendBtn" kind="small" labelKey="card_talk" />
    </Group>
    <Button id="friendBtn" kind="main" labelKey="card_befriend" horizontalCenter={0} bottom={0} />
    <Laurels id="friendLab" textKey="card_friend" horizontalCenter={0} bottom={12} />
  </Skin>
);

/**
 * No renderer is named, since `FashionInfoView` hands over finished looks.
 */
const looks = (
  <Skin>
    <Gallery id="lookList" requireSelection={false} touchEnabled={false} touchChildren={false} />
  </Skin>
);

/**
 * One scroller holds both groups, so the talismans follow the cards and move with them. The groups
 * have ids so that `CollectionInfoView` can hide a heading and its list at once.
 */
const collection = (
  <Skin>
    <Scroller fill horizontal="off">
      <Group layout={rows({ gap: 12, align: 'justify' })}>
        <Group id="cardGroup" layout={rows({ gap: 8 })}>
          <Label id="countLab" style="heading" />
          <List id="cardList" itemRenderer="CardItemRender" layout={tiles({ columns: 3, gap: 10 })} />
        </Group>
        <Group id="talismanGroup" layout={rows({ gap: 8 })}>
          <Label textKey="card_talismans" style="heading" />
          <List id="talismanList" itemRenderer="CardItemRender" layout={tiles({ columns: 3, gap: 10 })} />
        </Group>
      </Group>
    </Scroller>
  </Skin>
);

/**
 * Unlike the looks, these rows are raw `OtherChild` records, which `ChildOtherItem` has to turn
 * into looks.
 */
const children = (
  <Skin>
    <Gallery
      id="childList"
      itemRenderer="ChildOtherItem"
      requireSelection={false}
      touchEnabled={false}
      touchChildren={false}
    />
  </Skin>
);

/**
 * `noneLab` starts hidden, so the note doesn't show before the first answer is drawn.
 */
const nine = (
  <Skin>
    <Group id="nineGroup" fill>
      <RowList id="nineList" itemRenderer="NinePlayInfoItem" gap={14} />
    </Group>
    <None />
  </Skin>
);

/**
 * Has a width but no height, as the number of tiles differs from player to player.
 */
const nineRow = (
  <Skin width={444}>
    <Group left={0} right={0} layout={rows({ gap: 8 })}>
      <Label id="titleLab" style="heading" />
      <List id="itemList" itemRenderer="NinePlayerItem" layout={tiles({ columns: 3, gap: 10 })} />
    </Group>
  </Skin>
);

const practice = (
  <Skin>
    <Showcase id="showcase" family="realm" view="pavilion-practice" height={250} />
    <None />
  </Skin>
);

/**
 * Two tiles of 216 with a gap of 12 make 444, the width that `nineRow` has too.
 */
const gods = (
  <Skin>
    <Scroller fill horizontal="off">
      <List id="godList" itemRenderer="GodWillInfoItem" layout={tiles({ columns: 2, gap: 12 })} />
    </Scroller>
    <Empty />
  </Skin>
);

/**
 * `groundRect` has to stay first: `GodWillInfoItem` inserts the figure at index 1, right above it.
 * With another part before it, the figure would lie under the ground.
 */
const god = (
  <Skin width={216} height={236}>
    <Rectangle id="groundRect" fill radius={10} lineWidth={1.5} />
    <Part is="ImageIcon" id="skillIcon" width={50} height={50} right={8} top={118} />
    <Label
      id="nameLab"
      style="heading"
      horizontalCenter={0}
      top={168}
      width={200}
      maxLines={1}
      shrinks
      textAlign="center"
    />
    <Label id="gradeLab" style="quiet" left={12} bottom={8} />
    <Label id="capLab" style="gold" size={16} right={12} bottom={8} />
  </Skin>
);

/** A sign in a cell, with a line under it. */
const passive = (
  <Skin width={CELL} height={CELL}>
    <GoodsGround />
    <Part is="ImageIcon" id="iconView" left={6} right={6} top={6} bottom={6} />
    <Label
      id="nameLab"
      style="count"
      horizontalCenter={0}
      top={2}
      width={CELL}
      maxLines={1}
      shrinks
      textAlign="center"
    />
    <Label id="gradeLab" style="count" right={5} bottom={3} />
  </Skin>
);

/**
 * The level ignores touch, so a tap on the digits reaches the item under it.
 */
const relic = (
  <Skin width={CELL} height={CELL}>
    <Part is="GoodsItemView" id="item" fill />
    <Label id="levelLab" style="count" horizontalCenter={0} bottom={2} touchEnabled={false} />
  </Skin>
);

/**
 * A radius of 55 is half of 110, so the plate is a full circle.
 */
const badge = (
  <Skin width={110} height={110}>
    <DarkPlate radius={55} />
    <Image
      source="icons/seat/crown.png"
      tint={color.title}
      width={64}
      height={64}
      horizontalCenter={0}
      top={2}
    />
    <Label id="levelLab" style="digits" size={34} horizontalCenter={0} bottom={14} />
  </Skin>
);

/**
 * Keys have to equal the names by which views and renderers are looked up, such as 'HjLevelView',
 * which that class passes to `super`. The renderers built on `GalleryCell` have no entry here.
 */
export const skins: Record<string, SkinData> = {
  PlayerInfoAlert: frame,
  BasicInfoView: basic,
  FashionInfoView: looks,
  CollectionInfoView: collection,
  ChildOtherView: children,
  NineOtherView: nine,
  NinePlayInfoItem: nineRow,
  PracticeView: practice,
  GodWillView: gods,
  GodWillInfoItem: god,
  EncircleItemRender: passive,
  xwItemRender: relic,
  HjLevelView: badge,
};
