/*
 * Lays out the popup for groups, the cell of a single member and the page of the flame's gear. The
 * ids are the names of the fields that the view classes declare, and the parts are named by the
 * strings under which they are registered. Places that depend on the chosen group are left open
 * here and set by `BaoJianPopUi` while it runs.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, familyColor, MainAction } from '#widgets/look/index';

/**
 * The height of the row of groups; the card with the members begins 4 below it.
 */
const LINE = 80;
/**
 * The card of a member and 36 more for the labels under it.
 */
const MEMBER = SMALL_CARD.height + 36;
/** Between two rows of members a part of the line that joins them is seen. */
const MEMBERS = 2 * MEMBER + 32;
const GIVES = 84;

/**
 * The line and the list of members share the card's corner, with no padding, because the popup
 * gives both the same coordinates. The list's `columns()` only holds until `showMembers` sets the
 * spots, and the height of `attrBtn` is set there too. Cost and hint both sit with the button: the
 * hint is for grade 0, the cost for the grades after it.
 */
const popup = (
  <Frame family="forge" scene={{ view: 'gate-armoury', height: 176 }} titleKey="imm148" height={740}>
    <Group left={0} right={0} top={0} height={LINE}>
      <Scroller id="itemScroller" left={0} right={0} top={0} height={LINE} vertical="off">
        <List
          id="itemList"
          itemRenderer="BaoJianItem"
          requireSelection
          layout={columns({ gap: 14, padding: 6, justify: 'center' })}
          minWidth={444}
        />
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-12} verticalCenter={0} />
      <Button id="rightBtn" kind="round" label="›" right={-12} verticalCenter={0} />
    </Group>
    <Card left={0} right={0} top={LINE + 4} height={MEMBERS} padding={[0, 0]}>
      <Path id="linePath" lineColor={familyColor.accent} lineWidth={2} lineAlpha={0.4} />
      <List id="memberList" itemRenderer="BaoJianGroupItem" layout={columns()} fill />
      <Button id="attrBtn" kind="entry" labelKey="imm37" horizontalCenter={0} />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={72} height={GIVES} />
    <MainAction is="RaiseButton" id="upgradeBtn">
      <Part is="CostLine" id="consumeGroup" />
      <Label id="descLab" style="text" size={17} />
    </MainAction>
  </Frame>
);

/**
 * Both labels shrink to one line, so a long name can't push the cell beyond the height counted in
 * `MEMBER`.
 */
const member = (
  <Skin width={160} height={MEMBER}>
    <Part is="GalleryCell" id="itemView" skinName={smallCard} horizontalCenter={0} top={0} />
    <Group horizontalCenter={0} top={SMALL_CARD.height + 1}>
      <Rectangle fill radius={7} color={0x17131a} fillAlpha={0.9} />
      <Group left={7} right={7} layout={rows({ align: 'center' })}>
        <Label id="nameLab" style="text" size={15} maxWidth={160} maxLines={1} shrinks />
        <Label id="sourceLab" style="quiet" size={13} maxWidth={160} maxLines={1} shrinks />
      </Group>
    </Group>
  </Skin>
);

/**
 * Puts the rows at 44, 166 and 288. The pieces run left, right, then down: piece 1 is at 48, 44,
 * piece 2 at 396, 44 and piece 6 at 396, 288.
 */
const PIECE_ROW = 122;
/** Three at each side of the flame. */
const PIECES = [0, 1, 2].flatMap((row) => [48, 396].flatMap((x) => [x, 44 + PIECE_ROW * row]));
/**
 * Keeps the text in the middle, between the two columns of pieces.
 */
const BETWEEN = 250;

/**
 * The spots follow the order of the list's data, so the pieces must come sorted by number.
 */
const flame = (
  <Skin>
    <Part is="SubjectView" id="flameView" x={222} y={204} tall={168} broad={220} />
    <Group horizontalCenter={0} top={224} layout={columns({ gap: 10, align: 'middle' })}>
      <Button id="skillDesBtn" kind="entry" labelKey="imm133" />
      <Label id="skillNumber" style="number" size={40} />
    </Group>
    <Label
      id="skillDesc"
      style="text"
      size={17}
      width={BETWEEN}
      horizontalCenter={0}
      top={304}
      textAlign="center"
      maxLines={3}
    />
    <List id="itemGroup" itemRenderer="ImmEmperorFireEquipItem" layout={spots(PIECES)} fill />
    <MainAction is="RaiseButton" id="masterBtn" labelKey="store087" />
  </Skin>
);

/**
 * Keyed by the names of the classes that wear them.
 */
export const skins: Record<string, SkinData> = {
  ImmEmperorFireEquipView: flame,
  BaoJianPopUi: popup,
  BaoJianGroupItem: member,
};
