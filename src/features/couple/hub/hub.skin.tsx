/*
 * Draws the couple's frame and its marriage page. The page is stacked from the top: the scene with
 * both figures, a row of doors, then one area that the groups for couples and for singles share.
 * Positions are worked out from a few constants, so changing the height of the scene moves what
 * lies below it, too.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, Showcase } from '#widgets/look/index';

/**
 * The doors start 10 below the scene, at 360, and the lower groups at 350 + 66 + 18 = 434.
 */
const SCENE = 350;
const DOORS = 66;
/** Where the two stand, and how tall. */
const [LEFT, RIGHT, GROUND, TALL] = [148, 344, 298, 216];

/** From the views up to the frame's edge. */
const TO_EDGE = -108;

/**
 * The button's negative top lifts it out of the area of the views, so it stays in place whichever
 * tab is open.
 */
const frame = (
  <Frame family="clan" titleKey="couple_title" height={800} tabs>
    <Button id="childBtn" kind="small" labelKey="couple_children" right={44} top={TO_EDGE} />
  </Frame>
);

/**
 * Here x is the middle of the name, not its left edge: 148 gives a group from 48 to 248. A long
 * name shrinks to fit one line of 196. Touch is off because the partner's name lies over
 * partnerArea and would otherwise catch taps meant for it.
 */
const Name = ({ id, x }: { id: string; x: number }) => (
  <Group x={x - 100} width={200} top={GROUND + 8} height={32} touchEnabled={false}>
    <Label
      id={id}
      style="heading"
      size={20}
      stroke={3}
      maxLines={1}
      shrinks
      maxWidth={196}
      horizontalCenter={0}
    />
  </Group>
);

/** What somebody has of a marriage. */
const Benefit = ({ icon, textKey }: { icon: string; textKey: PartProps<'Label'>['textKey'] }) => (
  <Group layout={columns({ gap: 12, align: 'middle' })}>
    <Image source={`icons/sign/${icon}.png`} width={26} height={26} />
    <Label textKey={textKey} style="text" size={18} />
  </Group>
);

/**
 * The partner's tap area runs from x 264 to 424 and from y 82 to 338, which takes in the figure's
 * height and the name below. Its rectangle is fully transparent and gives the group a surface to
 * hit. In both lower groups the card ends 74 above the bottom, which leaves room for the main
 * button.
 */
const marriage = (
  <Skin>
    <Showcase family="festival" view="willow-pavilion-wedding" height={SCENE}>
      <Part is="SubjectView" id="_figureView1" tall={TALL} broad={188} x={LEFT} y={GROUND} />
      <Part is="SubjectView" id="_figureView2" tall={TALL} broad={188} x={RIGHT} y={GROUND} />
      <Group id="partnerArea" x={RIGHT - 80} y={GROUND - TALL} width={160} height={TALL + 40}>
        <Rectangle fill color={0} fillAlpha={0} />
      </Group>
      <Name id="nameTxt1" x={LEFT} />
      <Name id="nameTxt2" x={RIGHT} />
      <Group left={8} top={12} height={34} touchEnabled={false}>
        <Rectangle fill radius={17} color={color.card} fillAlpha={0.72} />
        <Group fill layout={columns({ gap: 8, align: 'middle', padding: { left: 14, right: 16 } })}>
          <Image source="icons/sign/hearts.png" width={20} height={20} />
          <Label id="timeTxt" style="text" size={17} bold />
        </Group>
      </Group>
      <Button id="divorceBtn" kind="small" labelKey="CP42" right={8} top={8} />
    </Showcase>
    <Group left={0} right={0} top={SCENE + 10} height={DOORS}>
      <Group horizontalCenter={0} layout={columns({ gap: 22 })}>
        <Button id="caseBtn" kind="entry" />
        <Button id="cpsuitBtn" kind="entry" />
        <Button id="marryBtn" kind="entry" />
        <Button id="chatBtn" kind="entry" />
        <Button id="rankBtn" kind="entry" />
        <Button id="seekCpBtn" kind="entry" />
      </Group>
    </Group>
    <Group id="repairGroup" left={0} right={0} top={SCENE + DOORS + 18} bottom={0}>
      <Card left={0} right={0} top={0} bottom={74} padding={[14, 12]}>
        <Label textKey="couple_repair" style="heading" size={20} />
        <Part is="PowerView" id="fightView" right={0} top={-4} height={34} />
        <Part is="NowNext" id="nowNext" left={-6} right={-6} top={38} />
        <Part is="ImageIcon" id="culIcon" width={32} height={32} left={0} bottom={-4} />
        <ProgressBar id="culPro" left={40} right={0} bottom={0} />
      </Card>
      <Part is="RaiseButton" id="breachBtn" kind="main" labelKey="CP28" left={52} right={52} bottom={4} />
    </Group>
    <Group id="singleGroup" left={0} right={0} top={SCENE + DOORS + 18} bottom={0}>
      <Card left={0} right={0} top={0} bottom={74} padding={[20, 14]} layout={rows({ gap: 12 })}>
        <Label textKey="couple_alone" style="heading" size={22} />
        <Benefit icon="sunrise" textKey="couple_promise_days" />
        <Benefit icon="linked-rings" textKey="couple_promise_ring" />
        <Benefit icon="crossed-swords" textKey="couple_promise_fights" />
      </Card>
      <Button id="gotoWallBtn" kind="main" labelKey="Cp115" left={52} right={52} bottom={4} />
    </Group>
  </Skin>
);

/**
 * The keys are the class names of the two views.
 */
export const skins: Record<string, SkinData> = { CpFrame: frame, CpMarriageFrame: marriage };
