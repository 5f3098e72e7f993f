/*
 * Describes the looks of the seat page, its popups and their rows as data, without any behaviour.
 * The ids are the link to the classes: each class declares fields of the same names and fills,
 * shows or hides those parts. Several parts share one spot, and the class decides which of them is
 * seen. The table at the end ties each skin to the name of its class.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  type PartProps,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Frame, PlaceGround, PlaceMark, Popup, RowList } from '#widgets/look/index';

const SCENE = 330;
/**
 * Children of the page are placed from the top of the area below the scene, so a negative offset
 * of 346 lifts them into it. The ranking button at TOP + 26 thus lies at -320.
 */
const TOP = -(SCENE + 16);
/**
 * The height is that of the tallest seat: member_1 begins at 54, and 316 - 54 = 262.
 */
const SEAT = { width: 140, height: 262 };
/** On which all plinths stand, and how far below the upper edge of its seat each of them begins. */
const FLOOR = 316;
/**
 * Distance from the upper edge of a seat to its plinth, the same for all three.
 */
const PLINTH = 172;
/**
 * Three seats of 140 take 420, which leaves gaps of 12 between them.
 */
const WIDTH = 444;

/**
 * Builds a seat with its plinth. A smaller top gives a higher seat, while all of them end at TOP +
 * FLOOR, which is -30. The plinth picture is 90 high and is clipped at the floor: member_1 shows
 * 262 - 172 = 90 of it, member_2 shows 72 and member_3 shows 62. Touches are switched off, as a
 * seat is only looked at.
 */
const place = (id: string, plinth: number, top: number, at: PartProps<'Group'>): PartData => {
  const size = { width: SEAT.width, height: FLOOR - top };
  return (
    <Group {...size} top={TOP + top} {...at} touchEnabled={false} touchChildren={false}>
      <Group width={134} horizontalCenter={0} top={PLINTH} bottom={0} clip>
        <Image source={`prop/plinth_${plinth}.png`} width={134} height={90} />
      </Group>
      <Part is="LeaderSeat" id={id} {...size} />
    </Group>
  );
};

/**
 * otherGroup and btnGroup lie on the same spot, and updateState shows the first during a contest
 * and the second once the seat is held. Both begin at 186 and are 116 high, which makes the 302
 * that the empty group reserves. A change to one of these numbers needs the others too.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="sect_seat"
    scene={{ view: 'aurora-gate-pagoda-lantern-seat', height: SCENE }}
  >
    {/* Keeps the room below the scene, whatever state the seats are in. */}
    <Group width={WIDTH} height={302} />
    {place('member_2', 2, 72, { left: 0 })}
    {place('member_3', 3, 82, { right: 0 })}
    {place('member_1', 1, 54, { horizontalCenter: 0 })}
    <Button id="rankBtn" kind="pill" labelKey="462" right={0} top={TOP + 26} />
    <Card left={0} right={0} top={0} height={62} padding={[16, 8]}>
      <Label id="startLab" style="heading" size={22} left={0} top={0} />
      <Label id="rankLab" style="quiet" size={17} left={0} bottom={0} />
    </Card>
    <Group id="appellGroup" left={0} right={0} top={72} layout={rows({ gap: 6 })}>
      <Group layout={columns({ gap: 10, align: 'middle' })}>
        <Image source="core_json.core_rank_1_png" width={34} height={34} />
        <Label id="appellDescLab_1" style="text" size={18} maxLines={1} shrinks maxWidth={390} />
      </Group>
      <Group layout={columns({ gap: 10, align: 'middle' })}>
        <Image source="core_json.core_rank_2_png" width={34} height={34} />
        <Label id="appellDescLab_2" style="text" size={18} maxLines={1} shrinks maxWidth={390} />
      </Group>
      <Label textKey="martialart63" style="quiet" size={16} />
    </Group>
    <Group id="otherGroup" left={0} right={0} top={186} height={116}>
      <Group left={4} top={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Label textKey="sect_tries" style="text" size={18} />
        <Label id="numLab" style="count" size={20} />
        <Button id="addBtn" kind="round" label="+" />
        <Label id="timeLab" style="quiet" size={16} />
      </Group>
      <CheckBox id="autoBtn" labelKey="sect_auto" right={0} top={4} />
      <Button id="challengeBtn" kind="main" labelKey="sect_challenge" left={52} right={52} bottom={0} />
    </Group>
    <Group id="btnGroup" left={0} right={0} top={186} height={116}>
      <Group horizontalCenter={0} top={0} layout={columns({ gap: 12 })}>
        <Button id="wealthBtn" kind="small" labelKey="sect_spoils" width={150} />
        <Button id="factionBtn" kind="small" labelKey="sect_members" width={150} />
      </Group>
      <Button id="discipleBtn" kind="main" labelKey="sect_disciples" left={52} right={52} bottom={0} />
    </Group>
  </Frame>
);

/**
 * The skin is laid out for the full 262, but place passes smaller heights for the side seats. The
 * name is tied to the bottom edge and moves up with it, whereas the figure keeps its distance from
 * the top. The title is scaled to 117 of its 150, so it fits the width of 140.
 */
const seat = (
  <Skin {...SEAT}>
    <Part is="SubjectView" id="subjectView" tall={138} broad={136} x={SEAT.width / 2} y={196} />
    <Part
      is="AppellIcon"
      id="titleIcon"
      width={150}
      height={42}
      horizontalCenter={0}
      top={0}
      scaleX={0.78}
      scaleY={0.78}
    />
    <Label
      id="nameLab"
      style="text"
      size={18}
      bold
      stroke={3}
      strokeColor={0x17121f}
      horizontalCenter={0}
      bottom={8}
      maxLines={1}
      shrinks
      maxWidth={134}
    />
  </Skin>
);

