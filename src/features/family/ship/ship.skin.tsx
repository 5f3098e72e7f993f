/*
 * Describes the screens of a family's ship as plain layout data: the upgrade page, the deck with
 * its seats, and the popups for seating a member, the crew's values, the week's rewards and the
 * trophies. The layouts are built once, when the module loads, and `skins` hands them out under
 * the names that other code asks for. They hold no behaviour: parts are reached by their `id`, and
 * list rows are tied to their lists by the name in `itemRenderer`. Renaming either therefore needs
 * a change on both sides. `WIDTH`, `ROOM` and `DECK` keep the pieces of one screen in line.
 */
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
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Frame,
  Message,
  NextArrow,
  PageAreaLook,
  PlaceGround,
  Popup,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';
import { DECK } from './measures.ts';
import { Sky } from './sky.tsx';

const WIDTH = 444;
/**
 * The blocks under the sky are placed by adding to this height, so the page moves with it:
 * `attrGroup` runs from 308 to 504, and `expBar` starts at 516.
 */
const SKY = 296;

/**
 * One half of the comparison between grades. Two columns of 208 leave 28 of the 444 units between
 * them, just enough for the arrow of 20 in `upgrade`. The text wraps at 186 because the padding of
 * 12 on both sides leaves 184 to 186 units of room at most.
 */
const Column = ({ id, title }: { id: string; title: 'revlife5' | 'revlife6' }) => (
  <Card width={208} height={196} padding={[12, 10]}>
    <Label textKey={title} style="quiet" size={16} />
    <Label id={id} style="text" size={17} top={26} lineSpacing={5} maxWidth={186} wordWrap />
  </Card>
);

/**
 * `descImg` and `attrGroup` cover nearly the same area, and `oneKeyBtn`, `upBtn` and `activeBtn`
 * fill the very same box of 200 by 58. The layout doesn't choose between them, so the code that
 * drives it has to hide those that don't fit the ship's state, or they lie on top of each other.
 */
const upgrade = (
  <Skin>
    <Sky hour="dawn" height={SKY}>
      <Group left={10} top={10} layout={columns({ gap: 8 })}>
        <Button id="weekBtn" kind="small" labelKey="ship_week" />
        <Button id="awardBtn" kind="small" labelKey="ship_trophies" />
        <Button id="skillBtn" kind="small" labelKey="ship_cannons" />
      </Group>
    </Sky>
    <Group id="descImg" left={0} right={0} top={SKY + 14} height={196}>
      <Message source="icons/sign/ship-wheel.png" textKey="ship_why" width={WIDTH} />
    </Group>
    <Group id="attrGroup" left={0} right={0} top={SKY + 12} height={196}>
      <Group left={0}>
        <Column id="currLab" title="revlife5" />
      </Group>
      <NextArrow size={20} horizontalCenter={0} verticalCenter={0} />
      <Group right={0}>
        <Column id="nextLab" title="revlife6" />
      </Group>
    </Group>
    <ProgressBar id="expBar" left={0} right={0} top={SKY + 220} />
    <Group left={0} right={0} bottom={0} height={74}>
      <Group id="storeGroup" left={2} verticalCenter={0} layout={columns({ gap: 10, align: 'middle' })}>
        <Label id="costCaption" textKey="store049" style="quiet" />
        <Part is="GoodsItemView" id="goodsItem" width={62} height={62} />
        <Button id="storeBtn" kind="small" labelKey="ship_store" />
      </Group>
      <Group right={0} verticalCenter={0} width={200} height={58}>
        <Button id="oneKeyBtn" kind="main" left={0} right={0} labelKey="familywarship8" />
        <Button id="upBtn" kind="main" left={0} right={0} labelKey="child03" />
        <Button id="activeBtn" kind="main" left={0} right={0} labelKey="child02" />
      </Group>
    </Group>
  </Skin>
);

/**
 * The floor is a grid filled row by row: the remainder gives the column and the quotient the row,
 * so with 4 columns tile 6 would lie in column 2 of row 1, counted from 0. `tileGroup` must stay
 * the first child of `deckGroup`, as seats are counted from the child after it. The edge and
 * `attrBtn` stand outside the scroller and so stay in place while the deck moves; the edge takes
 * no touches, which leaves them to the scroller.
 */
