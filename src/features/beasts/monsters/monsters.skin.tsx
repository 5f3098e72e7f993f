/*
 * Describes the look of the monster pages as data: the frame, the lanterns at home, the ranking,
 * the door with its guests, and the parade. Classes find their parts through the ids given here,
 * so renaming an id also means changing the class that uses it. Sizes shared by several parts are
 * constants, and many positions are worked out from them. The record at the end ties each look to
 * the name of its class.
 */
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
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons } from '#widgets/growth/looks/index';
import { PartSetLook, StarCardLook } from '#widgets/growth/sets/index';
import {
  Card,
  color,
  Frame,
  familyColor,
  InputField,
  Laurels,
  Popup,
  RedDot,
  Showcase,
} from '#widgets/look/index';

/**
 * Tabs are switched on because two views are registered under this frame, the lanterns and the
 * door.
 */
const frame = (
  <Frame
    family="festival"
    scene={{ view: 'dusk-lantern-monsters', height: LAND_HEIGHT }}
    titleKey="beasties_title"
    height={784}
    tabs
  />
);

// At home

const LANTERN = { width: 105, height: 126 } as const;
/**
 * Drawn twice on a lantern, above and below. The paper spans 7 to 99, and the hooks span 0 to 9
 * and 95 to 104, so each overlaps it a little and no gap shows.
 */
const HOOK = { width: 44, height: 9, radius: 3, color: 0xd9a441, colorTo: 0x8a5a1e } as const;

/**
 * Four lanterns of 105 with three gaps and two paddings of 6 need a width of 450. The scroller
 * reaches 6 beyond each side, which cancels the padding and brings the outer lanterns in line with
 * the rest of the page. The ids attrTxt, typeBtn, rankBtn, maxLab and oneKeyBtn are the fields
 * that MonsterView declares.
 */
const home = PartSetLook({
  words: true,
  spare: 124,
  gains: 36,
  body: (
    <Scroller left={-6} right={-6} top={50} bottom={132} horizontal="off">
      <List
        id="partList"
        itemRenderer="MonsterItemView"
        layout={tiles({ columns: 4, gap: 6, padding: 6, virtual: true })}
      />
    </Scroller>
  ),
  instead: (
    <Card fill padding={[12, 0]}>
      <Label id="attrTxt" style="text" size={17} horizontalCenter={0} verticalCenter={0} />
    </Card>
  ),
  children: [
    <SceneButtons lined>
      <Button id="typeBtn" kind="entry" />
      <Button id="rankBtn" kind="entry" />
    </SceneButtons>,
    <Label style="quiet" textKey="monster12" horizontalCenter={0} bottom={108} />,
    <Laurels id="maxLab" horizontalCenter={0} bottom={20} />,
    <Part is="RaiseAllButton" id="oneKeyBtn" kind="small" labelKey="knight45" right={0} top={3} />,
  ],
});

/** A paper lantern with somebody in it. */
const lantern = (
  <Skin {...LANTERN}>
    <Rectangle {...HOOK} top={0} horizontalCenter={0} />
    <Rectangle
      id="groundRect"
      left={2}
      right={2}
      top={7}
      height={92}
      radius={42}
      gradient="out"
      lineWidth={2}
    />
    <Path
      d="M34 9 C20 28 20 78 34 97 M71 9 C85 28 85 78 71 97 M52.5 8 V98"
      lineColor={0x1a0f14}
      lineWidth={1.5}
      lineAlpha={0.22}
    />
    <Part is="SubjectView" id="subjectView" x={LANTERN.width / 2} y={94} tall={80} broad={84} />
    <Rectangle {...HOOK} top={95} horizontalCenter={0} />
    <Label id="nameLab" style="text" size={16} bold horizontalCenter={0} bottom={4} />
    <Group id="gradeGroup" left={2} top={4} height={22} minWidth={26}>
      <Rectangle fill radius={6} color={0x17131a} fillAlpha={0.82} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 5, right: 5 } })}>
        <Label id="gradeLab" style="button" size={16} />
      </Group>
    </Group>
    <Label id="noteLab" style="count" size={16} right={4} top={80} />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={20} height={20} left={5} top={6} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={20} height={20} right={5} top={80} />
    <RedDot id="redPointImg" top={2} right={2} />
  </Skin>
);

