/*
 * Describes the look of the rune windows and their list cells as plain data. The table at the end
 * ties each description to the name of a class, and the `id`s tie its parts to the fields that the
 * class declares. Renaming an `id` therefore means changing the class as well. What is hidden,
 * filled or enabled later is up to the classes; the skins hold places, sizes and styles.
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
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, color, familyColor, Laurels, NextArrow, Popup, RowList } from '#widgets/look/index';
import { RuneCard, RuneGallery, runeCard } from '../core/look.tsx';

/**
 * Width of the content. In a popup of 472 it leaves 28, or 14 on each side when centred.
 */
const WIDTH = 444;

/** How far the rune is, over how far its food will bring it. */
const bar = (from: number, to: number, ground: boolean): SkinData => (
  <Skin minWidth={80} height={16}>
    <Rectangle fill radius={8} color={0x0d141a} lineColor={0x4a5763} visible={ground} />
    <Group left={1.5} right={1.5} top={1.5} bottom={1.5}>
      <Rectangle id="thumb" left={0} top={0} bottom={0} radius={8} color={from} colorTo={to} />
    </Group>
  </Skin>
);

/**
 * Both bars lie on the same spot. The forecast comes first and brings the dark ground; the present
 * progress follows without one, so that it does not cover the forecast. At 40 now and 70 foretold,
 * the stretch from 40 to 70 shows the forecast. Five columns put the ten places of food into two
 * rows.
 */
const intensify = (
  <Popup width={472}>
    <Part is="RunePanel" id="runePanel" width={WIDTH} height={128} />
    <Group width={WIDTH} height={44}>
      <Label id="expTxt" style="quiet" size={17} left={2} top={0} />
      <Label id="proTxt" style="text" size={17} right={2} top={0} />
      <ProgressBar id="preProBar" skinName={bar(0x9af0cf, 0x4fb596, true)} left={0} right={0} bottom={0} />
      <ProgressBar id="proBar" skinName={bar(0xffc46a, 0xc97b2c, false)} left={0} right={0} bottom={0} />
    </Group>
    <Laurels id="maxTxt" />
    <Card id="foodGroup" width={WIDTH} padding={[12, 12]}>
      <List
        id="itemList"
        itemRenderer="RunesIntensifyItem"
        horizontalCenter={0}
        layout={tiles({ columns: 5, gap: 11 })}
      />
    </Card>
    <Group width={WIDTH} height={58} layout={columns({ gap: 12, align: 'middle', justify: 'center' })}>
      <Button id="addBtn" width={140} />
      <Button id="intensifyBtn" kind="main" width={240} />
    </Group>
  </Popup>
);

/**
 * `addImg` is a label with a plus sign, not a picture. The cell just switches its `visible`, so
 * any display object would serve.
 */
const food = (
  <Skin width={72} height={72}>
    <Part is="BaseItemView" id="goodItem" horizontalCenter={0} verticalCenter={0} />
    <Label
      id="addImg"
      text="+"
      style="number"
      size={34}
      horizontalCenter={0}
      verticalCenter={-2}
      alpha={0.7}
    />
  </Skin>
);

/**
 * Builds the ids from the name: `curr` gives `currImg`, `currStarTxt` and `currgradeTxt`. The
 * small g is needed, as the frame declares its fields that way.
 */
const Star = ({ name }: { name: 'curr' | 'next' }) => (
  <Group height={44} layout={columns({ gap: 6, align: 'middle' })}>
    <Image id={`${name}Img`} width={38} height={38} />
    <Label id={`${name}StarTxt`} style="number" size={30} />
    <Label id={`${name}gradeTxt`} style="text" size={18} />
  </Group>
);

/**
 * `maxTxt` stands outside `infoGroup`, because the frame hides that group, with list and button,
 * once the highest star is reached and shows the text instead.
 */