const deck = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={0} clipRadius={10}>
      <Scroller id="deckScroller" fill>
        <Group id="deckGroup" width={DECK.width} height={DECK.height}>
          <Group
            id="tileGroup"
            width={DECK.width}
            height={DECK.height}
            touchEnabled={false}
            touchChildren={false}
          >
            {Array.from({ length: DECK.tiles }, (_, tile) => (
              <Image
                x={(tile % DECK.columns) * DECK.tile}
                y={Math.floor(tile / DECK.columns) * DECK.tile}
                width={DECK.tile}
                height={DECK.tile}
              />
            ))}
          </Group>
        </Group>
      </Scroller>
    </Group>
    <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
    <Button
      id="attrBtn"
      kind="smallPrimary"
      labelKey="familywarship13"
      right={12}
      bottom={12}
      minWidth={110}
    />
  </Skin>
);

/** On board: red for the cannons, blue for the shield. */
const CANNONS = 0xff7a5c;
/**
 * Used for the `shield` state of a seat and again in the crew popup, so that a colour means the
 * same in both.
 */
const SHIELDS = 0x6fb1ff;

/**
 * Without a state a seat shows the look of the cannons; the state `shield` swaps the ring, the
 * badge and its picture together. Radii of half the size turn the rectangles into circles. The
 * plate for the name reaches 10 units beyond each side, which makes it 116 wide and leaves 5 units
 * at either end of a name of 106.
 */
const seat = (
  <Skin width={96} height={122}>
    <Rectangle width={96} height={96} radius={48} color={0x17121f} fillAlpha={0.35} />
    <Rectangle
      x={6}
      y={6}
      width={84}
      height={84}
      radius={42}
      color={0x2b2335}
      colorTo={0x17121f}
      lineColor={CANNONS}
      lineWidth={4}
      states={{ shield: { lineColor: SHIELDS } }}
    />
    <Part is="HeadCell" id="headCell" width={62} height={62} x={17} y={15} touchEnabled={false} />
    <Group x={64} y={58} width={32} height={32} touchEnabled={false}>
      <Rectangle
        fill
        radius={16}
        color={0x6b2a22}
        lineColor={CANNONS}
        lineWidth={2}
        states={{ shield: { color: 0x1f3f70, lineColor: SHIELDS } }}
      />
      <Image
        id="kindImg"
        source="icons/sign/cannon.png"
        width={22}
        height={22}
        horizontalCenter={0}
        verticalCenter={0}
        states={{ shield: { source: 'icons/sign/round-shield.png' } }}
      />
    </Group>
    <Group left={-10} right={-10} bottom={0} height={26}>
      <Rectangle fill radius={13} color={0x17121f} fillAlpha={0.8} />
      <Label
        id="nameLab"
        style="text"
        size={16}
        bold
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={106}
      />
    </Group>
  </Skin>
);

/**
 * Inner width of the popups with rows. The rows `member` and `trophy` use it too, so that they
 * fill their lists exactly.
 */
const ROOM = 412;

/**
 * The list sticks out by 4 on both sides and pads by 4, so it is 420 wide while its rows keep the
 * 412 of `ROOM`.
 */
const choice = (
  <Popup titleKey="familywarship2" width={ROOM + 28}>
    <Group width={ROOM} maxHeight={420}>
      <RowList
        id="memberList"
        itemRenderer="FamilyWarShipHeadItem"
        requireSelection
        gap={8}
        padding={4}
        virtual
        left={-4}
        right={-4}
      />
    </Group>
    <Group layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="leaveBtn" width={130} labelKey="seats_leave" />
      <Button id="takeBtn" kind="main" width={240} labelKey="familywarship2" />
    </Group>
  </Popup>
);

/**
 * The head takes no touches itself, so a press on it counts for the row. The name ends at 262 at
 * the latest (72 + 190), which keeps it clear of `seatedImg`, a text at the right edge despite its
 * id.
 */
