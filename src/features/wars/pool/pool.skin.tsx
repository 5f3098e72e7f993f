/*
 * Lays out the pool's screen, a single peach and the watering popup as plain skin data. The scene
 * lies above the origin of the frame's content, so whatever hangs in it is placed from TOP with a
 * negative top. PLACES feeds both the peaches and their twigs, which keeps the two together when a
 * peach is moved.
 */
import {
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, CardGround, color, Frame, familyColor, MainAction, Popup, RedDot } from '#widgets/look/index';

const SCENE = 430;
/**
 * -446: a peach 44 down in the scene gets top -402 in the frame.
 */
const TOP = -(SCENE + 16);

/** Where the peaches hang, over the water. */
const PLACES = [
  [10, 44],
  [166, 26],
  [322, 52],
  [78, 206],
  [252, 214],
] as const;
/**
 * Ids count from 1, peachView1 to peachView5, as the picking of peaches does.
 */
const peaches: PartData[] = PLACES.map(([left, top], index) => (
  <Part is="PeachView" id={`peachView${index + 1}`} left={left} top={TOP + top} />
));

/** The branch that they hang from, and the water below. In the places of the scene. */
const BRANCH = 'M-6 70 C90 28 180 42 250 34 S420 42 480 12';
/**
 * Two half arcs, as one arc can't return to its own start. They span x 36 to 436 around 236, the
 * middle of the tree's 472.
 */
const WATER = 'M36 392 A200 30 0 1 0 436 392 A200 30 0 1 0 36 392 Z';
/**
 * A twig ends behind the middle of its peach: the tree starts 14 further left, so left + 73 here
 * is left + 59 there, half of the peach's 118. For [10, 44] it runs from 77,36 by 91,65 to 83,94.
 */
const TWIGS = PLACES.map(
  ([left, top]) => `M${left + 67} 36 Q${left + 81} ${(top + 86) / 2} ${left + 73} ${top + 50}`,
).join(' ');
/**
 * Later paths cover earlier ones: the branch hides the upper ends of the twigs, and its thin light
 * stroke leaves a dark edge of 4 on either side.
 */
const tree = (
  <Group left={-14} top={TOP} width={472} height={SCENE} touchEnabled={false} touchChildren={false}>
    <Path d={WATER} color={0x8fd3e0} fillAlpha={0.62} lineColor={0xe9fbff} lineWidth={2} />
    <Path d={TWIGS} lineColor={0x6f7d3a} lineWidth={3} />
    <Path d={BRANCH} lineColor={0x5e3b28} lineWidth={13} />
    <Path d={BRANCH} lineColor={0x8a5a3c} lineWidth={5} />
  </Group>
);

const frame = (
  <Frame
    family="festival"
    titleKey="league_pool"
    height={690}
    scene={{ view: 'dawn-willow-lantern-pool', height: SCENE }}
  >
    {tree}
    {peaches}
    <Label id="timeLab" style="count" size={20} bold horizontalCenter={0} top={TOP + 380} />
    <Group left={0} right={0} top={0} bottom={76}>
      <Card fill />
      <Group left={16} right={16} verticalCenter={0} layout={rows({ gap: 8, align: 'center' })}>
        <Label id="noticeLab" style="heading" size={21} width={404} textAlign="center" maxLines={2} />
        <Label id="okLab" style="text" textColor={color.good} />
        <Label id="descLab" style="quiet" width={404} textAlign="center" maxLines={2} />
      </Group>
    </Group>
    <MainAction id="waterBtn" />
  </Frame>
);

/**
 * boardImg and timeGroup share one strip at the bottom, so timeGroup covers the other if both are
 * visible.
 */
const peach = (
  <Skin width={118} height={150}>
    <Group horizontalCenter={0} bottom={42}>
      <Image id="peachImg" width={104} height={104} />
      <RedDot id="redpointImg" right={2} top={2} />
    </Group>
    <Group id="boardImg" left={20} right={20} bottom={8} height={28} touchEnabled={false}>
      <Rectangle fill radius={14} color={familyColor.accentShade} lineColor={familyColor.accent} />
      <Label id="descLab" style="count" size={16} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group id="timeGroup" left={2} right={2} bottom={8} height={28} touchEnabled={false}>
      <CardGround radius={14} fillAlpha={0.8} />
      <Label
        id="timeLab"
        style="text"
        size={16}
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={106}
      />
    </Group>
    <Image
      id="maskImg"
      source="icons/sign/check-mark.png"
      width={44}
      height={44}
      horizontalCenter={0}
      top={32}
    />
  </Skin>
);

const popup = (
  <Popup width={400}>
    <Image source="relic/pouring-chalice.png" width={110} height={110} />
    <Label id="descLab" style="text" width={350} textAlign="center" />
    <Label id="costLab" style="gold" />
    <Label id="descLab2" style="quiet" width={350} textAlign="center" />
    <Part is="Button" id="playBtn" kind="primary" minWidth={170} />
  </Popup>
);

/**
 * PeachView must equal the name under which the part is registered.
 */
export const skins: Record<string, SkinData> = {
  YaoChiFrame: frame,
  PeachView: peach,
  YaoChiPopFrame: popup,
};
