/*
 * Describes the look of the mentoring frame, its tabs, list items and popups, and gathers the
 * skins by name at the end. Ids tie a skin to its class: ApprenticeShipWallItem declares `nameLab`
 * and `answerBtn`, so an id renamed here has to be renamed there too. States work the same way:
 * the class sets `skinState`, and parts with an entry of that name in `states` change. Sizes that
 * depend on each other are derived from shared constants where possible, and the rest have to be
 * kept in step by hand.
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
  type PartData,
  type PartProps,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  spots,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  color,
  Empty,
  Frame,
  InputField,
  OnShow,
  Popup,
  RowList,
  Showcase,
} from '#widgets/look/index';

/**
 * Fixes only the title, the height and that there are tabs; which tabs appear is defined in
 * feature.ts.
 */
const frame = <Frame family="clan" titleKey="mentor_title" height={800} tabs />;

// The tea house: a mat in the garden, the mentor behind the table, the pupils around it.

const GARDEN = { width: 444, height: 560 };
/**
 * Half of 444 is 222, the line on which the mat and the table are centred. They follow a change of
 * the width, but the x and y pairs in `SEATS` do not. Those mirror each other around the same
 * line, as 74 and 370 add up to 444, and give room for six pupils.
 */
const MIDDLE = GARDEN.width / 2;
/** Around the table, from the back to the front. */
const SEATS = [74, 296, 370, 296, 58, 412, 386, 412, 154, 474, 290, 474];

/**
 * Draws two half arcs, because a single arc that ends where it starts would not be drawn at all.
 * `ellipse(52, 74, 43, 15)` starts at 9 74, goes 86 to the right, then 86 back.
 */
