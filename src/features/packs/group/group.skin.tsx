/*
 * Draws the frames, pages and rows of these offers. The table at the end ties a skin to the name
 * of the class or item that wears it, and the pages name their rows by the names under which
 * parts.ts registers them. The ids are the hooks by which code reaches a part, so a renamed id or
 * key breaks that link while the looks stay the same.
 */
import { BagPanel, GOODS_TOP } from '#activities/look/index';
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
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Frame,
  familyColor,
  LacquerGround,
  Laurels,
  RedDot,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * Shared by the page texts, the chest rows and the tiers; the two columns of presents add up to it
 * as well.
 */
const WIDTH = 444;

const choices = (
  <Frame
    family="shop"
    scene={{
      view: 'dawn-pavilion-choice',
      hours: ['dawn', 'aurora', 'noon', 'dusk', 'mist'],
      relic: 'palette',
    }}
    height={760}
    tabs
  />
);

const chests = (
  <Frame
    family="shop"
    scene={{ view: 'rain-pagoda-chests', hours: ['rain', 'mist', 'dusk'], relic: 'chest' }}
    height={740}
    tabs
  />
);

const threeChests = (
  <Frame family="shop" scene={{ view: 'mist-pagoda-three', relic: 'key' }} height={640} tabs />
);

const gems = (
  <Frame family="forge" scene={{ view: 'aurora-rock-gemboard', relic: 'gems' }} height={734} tabs />
);

const kites = (
  <Frame family="festival" scene={{ view: 'noon-willow-kites', relic: 'kite-carp' }} height={744} tabs />
);

const together = (
  <Frame family="clan" scene={{ view: 'dawn-gate-together', relic: 'banners' }} height={760} tabs />
);

/** Words above, rows below. */
const page = (itemRenderer: PartProps<'List'>['itemRenderer'], bags = 'bagList'): SkinData => (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <RowList id={bags} itemRenderer={itemRenderer} gap={0} top={32} />
  </Skin>
);

/** A bag with its slots in place of goods. */
const Slots = ({ children }: { children?: PartChildren }): SkinData => (
  <BagPanel height={140}>
    <RowOfGoods id="slotList" itemRenderer="OptionalBuySelectItem" gap={8} x={14} y={GOODS_TOP - 2} />
    <Label id="countLab" style="quiet" right={22} top={92} />
    {children}
  </BagPanel>
);

/**
 * The ground ends 8 above the bottom of the row, and that strip is the space between rows, since
 * page gives its list a gap of 0. The picture takes no touches of its own.
 */
const chest = (
  <Skin width={WIDTH} height={112}>
    <LacquerGround bottom={8} />
    <Image id="chestImg" width={86} height={86} left={16} top={9} touchEnabled={false} />
    <Label id="nameLab" style="heading" size={22} left={118} top={22} />
    <Label id="descLab" style="quiet" left={118} top={54} width={270} maxLines={2} />
    <Label text="›" style="title" size={38} textColor={familyColor.accent} right={18} top={28} />
    <RedDot id="redImg" right={4} top={4} />
  </Skin>
);

/**
 * Two presents of 216 with a gap of 12 between them make 216 + 12 + 216 = 444, the width of a
 * page. Whoever widens a present has to adjust the gap or WIDTH with it.
 */
const presents = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <List id="bagList" itemRenderer="FlyGiftItem" layout={tiles({ columns: 2, gap: 12 })} top={34} />
  </Skin>
);

/** The kite above, on its string what it carries. */
const present = (
  <Skin width={216} height={212}>
    <Image id="groundImg" visible={false} />
    <Group left={0} right={0} top={0} bottom={0}>
      <Rectangle fill radius={12} color={0x5d9fd0} colorTo={0xd9ecf2} lineColor={familyColor.accent} />
      <Rectangle width={2} left={46} top={66} height={40} color={0x6b4630} />
    </Group>
    <Image id="kiteImg" width={82} height={82} left={6} top={4} touchEnabled={false} />
    <Label id="titleLab" style="text" bold textColor={0x1d3348} left={92} top={20} width={118} maxLines={2} />
    <ProgressBar id="proBar" kind="thin" width={10} visible={false} />
    <Label id="proLab" visible={false} />
    <Label id="rewardLab" visible={false} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={6} horizontalCenter={0} top={88} />
    <Part is="CostLine" id="costLine" visible={false} />
    <Button id="actionBtn" kind="small" horizontalCenter={0} bottom={8} width={150} />
    <Label
      id="getImg"
      textKey="activity_claimed"
      style="text"
      textColor={0x1d3348}
      horizontalCenter={0}
      bottom={18}
    />
  </Skin>
);

/**
 * The button and the claimed mark lie on the same spot, 14 from the right, 60 from the top and 122
 * wide, so one has to be hidden while the other shows. The card is 120 high in a row of 128, which
 * leaves 8 between tiers.
 */
const tier = (
  <Skin width={WIDTH} height={128}>
    <Card left={0} right={0} top={0} height={120} />
    <Label id="descLab" style="text" left={14} top={10} />
    <ProgressBar id="proBar" kind="thin" left={14} right={14} top={36} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={14} y={50} />
    <Button id="getBtn" kind="small" right={14} top={60} width={122} />
    <Group id="getImg" right={14} top={60} width={122} height={36} layout={columns({ align: 'middle' })}>
      <Laurels textKey="activity_claimed" />
    </Group>
  </Skin>
);

/**
 * Three kinds of rows share Slots, so a change there shows on the packs, on the earned packs and
 * on the gem board. The list of group gifts has the id tierList where the other pages use bagList;
 * presses in the tests go by these ids.
 */
export const skins: Record<string, SkinData> = {
  OptionalBuyFrame: choices,
  OptionalAllFrame: chests,
  CombineFrame: threeChests,
  OptionalGemFrame: gems,
  DayShopFrame: kites,
  GroupPurchaseFrame: together,
  OptionalBuyView: page('OptionalAllAItem'),
  OptionalBuyAddView: page('OptionalBuyAddItem'),
  OptionalAllView: page('CombineItem'),
  OptionalGemView: page('OptionalGemItem'),
  FlyGiftView: presents,
  GroupPurchaseView: page('GroupPurchaseItemRender', 'tierList'),
  OptionalAllAItem: <Slots />,
  OptionalBuyAddItem: <Slots />,
  OptionalGemItem: <Slots />,
  CombineItem: chest,
  FlyGiftItem: present,
  GroupPurchaseItemRender: tier,
};
