/*
 * Lays out the frame, its two tabs and the card of a copy as skins, which are handed out by class
 * name at the end. The ids are the link to the code: a view reads its parts through fields of the
 * same names, so an id and its field have to change together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, Chosen, Frame, Laurels, Lineup, RedDot, Showcase, Wheel } from '#widgets/look/index';

/**
 * Shared by the card and the row that holds it, so the tunnels' layout below moves along with the
 * height.
 */
const CARD = { width: 132, height: 96 } as const;
const SCENE = 326;

const frame = <Frame family="festival" titleKey="mouse_title" height={792} tabs />;

/**
 * Tops are added up from the card and the scene: the scene takes 112 to 438, the bar 446 to 474
 * and the spoils 482 to 560, which leaves 8 between them. The parts below hang from the bottom
 * edge instead.
 */
const tunnels = (
  <Skin>
    <Lineup itemRenderer="GoHeavenViewItem" right={0} top={0} height={CARD.height} />
    <Showcase family="festival" view="mouse" landId="landImg" top={CARD.height + 16} height={SCENE} />
    <Group left={0} right={0} top={CARD.height + SCENE + 24} height={28}>
      <ProgressBar id="stageBar" kind="family" left={4} right={70} verticalCenter={0} />
      <Label id="stageLab" style="number" size={20} right={4} verticalCenter={0} />
    </Group>
    <Group left={0} right={0} top={CARD.height + SCENE + 60} height={78}>
      <Card fill />
      <Part is="PreviewList" id="dataGroup" left={10} width={270} verticalCenter={0} />
      <Label style="quiet" textKey="mouse_power" right={14} top={10} />
      <Label id="numView" style="number" size={28} right={14} top={30} />
    </Group>
    <Group
      id="sweepGroup"
      left={0}
      right={0}
      bottom={74}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Label id="vipView" style="quiet" />
      <Label id="gotoVip" style="text" />
    </Group>
    <Button id="goBtn" kind="main" left={52} right={52} bottom={0} />
    <Laurels id="allClear" textKey="gold_mouse_11" horizontalCenter={0} bottom={10} />
  </Skin>
);

/**
 * The picture is 174 wide on a card of 132, so x is -21 to centre it, and the clipping group cuts
 * off the rest with round corners. Name, time and condition come after that group and are
 * therefore drawn above the mask, readable on a locked card too. Texts shrink at 126, which keeps
 * 3 free on either side.
 */
const tunnel = (
  <Skin width={CARD.width} height={CARD.height}>
    <Group fill clipRadius={9} touchEnabled={false} touchChildren={false}>
      <Image id="copyPic" width={174} height={CARD.height} x={-21} />
      <Rectangle left={0} right={0} bottom={0} height={44} color={0x17131a} fillAlpha={0.78} />
      <Group id="maskImg" fill>
        <Rectangle fill color={0x0a0d11} fillAlpha={0.55} />
        <Image source="goods_json.cell_lock_png" width={26} height={26} horizontalCenter={0} top={10} />
      </Group>
    </Group>
    <Label id="nameLab" style="text" size={15} bold horizontalCenter={0} bottom={24} />
    <Label
      id="timeTxt"
      style="text"
      size={13}
      horizontalCenter={0}
      bottom={6}
      maxLines={1}
      shrinks
      maxWidth={126}
    />
    <Label
      id="condTxt"
      style="count"
      size={13}
      horizontalCenter={0}
      top={2}
      maxLines={1}
      shrinks
      maxWidth={126}
    />
    <Rectangle fill radius={9} lineColor={0x8d7142} lineWidth={1.5} touchEnabled={false} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/** Wedges of cheese. */
const CHEESE = [0xf3c24a, 0xf9dc84] as const;

/**
 * The five buttons get the ids luckDrawBtn1 to luckDrawBtn5, which the view lists one by one. The
 * wheel's 10 sectors have to equal STAGES, as prizes and drawn bits are matched to them by place.
 * The wheel ends at 430 of the showcase's 532, and the countdown's two lines stand in the lower
 * left corner.
 */
const wheels = (
  <Skin>
    <Group horizontalCenter={0} top={0} layout={columns({ gap: 6 })}>
      {([1, 2, 3, 4, 5] as const).map((copy) => (
        <ToggleButton id={`luckDrawBtn${copy}`} kind="choice" width={84} />
      ))}
    </Group>
    <Showcase family="forge" view="lantern-pavilion-cheese" top={54} height={532}>
      <Wheel
        id="machine"
        size={416}
        sectors={10}
        colours={CHEESE}
        great="0,8"
        horizontalCenter={0}
        top={14}
      />
      <Label
        id="countDown"
        style="text"
        left={16}
        bottom={12}
        lineSpacing={4}
        stroke={3}
        strokeColor={0x17121f}
      />
      <Part is="SubjectView" beast="goldrat_7" tall={112} x={368} y={520} />
    </Showcase>
    <Group left={4} width={130} bottom={8} height={46}>
      <Part is="CostLine" id="costLine" left={0} verticalCenter={0} />
    </Group>
    <Button id="goBtn" kind="main" labelKey="mouse_turn" left={136} right={0} bottom={0} />
  </Skin>
);

/**
 * GoHeavenViewItem has to be the same name here, in the row's itemRenderer and in the registration
 * of the part.
 */
export const skins: Record<string, SkinData> = {
  GoldMouseFrame: frame,
  GoHeavenView: tunnels,
  GoHeavenViewItem: tunnel,
  GoldenMouseLuck: wheels,
};
