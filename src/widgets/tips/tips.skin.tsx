/*
 * Lays out four popups as JSX trees and hands them out in one record, under the names of popup
 * classes. The trees hold frames, places and fixed texts but no logic: the classes reach labels,
 * buttons and groups through their ids, fill them, and show or hide them. In tips and pills the
 * sections stand in rows below a head whose parts have fixed coordinates. Three of the popups
 * share one width, from which the room for cards and wrapped text is worked out.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  ProgressBar,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, FrameGround, Laurels, Popup, TitlePlate } from '#widgets/look/index';

/**
 * Outer width of three skins; `attributes` sets its own 360. The coordinates in the heads are
 * plain numbers that don't follow this one: `skillName` starts at 116 and may take 230, so it ends
 * at 346 of 400.
 */
const WIDTH = 400;
const MARGIN = 16;
/**
 * 400 - 2 * 16 = 368, for cards and for text that stands in the frame without a card.
 */
const ROOM = WIDTH - 2 * MARGIN;
/**
 * Space at the left and right inside a card: the first number of a padding pair, while the second
 * is for top and bottom.
 */
const PADDING = 12;

/** A caption with its text, on a card. */
function Effect({ id, caption, text }: { id: string; caption: string; text: string }) {
  // The text wraps at 368 - 2 * 12 = 344, just inside the card's padding, so a long one makes the
  // card taller and not wider. All three ids come from the caller, because the skin below holds
  // this card twice and its class must tell the two apart.
  return (
    <Card id={id} width={ROOM} padding={[PADDING, 10]} layout={rows({ gap: 4 })}>
      <Label id={caption} style="gold" />
      <Label id={text} style="text" width={ROOM - 2 * PADDING} lineSpacing={4} />
    </Card>
  );
}

/** Icons stand by x and y in the head, because some popups move them. */
const tips = (
  <Skin width={WIDTH}>
    <FrameGround />
    <Group id="popGroup" layout={rows({ gap: 12, align: 'center', padding: { bottom: 18 } })}>
      <Group id="headGroup" width={WIDTH} height={104}>
        <Part is="ImageIcon" id="quilityImg" x={16} y={16} width={84} height={84} />
        <Part is="ImageIcon" id="itemIcon" x={22} y={22} width={72} height={72} />
        <Label id="skillName" style="heading" x={116} y={26} maxWidth={230} />
        <Label id="capLabel" style="quiet" x={116} y={62} />
      </Group>
      <Group id="centerGroup" layout={rows({ gap: 8, align: 'center' })}>
        <Effect id="currGroup" caption="currLab" text="currAttrLab" />
        <Effect id="nextGroup" caption="nextLab" text="nextAttrLab" />
        <Label id="desc" style="quiet" width={ROOM} lineSpacing={4} />
      </Group>
      <Group id="bottomGroup" layout={rows({ gap: 10, align: 'center' })}>
        <Label id="gradeTxt" style="quiet" />
        <Group id="proGroup" width={ROOM} height={20} visible={false}>
          <ProgressBar id="skillProBar" fill />
          <Label id="skillProLab" style="count" horizontalCenter={0} verticalCenter={0} />
        </Group>
        <Laurels id="maxLabel" textKey="public014" height={50} verticalAlign="middle" visible={false} />
        <Group id="costGroup" layout={columns({ gap: 6, align: 'middle' })}>
          <Part is="ImageIcon" id="costImg" width={24} height={24} />
          <Label id="costTxt" style="text" />
          <Part is="CostLine" id="costLine" />
        </Group>
        <Part is="RaiseButton" id="upBtn" kind="primary" />
      </Group>
    </Group>
    <Button id="closeBtn" kind="close" right={-7} top={-22} />
  </Skin>
);

/**
 * Single labels such as `descLab1` and `condLabel` have a group of their own with an id, so a
 * whole section can be taken out of the rows. The list grows with its entries up to a height of
 * 220 and scrolls from there on. The negative `right` and `top` of the close button put it 7 and
 * 22 beyond the frame's corner.
 */
