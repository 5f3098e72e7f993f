/*
 * Describes how the screens of the ship fights look: the page with the ranking, the search for an
 * opponent, the reports, the replay and its end. Each constant is a tree of parts, and the record
 * at the end ties it to a class by name. The ids are the link to the code, as a class reaches its
 * parts through fields of the same name. Sizes that several parts share are constants, and most
 * positions in the replay are reckoned from them, so a change there moves ships, effects and frame
 * together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  CampGround,
  CardGround,
  color,
  Empty,
  Frame,
  familyColor,
  MainAction,
  PictureButton,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
} from '#widgets/look/index';
import { Sky } from './sky.tsx';

/**
 * Width of a ranking row, and the line about which the enemy's half of the replay is mirrored.
 */
const WIDTH = 444;
/**
 * Height of the sky. What lies below is placed from it: the heading at 230, ending at 256, and the
 * list at 262.
 */
const SKY = 218;

/**
 * The ranking list is tied to top and bottom, so it takes whatever height is left. The 74 at the
 * bottom keeps it clear of the main button.
 */
const page = (
  <Skin>
    <Sky hour="dusk" height={SKY}>
      <Group left={0} right={0} bottom={0} height={54}>
        <Rectangle fill radius={10} round="bottom" color={0x17101a} fillAlpha={0.72} />
        <Label
          id="timeLab"
          style="gold"
          size={21}
          left={14}
          verticalCenter={0}
          maxLines={1}
          shrinks
          maxWidth={270}
        />
        <Button
          id="reportBtn"
          kind="small"
          labelKey="battleship25"
          right={10}
          verticalCenter={0}
          minWidth={130}
        />
      </Group>
    </Sky>
    <Group left={0} right={0} top={SKY + 12} height={26}>
      <Label textKey="ship_ranking" style="heading" size={20} left={4} />
      <Label id="ownLab" style="text" right={4} top={2} />
    </Group>
    <RowList id="rankList" itemRenderer="BattleshipRankItem" gap={7} top={SKY + 44} bottom={74} />
    <Empty top={400} />
    <MainAction id="matchBtn" labelKey="ship_attack">
      <Label id="countLab" style="text" maxWidth={124} wordWrap />
    </MainAction>
  </Skin>
);

/**
 * The row is laid out from both ends. The head ends at 118, the texts start at 132 and may reach
 * 362, and the gift button begins at 444 - 12 - 54 = 378. A wider name would run into the button,
 * hence the limit of 230 and the shrinking.
 */
const place = (
  <Skin width={WIDTH} height={76}>
    <PlaceGround />
    <PlaceMark size={44} textSize={24} />
    <Part is="HeadCell" id="headCell" width={54} height={54} left={64} verticalCenter={0} />
    <Group left={132} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="nameLab" style="text" size={19} bold maxLines={1} shrinks maxWidth={230} />
      <Label id="bossLab" style="quiet" size={16} maxLines={1} shrinks maxWidth={230} />
      <Label id="scoreLab" style="gold" size={16} />
    </Group>
    <PictureButton id="boxBtn" source="relic/gift.png" size={54} right={12} verticalCenter={0} />
  </Skin>
);

const RING = 190;
const SPOKES = 8;

/**
 * The wheel and the emblem lie in the same middle of the ring, so they are meant to be seen in
 * turn. The head cell takes up room in the tree but is not visible.
 */
const match = (
  <Popup family="battle" titleKey="battleship1" width={340}>
    <Group width={RING} height={RING}>
      <Group id="ringImg" width={RING} height={RING} x={RING / 2} y={RING / 2}>
        <Rectangle
          fill
          radius={RING / 2}
          color={0x1d2f47}
          colorTo={0x101822}
          lineColor={color.edge}
          lineWidth={3}
        />
        {Array.from({ length: SPOKES }, (_, index) => {
          // Eight dots, 45 degrees apart, starting at the right and going clockwise, as y grows
          // downwards.
          const angle = (Math.PI * 2 * index) / SPOKES;
          // Dots sit on a circle of radius 95 - 12 = 83. The 5 taken off is half a dot, which puts
          // its middle and not its corner on the circle: dot 0 lies at x 173, y 90, and dot 2 at x
          // 90, y 173.
          return (
            <Rectangle
              x={RING / 2 + Math.cos(angle) * (RING / 2 - 12) - 5}
              y={RING / 2 + Math.sin(angle) * (RING / 2 - 12) - 5}
              width={10}
              height={10}
              radius={5}
              color={familyColor.accent}
            />
          );
        })}
      </Group>
      <Image
        id="matchImg"
        source="icons/sign/ship-wheel.png"
        width={104}
        height={104}
        horizontalCenter={0}
        verticalCenter={0}
        tint={color.title}
      />
      <Image id="emblemImg" width={112} height={112} horizontalCenter={0} verticalCenter={0} />
      <Part is="HeadCell" id="headCell" width={10} height={10} visible={false} />
    </Group>
    <Label id="nameLab" style="heading" size={23} maxLines={1} shrinks maxWidth={300} />
  </Popup>
);

