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
import { Card, Frame, Popup } from '#widgets/look/index';
import { BagPanel, GOODS_TOP } from './look/index.ts';

const WIDTH = 444;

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

const shop = (
  <Page>
    <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 10 })} />
  </Page>
);

const ware = (
  <Skin width={141} height={204}>
    <Card fill padding={[8, 8]} layout={rows({ gap: 5, align: 'center' })}>
      <Label id="nameLab" style="quiet" width={124} textAlign="center" maxLines={1} shrinks />
      <Part is="GoodsItemView" id="item" width={62} height={62} />
      <Label id="limitLab" style="quiet" size={14} />
      <Part is="CostLine" id="costLine" />
      <Button id="buyBtn" labelKey="shop6" kind="gold" width={110} height={36} />
      <Label id="getImg" textKey="activity_claimed" style="quiet" />
    </Card>
  </Skin>
);

const preview = (
  <Popup titleKey="107" width={400}>
    <Scroller id="goodsScroller" horizontal="off">
      <List id="dataGroup" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 15 })} />
    </Scroller>
    <Label id="bottomDescLab" style="quiet" width={350} textAlign="center" />
    <Button id="getBtn" labelKey="offline006" kind="primary" />
  </Popup>
);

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