const upstar = (
  <Popup width={472}>
    <Part is="RunePanel" id="runePanel" width={WIDTH} height={128} />
    <Laurels id="maxTxt" />
    <Group id="infoGroup" width={WIDTH} layout={rows({ gap: 14, align: 'center' })}>
      <Card width={WIDTH} padding={[16, 10]}>
        <Group
          horizontalCenter={0}
          height={44}
          layout={columns({ gap: 18, align: 'middle', justify: 'center' })}
        >
          <Star name="curr" />
          <Group id="nextStarGroup" layout={columns({ gap: 18, align: 'middle' })}>
            <NextArrow size={34} />
            <Star name="next" />
          </Group>
        </Group>
      </Card>
      <RuneGallery id="itemList" itemRenderer="RunesUpstarItem" height={230} emptyKey="rune014" />
      <Button id="upstarBtn" kind="main" width={260} />
    </Group>
  </Popup>
);

/** Its stars stand where others have their mark. */
const starCard = RuneCard(
  <Group left={4} bottom={38} layout={columns({ gap: 1, align: 'middle' })}>
    <Image id="starImg" width={20} height={20} />
    <Label id="starTxt" style="count" />
  </Group>,
);

/**
 * Height of the scene with the two runes and their result; the sides and the middle share it.
 */
const BAND = 232;
/**
 * Size of the picture behind the scene, larger than the 444 by 232 that can be seen. The rest is
 * clipped.
 */
const LAND = { width: 472, height: 260 } as const;
/**
 * Edge of a side's icon. From a top of 50 it ends at 142, which leaves 6 above the name at 148.
 */
const SIDE = 92;

/**
 * One of the two runes to be joined. The number goes into the ids, such as `wheelItem_1` and
 * `nameLab1`. `quaOldTxt` has no number, so just the first side carries it and the id stays
 * unique.
 */
const Side = ({ side, ...place }: PartProps<'Group'> & { side: 1 | 2 }) => (
  <Group width={132} height={BAND} {...place}>
    <Label
      id={`wheelItemTitle_${side}`}
      textKey={side === 1 ? 'runes_first' : 'runes_second'}
      style="quiet"
      size={16}
      shadow={4}
      horizontalCenter={0}
      top={26}
    />
    <Part
      is="ImageIcon"
      id={`wheelItem_${side}`}
      width={SIDE}
      height={SIDE}
      horizontalCenter={0}
      top={50}
      touchEnabled
    />
    <Label
      id={`nameLab${side}`}
      style="text"
      size={16}
      bold
      shadow={4}
      horizontalCenter={0}
      top={148}
      width={132}
      textAlign="center"
      maxLines={2}
    />
    {side === 1 ? (
      <Label id="quaOldTxt" style="gold" size={15} shadow={4} horizontalCenter={0} top={192} />
    ) : null}
  </Group>
);

/** From a side to what comes of both. */
const Thread = ({ id, ...place }: PartProps<'Group'>) => (
  <Group id={id} width={42} height={16} {...place}>
    <Path d="M0 8 H42" lineColor={familyColor.accent} lineWidth={3} lineAlpha={0.8} />
    <Rectangle width={9} height={9} x={16} y={3.5} radius={5} color={familyColor.accent} />
  </Group>
);

/**
 * Shared by the four attribute lines. A long text shrinks to stay on one line of at most 190, so
 * the left column ends before the right one begins at 236, and the arrow of 28 fits between.
 */
const field = { style: 'text', size: 17, maxLines: 1, shrinks: true, maxWidth: 190 } as const;

/**
 * The picture sits at x = (444 - 472) / 2 = -14 and y = 232 - 260 = -28: centred, flush with the
 * lower edge and cut at the top. The middle group takes no touches, so it cannot catch taps meant
 * for the sides. `effectGroup` has its centre at 122 + 100 = 222 and -6 + 100 = 94, which is also
 * the centre of the result's icon, 38 + 56 = 94 from the top. Moving one means moving the other.
 */
