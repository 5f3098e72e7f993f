/*
 * Describes the layout of the shop's two frames and of the views inside their tabs as plain skin
 * data, gathered at the end in one record keyed by name. Three views share the function `list` and
 * differ at most in the renderer of their rows, while `falling` and `boxes` share the `Counter`
 * panel. Nothing is computed here beyond sizes: the parts carry ids by which code elsewhere fills,
 * shows and finds them, as the tests do with `buyBtn`. Renaming an id therefore breaks lookups
 * that this markup doesn't reveal.
 */
import { BagLadder } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  type PartChildren,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, familyColor, Laurels } from '#widgets/look/index';

/**
 * The inner sizes are derived from it: a preview list at most 416 wide, centred, keeps 14 free on
 * both sides, and a step bar of 436 at left 4 keeps 4.
 */
const WIDTH = 444;

const packs = (
  <Frame
    family="shop"
    scene={{
      view: 'gate-lantern-packs',
      hours: ['noon', 'dawn', 'dusk', 'mist', 'aurora', 'rain', 'frost'],
      relic: 'strongbox',
    }}
    titleKey="packs_title"
    height={802}
    tabs
  />
);

/**
 * Has no title key, unlike the frame above, and is 52 lower.
 */
const coupons = (
  <Frame
    family="shop"
    scene={{ view: 'dusk-willow-coupons', hours: ['dusk', 'aurora', 'dawn'], relic: 'ticket' }}
    height={750}
    tabs
  />
);

/** Rows below what there is to know. */
const list = (row: 'PacksBagItem' | 'BagRow'): SkinData => (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
      <Scroller width={WIDTH} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer={row} layout={rows({ virtual: true })} />
      </Scroller>
    </Group>
  </Skin>
);

const ladder = (
  <Skin>
    <BagLadder />
  </Skin>
);

/**
 * Same head and scroller as `list`, but in three columns without a gap, and the layout isn't asked
 * to be virtual.
 */
const counter = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
      <Scroller width={WIDTH} percentHeight={100} horizontal="off">
        <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 0 })} />
      </Scroller>
    </Group>
  </Skin>
);

/** What each purchase brings, on the counter. */
const Counter = ({ top, children }: { top: number; children: PartChildren }) => (
  <Group width={WIDTH} height={126} top={top}>
    <Rectangle
      fill
      radius={10}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      lineColor={familyColor.accent}
      lineAlpha={0.5}
    />
    {children}
    <Part is="PreviewList" id="goodsList" maxWidth={WIDTH - 28} horizontalCenter={0} bottom={14} />
  </Group>
);

/**
 * `doneLab` and `saleGroup` are both anchored to the bottom and would overlap, so just one of them
 * may be visible: the sale while packs are left, the laurels after the last.
 */
const falling = (
  <Skin>
    <Counter top={0}>
      <Label textKey="packs_each" style="heading" size={19} left={14} top={10} />
      <Label id="boughtLab" style="text" right={14} top={12} />
    </Counter>
    <Part is="StepBar" id="stepBar" width={WIDTH - 8} left={4} top={142} />
    <Card left={0} right={0} top={236} height={126} padding={[10, 14]}>
      <Label id="greatLab" style="gold" horizontalCenter={0} />
      <Part is="PreviewList" id="greatList" maxWidth={WIDTH - 28} horizontalCenter={0} bottom={0} />
    </Card>
    <Laurels id="doneLab" textKey="packs_done" horizontalCenter={0} bottom={16} />
    <Group id="saleGroup" left={0} right={0} bottom={0} height={58}>
      <Group width={122} verticalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
        <Label id="formerLab" style="quiet" />
        <Part is="CostLine" id="costLine" />
      </Group>
      <Group left={130} right={0} height={54} layout={columns({ gap: 10, align: 'middle' })}>
        <Button id="allBtn" labelKey="packs_all" kind="plain" width={124} height={46} />
        <Button id="buyBtn" labelKey="shop6" kind="gold" percentWidth={100} height={54} />
      </Group>
    </Group>
  </Skin>
);

/**
 * The two buttons and the gap fill the width exactly: 200 + 12 + 232 = 444. Neither has a label
 * key, so their text must be set at run time.
 */
const boxes = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Part is="StepBar" id="stepBar" width={WIDTH - 8} left={4} top={40} />
    <Counter top={146}>
      <Label id="giftLab" style="heading" size={19} left={14} top={10} />
      <Label id="boughtLab" style="text" right={14} top={12} />
    </Counter>
    <Group left={0} right={0} bottom={0} height={58} layout={columns({ gap: 12 })}>
      <Button id="oneBtn" kind="gold" width={200} height={54} />
      <Button id="manyBtn" kind="gold" width={232} height={54} />
    </Group>
  </Skin>
);

/**
 * The keys are plain strings to the type, so a misspelt one still compiles.
 */
export const skins: Record<string, SkinData> = {
  PacksFrame: packs,
  CashCouponFrame: coupons,
  PacksBagView: list('PacksBagItem'),
  CashCouponView: list('BagRow'),
  CouponGoalsView: ladder,
  ExclusiveBuyView: list('BagRow'),
  LimitShopView: counter,
  DiscountBagView: falling,
  StageBagView: boxes,
};
