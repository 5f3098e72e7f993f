/*
 * The skins of the gift widgets, keyed by class name. The ids of the parts match the fields that
 * the classes declare and fill, so an id and its field have to change together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Popup, RedDot } from '../look/index.ts';
import { GiftParts } from './GiftParts.tsx';

/**
 * The bare button comes last and fills the box, so it lies over the pictures and takes the tap
 * wherever the box is touched.
 */
const box = (
  <Skin width={60} height={78}>
    <Image id="boxImg" width={56} height={56} left={2} top={2} touchEnabled={false} />
    <Image id="getImg" source="goods_json.cell_worn_png" width={24} height={24} right={4} top={30} />
    <RedDot id="redImg" right={2} top={2} />
    <Label id="needLab" style="count" horizontalCenter={0} bottom={0} />
    <Button id="boxBtn" kind="bare" fill />
  </Skin>
);

/**
 * The bar ends 30 from the right, under the middle of the last box: at width 400 that 60 wide box
 * starts at 340.
 */
const bar = (
  <Skin minWidth={240} height={78}>
    <ProgressBar id="proBar" kind="family" left={4} right={30} top={44} />
    <Group id="boxGroup" fill />
  </Skin>
);

const preview = (
  <Skin minWidth={62} height={62}>
    <Scroller id="goodsScroller" fill vertical="off">
      <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 10 })} />
    </Scroller>
  </Skin>
);

const goods = (
  <Popup titleKey="107" family="festival" width={400}>
    <Part is="PreviewList" id="previewList" maxWidth={350} />
  </Popup>
);

/** For gifts without a look of their own. */
const gift = (
  <Popup titleKey="107" family="festival" width={420}>
    <GiftParts width={380} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  GiftFrame: gift,
  StepBox: box,
  StepBar: bar,
  PreviewList: preview,
  GoodsBox: goods,
};