/**
 * Common size of the lists; the single rows take their width from here too.
 */
const ROWS = { width: 416, height: 430 };

/**
 * The column heads stand outside the list, so they do not scroll with it. Their offsets are set by
 * hand to match the fighter rows: the name column begins at 70 here and at 66 there.
 */
const ranking = (
  <Popup titleKey="martialart142" width={WIDTH}>
    <Label textKey="martialart63" style="quiet" size={16} width={400} textAlign="center" />
    <Group width={ROWS.width} height={20}>
      <Label textKey="martialart143" style="quiet" size={16} left={10} />
      <Label textKey="martialart144" style="quiet" size={16} left={70} />
      <Label textKey="martialart145" style="quiet" size={16} right={12} />
    </Group>
    <RowList id="rankList" itemRenderer="HeadFightItem" gap={6} {...ROWS} emptyKey="list_empty" />
    <Card width={ROWS.width} height={44} padding={[14, 10]}>
      <Label id="myRankLab" style="text" size={18} left={0} verticalCenter={0} />
      <Label id="myWinsLab" style="gold" size={18} right={0} verticalCenter={0} />
    </Card>
  </Popup>
);

/**
 * A row of the ranking. The long texts have a maximum width and shrink, so a long name does not
 * run into the title.
 */
const fighter = (
  <Skin width={ROWS.width} height={48}>
    <PlaceGround />
    <PlaceMark left={8} />
    <Label
      id="nameLab"
      style="text"
      size={19}
      left={66}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={150}
    />
    <Part
      is="AppellIcon"
      id="titleIcon"
      width={150}
      height={42}
      right={56}
      verticalCenter={0}
      scaleX={0.8}
      scaleY={0.8}
    />
    <Label id="scoreLab" style="count" size={22} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The head at 66 stands over the names, which begin at 66 in person. The class fills leftLab, so
 * no text is given here.
 */
const disciples = (
  <Popup titleKey="martialart140" width={WIDTH}>
    <Label textKey="martialart74" style="quiet" size={16} width={400} textAlign="center" />
    <Group width={ROWS.width} height={20}>
      <Label textKey="martialart135" style="quiet" size={16} left={66} />
      <Label textKey="martialart137" style="quiet" size={16} right={150} />
    </Group>
    <RowList
      id="memberList"
      itemRenderer="IntoDiscipleItem"
      gap={6}
      virtual
      {...ROWS}
      emptyKey="list_empty"
    />
    <Label id="leftLab" style="gold" size={18} />
  </Popup>
);

/**
 * The left part of a member's row, shared by disciple and heir. Its ids headCell, nameLab and
 * titleLab are the fields that MemberRow fills, so renaming one of them breaks both kinds of row.
 */
const person: PartData[] = [
  <PlaceGround />,
  <Part is="HeadCell" id="headCell" width={46} height={46} left={8} verticalCenter={0} />,
  <Group left={66} verticalCenter={0} layout={rows({ gap: 2 })}>
    <Label id="nameLab" style="text" size={18} bold maxLines={1} shrinks maxWidth={130} />
    <Label id="titleLab" style="quiet" size={15} maxLines={1} shrinks maxWidth={136} />
  </Group>,
];

/**
 * eliteGroup begins at 206, just right of the title, which can reach 66 + 136 = 202. The two
 * buttons overlap, as the row shows at most one of them. appointBtn has no label here because
 * initView sets it.
 */
const disciple = (
  <Skin width={ROWS.width} height={62}>
    {person}
    <Group id="eliteGroup" left={206} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="powerLab" style="gold" size={15} />
      <Label id="lessonLab" style="gold" size={15} />
    </Group>
    <Button id="appointBtn" kind="smallPrimary" right={10} verticalCenter={0} minWidth={96} />
    <Button
      id="dismissBtn"
      kind="small"
      labelKey="sect_dismiss"
      right={10}
      verticalCenter={0}
      minWidth={84}
    />
  </Skin>
);

/**
 * boxesLab gets either the number of boxes left or the note that there was no won war.
 */
const spoils = (
  <Popup titleKey="sect_spoils" width={WIDTH}>
    <Image source="relic/chest.png" width={120} height={120} />
    <Label id="boxesLab" style="gold" size={19} />
    <RowList
      id="memberList"
      itemRenderer="MartialArtWealthItem"
      gap={6}
      virtual
      {...ROWS}
      emptyKey="list_empty"
    />
  </Popup>
);

/**
 * The look of the box button. The picture has no source, since the row chooses it by the outcome
 * of the war and finds it by the id artImg.
 */
const chest = (
  <Skin width={56} height={52}>
    <Image id="artImg" width={50} height={50} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * giveBtn and boxBtn share the right edge: a member either has a box or can be given one.
 */
const heir = (
  <Skin width={ROWS.width} height={62}>
    {person}
    <Button
      id="giveBtn"
      kind="smallPrimary"
      labelKey="martialart59"
      right={10}
      verticalCenter={0}
      minWidth={96}
    />
    <Button id="boxBtn" skinName={chest} right={16} verticalCenter={0} />
  </Skin>
);

/**
 * The keys have to match the names in parts.ts and the names under which the popups are opened; a
 * skin under another key would not be found by them.
 */
export const skins: Record<string, SkinData> = {
  MartialArtLeaderFrame: frame,
  LeaderSeat: seat,
  MartialArtHeadFightFrame: ranking,
  HeadFightItem: fighter,
  IntoDiscipleFrame: disciples,
  IntoDiscipleItem: disciple,
  MartialArtWealthFrame: spoils,
  MartialArtWealthItem: heir,
};