const compose = (
  <Popup width={472}>
    <Group width={WIDTH} height={BAND}>
      <Group fill clipRadius={10} touchChildren={false}>
        <Image
          source="scene/ember-rune-forge.jpg"
          {...LAND}
          x={(WIDTH - LAND.width) / 2}
          y={BAND - LAND.height}
        />
        <Rectangle fill color={0x1d1114} fillAlpha={0.4} />
      </Group>
      <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} touchEnabled={false} />
      <Thread id="line1" left={130} top={88} />
      <Thread id="line2" right={130} top={88} />
      <Side side={1} left={4} />
      <Side side={2} right={4} />
      <Group horizontalCenter={0} width={176} height={BAND} touchEnabled={false} touchChildren={false}>
        <Part is="ImageIcon" id="composeViewImg" width={112} height={112} horizontalCenter={0} top={38} />
        <Label
          id="nameLab0"
          style="text"
          size={17}
          bold
          shadow={4}
          horizontalCenter={0}
          top={154}
          width={170}
          textAlign="center"
          maxLines={2}
        />
        <Label id="quaNewTxt" style="gold" size={16} shadow={4} horizontalCenter={0} top={200} />
      </Group>
      <Group id="effectGroup" x={WIDTH / 2 - 100} y={-6} width={200} height={200} touchEnabled={false} />
    </Group>
    <Label id="capTxt" style="number" size={26} />
    <Card width={WIDTH} padding={[12, 8]}>
      <Group width={420} height={72}>
        <Label id="attrBaseLab" style="gold" size={17} horizontalCenter={0} top={0} />
        <Group left={0} top={24} layout={rows({ gap: 2 })}>
          <Label id="attrTxt1" {...field} />
          <Label id="attrTxt2" {...field} />
        </Group>
        <Group id="changeImg" horizontalCenter={0} top={30}>
          <NextArrow size={28} />
        </Group>
        <Group left={236} top={24} layout={rows({ gap: 2 })}>
          <Label id="attrNewTxt1" {...field} />
          <Label id="attrNewTxt2" {...field} />
        </Group>
      </Group>
    </Card>
    <Card width={WIDTH} padding={[12, 8]}>
      <Group width={420} height={150}>
        <Label id="attrLab" style="gold" size={17} horizontalCenter={0} top={0} />
        <Label id="runeAttrTitleTxt" style="quiet" size={15} left={0} top={2} />
        <Label id="successTxt" style="quiet" size={15} right={0} top={2} />
        <RowList
          id="attrDataGroup"
          itemRenderer="RuneAttributItem"
          gap={3}
          top={26}
          scrollerId="attrScroller"
          emptyKey="runes_mixed"
        />
      </Group>
    </Card>
    <Label id="descLab" style="quiet" size={16} width={WIDTH} textAlign="center" />
    <Group width={WIDTH} height={58} layout={columns({ gap: 12, align: 'middle', justify: 'center' })}>
      <Group id="useGroup" layout={columns({ gap: 4, align: 'middle' })}>
        <Part is="ImageIcon" id="useImg" width={40} height={40} />
        <Label id="useTxt" style="number" size={22} />
      </Group>
      <Button id="cancelBtn" width={110} />
      <Button id="composeBtn" kind="main" width={200} />
      <Button id="sureBtn" kind="main" width={260} />
    </Group>
  </Popup>
);

/**
 * The text starts at 74 and shrinks beyond 280, so it ends at 354 at the latest and leaves 66 of
 * the 420 for the value on the right.
 */
const attribute = (
  <Skin width={420} height={22}>
    <Label id="statusTxt" style="text" size={16} left={0} verticalCenter={0} />
    <Label
      id="attrTxt"
      style="text"
      size={16}
      left={74}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={280}
    />
    <Label id="successTxt" style="text" size={16} right={0} verticalCenter={0} />
  </Skin>
);

/**
 * The keys must match the class names exactly. `RuneSynthesisItem` takes the common rune card as
 * it is, while `RunesUpstarItem` has its own with stars.
 */
export const skins: Record<string, SkinData> = {
  RunesIntensifyFrame: intensify,
  RunesIntensifyItem: food,
  RunesUpstarFrame: upstar,
  RunesUpstarItem: starCard,
  RuneSynthesisItem: runeCard,
  RuneComposeFrame: compose,
  RuneAttributItem: attribute,
};
