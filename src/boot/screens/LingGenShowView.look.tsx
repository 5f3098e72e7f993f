/*
 * Builds the skin for the spirit root test, with its stages laid over one another in a design of
 * 496 by 880. The introduction lines start with alpha 0, the parts of the wheel and of the result
 * are hidden, and the result picture and its name also have scale 0; the view that takes the skin
 * reveals them in turn by their ids. The texts of the result come from BEST when the skin is
 * built, so the turn of the pointer does not choose them.
 */
import { Group, Image, Label, Rectangle, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingConst } from '../LoadingConst.ts';
import { loadingText } from '../loadingText.ts';
import { color } from '../look/index.ts';
import { BEST, gradeComment, gradeName } from './spiritRoots.ts';

/** Where the parts stand on phones, and elsewhere. The pointer turns about its own point. */
const PHONE = { first: 190, second: 250, text: 555, prompt: 440, pointer: 101 };
/**
 * The third line of the introduction stands at 300 in both, so the gaps are 60 and 50 on phones
 * and 70 and 80 here. The wheel's picture ends at 360 + 456 / 2 = 588: the text at 610 is clear of
 * it, while at 555 it lies over its lower part.
 */
const WIDE = { first: 150, second: 220, text: 610, prompt: 520, pointer: 121 };
/**
 * Half the width of 496. A part placed by x needs its anchor in its own middle to be centred
 * there; toptips and lotteryText2 get theirs from the view, which measures them.
 */
const MIDDLE = 248;
/** The wheel's picture is higher than its disc, whose middle lies above that of the picture. */
const WHEEL = { width: 420, height: 456, y: 360, hub: 342 };
/** The pointer's picture is this much higher than wide. */
const POINTER_SHAPE = 1.4;

/**
 * Spread after the other properties, so its stroke would win over one set before it.
 */
const outline = { stroke: 1, strokeColor: 0x0a1118 } as const;

export function spiritShowLook(): SkinData {
  const phone = LoadingConst.IS_MOBILE;
  const at = phone ? PHONE : WIDE;
  // anchorX is half the pointer's width of 101 or 121, and anchorY lies about three quarters down
  // its height, 105.5 of 141.4 on phones. If the width changes, both must change with it, or the
  // pointer swings off the hub.
  const pivot = phone ? { anchorX: 50.5, anchorY: 105.5 } : { anchorX: 60.5, anchorY: 127.5 };
  return (
    <Skin width={496} height={880}>
      <Label
        id="title"
        style="title"
        size={36}
        text={loadingText('测灵根')}
        horizontalCenter={0}
        y={56}
        {...outline}
      />
      <Label
        id="contex1"
        style="heading"
        text={loadingText('万物有灵，人各有根。')}
        horizontalCenter={0}
        y={at.first}
        alpha={0}
      />
      <Label
        id="contex2"
        style="heading"
        text={loadingText('灵根定仙途之始，')}
        horizontalCenter={0}
        y={at.second}
        alpha={0}
      />
      <Label
        id="contex3"
        style="heading"
        text={loadingText('今日，请阁下一试。')}
        horizontalCenter={0}
        y={300}
        alpha={0}
      />
      <Image
        id="lotteryImg"
        source="linggen_json.spirit_wheel_png"
        width={WHEEL.width}
        height={WHEEL.height}
        x={MIDDLE}
        y={WHEEL.y}
        anchorX={WHEEL.width / 2}
        anchorY={WHEEL.height / 2}
        visible={false}
      />
      <Image
        id="lotteryRoadBtn"
        source="linggen_json.spirit_pointer_png"
        width={at.pointer}
        height={at.pointer * POINTER_SHAPE}
        x={MIDDLE}
        y={WHEEL.hub}
        {...pivot}
        visible={false}
      />
      <Image
        id="lotteryRoadIcon"
        source="linggen_json.spirit_cap_png"
        width={56}
        height={56}
        x={MIDDLE}
        y={WHEEL.hub}
        anchorX={28}
        anchorY={28}
        touchEnabled={false}
        visible={false}
      />
      <Label
        id="toptips"
        style="text"
        text={loadingText('轻触指针')}
        x={MIDDLE}
        y={120}
        visible={false}
        {...outline}
      />
      <Label
        id="lotteryText"
        style="heading"
        text={loadingText('心静则灵自现')}
        horizontalCenter={0}
        y={at.text}
        visible={false}
        {...outline}
      />
      <Group id="clickImg" horizontalCenter={0} y={at.prompt} visible={false}>
        <Label style="text" text={loadingText('轻触继续')} {...outline} />
      </Group>
      <Image
        id="contex"
        source="linggen_json.spirit_result_png"
        width={300}
        height={300}
        x={MIDDLE}
        y={300}
        anchorX={150}
        anchorY={150}
        scaleX={0}
        scaleY={0}
        visible={false}
      />
      <Label
        id="lotteryText2"
        style="title"
        size={40}
        text={gradeName(BEST)}
        x={MIDDLE}
        y={240}
        scaleX={0}
        scaleY={0}
        visible={false}
        {...outline}
      />
      <Scroller id="recordScroller" horizontalCenter={0} y={620} width={400} height={60} touchEnabled={false}>
        <Group id="recordGroup">
          <Label
            id="commentLab"
            style="heading"
            text={gradeComment(BEST)}
            left={0}
            right={0}
            textAlign="center"
            visible={false}
            {...outline}
          />
        </Group>
      </Scroller>
      <Rectangle
        id="darkbg"
        left={-2}
        right={-2}
        bottom={20}
        height={140}
        radius={10}
        color={color.panel[1]}
        fillAlpha={0.7}
        visible={!phone}
      />
    </Skin>
  );
}
