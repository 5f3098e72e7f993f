/*
 * Lays out the moon, its ranking and the gate. Both lotteries use a `PrizeRing` whose last place
 * is the middle, where the great prize lies. The ids of the parts are the field names that the
 * view classes declare, so a part can't be renamed here alone.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  Group,
  Label,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, Frame, Popup } from '#widgets/look/index';
import { onEight, onEllipse } from '#widgets/prizes/places';

// The moon: fourteen prizes around it, the great one on it

const BAND = 470;
/**
 * The ring and the group around it share this size, from which the places are worked out too.
 */
const SKY = { width: 444, height: 400 };
/**
 * The diameter of the disc; half of it as radius makes the square a circle.
 */
const MOON = 228;
/**
 * Fourteen places on an ellipse, followed by the centre at 222,200. That makes the centre number
 * 14 when counting from 0, the number given as `large` and `great` below.
 */
const around = `${onEllipse(14, SKY.width, SKY.height, 34)},${SKY.width / 2},${SKY.height / 2}`;

/**
 * The order of the places has to match the order of the bags: fourteen around, the great prize
 * last. With another number of prizes, `around`, `walk`, `large` and `great` change together.
 */
const moon = (
  <Frame
    family="companions"
    titleKey="fairy_moon"
    scene={{ view: 'aurora-lotus-willow-fairy', height: BAND }}
    height={664}
  >
    <Group {...SKY} top={-BAND + 14}>
      <Rectangle
        horizontalCenter={0}
        verticalCenter={0}
        width={MOON + 40}
        height={MOON + 40}
        radius={MOON}
        color={0xfff3cf}
        fillAlpha={0.16}
      />
      <Rectangle
        horizontalCenter={0}
        verticalCenter={0}
        width={MOON}
        height={MOON}
        radius={MOON / 2}
        color={0xfff6da}
        colorTo={0xe8cf8f}
        gradient="out"
        lineColor={0xf6e3b0}
        lineWidth={3}
      />
      <Rectangle x={150} y={140} width={34} height={34} radius={17} color={0xd9bd7c} fillAlpha={0.5} />
      <Rectangle x={262} y={236} width={46} height={46} radius={23} color={0xd9bd7c} fillAlpha={0.45} />
      <Rectangle x={176} y={262} width={22} height={22} radius={11} color={0xd9bd7c} fillAlpha={0.5} />
      <Part
        is="PrizeRing"
        id="machine"
        {...SKY}
        places={around}
        walk={14}
        large="14"
        great="14"
        loops={1}
        counterLoops={1}
        pace={0}
        runner="moonmoth_6"
        runnerTall={56}
      />
      <Label
        id="lastLab"
        style="text"
        size={16}
        bold
        textColor={0x4a3a16}
        horizontalCenter={0}
        top={SKY.height / 2 + 50}
      />
    </Group>
    <Group left={0} right={0} top={4} height={54}>
      <CardGround />
      <Label id="moonLab" style="quiet" left={14} top={6} width={290} maxLines={1} shrinks />
      <ProgressBar id="moonBar" kind="family" left={14} bottom={9} width={220} />
      <Label id="currCountLab" style="text" size={15} left={242} bottom={5} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" right={8} width={112} verticalCenter={0} />
    </Group>
    <DrawButtons />
  </Frame>
);

/**
 * The board gets its rows from `PracticeFairyRankFrame`, which reaches it by the id `board`.
 */
const ranks = (
  <Popup titleKey="fairy_moon_ranks" width={472}>
    <Part is="RankBoard" id="board" width={444} height={560} />
  </Popup>
);

// The gate: a light runs through two worlds, which meet in the middle

const GATE = { width: 444, height: 330 };
/**
 * Twelve places along a figure of eight and then the centre at 222,165, so the great prize is
 * number 12, as `GREAT` in the view expects.
 */
const both = `${onEight(12, GATE.width, GATE.height, 34)},${GATE.width / 2},${GATE.height / 2}`;
/**
 * Draws one half of the eight as a closed curve that starts and ends in the middle. `way` mirrors
 * it: 1 goes to the right, -1 to the left.
 */
const loop = (way: 1 | -1) => {
  // Turns a share of the width into an x measured from the middle. A share of 0.46 lies at about
  // 426 on the right and 18 on the left.
  const x = (share: number) => GATE.width / 2 + way * share * GATE.width;
  // The heights are fixed numbers, with 165 as half of `GATE.height`; a new height needs new ones
  // here.
  return `M${x(0)} 165 C${x(0.18)} 20 ${x(0.44)} 0 ${x(0.46)} 165 C${x(0.44)} 330 ${x(0.18)} 310 ${x(0)} 165 Z`;
};

/**
 * The two subjects stand 118 to either side of the middle, one in each loop. `greatGroup` is a
 * separate part so that the view can hide the golden circle when no great prize is in the list,
 * and it takes no touches.
 */
const gate = (
  <Skin>
    <Group {...GATE} top={4}>
      <Path d={loop(-1)} color={0x3d2a63} lineColor={0xc9b2f5} lineWidth={5} />
      <Path d={loop(1)} color={0x6b3426} lineColor={0xf9c27e} lineWidth={5} />
      <Part is="SubjectView" relic="moon" tall={92} x={104} y={212} />
      <Part is="SubjectView" relic="sundial" tall={92} x={340} y={212} />
      <Group id="greatGroup" fill touchEnabled={false} touchChildren={false}>
        <Rectangle
          horizontalCenter={0}
          verticalCenter={0}
          width={112}
          height={112}
          radius={56}
          color={0x1e1822}
          lineColor={0xf6d583}
          lineWidth={4}
        />
      </Group>
      <Part
        is="PrizeRing"
        id="machine"
        {...GATE}
        places={both}
        cell={56}
        walk={12}
        large="12"
        great="12"
        loops={1}
        counterLoops={1}
        pace={0}
      />
    </Group>
    <Label id="lastLab" style="gold" horizontalCenter={0} top={338} />
    <DrawButtons />
  </Skin>
);

/**
 * Each skin is filed under the name of the class that wears it.
 */
export const skins: Record<string, SkinData> = {
  ParalLellotteryView: gate,
  PracticeFairyLotteryView: moon,
  PracticeFairyRankFrame: ranks,
};
