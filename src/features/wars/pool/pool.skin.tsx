import {
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, familyColor, MainAction, Popup, RedDot } from '#widgets/look/index';

const SCENE = 430;
const TOP = -(SCENE + 16);

/** Where the peaches hang, over the water. */
const PLACES = [
  [10, 44],
  [166, 26],
  [322, 52],
  [78, 206],
  [252, 214],
] as const;
const peaches: PartData[] = PLACES.map(([left, top], index) => (
  <Part is="PeachView" id={`peachView${index + 1}`} left={left} top={TOP + top} />
));

const frame = (
  <Frame
    family="festival"
    titleKey="league_pool"
    height={730}
    scene={{ view: 'dawn-willow-lantern-pool', height: SCENE }}
  >
    {peaches}
    <Group left={0} right={0} top={0} bottom={76}>
      <Card fill />
      <Group left={16} right={16} verticalCenter={0} layout={rows({ gap: 8, align: 'center' })}>
        <Label id="noticeLab" style="heading" size={21} width={404} textAlign="center" maxLines={2} />
        <Label id="okLab" style="text" textColor={color.good} />
        <Label id="timeLab" style="gold" />
        <Label id="descLab" style="quiet" width={404} textAlign="center" maxLines={2} />
      </Group>
    </Group>
    <MainAction id="waterBtn" />
  </Frame>
);

const peach = (
  <Skin width={118} height={150}>
    <Image id="peachImg" width={104} height={104} horizontalCenter={0} bottom={42} />
    <Group id="boardImg" right={0} top={76} touchEnabled={false}>
      <Rectangle
        width={70}
        height={26}
        radius={13}
        color={familyColor.accentShade}
        lineColor={familyColor.accent}
      />
    </Group>
    <Label id="descLab" style="count" size={15} width={70} textAlign="center" right={0} top={80} />
    <Group left={2} right={2} bottom={8} height={28} touchEnabled={false}>
      <Rectangle fill radius={14} color={color.card} fillAlpha={0.8} lineColor={color.cardLine} />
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
    <RedDot id="redpointImg" right={12} top={6} />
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

export const skins: Record<string, SkinData> = {
  YaoChiFrame: frame,
  PeachView: peach,
  YaoChiPopFrame: popup,
};
