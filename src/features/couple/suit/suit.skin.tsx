/*
 * Lays out the suit's popup and the cell of a piece in its list. The popup stacks a showcase, the
 * list of pieces and a lower area that holds two groups, one for buying and one for stars. Both
 * groups fill the same area, so they would cover each other if shown together. The ids are the
 * names by which parts are found, as the tests do with pieceList and buyBtn, so renaming one
 * breaks its users.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, familyColor, Popup, plates, Showcase } from '#widgets/look/index';

/**
 * Inner width of the popup, whose frame is 28 wider. The cards pad 14 on either side, which leaves
 * 428 - 28 = 400 for the lines of the two conditions.
 */
const WIDTH = 428;
/**
 * Height of the bottom row with the cost and the button.
 */
const ACTION = 58;
/**
 * Height above that row. The card takes 180 - 12 = 168 of it, so 12 stay free between card and
 * row, and both together make the lower area 238 high.
 */
const ROOM = 180;

/**
 * In both groups the cost gets the left 140 and the button starts at 150, so a gap of 10 remains
 * and the button is 428 - 150 = 278 wide. Change one of these numbers and the other has to follow,
 * in both groups.
 */
const popup = (
  <Popup width={WIDTH + 28} family="festival" titleKey="cpsuit1">
    <Showcase family="festival" view="aurora-arch-peony-suit" width={WIDTH} height={216}>
      <Group right={10} top={10} touchEnabled={false}>
        <Rectangle fill radius={14} color={color.card} fillAlpha={0.7} />
        <Label id="countLab" style="number" size={22} left={14} top={3} right={14} bottom={3} />
      </Group>
    </Showcase>
    <List id="pieceList" itemRenderer="CpSuitItem" requireSelection={false} layout={columns({ gap: 8 })} />
    <Group width={WIDTH} height={ROOM + ACTION}>
      <Group id="buyGroup" fill>
        <Card left={0} right={0} top={0} height={ROOM - 12} padding={[14, 10]}>
          <Group layout={columns({ gap: 8, align: 'middle' })}>
            <Label id="spentLab" style="text" size={18} />
            <Label id="offLab" style="quiet" size={16} />
          </Group>
          <Group id="carGroup" left={0} right={0} top={34}>
            <Label id="namesLab" style="heading" size={18} lineSpacing={6} />
            <Label id="derateLab" style="gold" size={18} right={0} />
          </Group>
          <Label id="buyTips" style="quiet" size={18} textKey="suit_choose" horizontalCenter={0} top={66} />
        </Card>
        <Group left={0} width={140} bottom={0} height={ACTION} layout={columns({ align: 'middle' })}>
          <Part is="CostLine" id="costLine" />
        </Group>
        <Button id="buyBtn" kind="gold" labelKey="cpsuit3" left={150} right={0} bottom={2} height={52} />
      </Group>
      <Group id="starGroup" fill>
        <Card left={0} right={0} top={0} height={ROOM - 12} padding={[14, 12]} layout={rows({ gap: 10 })}>
          <Part is="VagueProgressBar" id="heartBar" />
          <Label id="selfCond" style="text" size={17} width={WIDTH - 28} lineSpacing={3} />
          <Label id="cpCond" style="text" size={17} width={WIDTH - 28} lineSpacing={3} />
        </Card>
        <Group left={0} width={140} bottom={0} height={ACTION} layout={columns({ align: 'middle' })}>
          <Part is="CostLine" id="starCost" />
        </Group>
        <Part
          is="RaiseButton"
          id="upstarBtn"
          kind="main"
          labelKey="cpsuit4"
          left={150}
          right={0}
          bottom={0}
        />
      </Group>
    </Group>
  </Popup>
);

/**
 * Three cells and the two gaps of 8 between them take 3 * 137 + 16 = 427, which just fits into the
 * 428 of the popup. A wider cell would overflow the row.
 */
const CELL = 137;

/**
 * Later parts are drawn over earlier ones, so the tick comes after its box. Both have their centre
 * 20 from the top and right edges: 8 + 24 / 2 for the box, 14 + 12 / 2 for the tick. The frame of
 * a chosen piece, the box and the tick take no touches, so that a tap on them still reaches the
 * cell.
 */
const piece = (
  <Skin width={CELL} height={166}>
    <Rectangle fill radius={9} color={0x463039} colorTo={0x241a22} lineColor={0xd98aa8} lineWidth={1.2} />
    <Rectangle
      id="chosenRect"
      fill
      radius={9}
      color={familyColor.accent}
      fillAlpha={0.12}
      lineColor={0xffffff}
      lineWidth={2.5}
      touchEnabled={false}
    />
    <Part is="GoodsItemView" id="item" width={66} height={66} horizontalCenter={0} top={12} />
    <Label
      id="nameLab"
      style="text"
      size={16}
      bold
      horizontalCenter={0}
      top={86}
      maxWidth={CELL - 10}
      maxLines={1}
      shrinks
    />
    <Label id="descLab" style="quiet" size={15} horizontalCenter={0} top={107} />
    <Group id="priceGroup" horizontalCenter={0} bottom={9} height={26}>
      <Rectangle fill radius={13} color={0xf6e3b8} />
      <Group fill layout={columns({ gap: 5, align: 'middle', padding: { left: 9, right: 12 } })}>
        <Part is="ImageIcon" id="priceImg" width={20} height={20} />
        <Label id="priceLab" style="number" size={18} textColor={0x4a2f1a} />
      </Group>
    </Group>
    <Rectangle
      id="boxRect"
      width={24}
      height={24}
      right={8}
      top={8}
      radius={6}
      color={0x0d141a}
      lineColor={0xd98aa8}
      lineWidth={1.5}
      touchEnabled={false}
    />
    <Rectangle
      id="tickRect"
      width={12}
      height={12}
      right={14}
      top={14}
      radius={3}
      color={plates.jade.line}
      colorTo={plates.jade.from}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * The keys have to match the popup's name in feature.ts and the itemRenderer of pieceList above.
 */
export const skins: Record<string, SkinData> = { CpSuitPopUI: popup, CpSuitItem: piece };