const pills = (
  <Skin width={WIDTH}>
    <FrameGround />
    <Group layout={rows({ gap: 12, align: 'center', padding: { bottom: 18 } })}>
      <Group id="headGroup" width={WIDTH} height={112}>
        <Image id="titleImg" horizontalCenter={0} top={8} />
        <Part is="GoodsItemView" id="goodsItem" left={20} top={32} />
        <Label id="nameLab" style="heading" left={98} top={30} />
        <Label id="useedLab" style="quiet" left={98} top={60} />
        <Label id="haveLab" style="quiet" left={98} top={80} />
      </Group>
      <Card id="attrGroup" width={ROOM} padding={[PADDING, 10]} layout={rows({ gap: 4 })}>
        <Label id="descLab" style="gold" />
        <Label id="attrsLab" style="text" lineSpacing={4} />
        <Label id="attrPreAdd" style="quiet" />
      </Card>
      <Group id="descGroup">
        <Label id="descLab1" style="quiet" width={ROOM} lineSpacing={4} />
      </Group>
      <Scroller id="scrollerList" width={ROOM} maxHeight={220}>
        <List id="devourList" layout={rows({ gap: 8 })} />
      </Scroller>
      <Group id="condGroup">
        <Label id="condLabel" style="quiet" />
      </Group>
      <Group id="bottomGroup" layout={columns({ gap: 12 })}>
        <Button id="useBtn" />
        <Button id="allUseBtn" kind="primary" />
      </Group>
    </Group>
    <Button id="closeBtn" kind="close" right={-7} top={-22} />
  </Skin>
);

/**
 * The card has no width of its own: held by both sides, it gets 360 - 2 * 16 = 328. The top of 38
 * keeps it clear of the title. `attrDesc` keeps a height of 60 even when its text is empty, so the
 * card doesn't collapse.
 */
const attributes = (
  <Skin width={360}>
    <FrameGround />
    <TitlePlate titleKey="ha_10" />
    <Group left={MARGIN} right={MARGIN} top={38} bottom={MARGIN}>
      <Card left={0} right={0} padding={[PADDING, 10]} layout={rows({ gap: 8 })}>
        <Label id="attrName" textKey="flash50" style="gold" />
        <Label id="attrDesc" style="text" lineSpacing={5} minHeight={60} />
      </Card>
    </Group>
    <Button id="closeBtn" kind="close" right={-7} top={-22} />
  </Skin>
);

/** What the part gives now or next. */
const Column = ({
  id,
  children,
  ...place
}: {
  id: string;
  /**
   * Offset from the middle of the card, handed on through `place`. In a card of 368 the columns at
   * -90 and 90, each 160 wide, reach from 14 to 174 and from 194 to 354, which leaves 20 between
   * them for the arrow. A wider column would run into it.
   */
  horizontalCenter: number;
  children: PartChildren;
}) => (
  <Group id={id} width={160} layout={rows({ gap: 6, align: 'center' })} {...place}>
    {children}
  </Group>
);

/**
 * `maxGradeLab`, `upgradeGroup` and `activeGroup` are for different states of a part, yet none of
 * them starts hidden here, so the popup's class has to choose among them. The two columns have
 * fixed places: hiding `nextGroup` alone doesn't move `curGroup` to the middle.
 */
const part = (
  <Popup titleKey="public098" width={WIDTH}>
    <Group width={ROOM} height={70}>
      <Part is="GoodsItemView" id="goodsItem" left={4} top={4} />
      <Group left={84} verticalCenter={0} layout={rows({ gap: 8 })}>
        <Label id="nameLab" style="gold" />
        <Part is="PowerView" id="fightView" />
      </Group>
    </Group>
    <Card width={ROOM} padding={[0, 12]}>
      <Column id="curGroup" horizontalCenter={-90}>
        <Label id="currDescLab" textKey="450" style="quiet" />
        <Label id="currAttrLab" style="text" lineSpacing={4} />
      </Column>
      <Label id="arrow" text="›" style="title" horizontalCenter={0} verticalCenter={0} />
      <Column id="nextGroup" horizontalCenter={90}>
        <Label id="nextDescLab" textKey="revlife6" style="quiet" />
        <Label id="nextAttrLab" style="text" lineSpacing={4} />
      </Column>
    </Card>
    <Laurels id="maxGradeLab" textKey="ssuit22" height={50} verticalAlign="middle" />
    <Group id="upgradeGroup" layout={rows({ gap: 10, align: 'center' })}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="costIcon" width={26} height={26} />
        <Label id="needLab" style="text" />
      </Group>
      <Button id="upgradeBtn" kind="primary" />
    </Group>
    <Group id="activeGroup" layout={rows({ gap: 10, align: 'center' })}>
      <Part is="GoodsItemView" id="itemView" />
      <Label id="consumeDescLab" style="quiet" />
      <Label id="activeCost" style="text" />
      <Button id="activeBtn" labelKey="public012" kind="primary" />
    </Group>
  </Popup>
);

/**
 * The keys must match the class names letter by letter, with their mixed `PopUI` and `Popui`. The
 * ids are just as binding: the classes offer them as fields, such as `attrDesc` or `needLab`, so
 * renaming one here means renaming it there too.
 */
export const skins: Record<string, SkinData> = {
  BaseTipsPopUI: tips,
  BaseAttrMediansTipsPopUI: pills,
  BaseAttrPopui: attributes,
  BasePartItemPopui: part,
};