/**
 * Width of the list of reports and of each row in it. The pop-up is 28 wider, which leaves a
 * margin around them.
 */
const ROOM = 432;

/**
 * The group grows with its rows between 120 and 400. The lower limit keeps room for the label that
 * stands in the middle when there are no reports.
 */
const reports = (
  <Popup titleKey="battleship25" width={ROOM + 28}>
    <Group width={ROOM} minHeight={120} maxHeight={400}>
      <RowList id="reportList" itemRenderer="BattleshipReportItem" gap={7} />
      <Label
        id="emptyLab"
        textKey="battleship8"
        style="quiet"
        size={20}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Popup>
);

/**
 * The stripe at the left edge tells the outcome: it has the good colour by default and another in
 * the state 'lost'. The text starts at 18, clear of the stripe, and ends after two lines. It takes
 * no touches, so a tap on it is not caught by the label.
 */
const report = (
  <Skin width={ROOM} height={66}>
    <PlaceGround />
    <Rectangle
      left={0}
      top={0}
      bottom={0}
      width={6}
      radius={3}
      color={color.good}
      states={{ lost: { color: 0xd9503f } }}
    />
    <Label
      id="descLab"
      style="text"
      size={17}
      left={18}
      right={12}
      verticalCenter={0}
      wordWrap
      maxLines={2}
      touchEnabled={false}
    />
  </Skin>
);

// The replay

const SCENE = 372;
/**
 * Builds the panel of one camp. The name becomes the start of the ids, so 'my' gives myNameLab,
 * myHull, myShieldGroup and myShield, and 'enemy' the same four for the other side. Two panels of
 * 214 leave a gap of 16 in a width of 444.
 */
const side = (name: 'my' | 'enemy'): PartData => {
  const isOwn = name === 'my';
  // Measures from the outer edge of the camp: at(12) is left 12 for the own side and right 12 for
  // the enemy. The bars are not mirrored and keep their caption at the left on both sides.
  const at = (inset: number) => (isOwn ? { left: inset } : { right: inset });
  return (
    <Group {...at(0)} top={0} width={214} height={104}>
      <CampGround camp={isOwn ? 'blue' : 'red'} />
      <Label
        id={`${name}NameLab`}
        style="text"
        size={19}
        bold
        {...at(12)}
        top={7}
        maxLines={1}
        shrinks
        maxWidth={190}
      />
      <Group left={12} right={12} top={34} height={28}>
        <Label textKey="battleship20" style="quiet" size={15} verticalCenter={0} />
        <ProgressBar id={`${name}Hull`} left={54} right={0} verticalCenter={0} />
      </Group>
      <Group id={`${name}ShieldGroup`} left={12} right={12} top={66} height={28}>
        <Label textKey="battleship21" style="quiet" size={15} verticalCenter={0} />
        <ProgressBar id={`${name}Shield`} left={54} right={0} verticalCenter={0} />
      </Group>
    </Group>
  );
};

/**
 * Height given to both ships, so neither looks bigger than the other.
 */
const SHIP = 214;

/**
 * The scene starts at 114, below the panels, and ends at 486; the log follows at 496. The enemy's
 * ship stands in a group flipped at x 444, so its inner 122 lands at 322 and it faces the other
 * way. The effects lie outside that group, so their place is reckoned by hand: 22 to 222 has its
 * middle at 122, and 222 to 422 has it at 322. Both end 4 above the y of their ship. The frame
 * line comes after the scene, so it is drawn over the picture, and lets touches through.
 */
