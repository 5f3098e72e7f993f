/*
 * Lays out the exchange frame, its three pages and the card for a single ware. The ids are the
 * names under which the views reach their parts, such as `shelf`, `itemList` and `needLab`, so
 * renaming one means changing the view too. The lists on two of the pages name ExchangeShopItem as
 * renderer and so share the one card.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color, Frame } from '#widgets/look/index';

/**
 * Two cards and the gap of 10 between them make 217 + 10 + 217 = 444, the width used throughout
 * the pages.
 */
const CARD = { width: 217, height: 112 };
/**
 * Gives 150: the list starts at 26 and has 6 of padding above a card of 112, which ends at 144 and
 * leaves 6 below.
 */
const OFFERS = CARD.height + 38;

const frame = (
  <Frame
    family="shop"
    scene={{ view: 'gate-crystal-exchange', hours: ['noon', 'dusk', 'mist'], relic: 'abacus' }}
    titleKey="exchange_title"
    height={790}
    tabs
  />
);

/**
 * The scroller reaches 6 beyond the group on the right, which the list's right padding of 6 makes
 * up for.
 */
const heaven = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Group id="offerGroup" width={444} height={OFFERS}>
        <Label textKey="exchange_offers" style="heading" size={19} />
        <Part is="TimeLabel" id="activityTime" style="gold" right={2} top={3} />
        <Scroller left={0} right={-6} top={26} bottom={0} vertical="off">
          <List
            id="itemList"
            itemRenderer="ExchangeShopItem"
            layout={columns({ gap: 10, padding: { top: 6, right: 6 } })}
          />
        </Scroller>
      </Group>
      <Part is="ShopShelf" id="shelf" width={444} percentHeight={100} />
    </Group>
  </Skin>
);

const gods = (
  <Skin>
    <Part is="ShopShelf" id="shelf" fill />
  </Skin>
);

const points = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={444} textAlign="center" />
      <Scroller left={0} width={450} percentHeight={100} horizontal="off">
        <List
          id="bagList"
          itemRenderer="ExchangeShopItem"
          layout={tiles({ columns: 2, gap: 10, padding: { top: 6 } })}
        />
      </Scroller>
    </Group>
  </Skin>
);

/**
 * needLab and costLine begin at the same left edge and nearly the same height, so they would
 * overlap if both were visible; ExchangeShopItem hides the cost while a need is unmet.
 */
const exchange = (
  <Skin {...CARD}>
    <Card fill padding={[9, 8]}>
      <Label id="nameLab" style="text" bold width={146} maxLines={1} shrinks />
      <Label id="limitLab" style="quiet" size={14} right={0} top={3} />
      <Part is="GoodsItemView" id="item" width={62} height={62} top={32} />
      <Part is="CostLine" id="costLine" left={74} top={27} />
      <Label
        id="needLab"
        style="text"
        size={16}
        textColor={color.short}
        left={74}
        top={31}
        width={125}
        maxLines={1}
        shrinks
      />
      <Button id="buyBtn" labelKey="exchange4" kind="gold" left={74} right={0} bottom={-1} height={36} />
      <Label id="getImg" textKey="shop_sold_out" style="quiet" left={74} top={54} />
    </Card>
  </Skin>
);

/**
 * The keys must match the class names of the views, and for the card also the `itemRenderer` of
 * the lists.
 */
export const skins: Record<string, SkinData> = {
  ExchangeShopFrame: frame,
  SoaringPackView: heaven,
  GodShopView: gods,
  IntegralShopView: points,
  ExchangeShopItem: exchange,
};
