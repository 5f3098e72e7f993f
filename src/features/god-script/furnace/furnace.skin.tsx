/*
 * Lays out the furnace, the array, their popups and their rows as skins, which the map at the end
 * hands out under the names of the classes that use them. The ids are the contract with those
 * classes, which read the parts as fields of the same name. The two frames hold only a scene and
 * an empty viewGroup; the view put into it reaches up over the scene with a negative top. What a
 * player sees at a given moment is decided by the classes through visibility.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  MainAction,
  Popup,
  RedDot,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/** The ring stands on the land of the scene. */
const LAND = 376;
/**
 * The view begins below the scene, so the ring needs a negative top: -(376 + 8) = -384. With a
 * height of 376 it ends 8 above the view.
 */
const OVER_LAND = -(LAND + 8);

/**
 * The scene takes its height from LAND, as the ring does, so the two stay the same size.
 */
const furnace = (
  <Frame
    family="forge"
    scene={{ view: 'rocks-kiln-foods', height: LAND }}
    titleKey="godscript_4"
    height={706}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * The path is an ellipse around 222, 182, drawn as two half arcs because a single arc cannot end
 * where it starts. It reaches from 36 to 408 across and from 38 to 326 down, and the PLACES of
 * BlastFurnaceView lie on it, so both have to move together. beginGroup and doGroup share the same
 * spot below the ring, and the view shows one of them at a time.
 */
const furnaceView = (
  <Skin>
    <Group id="itemGroup" left={0} right={0} top={OVER_LAND} height={LAND}>
      <Path
        d="M36 182 a186 144 0 1 0 372 0 a186 144 0 1 0 -372 0"
        lineColor={familyColor.accent}
        lineWidth={2}
        lineAlpha={0.55}
      />
      <Image source="relic/furnace.png" width={176} height={176} horizontalCenter={0} top={92} />
    </Group>
    <Group left={4} right={4} top={10} height={54}>
      <Label id="foodLab" style="heading" size={24} />
      <Group id="descGroup" top={31}>
        <Label id="descLab" style="quiet" size={16} maxLines={1} maxWidth={300} />
      </Group>
      <Button id="oneKeyBtn" kind="small" labelKey="godscript_30" right={0} top={4} />
    </Group>
    <Group id="beginGroup" left={0} right={0} top={74} bottom={0}>
      <Card left={0} right={0} top={0} height={88} padding={[14, 0]}>
        <RowOfGoods id="itemList" itemRenderer="GoodsItemRenderer" verticalCenter={0} />
        <Group right={0} verticalCenter={0} layout={rows({ gap: 2, align: 'right' })}>
          <Label style="quiet" textKey="furnace_time" />
          <Label id="timeLab" style="number" size={24} />
        </Group>
      </Card>
      <MainAction id="sureBtn" labelKey="godscript_10" />
    </Group>
    <Group id="doGroup" left={0} right={0} top={74} bottom={0}>
      <Card left={0} right={0} top={0} height={88} padding={[18, 0]}>
        <Group left={0} right={0} verticalCenter={0} layout={rows({ gap: 10, align: 'justify' })}>
          <Label id="culProLab" style="text" size={19} textAlign="center" />
          <ProgressBar id="culPro" kind="family" />
        </Group>
      </Card>
      <Group left={0} right={0} bottom={4} height={58} layout={columns({ gap: 12, justify: 'center' })}>
        <Button id="helpBtn" kind="main" labelKey="godscript_11" />
        <Button id="getAllBtn" kind="plain" labelKey="elim5" percentHeight={100} />
        <Button id="getBtn" kind="main" labelKey="104" />
      </Group>
    </Group>
  </Skin>
);

/**
 * The view subtracts 36 from each middle, half of this size, so another width or height would
 * shift the foods off the ring. A radius of 36 makes the square a circle. statusImg begins hidden,
 * and its halo stands out by 4 on each side, 80 across with a radius of 40.
 */
const furnaceItem = (
  <Skin width={72} height={72}>
    <Rectangle
      fill
      radius={36}
      color={0x4a3230}
      colorTo={familyColor.accentInk}
      gradient="out"
      lineColor={color.edge}
      lineWidth={2}
    />
    <Part is="ImageIcon" id="foodImg" width={44} height={44} horizontalCenter={0} verticalCenter={0} />
    <Group id="statusImg" fill visible={false}>
      <Rectangle
        left={-4}
        right={-4}
        top={-4}
        bottom={-4}
        radius={40}
        lineColor={familyColor.accent}
        lineWidth={5}
        lineAlpha={0.6}
      />
      <Rectangle fill radius={36} lineColor={0xffffff} lineWidth={2.5} />
    </Group>
    <RedDot id="redPointImg" right={2} top={2} />
  </Skin>
);

/**
 * The renderer is given by name, so the module of BlastFurnacePopItem has to be loaded first;
 * BlastFurnacePopUi imports it for that reason alone. The list is as wide as a row, 428.
 */
const helpers = (
  <Popup titleKey="godscript_11" width={456}>
    <Label id="foodLab" style="gold" size={19} />
    <RowList id="helperList" itemRenderer="BlastFurnacePopItem" gap={8} width={428} height={420} />
    <Label style="quiet" textKey="furnace_help" width={410} textAlign="center" />
  </Popup>
);

/**
 * The label and the two buttons on the right share one row layout, so they are placed side by side
 * and need no positions of their own.
 */
const helper = (
  <Skin width={428} height={78}>
    <Card fill>{null}</Card>
    <Part is="HeadCell" id="headCell" width={54} height={54} left={12} verticalCenter={0} />
    <Group left={80} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="nameLab" style="text" size={18} maxLines={1} maxWidth={130} />
        <Label id="vipLab" style="count" textColor={color.title} />
      </Group>
      <Label id="capLab" style="quiet" />
    </Group>
    <Group right={12} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="isGetImg" style="quiet" textKey="goal_claimed" />
      <Button id="getBtn" kind="smallPrimary" labelKey="104" />
      <Button id="helpBtn" kind="small" labelKey="godscript_14" />
    </Group>
  </Skin>
);

const ARRAY = 470;
/**
 * Worked out as for the furnace: -(470 + 8) = -478, which leaves 8 between the array and the view.
 */
const OVER_ARRAY = -(ARRAY + 8);

const array = (
  <Frame
    family="clan"
    scene={{ view: 'aurora-gate-pavilion-array', height: ARRAY }}
    titleKey="array_title"
    height={690}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * One line through five points, each stroke passing over a neighbour, and Z closes the star at
 * 222, 70.
 */
const STAR = 'M222 70 L318 390 L56 190 L388 190 L126 390 Z';

/**
 * The star is drawn twice, wide and faint below, thin and white above, which makes it glow. The
 * circle and both lines take no touches. The spots are five pairs of x and y in the order of the
 * seats, so a different POLY_SPIRIT_NUM needs other spots and another star. The help button sits
 * at -478 + 20 = -458, inside the scene.
 */
const arrayView = (
  <Skin>
    <Group left={0} right={0} top={OVER_ARRAY} height={ARRAY}>
      <Rectangle
        x={22}
        y={34}
        width={400}
        height={400}
        radius={200}
        color={0x1f1b30}
        fillAlpha={0.72}
        lineColor={familyColor.accent}
        lineWidth={2}
        touchEnabled={false}
      />
      <Path d={STAR} lineColor={familyColor.accent} lineWidth={7} lineAlpha={0.3} touchEnabled={false} />
      <Path d={STAR} lineColor={0xffffff} lineWidth={1.5} lineAlpha={0.8} touchEnabled={false} />
      <Label id="lvLab" style="digits" size={28} horizontalCenter={0} top={236} shadow={5} />
      <List
        id="seatList"
        fill
        itemRenderer="PlayerSeat"
        layout={spots([222, 84, 392, 204, 330, 384, 114, 384, 52, 204])}
      />
    </Group>
    <Button id="helpBtn" kind="round" label="?" right={0} top={OVER_ARRAY + 20} />
    <Card left={0} right={0} top={12} height={92} padding={[16, 0]}>
      <Label id="attrLab" style="text" size={18} lineSpacing={5} verticalCenter={0} />
      <Label id="numLab" style="gold" right={0} verticalCenter={0} />
    </Card>
    <MainAction id="polyBtn" labelKey="array_join" />
  </Skin>
);

/**
 * There is no close button because PolySpiritArrayPopUi closes at any tap on the stage, as the
 * last label says.
 */
const joined = (
  <Popup titleKey="array_title" family="clan" width={360} close={false}>
    <Label id="descLab" style="gold" size={20} />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="GoodsItemView" id="costIcon" width={66} height={66} />
      <Label id="costItem" style="digits" size={30} />
    </Group>
    <Label style="quiet" textKey="array_close" />
  </Popup>
);

/**
 * The keys are plain strings to the type checker, so a class renamed without its key here goes
 * unnoticed until it is opened.
 */
export const skins: Record<string, SkinData> = {
  BlastFurnaceFrame: furnace,
  BlastFurnaceView: furnaceView,
  BlastFurnaceItem: furnaceItem,
  BlastFurnacePopUi: helpers,
  BlastFurnacePopItem: helper,
  PolySpiritArrayFrame: array,
  PolySpiritArrayView: arrayView,
  PolySpiritArrayPopUi: joined,
};