const ellipse = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y} a${rx} ${ry} 0 1 0 ${2 * rx} 0 a${rx} ${ry} 0 1 0 ${-2 * rx} 0 Z`;

/**
 * Spread whole onto a `Path`, so its keys have to be names of that part's properties. `wood` is
 * read key by key and may name its colours freely.
 */
const straw = { color: 0xe2cd95, lineColor: 0x8f7440, lineWidth: 3 };
const wood = { light: 0xa8693f, dark: 0x6d3f27, line: 0x3a2018 };

/**
 * The order is the painting order: mat, inner border, shadow, the table's dark side, its light
 * top, and the tea. Both table ellipses have the same size but lie 10 apart, at 386 and 376, so
 * the strip of the lower one that stays visible looks like the table's edge. The mat runs from -4
 * to 448 and so passes both sides of the garden. Touch is off, as this is only a picture.
 */
const Mat = (): PartData => (
  <Group fill clipRadius={10} touchEnabled={false} touchChildren={false}>
    <Path d={ellipse(MIDDLE, 402, 226, 132)} {...straw} fillAlpha={0.94} />
    <Path d={ellipse(MIDDLE, 402, 208, 119)} lineColor={0xb9873f} lineWidth={1.5} lineAlpha={0.7} />
    <Path d={ellipse(MIDDLE, 398, 84, 34)} color={0x2a1810} fillAlpha={0.3} />
    <Path d={ellipse(MIDDLE, 386, 80, 32)} color={wood.dark} lineColor={wood.line} lineWidth={2.5} />
    <Path d={ellipse(MIDDLE, 376, 80, 32)} color={wood.light} lineColor={wood.line} lineWidth={2.5} />
    <Image source="relic/tea.png" width={96} height={96} x={MIDDLE - 46} y={286} includeInLayout={false} />
  </Group>
);

/** Words on the picture. */
const Plate = ({ children, ...place }: PartProps<'Group'> & { children: PartChildren }): PartData => (
  <Group touchEnabled={false} touchChildren={false} {...place}>
    <Rectangle fill radius={12} color={color.card} fillAlpha={0.74} />
    <Group
      fill
      layout={rows({ gap: 1, align: 'center', padding: { top: 7, left: 14, right: 14, bottom: 7 } })}
    >
      {children}
    </Group>
  </Group>
);

/**
 * Callers give just the icon's name, which is completed to a path: 'present' becomes
 * icons/sign/present.png. Icon, gap and text take 28 + 12 + 340 = 380.
 */
const Benefit = ({ icon, textKey }: { icon: string; textKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Group layout={columns({ gap: 12, align: 'middle' })}>
    <Image source={`icons/sign/${icon}.png`} width={28} height={28} />
    <Label textKey={textKey} style="text" width={340} lineSpacing={3} />
  </Group>
);

/**
 * `relationGroup` and `noneGroup` cover the same area, and `teaBtn` and `offerBtn` share one place
 * exactly. No state here chooses between them, so code has to keep one of each pair hidden. The
 * hint starts at 574, which is 14 below the 560 of the garden.
 */
const house = (
  <Skin>
    <Showcase family="clan" view="dawn-pavilion-peach-lantern-tea" {...GARDEN}>
      <Mat />
      <Group id="relationGroup" fill>
        <Part is="HeadCell" id="headCell" width={92} height={92} horizontalCenter={0} top={96} />
        <Plate horizontalCenter={0} top={198} minWidth={190}>
          <Label id="nameLab" style="heading" size={22} maxLines={1} />
          <Group layout={columns({ gap: 10 })}>
            <Label id="roleLab" style="quiet" />
            <Label id="vipLab" style="gold" size={16} />
            <Label id="powerLab" style="text" size={16} />
          </Group>
        </Plate>
        <List id="studentList" fill itemRenderer="ApprenticeShipStudentItem" layout={spots(SEATS)} />
        <Plate left={10} top={10}>
          <Label id="captionLab" style="text" size={17} />
        </Plate>
        <Button id="chatBtn" kind="entry" right={10} top={8} />
      </Group>
    </Showcase>
    <Group id="noneGroup" fill>
      <Card left={16} right={16} top={36} padding={[18, 14]} layout={rows({ gap: 12 })}>
        <Label textKey="mentor_alone" style="heading" size={24} />
        <Benefit icon="teapot-leaves" textKey="mentor_promise_pupil" />
        <Benefit icon="present" textKey="mentor_promise_mentor" />
      </Card>
      <Part is="SubjectView" beast="panda" tall={170} x={102} y={436} />
      <Part is="SubjectView" beast="fox" tall={92} x={352} y={462} />
      <Button id="searchBtn" kind="main" labelKey="apprentice23" left={52} right={52} bottom={62} />
      <Button id="teacherBtn" kind="plain" labelKey="apprentice24" left={96} right={96} bottom={4} />
    </Group>
    <Label
      id="hintLab"
      style="quiet"
      size={18}
      horizontalCenter={0}
      top={574}
      maxWidth={440}
      maxLines={1}
      shrinks
    />
    <Button id="teaBtn" kind="main" left={52} right={52} bottom={4} />
    <Button id="offerBtn" kind="main" left={52} right={52} bottom={4} />
  </Skin>
);

/**
 * Centred on 52, half of the seat's width of 104. `selfImg` uses the same path, so the player's
 * own colour covers the cushion exactly.
 */
const CUSHION = ellipse(52, 74, 43, 15);
/**
 * A vacant and an inviting seat share these colours; what sets the inviting one apart is the plus
 * sign.
 */
const FREE = { color: 0x5f7fa8, lineColor: 0x2c405c };
/**
 * Fades the head in the three states that have no pupil to show.
 */
const EMPTY = { alpha: 0.55 };

/**
 * Without a state the seat looks taken, with a full head on a red cushion. `selfImg` and `lockImg`
 * have neither `states` nor `showIn`, so a change of state alone does not show or hide them.
 */
const seat = (
  <Skin width={104} height={118}>
    <Path
      d={CUSHION}
      color={0x9a4f6e}
      lineColor={0x4d2338}
      lineWidth={2}
      states={{
        locked: { color: 0x8f8672, lineColor: 0x5d5545 },
        vacant: FREE,
        inviting: FREE,
      }}
    />
    <Path id="selfImg" d={CUSHION} color={0x35a58a} lineColor={0xd8fff0} lineWidth={2} />
    <Part
      is="HeadCell"
      id="headCell"
      width={62}
      height={62}
      horizontalCenter={0}
      top={6}
      states={{ locked: EMPTY, vacant: EMPTY, inviting: EMPTY }}
    />
    <Label style="title" text="+" size={34} stroke={3} horizontalCenter={0} top={16} showIn="inviting" />
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={26}
      height={26}
      horizontalCenter={0}
      top={24}
    />
    <Label
      id="nameLab"
      style="count"
      size={17}
      stroke={3}
      horizontalCenter={0}
      top={76}
      maxLines={1}
      shrinks
      maxWidth={104}
    />
    <Label id="vipLab" style="count" stroke={3} textColor={color.title} horizontalCenter={0} top={95} />
  </Skin>
);

// The wall: wooden tablets on their cords

const tablet = { from: 0x7d5234, to: 0x573521, line: 0xc69a5c, cord: 0xb8423a };
/**
 * These colours have to stay readable on two boards, the brown one of pupils and the green one
 * that the `mentor` state brings, because the state changes the board and not the texts.
 */
const ink = { name: 0xffe9c2, words: 0xf3ddbd, quiet: 0xd9b68c };

/**
 * The list ends 66 above the bottom and the buttons reach up to 52, which leaves 14 between them.
 * The list needs no id, as the view hands only `wallScroller` to its paged list. The view shows
 * either `seekBtn` or `backBtn`, so at most three buttons stand in the row, with least widths of
 * 84 + 140 + 140 and two gaps of 8, or 380 in all.
 */
const wall = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={66}>
      <Scroller id="wallScroller" fill horizontal="off">
        <List
          itemRenderer="ApprenticeShipWallItem"
          layout={rows({ gap: 12, padding: { top: 10, bottom: 8 } })}
        />
      </Scroller>
      <Empty id="emptyLab" textKey="mentor_empty_wall" width={360} textAlign="center" />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={2}
      height={50}
      layout={columns({ gap: 8, align: 'middle', justify: 'center' })}
    >
      <Button id="seekBtn" kind="small" labelKey="mentor_seek" minWidth={84} />
      <Button id="backBtn" kind="small" labelKey="mentor_back" minWidth={84} />
      <Button id="teachBtn" kind="small" labelKey="apprentice24" minWidth={140} />
      <Button id="learnBtn" kind="smallPrimary" labelKey="apprentice23" minWidth={140} />
    </Group>
  </Skin>
);

/**
 * The texts start at 92 and so end at 310. The buttons are 112 wide and 12 from the right edge, so
 * they start at 444 - 12 - 112 = 320. Only 10 lie between, and widening one column means narrowing
 * the other.
 */
const WORDS = 218;

/**
 * The cords start at -14, above the tablet itself. As rows are 12 apart, they bridge the gap and
 * reach 2 into the tablet before, so the list's gap and this path belong together. The state name
 * `mentor` has to match what ApprenticeShipWallItem sets when the entry teaches.
 */
const notice = (
  <Skin width={444} height={108}>
    <Path d="M56 -14 V4 M388 -14 V4" lineColor={tablet.cord} lineWidth={3} />
    <Rectangle fill top={3} left={2} right={-1} bottom={-3} radius={8} color={0} fillAlpha={0.3} />
    <Rectangle
      fill
      radius={8}
      color={tablet.from}
      colorTo={tablet.to}
      lineColor={tablet.line}
      lineWidth={2}
      states={{ mentor: { color: 0x3f6a63, colorTo: 0x294742, lineColor: 0xe8c27a } }}
    />
    <Part is="HeadCell" id="headCell" width={62} height={62} left={14} top={10} />
    <Label id="roleLab" style="gold" size={16} left={0} width={90} textAlign="center" top={80} />
    <Label
      id="nameLab"
      style="heading"
      size={21}
      textColor={ink.name}
      left={92}
      top={9}
      maxWidth={WORDS}
      maxLines={1}
      shrinks
    />
    <Label
      id="infoLab"
      style="quiet"
      size={16}
      textColor={ink.quiet}
      left={92}
      top={36}
      maxLines={1}
      shrinks
      maxWidth={WORDS}
    />
    <Label
      id="wordsLab"
      style="text"
      size={17}
      textColor={ink.words}
      left={92}
      top={59}
      width={WORDS}
      maxLines={2}
      lineSpacing={1}
    />
    <Group
      right={12}
      top={0}
      bottom={0}
      width={112}
      layout={rows({ gap: 6, align: 'justify', justify: 'middle' })}
    >
      <Button id="answerBtn" kind="smallPrimary" />
      <Button id="refuseBtn" kind="small" labelKey="mentor_refuse" />
      <Button id="withdrawBtn" kind="small" labelKey="mentor_take_down" />
    </Group>
  </Skin>
);

// Growth: a pupil is a little tree

const lessons = (
  <Skin>
    <Showcase family="clan" view="mist-pine-stones-lessons" height={168} />
    <Part is="StepBar" id="stepBar" top={176} width={GARDEN.width} />
    <Scroller left={0} right={0} top={262} bottom={0} horizontal="off">
      <List id="taskList" itemRenderer="ApprenticeShipTaskItem" layout={rows({ align: 'center' })} />
    </Scroller>
  </Skin>
);

/**
 * The scroller reaches 6 beyond the view at the left, right and top, and the padding of 6 moves
 * the cards back to the edge. This leaves a rim in which whatever is drawn just outside a card
 * still has room.
 */
const scores = (
  <Skin>
    <Scroller left={-6} right={-6} top={-6} bottom={0} horizontal="off">
      <List
        id="scoreList"
        itemRenderer="ApprenticeShipScoreItem"
        layout={tiles({ columns: 3, gap: 10, padding: 6 })}
      />
    </Scroller>
    <Empty />
  </Skin>
);

/**
 * Three cards of 141 and two gaps of 10 take 443, which just fits the 444 that the other tabs are
 * laid out for. A wider card would need a smaller gap or fewer columns.
 */
const CARD = { width: 141, height: 328 };
/**
 * Where the dark field for the texts begins. The tree stands 6 above it, at 206, and the texts
 * start 8 below it, at 220, so moving this one number moves all three.
 */
const SHELF = 212;

/**
 * The tree hangs in a group of no size, which serves as a point at half the card's width. The
 * `vacant` state pales the tree and hides the head and the bar. `boxBtn` and the label `getImg`
 * both sit at the bottom, so only one of them should be visible at a time.
 */
const score = (
  <Skin {...CARD}>
    <OnShow />
    <Group x={CARD.width / 2} y={SHELF - 6} width={0} height={0} touchEnabled={false}>
      <Part is="SubjectView" id="treeView" relic="bonsai-tree" states={{ vacant: { alpha: 0.3 } }} />
    </Group>
    <Part
      is="HeadCell"
      id="headCell"
      width={50}
      height={50}
      left={8}
      top={8}
      states={{ vacant: { visible: false } }}
    />
    <Label id="vipLab" style="count" size={16} textColor={color.title} left={66} top={26} />
    <Rectangle
      left={1.5}
      right={1.5}
      top={SHELF}
      bottom={1.5}
      radius={8}
      round="bottom"
      color={0x17131a}
      fillAlpha={0.86}
    />
    <Group left={10} right={10} top={SHELF + 8} bottom={10} layout={rows({ gap: 5, align: 'center' })}>
      <Label id="nameLab" style="text" bold maxLines={1} shrinks maxWidth={122} />
      <Label id="scoreLab" style="quiet" />
      <ProgressBar id="scoreBar" kind="thin" percentWidth={100} states={{ vacant: { visible: false } }} />
    </Group>
    <Button id="boxBtn" kind="small" labelKey="mentor_reward" left={8} right={8} bottom={8} />
    <Label id="getImg" textKey="mentor_all_taken" style="quiet" horizontalCenter={0} bottom={18} />
  </Skin>
);

// Farewell: the gate to the world

const farewell = (
  <Skin>
    <Showcase family="clan" view="dusk-gate-pine-road" height={400} />
    <Group id="graduteGroup" left={0} right={0} top={412} bottom={0}>
      <RowList id="graduteList" itemRenderer="ApprenticeShipGraduteItem" gap={8} />
      <Empty textKey="mentor_no_graduates" />
    </Group>
    <Group id="studentGroup" left={0} right={0} top={412} bottom={0}>
      <Card left={0} right={0} top={0} padding={[18, 14]} layout={rows({ gap: 12 })}>
        <Label textKey="mentor_enough" style="heading" size={21} />
        <Label id="growthLab" style="text" />
        <Label id="vipLab" style="text" />
        <Part is="PreviewList" previewKey="577_1" width={400} />
      </Card>
      <Button id="graduateBtn" kind="main" labelKey="mentor_graduate" left={52} right={52} bottom={4} />
    </Group>
  </Skin>
);

/**
 * The head ends at 12 + 58 = 70 and the texts start at 86, so a larger head needs the texts moved
 * as well.
 */
const graduate = (
  <Skin width={444} height={84}>
    <CardGround />
    <Part is="HeadCell" id="headCell" width={58} height={58} left={12} verticalCenter={0} />
    <Group left={86} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Group layout={columns({ gap: 10, align: 'middle' })}>
        <Label id="nameLab" style="heading" size={21} />
        <Label id="vipLab" style="gold" size={16} />
      </Group>
      <Label textKey="apprentice37" style="quiet" size={17} />
    </Group>
    <Button
      id="boxBtn"
      kind="smallPrimary"
      labelKey="mentor_reward"
      right={12}
      verticalCenter={0}
      minWidth={112}
    />
  </Skin>
);

// Popups

const WIDTH = 372;

/**
 * As in the other popups here, the window is 28 wider than its contents, 400 against 372. The
 * name's length is limited right here, unlike that of a notice.
 */
const seek = (
  <Popup titleKey="Cp113" width={WIDTH + 28}>
    <Label style="text" textKey="mentor_seek_note" width={WIDTH} textAlign="center" lineSpacing={4} />
    <InputField
      id="nameInput"
      promptKey="pleaseInputName"
      maxChars={40}
      height={46}
      place={{ width: WIDTH }}
    />
    <Button id="confirmBtn" kind="main" labelKey="Cp100" width={WIDTH - 80} />
  </Popup>
);

/**
 * Has no title, prompt or length limit of its own, as ApprenticesReleaseInfoFrame sets them: the
 * first two depend on whether the player teaches, and the limit is `LONGEST_NOTICE`. That class
 * also shows `againLab` only when `sendtime` is above 0.
 */
const release = (
  <Popup width={WIDTH + 28}>
    <Image source="relic/plaque.png" width={110} height={110} />
    <Label id="noteLab" style="text" width={WIDTH} textAlign="center" lineSpacing={4} />
    <InputField id="wordsInput" height={46} place={{ width: WIDTH }} />
    <Label id="againLab" textKey="mentor_notice_again" style="quiet" />
    <Button id="releaseBtn" kind="main" labelKey="mentor_hang" width={WIDTH - 80} />
  </Popup>
);

/** Head and name, and what else there is to say beside them. */
const Person = ({ children }: { children: PartChildren }): PartData => (
  <Card width={WIDTH} padding={[16, 16]} layout={columns({ gap: 18, align: 'middle' })}>
    <Part is="HeadCell" id="headCell" width={92} height={92} />
    <Group layout={rows({ gap: 6 })}>
      <Label id="nameLab" style="heading" maxLines={1} shrinks maxWidth={220} />
      {children}
    </Group>
  </Card>
);

/**
 * The id belongs to the value alone, so code that fills it writes just the value and leaves the
 * caption beside it as it is.
 */
const Line = ({ id, textKey }: { id: string; textKey: PartProps<'Label'>['textKey'] }): PartData => (
  <Group layout={columns({ gap: 10 })}>
    <Label textKey={textKey} style="quiet" size={18} />
    <Label id={id} style="text" />
  </Group>
);

/**
 * `vipGroup` and `ringGroup` wrap their contents so that each can be hidden as a whole, the ring's
 * icon together with its text. Icon, gap and the widest text take 24 + 10 + 332 = 366 of the 372.
 */
const info = (
  <Popup titleKey="mentor_card" width={WIDTH + 28}>
    <Person>
      <Group id="vipGroup">
        <Label id="vipLab" style="gold" />
      </Group>
      <Line id="levelLab" textKey="martialart116" />
      <Line id="powerLab" textKey="martialart117" />
    </Person>
    <Group id="ringGroup" layout={columns({ gap: 10, align: 'middle' })}>
      <Image source="icons/sign/linked-rings.png" width={24} height={24} />
      <Label id="ringLab" style="text" maxWidth={WIDTH - 40} maxLines={1} shrinks />
    </Group>
  </Popup>
);

/**
 * Shares its title and the `Person` card with the skin above, but adds buttons. `partBtn` has no
 * label key, so its text has to come from code. Three buttons of 112 and two gaps of 10 take 356
 * of the 372.
 */
const member = (
  <Popup titleKey="mentor_card" width={WIDTH + 28}>
    <Person>
      <Label id="vipLab" style="gold" />
      <Label id="powerLab" style="text" />
      <Label id="daysLab" style="quiet" size={17} />
      <Label id="growthLab" style="quiet" size={17} />
    </Person>
    <Group layout={columns({ gap: 10 })}>
      <Button id="cardBtn" kind="plain" labelKey="mentor_look" width={112} />
      <Button id="chatBtn" kind="plain" labelKey="card_talk" width={112} />
      <Button id="partBtn" kind="plain" width={112} />
    </Group>
  </Popup>
);

/**
 * The keys have to match the names used elsewhere: 'ApprenticeShipWallItem' is also the
 * `itemRenderer` of the wall's list, and the popups bear the names under which feature.ts
 * registers them. Any string is accepted as a key by the type, so a misspelt one is not reported
 * when compiling.
 */
export const skins: Record<string, SkinData> = {
  ApprenticeshipFrame: frame,
  ApprenticeShipTeacherView: house,
  ApprenticeShipStudentItem: seat,
  ApprenticeShipWallView: wall,
  ApprenticeShipWallItem: notice,
  ApprenticeShipTaskView: lessons,
  ApprenticeShipScoreView: scores,
  ApprenticeShipScoreItem: score,
  ApprenticeShipGraduteView: farewell,
  ApprenticeShipGraduteItem: graduate,
  ApprenticeShipSeekFrame: seek,
  ApprenticesReleaseInfoFrame: release,
  ApprenticeShipInfoView: info,
  ApprenticeShipPlayerInfoView: member,
};
