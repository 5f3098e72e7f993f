/*
 * Lays out the basket page, its renderers and the frame of the triggered boxes. Each skin is kept
 * under the name of the class it belongs to, and its ids are the fields which that class declares,
 * so renaming one side breaks the other. Lists name their renderers as strings, which must be the
 * names registered for them.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Frame, familyColor, RedDot, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * Three packs of 142 with two gaps of 9 fill it exactly: 426 + 18 = 444.
 */
const WIDTH = 444;
/**
 * Five eggs with gaps of 3 take 5 * 84 + 4 * 3 = 432, which fits beside the left margin of 6. The
 * width is also where MascotEggItem stops growing.
 */
const EGG = { width: 84, height: 118 };
/** Straw, under all that lies in the basket. */
const STRAW = { color: 0x8a6a35, colorTo: 0x4a3419, lineColor: 0xd9b56a } as const;

/**
 * The rows have no gap between them, because each brings its own: a row is 148 high and its packs
 * 140. A row that grows from nothing thus brings its space along.
 */
const basket = (
  <Skin>
    <Group left={0} right={0} top={0} height={126}>
      <Rectangle fill radius={12} {...STRAW} />
      <List id="eggList" itemRenderer="MascotEggItem" left={6} top={4} layout={columns({ gap: 3 })} />
    </Group>
    <Button id="helpBtn" kind="small" label="?" right={4} top={4} width={36} />
    <Scroller left={0} right={0} top={134} bottom={0} horizontal="off">
      <List id="stageList" itemRenderer="MascotItem" layout={rows({ gap: 0 })} />
    </Scroller>
  </Skin>
);

/**
 * Light, banner and claimed mark take no touches, so a tap on them is left to the egg beneath.
 */
const egg = (
  <Skin width={EGG.width} height={EGG.height}>
    <Rectangle id="lightImg" fill radius={12} color={0xffe9a8} fillAlpha={0.45} touchEnabled={false} />
    <Image id="eggImg" width={76} height={76} horizontalCenter={0} top={6} />
    <Label
      id="nameLab"
      style="text"
      bold
      horizontalCenter={0}
      bottom={12}
      maxWidth={82}
      maxLines={1}
      shrinks
    />
    <Group id="claimImg" horizontalCenter={0} top={56} height={24} touchEnabled={false}>
      <Rectangle fill radius={7} color={0xc9503c} />
      <Label textKey="mascot_ready" style="text" size={14} left={7} right={7} verticalCenter={0} />
    </Group>
    <Image
      id="getImg"
      source="goods_json.cell_worn_png"
      width={24}
      height={24}
      right={4}
      top={58}
      touchEnabled={false}
    />
    <RedDot id="redImg" right={2} top={2} />
  </Skin>
);

/**
 * MascotItem grows a new row to this same height of 148.
 */
const stage = (
  <Skin width={WIDTH} height={148}>
    <List id="packList" itemRenderer="MascotVoItem" layout={columns({ gap: 9 })} />
  </Skin>
);

/**
 * buyBtn and getImg lie over each other at the bottom; MascotVoItem shows the button before the
 * egg is taken and the label after.
 */
const pack = (
  <Skin width={142} height={140}>
    <Card left={0} right={0} top={0} bottom={0} />
    <Image id="giftImg" width={78} height={78} horizontalCenter={0} top={8} />
    <Button id="buyBtn" kind="gold" left={10} right={10} bottom={8} height={36} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" horizontalCenter={0} bottom={16} />
  </Skin>
);

const boxes = (
  <Frame
    family="shop"
    scene={{ view: 'dusk-pine-gate-found', relic: 'mimic-chest', nameKey: 'trigger_title' }}
    titleKey="trigger_title"
    height={560}
  >
    <RowList id="boxList" itemRenderer="TriggerBoxItem" gap={8} emptyKey="trigger_none" />
  </Frame>
);

/**
 * Two of these with the gap of 8 need 308 of the 560 that the frame is high.
 */
const box = (
  <Skin width={WIDTH} height={150}>
    <Card left={0} right={0} top={0} bottom={0} />
    <Image id="boxImg" width={78} height={78} left={10} top={10} />
    <Label id="nameLab" style="heading" size={19} left={100} top={12} />
    <Label id="timeLab" style="quiet" textColor={familyColor.accent} left={100} top={40} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" left={100} bottom={12} />
    <Button id="buyBtn" kind="gold" right={12} bottom={20} width={124} height={46} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  MascotView: basket,
  MascotEggItem: egg,
  MascotItem: stage,
  MascotVoItem: pack,
  TriggerBoxFrame: boxes,
  TriggerBoxItem: box,
};
