/*
 * Lays out the three pages of awakening, training and talents, and the cells of their lists. The
 * layouts hold places and looks only; the views find the parts by id and fill them, so an id has
 * to match the field declared in its view. The skins at the end tie each layout to the name of its
 * view or cell. Heights that several parts build on are constants, from which the tops below them
 * are counted.
 */
import {
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { color, familyColor, Laurels, MainAction, Strip } from '#widgets/look/index';

/**
 * Room for the row of forms at the top. The chain starts 10 below it at 98, and the bonus at 88 +
 * 242 + 18 = 348.
 */
const LINEUP = 88;
/**
 * All three kinds of cell share this size. The cell itself is 62 wide, so it stands (104 - 62) / 2
 * = 21 from the left, and its middle lies 31 below the top of its place.
 */
const SPOT = { width: 104, height: 104 } as const;
/** From the middle of such a place to that of its cell. */
const CELL_RISE = 31 - SPOT.height / 2;

/** A cell in the middle of its place, its name below. What has a light lies on a way: its name covers that. */
const spot = (light?: PartProps<'Path'>) => (
  <Skin width={SPOT.width} height={SPOT.height}>
    {light && (
      <Path
        id="bg"
        x={SPOT.width / 2}
        y={31}
        d="M-46 0 a46 46 0 1 0 92 0 a46 46 0 1 0 -92 0 Z"
        visible={false}
        {...light}
      />
    )}
    <Part is="GrowthCell" id="cell" x={(SPOT.width - 62) / 2} />
    <Group horizontalCenter={0} top={66}>
      {light && <Rectangle fill left={-5} right={-5} radius={7} color={0x17131a} fillAlpha={0.86} />}
      <Label
        id="nameLab"
        style="text"
        size={15}
        maxWidth={SPOT.width}
        maxLines={2}
        textAlign="center"
        shadow={3}
      />
    </Group>
  </Skin>
);

/** The four parts hang on a chain, and the awakening below them. */
const CHAIN = 242;

/**
 * The numbers of the drawing belong together. The curve, the oval and the eye share the middle
 * line x = 222: the oval runs from 176 to 268, and the eye starts at 199 and is 46 wide. The spots
 * are pairs of x and y, one for each of the four parts, so moving the chain means moving them as
 * well.
 */
const awakening = (
  <Skin>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={0} />
    <Group left={0} right={0} top={LINEUP + 10} height={CHAIN}>
      <Path
        d="M-8 8 Q90 72 222 76 Q354 72 452 8 M222 76 V150"
        lineColor={familyColor.accent}
        lineWidth={2}
        lineAlpha={0.6}
      />
      <Path
        d="M176 166 a46 30 0 1 0 92 0 a46 30 0 1 0 -92 0 Z"
        color={familyColor.accentShade}
        lineColor={familyColor.accent}
      />
      <Image source="icons/sign/beast-eye.png" width={46} height={46} x={199} y={143} />
      <Label id="lvLab" style="gold" size={19} horizontalCenter={0} top={200} />
      <Label id="tipLabel" style="text" size={16} horizontalCenter={0} top={224} />
      <List
        id="partList"
        fill
        itemRenderer="FlashPartItem"
        layout={spots([56, 62, 160, 92, 284, 92, 388, 62])}
      />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={LINEUP + CHAIN + 18} height={84} />
    <MainAction is="RaiseButton" id="awakeBtn" labelKey="imm98" />
    <Laurels id="maxGradeLab" horizontalCenter={0} bottom={22} />
  </Skin>
);

/** Around the stars of the stage: two lessons on each side. */
const DIAL = 232;

/**
 * The dial lies over the list of lessons and takes no touch, so that it keeps no tap from them.
 * Its width follows from the arc: twice the radius of 104 in StarArc plus a star of 28 makes 236.
 * The ten places match the levels of a stage. The cost stands inside the big button, and the small
 * button has its own place above it.
 */
const training = (
  <Skin>
    <List
      id="skillList"
      left={0}
      right={0}
      height={DIAL}
      itemRenderer="FlashTraItem"
      layout={spots([54, 54, 390, 54, 54, 174, 390, 174])}
    />
    <Group width={236} height={DIAL} horizontalCenter={0} touchEnabled={false}>
      <Part is="StarArc" id="starGroup" places={10} size={28} top={10} />
      <Group horizontalCenter={0} top={64} layout={rows({ align: 'center' })}>
        <Label textKey="forms_stage" style="quiet" size={17} />
        <Label id="lvLab" style="number" size={56} textColor={familyColor.accent} />
      </Group>
      <Label textKey="flash16" style="quiet" left={4} top={160} />
      <Part is="LevelBar" id="proBar" left={16} right={16} top={182} />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={DIAL + 14} height={92} />
    <Label
      id="tarLab"
      style="text"
      size={17}
      maxLines={1}
      shrinks
      maxWidth={430}
      horizontalCenter={0}
      top={DIAL + 122}
    />
    <Part
      is="RaiseButton"
      id="oneBtn"
      kind="small"
      width={150}
      labelKey="imm27"
      holds
      horizontalCenter={0}
      bottom={74}
    />
    <MainAction is="RaiseButton" id="tenBtn" labelKey="imm56">
      <Part is="CostLine" id="costLine" />
    </MainAction>
    <Laurels id="maxLab" textKey="store009" horizontalCenter={0} bottom={22} />
  </Skin>
);

/**
 * Picture, frame and list all start at 54 with this height, so they end at 384, and the text on
 * what opens next follows at 394.
 */
const SKY = 330;

/**
 * The way is drawn before the list and so lies beneath the cells. It is moved by CELL_RISE, 31 -
 * 52 = -21, because its points are the middles of the places while the cells sit higher, with
 * their names below.
 */
const talents = (
  <Skin>
    <Strip id="pageList" top={0} />
    <Group left={0} right={0} top={54} height={SKY} clipRadius={10} touchEnabled={false}>
      <Image source="scene/moon-constellations.jpg" width={600} height={SKY} x={-78} alpha={0.45} />
    </Group>
    <Rectangle
      left={0}
      right={0}
      top={54}
      height={SKY}
      radius={10}
      lineColor={color.cardLine}
      touchEnabled={false}
    />
    <Group left={0} right={0} top={54} height={SKY}>
      <Path id="wayPath" y={CELL_RISE} lineColor={familyColor.accent} lineWidth={2} lineAlpha={0.7} />
      <List id="itemList" fill itemRenderer="FlashTalItem" />
    </Group>
    <Label
      id="nextLab"
      style="text"
      size={16}
      maxLines={2}
      width={430}
      textAlign="center"
      horizontalCenter={0}
      top={394}
    />
    <Label
      id="talentLab"
      style="gold"
      size={18}
      maxLines={1}
      shrinks
      maxWidth={430}
      horizontalCenter={0}
      bottom={70}
    />
    <MainAction is="RaiseButton" id="upBtn" labelKey="forms_learn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
    <Laurels id="maxLab" horizontalCenter={0} bottom={22} />
  </Skin>
);

/**
 * The keys are the names under which views and cells are known, so renaming one there means
 * renaming it here. Only the talents get a light, which stays hidden until their cell shows it.
 */
export const skins: Record<string, SkinData> = {
  FlashAwakeView: awakening,
  FlashTraView: training,
  FlashTalView: talents,
  FlashPartItem: spot(),
  FlashTraItem: spot(),
  FlashTalItem: spot({ color: familyColor.accent, fillAlpha: 0.35 }),
};
