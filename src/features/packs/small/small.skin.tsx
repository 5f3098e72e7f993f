/*
 * Lays out the frames, pages and rows of these packs as plain skin data, collected at the end in
 * one record under the names they are looked up by. Frames choose only a family, a scene and a
 * height; pages place a description above a list; rows fill that list. The ids are the handles by
 * which code reaches a part, so renaming one breaks whatever uses it, such as a path like
 * bagList.1.actionBtn.
 */
import { BagPanel, GOODS_TOP, WorthPanel } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, familyColor, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * Width of the description labels, which need a fixed one for their centred text to stand in the
 * middle of the page.
 */
const WIDTH = 444;

const tinkers = (
  <Frame
    family="festival"
    scene={{ view: 'dusk-pavilion-tinkers', hours: ['dusk', 'rain', 'dawn'], relic: 'hammer' }}
    height={750}
    tabs
  />
);

const teams = (
  <Frame family="clan" scene={{ view: 'aurora-pavilion-teams', relic: 'kite-swallow' }} height={760} tabs />
);

/**
 * Lower than the other two frames: its page holds a single row of boxes, which ends at 34 + 268 =
 * 302.
 */
const ten = (
  <Frame family="shop" scene={{ view: 'aurora-pagoda-ten', relic: 'rolling-dices' }} height={610} tabs />
);

/** Words above, rows below. */
const page = (itemRenderer: PartProps<'List'>['itemRenderer'], top = 32): SkinData => (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <RowList id="bagList" itemRenderer={itemRenderer} gap={0} top={top} />
  </Skin>
);

/**
 * The banner ends at 6 + 56 = 62 and the words start 10 further on. They end at 72 + 366 = 438,
 * which leaves the same margin of 6 on the right of a page 444 wide.
 */
const addUp = (
  <Skin>
    <Image id="bannerImg" width={56} height={56} left={6} top={0} touchEnabled={false} />
    <Label id="descLab" style="text" left={72} width={366} top={18} />
    <RowList id="bagList" itemRenderer="AddUpItem" gap={0} top={62} />
  </Skin>
);

const WOOD = { color: 0x8a5a34, colorTo: 0x4a2c18, lineColor: 0xd9a86a } as const;

/**
 * The group with the seats ends at 32 + 112 = 144, so the rows at 152 keep a gap of 8. The wood
 * stands before the seat list so that the heads lie over the table, not under it.
 */
const table = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Group left={0} right={0} top={32} height={112}>
      <Rectangle left={0} right={0} top={46} height={60} radius={10} {...WOOD} />
      <List
        id="seatList"
        itemRenderer="SpecialOfferPlayerItem"
        horizontalCenter={0}
        top={2}
        layout={columns({ gap: 28 })}
      />
    </Group>
    <RowList id="bagList" itemRenderer="SpecialOfferItem" gap={0} top={152} />
  </Skin>
);

/**
 * A radius of half the width makes a circle: 36 for the ring of 72, 32 for the head of 64 inside
 * it, which leaves a rim of 4 all round. The button is centred in the same way, 14 + 44 + 14 = 72.
 * Teams use this seat too, scaled to 0.62, so a change of size here moves both places.
 */
const seat = (
  <Skin width={72} height={98}>
    <Rectangle
      width={72}
      height={72}
      radius={36}
      color={0x17161c}
      lineColor={familyColor.accent}
      lineWidth={2}
    />
    <Group id="headGroup" x={4} y={4} width={64} height={64} clipRadius={32}>
      <Image id="headImg" fill />
    </Group>
    <Button id="addBtn" kind="round" label="+" x={14} y={14} width={44} height={44} />
    <Label id="vipLab" style="gold" size={14} horizontalCenter={0} bottom={4} />
  </Skin>
);

const dish = (
  <BagPanel>
    <Label id="seatsLab" style="quiet" right={22} top={14} />
  </BagPanel>
);

/** The pack above, its team below, and at the right what that brings. */
const team = (
  <BagPanel height={228}>
    <Button id="bonusBtn" kind="smallPrimary" labelKey="104" x={300} y={56} width={122} />
    <Group left={8} right={8} top={GOODS_TOP + 66} bottom={14}>
      <Rectangle fill radius={9} color={familyColor.accentShade} colorTo={familyColor.accentInk} />
      <List
        id="seatList"
        itemRenderer="SpecialOfferPlayerItem"
        left={8}
        top={24}
        scaleX={0.62}
        scaleY={0.62}
        layout={columns({ gap: 4 })}
      />
      <Label id="teamLab" style="quiet" left={10} top={4} />
      <RowOfGoods id="bonusList" itemRenderer="GoodsItemRenderer" gap={6} right={10} top={24} />
    </Group>
  </BagPanel>
);

/**
 * Three boxes fill the page exactly: 3 × 142 + 2 × 9 = 444. A fourth, or a wider box, would run
 * over the edge.
 */
const boxes = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <List id="bagList" itemRenderer="TenTimesItem" top={34} layout={columns({ gap: 9 })} />
  </Skin>
);

/**
 * The ground image, progress bar, its label, the reward label and the cost line start invisible
 * and appear only if code turns them on. Despite its id, getImg is a label with words; it shares
 * the foot of the box with the button.
 */
const tenBox = (
  <Skin width={142} height={268}>
    <Image id="groundImg" visible={false} />
    <Rectangle
      fill
      radius={12}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      lineColor={familyColor.accent}
    />
    <Label text="×10" style="title" size={40} textColor={familyColor.accent} horizontalCenter={0} top={10} />
    <Label id="titleLab" style="text" bold width={134} textAlign="center" left={4} top={64} maxLines={1} />
    <ProgressBar id="proBar" kind="thin" width={10} visible={false} />
    <Label id="proLab" visible={false} />
    <Label id="rewardLab" visible={false} />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      horizontalCenter={0}
      top={94}
      layout={columns({ gap: 4 })}
    />
    <Part is="CostLine" id="costLine" visible={false} />
    <Button id="actionBtn" kind="small" left={10} right={10} bottom={14} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" horizontalCenter={0} bottom={24} />
  </Skin>
);

/**
 * The name of a row has to be spelled alike in three places: as itemRenderer, as registered part
 * and as key here.
 */
export const skins: Record<string, SkinData> = {
  WorkFunnyFrame: tinkers,
  TeamBuyFrame: teams,
  TenTimesFrame: ten,
  AddUpView: addUp,
  AddUpItem: <BagPanel />,
  WorkFunnySView: page('WorkFunnySItem'),
  WorkFunnySItem: <WorthPanel />,
  WorkFunnyView: page('WorkFunnyItem'),
  WorkFunnyItem: <WorthPanel />,
  SpecialOfferView: table,
  SpecialOfferPlayerItem: seat,
  SpecialOfferItem: dish,
  TeamBuyView: page('TeamBuyItem'),
  TeamBuyItem: team,
  TenTimesView: boxes,
  TenTimesItem: tenBox,
};