const member = (
  <Skin width={ROOM} height={66}>
    <PlaceGround />
    <Part
      is="HeadCell"
      id="headCell"
      width={50}
      height={50}
      left={10}
      verticalCenter={0}
      touchEnabled={false}
    />
    <Group left={72} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="nameLab" style="text" size={20} bold maxLines={1} shrinks maxWidth={190} />
      <Label id="capLab" style="quiet" size={16} />
    </Group>
    <Label
      id="seatedImg"
      textKey="ship_aboard"
      style="text"
      textColor={color.good}
      right={16}
      verticalCenter={0}
    />
    <Chosen radius={8} />
  </Skin>
);

/**
 * The given props are spread last, so a caller can override any of these defaults, as `crew` adds
 * a colour to two of its lines.
 */
const Line = (label: PartProps<'Label'>) => <Label style="text" size={20} percentWidth={100} {...label} />;

const crew = (
  <Popup titleKey="familywarship13" width={380}>
    <Card percentWidth={100} padding={[16, 14]} layout={rows({ gap: 10 })}>
      <Line id="battleLab" />
      <Line id="valLab" textColor={CANNONS} />
      <Line id="shieldLab" />
      <Line id="hdLab" textColor={SHIELDS} />
    </Card>
    <Group id="descImg" percentWidth={100}>
      <Message source="icons/sign/galleon.png" textKey="ship_more_seats" />
    </Group>
  </Popup>
);

const week = (
  <Popup titleKey="ship_week" width={464}>
    <List id="weekList" itemRenderer="FamilyWarShipWeekItem" layout={rows({ gap: 4 })} />
  </Popup>
);

/**
 * The goods start at 88, which is the box of 76 and a gap of 12, and are drawn at 0.8 of their
 * size to fit under the count.
 */
const trophies = (
  <Popup titleKey="ship_trophies" width={ROOM + 28}>
    <Card width={ROOM} height={104} padding={[14, 12]}>
      <Image source="relic/strongbox.png" width={76} height={76} left={0} verticalCenter={0} />
      <Label id="countLab" style="heading" size={20} left={88} top={0} />
      <RowOfGoods
        id="goodsList"
        gap={6}
        itemRenderer="GoodsItemRenderer"
        left={88}
        bottom={-4}
        scaleX={0.8}
        scaleY={0.8}
      />
      <Button id="openBtn" kind="smallPrimary" labelKey="ship_open" right={0} verticalCenter={0} />
    </Card>
    <RowList id="trophyList" itemRenderer="FamilyWarShipTrophyItem" gap={6} width={ROOM} height={280} />
  </Popup>
);

/**
 * The text may run from 50 to 400, which leaves 12 units at the right, as much as the cup has at
 * the left. Longer texts shrink.
 */
const trophy = (
  <Skin width={ROOM} height={48}>
    <PlaceGround />
    <Image
      source="icons/sign/trophy-cup.png"
      width={26}
      height={26}
      left={12}
      verticalCenter={0}
      tint={color.title}
    />
    <Label
      id="descLab"
      style="text"
      size={17}
      left={50}
      verticalCenter={0}
      maxWidth={350}
      maxLines={1}
      shrinks
    />
  </Skin>
);

/**
 * The keys are looked up by name: `FamilyWarShipHeadItem` and `FamilyWarShipTrophyItem` must match
 * the `itemRenderer` of the lists above.
 */
export const skins: Record<string, SkinData> = {
  BattleshipFrame: <Frame family="clan" titleKey="ship_title" height={800} tabs />,
  FamilyWarShipView: PageAreaLook('familywarship1', 'familywarship2'),
  FamilyWarShipUpgradeView: upgrade,
  FamilyWarShipPosView: deck,
  FamilyWarShipPosItem: seat,
  FamilyWarShipSeatPop: choice,
  FamilyWarShipHeadItem: member,
  FamilyWarShipAttrPop: crew,
  FamilyWarShipWeekPop: week,
  FamilyWarShipTrophyPop: trophies,
  FamilyWarShipTrophyItem: trophy,
};