/**
 * Picture, board and closing text share this width; the popup adds 32 to it and is 468 wide.
 */
const RANKING = 436;

const ranking = (
  <Popup width={RANKING + 32} titleKey="beasties_parade">
    <Showcase family="festival" view="dusk-gate-lantern-parade" width={RANKING} height={190} />
    <Part is="RankBoard" id="board" width={RANKING} height={360} />
    <Button id="paradeBtn" kind="main" width={280} labelKey="beasties_march" />
    <Label id="paradeLab" style="quiet" width={RANKING} textAlign="center" />
  </Popup>
);

// The door

const [STAGE, WATCH] = [232, 124];
/** Three lines of who was here, all of them whole. */
const LINES = 66;

/**
 * The stage takes the top 232, and the records and the check box stand side by side from 240 to
 * 364, with 12 between them. The picture is 60 taller than the stage and hangs 10 below it, so 50
 * are cut off above. The preview and the list of guests both lie at the middle of the stage, in
 * the same space. The buttons are tied to the bottom instead and move with the height of the page.
 */
const door = (
  <Skin>
    <Group left={0} right={0} top={0} height={STAGE}>
      <Group fill clipRadius={10} touchChildren={false}>
        <Image
          source="scene/peach-dusk-stairs-lantern-guests.jpg"
          width={472}
          height={STAGE + 60}
          left={-14}
          bottom={-10}
        />
        <Rectangle fill color={0x120d1e} fillAlpha={0.3} />
      </Group>
      <Rectangle fill radius={10} lineColor={color.cardLine} touchEnabled={false} />
      <Group id="previewGroup" left={12} right={12} verticalCenter={0} height={120}>
        <Label textKey="beasties_who" style="title" size={22} shadow={4} horizontalCenter={0} top={0} />
        <Part is="PreviewList" id="previewList" left={0} right={0} top={40} height={78} rolling />
      </Group>
      <List
        id="guestList"
        itemRenderer="MonsterGuest"
        horizontalCenter={0}
        verticalCenter={0}
        layout={tiles({ columns: 5, gap: 3 })}
      />
    </Group>
    <Card left={0} width={276} top={STAGE + 8} height={WATCH} padding={[12, 8]}>
      <Part is="WonRecords" id="recordView" width={252} height={LINES} verticalCenter={0} />
    </Card>
    <Group left={288} right={0} top={STAGE + 8} height={WATCH} layout={rows({ gap: 12, justify: 'middle' })}>
      <CheckBox id="effctChecbox" labelKey="beasties_hurry" />
      <Label style="quiet" size={15} textKey="beasties_hurry_note" width={152} />
    </Group>
    <Group
      id="buttonGroup"
      left={0}
      right={0}
      bottom={0}
      height={88}
      layout={columns({ gap: 12, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" minor />
      <Part is="DrawButton" id="oneGlodBtn" broad={168} />
      <Part is="DrawButton" id="tenBtn" minor />
    </Group>
  </Skin>
);

/**
 * Ten guests must fit on the stage in two rows of five: with gaps of 3 that makes 422 by 211, and
 * the stage is 232 high. A larger guest would soon stick out. Names stay on one line and shrink at
 * 82, so they do not run into the neighbour.
 */
const guest = (
  <Skin width={82} height={104}>
    <Part is="SubjectView" id="subjectView" x={41} y={80} tall={72} broad={78} />
    <Label
      id="nameLab"
      style="text"
      size={14}
      bold
      maxLines={1}
      shrinks
      maxWidth={82}
      horizontalCenter={0}
      bottom={2}
    />
    <Label id="countLab" style="count" size={17} right={2} top={62} />
    <Label id="newLab" style="gold" size={15} bold textKey="beasties_new" left={0} top={0} />
  </Skin>
);

/**
 * Half of this width, 230, is where both the light and the monster are centred.
 */
const MEETING = { width: 460, height: 520 } as const;

/**
 * The light group has its zero point at the centre of the rays, so turning it turns them around
 * that point. The lower half is the same picture mirrored: it is placed at 300 and reaches up to
 * the centre from there. The group stays out of the layout because the rays are wider than the
 * window. The invisible closeImg comes last and therefore lies on top of everything, across the
 * whole area.
 */
const meeting = (
  <Skin width={MEETING.width} height={MEETING.height}>
    <Group fill palette="festival">
      <Group id="lightGroup" x={MEETING.width / 2} y={220} includeInLayout={false} touchChildren={false}>
        {/* The picture is half a circle of light around this point. */}
        <Image source="emblem/rays.png" x={-310} y={-300} />
        <Image source="emblem/rays.png" x={-310} y={300} scaleY={-1} />
      </Group>
      <Part is="SubjectView" id="subjectView" x={MEETING.width / 2} y={340} tall={260} />
      <Group left={0} right={0} top={360} layout={rows({ gap: 8, align: 'center' })} touchChildren={false}>
        <Label id="nameLab" style="title" size={38} shadow={5} />
        <Label id="descLab" style="text" size={18} width={400} textAlign="center" shadow={4} />
        <Part is="PowerView" id="powerView" />
        <Label style="quiet" textKey="beasties_hello" />
      </Group>
      <Image id="closeImg" fill source="common_json.redpoint_png" alpha={0} />
    </Group>
  </Skin>
);

// The parade

/** On a wide screen the street ends where its picture does. */
const STREET = { height: 560, width: 1016 } as const;
/** Monsters that float, and what they say, reach so far beyond it. */
const OVER = 60;
const LAMPS = [0.04, 0.2, 0.36, 0.52, 0.68, 0.84] as const;

/**
 * Lamps are placed by their index, 92 apart around the centre: six of them stand at -230, -138,
 * -46, 46, 138 and 230. The 2.5 is the middle of the indexes 0 to 5, so another number of lamps
 * needs another middle. Even ones hang at 14 and odd ones at 4.
 */
const Lamps = (): PartData => (
  <Group left={0} right={0} top={-6} height={70} touchChildren={false}>
    {LAMPS.map((_, place) => (
      <Image
        source="relic/lantern.png"
        width={54}
        height={54}
        horizontalCenter={(place - 2.5) * 92}
        top={place % 2 ? 4 : 14}
      />
    ))}
  </Group>
);

/**
 * The street grows with the screen up to 1016 and stays centred. Its marchers are clipped by a
 * taller group that starts 60 above it; inside that, paradeGp sits at 80, which is 20 below the
 * top of the street, and ends level with its bottom at 560. The bars for the name and for the
 * message are placed from the centre by half the street's height, leaving 14 free above it and 10
 * below. They come later in the tree and so cover marchers that float that far.
 */
const parade = (
  <Skin>
    <Group fill palette="festival">
      <Group
        id="streetGp"
        percentWidth={100}
        maxWidth={STREET.width}
        horizontalCenter={0}
        verticalCenter={0}
        height={STREET.height}
      >
        <Group fill clip touchChildren={false}>
          <Image
            source="scene/peach-dusk-gate-lantern-parade.jpg"
            width={STREET.width}
            height={STREET.height}
            horizontalCenter={0}
            includeInLayout={false}
          />
        </Group>
        <Rectangle
          left={-3}
          right={-3}
          top={0}
          bottom={0}
          lineColor={color.edge}
          lineWidth={3}
          touchEnabled={false}
        />
        <Lamps />
        <Group clip left={0} right={0} top={-OVER} bottom={-OVER}>
          <Group id="paradeGp" y={OVER + 20} height={STREET.height - 20} includeInLayout={false} />
        </Group>
      </Group>
      <Group width={496} horizontalCenter={0} top={0} bottom={0}>
        <Group left={12} right={64} verticalCenter={-STREET.height / 2 - 46} height={64}>
          <Rectangle fill radius={32} color={0x1e1822} fillAlpha={0.9} lineColor={color.edge} />
          <Part is="HeadCell" id="headCell" width={52} height={52} left={8} top={6} />
          <Label id="nameLab" style="title" size={22} left={74} top={8} maxLines={1} shrinks maxWidth={270} />
          <Label id="timeLab" style="number" size={20} left={74} bottom={6} textColor={familyColor.accent} />
        </Group>
        <Button id="closeBtn" kind="close" right={10} verticalCenter={-STREET.height / 2 - 46} />
        <Group left={12} right={12} verticalCenter={STREET.height / 2 + 54} height={88}>
          <Rectangle fill radius={14} color={0x1e1822} fillAlpha={0.94} lineColor={color.edge} />
          <Label textKey="monster25" style="text" size={16} left={14} top={6} />
          <InputField
            id="sendLab"
            promptKey="monster26"
            maxChars={30}
            size={16}
            place={{ left: 10, right: 138, bottom: 9 }}
          />
          <Button id="sendBtn" kind="primary" labelKey="20" right={10} bottom={9} />
        </Group>
      </Group>
    </Group>
  </Skin>
);

const PORTRAIT = 160;

/**
 * The bubble begins 34 above the portrait and may be 190 wide: 166 for the text and 12 on either
 * side. Its tail is 16 high but hangs only 13 below, so it covers the outline where the two meet.
 * The beanGroup has no size and merely marks the point from which its children are placed.
 */
const marcher = (
  <Skin width={PORTRAIT} height={PORTRAIT}>
    <Image id="portraitImg" fill />
    <Group id="contentGroup" left={70} top={-34} maxWidth={190} touchChildren={false}>
      <Rectangle fill radius={14} color={0xfffaf0} lineColor={0x5a3a3a} lineWidth={2} />
      <Path d="M0 0 L18 0 L2 16 Z" color={0xfffaf0} left={18} bottom={-13} />
      <Group layout={rows({ padding: { left: 12, right: 12, top: 7, bottom: 7 } })}>
        <Label id="contentLab" style="text" size={16} textColor={0x3a2424} maxWidth={166} />
      </Group>
    </Group>
    <Group id="beanGroup" x={16} y={10} width={0} height={0} touchChildren={false} />
  </Skin>
);

/**
 * The height is fixed but the width has only a lower limit, which leaves room for a longer row of
 * goods.
 */
const reward = (
  <Skin height={120} minWidth={220}>
    <Group fill palette="festival">
      <Rectangle fill radius={14} color={0x1e1822} fillAlpha={0.94} lineColor={color.edge} lineWidth={2} />
      <Group fill layout={rows({ align: 'center', justify: 'middle', padding: { left: 26, right: 26 } })}>
        <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 14 })} />
      </Group>
    </Group>
  </Skin>
);

/**
 * Keys must equal the names used elsewhere, including MonsterItemView and MonsterGuest, which the
 * lists above give as their itemRenderer.
 */
export const skins: Record<string, SkinData> = {
  MonsterFrame: frame,
  MonsterView: home,
  MonsterItemView: lantern,
  MonsterUpGradePopUI: StarCardLook({
    titleKey: 'beasties_title',
    family: 'festival',
    view: 'dusk-lantern-monsters',
  }),
  MonsterRankPopui: ranking,
  MonsterSummonView: door,
  MonsterGuest: guest,
  MonsterGetPopUI: meeting,
  MonsterParadeView: parade,
  MonsterIcon: marcher,
  MonsterRewardPopui: reward,
};