const combat = (
  <Frame family="battle" titleKey="battleship1" height={690}>
    {side('my')}
    {side('enemy')}
    <Group left={0} right={0} top={114} height={SCENE} clipRadius={12}>
      <Image source="sky/noon.jpg" width={472} height={380} x={-14} includeInLayout={false} />
      <List id="myCrew" left={8} top={8} itemRenderer="BattleshipCrewItem" layout={columns({ gap: 1 })} />
      <List id="enemyCrew" right={8} top={8} itemRenderer="BattleshipCrewItem" layout={columns({ gap: 1 })} />
      <Part is="SubjectView" id="myShip" tall={SHIP} x={122} y={SCENE - 12} />
      <Group x={WIDTH} scaleX={-1}>
        <Part is="SubjectView" id="enemyShip" tall={SHIP} x={122} y={SCENE - 70} />
      </Group>
      <Group id="myEffects" x={22} y={SCENE - 216} width={200} height={200} touchEnabled={false} />
      <Group
        id="enemyEffects"
        x={WIDTH - 222}
        y={SCENE - 274}
        width={200}
        height={200}
        touchEnabled={false}
      />
      <Group id="startLab" horizontalCenter={0} verticalCenter={-10}>
        <Image source="icons/sign/crossed-swords.png" width={120} height={120} tint={color.title} />
      </Group>
    </Group>
    <Rectangle
      left={0}
      right={0}
      top={114}
      height={SCENE}
      radius={12}
      lineColor={color.edge}
      lineWidth={2}
      touchEnabled={false}
    />
    <Group left={0} right={0} top={114 + SCENE + 10} bottom={0}>
      <CardGround radius={10} />
      <Label id="logLab" style="text" size={17} left={14} right={14} top={12} lineSpacing={6} wordWrap />
    </Group>
  </Frame>
);

/**
 * A sailor in the state 'dead' only fades. The cell keeps its size, so the rest of the crew do not
 * move up during the replay.
 */
const sailor = (
  <Skin width={34} height={34}>
    <Part
      is="HeadCell"
      id="headCell"
      width={32}
      height={32}
      touchEnabled={false}
      states={{ dead: { alpha: 0.25 } }}
    />
  </Skin>
);

/**
 * Victory and defeat fill the same place, 336 by 198 at top 20, so the parts of one outcome have
 * to be hidden. Victory has two ids, picture and ribbon, while defeat is a single group. The rays
 * reach far above the skin and are left out of the layout, so they do not stretch its height of
 * 330.
 */
const end = (
  <Skin width={472} height={330}>
    <Image
      id="groundImg"
      source="emblem/rays.png"
      horizontalCenter={0}
      top={-201}
      includeInLayout={false}
      touchEnabled={false}
    />
    <Image id="winImg1" source="emblem/victory.png" width={336} height={198} horizontalCenter={0} top={20} />
    <Group id="winImg2" width={228} height={50} horizontalCenter={0} top={149}>
      <Label
        textKey="ship_victory"
        style="title"
        size={30}
        textColor={0x5a3210}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Group id="loseImg" width={336} height={198} horizontalCenter={0} top={20}>
      <Image source="emblem/defeat.png" fill />
      <Label
        textKey="ship_defeat"
        style="title"
        size={30}
        textColor={0x263340}
        horizontalCenter={0}
        top={137}
      />
    </Group>
    <Label id="descLab" textKey="battleship27" style="heading" size={22} horizontalCenter={0} top={232} />
    <Button id="closeBtn" kind="primary" labelKey="store025" horizontalCenter={0} bottom={0} />
  </Skin>
);

/**
 * The keys are class names. As the record takes any string, the compiler does not notice a
 * misspelt or outdated one, so a renamed class has to be renamed here by hand.
 */
export const skins: Record<string, SkinData> = {
  BattleshipView: page,
  BattleshipRankItem: place,
  BattleshipMatchPopUi: match,
  BattleshipReportPopUi: reports,
  BattleshipReportItem: report,
  BattleshipCombatFrame: combat,
  BattleshipCrewItem: sailor,
  BattleshipEndPopUi: end,
};
