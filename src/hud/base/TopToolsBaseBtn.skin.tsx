/*
 * Describes how plaque buttons look: a small one, a large one with a plate for texts, and one with
 * other part names. In the first two, the ids are the fields that TopToolsBaseBtn and EntryBtn
 * declare, so both need a nameTxt and a timeTxt, which preData writes to without a check.
 * showPlaque sets the skin state to "timed" while a countdown runs and to "entry" otherwise, and
 * the values under that state then replace the usual ones.
 */
import { Group, Image, Label, Part, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { RedDot } from '#widgets/look/index';

/** Around a plaque its picture has room for the shadow. */
const MARGIN = 8;
const WIDTH = 58;
/**
 * With the offset of 1 in a skin 62 high, the plaque ends at 60.
 */
const HEIGHT = 59;
/**
 * From y 3 the sign reaches down to 36, over the time at 27. The timed form therefore shrinks it
 * to 25 at y 1.5, which ends at 26.5.
 */
const SIGN = 33;
/**
 * The plate starts 12 above the plaque's lower edge, at 63, and is drawn first, so the plaque
 * covers that strip. Its texts start 14 further down, at 77, just clear of the edge at 75.
 */
const LARGE = { width: 74, height: 75, sign: 48 };
/** Names on the gold band of a group, and on ivory. */
const DARK = 0x3a2509;
const GOLD = 0xf4d589;
const IVORY = { color: 0xfdf3d9, colorTo: 0xe9d3a2 };
const TIME = 0x1d7a4c;

/**
 * Gives place and size together, so that the picture stays centred on its plaque: 58 by 59 becomes
 * 74 by 75 at -8, -8. A state that changes the plaque's size has to spread this again, as
 * largeEntry does.
 */
const room = ({ width, height }: { width: number; height: number }) => ({
  x: -MARGIN,
  y: -MARGIN,
  width: width + 2 * MARGIN,
  height: height + 2 * MARGIN,
});

/** Ground and sign are pictures that code chooses. */
const entry = (
  <Skin width={62} height={62}>
    <Group id="contentGroup" x={2} y={1} width={WIDTH} height={HEIGHT} states={{ group: { y: 4 } }}>
      <Part is="ImageIcon" id="groundView" {...room({ width: WIDTH, height: HEIGHT })} />
      <Part
        is="ImageIcon"
        id="iconView"
        urgent
        width={SIGN}
        height={SIGN}
        horizontalCenter={0}
        y={3}
        states={{ timed: { width: 25, height: 25, y: 1.5 } }}
      />
      <Part
        is="TimeLabel"
        id="timeTxt"
        style="text"
        bold
        size={15}
        textColor={GOLD}
        horizontalCenter={0}
        top={27}
      />
    </Group>
    <Label
      id="labelTxt"
      style="text"
      bold
      size={16}
      horizontalCenter={0}
      verticalCenter={18.5}
      states={{ group: { textColor: DARK, verticalCenter: 21.5 }, timed: { verticalCenter: 20 } }}
    />
    <Label id="nameTxt" visible={false} />
    <RedDot id="redPointImg" width={16} height={16} right={-4} top={-4} states={{ group: { top: -1 } }} />
  </Skin>
);

/** Larger, and with a plate of ivory under it for a word and the time that is left. As an `entry` it is as small as others. */
export const largeEntry: SkinData = (
  <Skin width={82}>
    <Group
      id="plateGroup"
      x={5}
      y={LARGE.height - 12}
      width={LARGE.width - 2}
      states={{ entry: { x: 13, y: HEIGHT - 12, width: WIDTH - 2 } }}
    >
      <Rectangle fill radius={6} {...IVORY} lineColor={0x8a6a33} />
      <Group left={0} right={0} layout={rows({ align: 'center', padding: { top: 14, bottom: 3 } })}>
        <Label id="nameTxt" style="text" bold size={16} textColor={DARK} />
        <Part is="TimeLabel" id="timeTxt" style="text" bold size={16} textColor={TIME} />
      </Group>
    </Group>
    <Group
      id="contentGroup"
      x={4}
      width={LARGE.width}
      height={LARGE.height}
      states={{ entry: { x: 12, width: WIDTH, height: HEIGHT } }}
    >
      <Part
        is="ImageIcon"
        id="groundView"
        {...room(LARGE)}
        states={{ entry: room({ width: WIDTH, height: HEIGHT }) }}
      />
      <Part
        is="ImageIcon"
        id="iconView"
        urgent
        width={LARGE.sign}
        height={LARGE.sign}
        horizontalCenter={0}
        y={3}
        states={{ entry: { width: SIGN, height: SIGN } }}
      />
      <Label
        id="labelTxt"
        style="text"
        bold
        size={17}
        horizontalCenter={0}
        verticalCenter={26}
        states={{ entry: { size: 16, verticalCenter: 18.5 } }}
      />
    </Group>
    <RedDot
      id="redPointImg"
      width={16}
      height={16}
      right={-2}
      top={-6}
      states={{ entry: { right: 6, top: -4 } }}
    />
  </Skin>
);

/** The same plaque for a button that belongs to a view of its own. */
export const plaqueButton: SkinData = (
  <Skin width={62} height={62}>
    <Image
      id="groundImg"
      x={2 - MARGIN}
      y={1 - MARGIN}
      width={WIDTH + 2 * MARGIN}
      height={HEIGHT + 2 * MARGIN}
    />
    <Image id="artImg" width={SIGN} height={SIGN} horizontalCenter={0} y={4} />
    <Label id="labelDisplay" style="text" bold size={16} horizontalCenter={0} verticalCenter={18.5} />
    <Image id="iconDisplay" width={16} height={16} right={-4} top={-4} />
  </Skin>
);

/**
 * This skin has no values for "entry", so that state shows the usual ones.
 */
export default entry;
