import { columns, Group, Image, Label, Path, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { type FamilyName, families, familyColor } from './families.ts';
import { RoundPlate } from './frames.tsx';
import { FamilyPlate } from './plates.tsx';
import { textLooks } from './textLooks.ts';
import { color, mix, plates } from './tokens.ts';

declare module '#engine/ui/Button' {
  interface ButtonKinds {
    primary: true;
    gold: true;
    /** Lower, for rows. */
    small: true;
    /** A number that is added or taken away. */
    step: true;
    smallPrimary: true;
    /** On the map, which shines through it. */
    pill: true;
    tab: true;
    /** The one thing to do on a screen. */
    main: true;
    close: true;
    round: true;
    /** A place to go to, in the bars: a picture `artImg` in a disc, and its name under it. */
    entry: true;
    /** Only an area to tap, under art of the screen's own. */
    bare: true;
  }
}

/** A tab of a frame has the form of its family: `realmTab`. */
type FamilyTabs = Record<`${FamilyName}Tab`, true>;
declare module '#engine/ui/Button' {
  interface ButtonKinds extends FamilyTabs {}
}

declare module '#engine/ui/ProgressBar' {
  interface BarKinds {
    life: true;
    gold: true;
    thin: true;
    /** In the accent of its frame. */
    family: true;
  }
}

interface PlateOptions {
  plate: keyof typeof plates;
  height?: number;
  /** How far the area that takes the touch reaches beyond it, above and below. */
  reach?: number;
  minWidth?: number;
  size?: number;
  style?: 'button' | 'digits';
}

/**
 * Jade and gold are for what can be done now. A button in this state still takes the tap, and says what lacks: an outline,
 * which tells it from the slate of those that always work.
 */
const LATER = { color: 0x161f28, colorTo: 0x161f28, fillAlpha: 0.45, lineColor: plates.slate.line };
/** The way to what lacks, which is the next thing to do: as those that always work. */
const DOOR = { color: plates.slate.from, colorTo: plates.slate.to, lineColor: plates.slate.line };
const LOCKED = {
  color: plates.slate.from,
  colorTo: plates.slate.to,
  lineColor: plates.slate.line,
  fillAlpha: 0.5,
  lineAlpha: 0.35,
};

/** A button that grows with its text. */
function Plate({
  plate,
  height = 42,
  reach = 0,
  minWidth = 118,
  size = 20,
  style = 'button',
}: PlateOptions): SkinData {
  const { from, to, line, text } = plates[plate];
  return (
    <Skin minWidth={minWidth} height={height + 2 * reach}>
      {reach > 0 && <Rectangle fill color={0} fillAlpha={0} />}
      <Rectangle
        left={0}
        right={0}
        top={reach}
        bottom={reach}
        radius={8}
        color={from}
        colorTo={to}
        lineColor={line}
        lineWidth={1.5}
        states={{
          down: { color: to, colorTo: mix(to, 0, 0.25) },
          door: DOOR,
          later: LATER,
          disabled: LOCKED,
        }}
      />
      <Group layout={columns({ padding: { left: 18, right: 18 } })} horizontalCenter={0} verticalCenter={0}>
        <Label
          id="labelDisplay"
          style={style}
          size={size}
          maxLines={1}
          shrinks
          textColor={text}
          states={{ later: { textColor: color.quiet }, disabled: { textColor: color.quiet } }}
        />
      </Group>
    </Skin>
  );
}

const tab = (
  <Skin minWidth={84} height={40}>
    <Rectangle
      fill
      round="top"
      radius={8}
      color={0x1a242d}
      lineColor={0x4a5763}
      states={{ selected: { color: color.chosen, lineColor: color.panelLine } }}
    />
    <Group layout={columns({ padding: { left: 16, right: 16 } })} horizontalCenter={0} verticalCenter={0}>
      <Label
        id="labelDisplay"
        style="button"
        size={19}
        textColor={color.quiet}
        states={{ selected: { textColor: color.title } }}
      />
    </Group>
  </Skin>
);

/** A tab of a frame: the chosen one is filled with the accent. */
function FamilyTab({ family }: { family: FamilyName }): SkinData {
  return (
    <Skin minWidth={92} height={44}>
      <FamilyPlate
        family={family}
        color={familyColor.accentInk}
        lineColor={0x5a6068}
        states={{
          selected: {
            color: familyColor.accentFrom,
            colorTo: familyColor.accentTo,
            lineColor: 0xfff6e2,
          },
        }}
      />
      <Group layout={columns({ padding: { left: 14, right: 14 } })} horizontalCenter={0} verticalCenter={0}>
        <Label
          id="labelDisplay"
          style="button"
          size={21}
          textColor={0xb9c2ca}
          states={{ selected: { textColor: familyColor.accentInk } }}
        />
      </Group>
    </Skin>
  );
}

/** A tab on the scene itself: a sign in a disc, its name below. */
const discTab = (
  <Skin minWidth={62} height={76}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={52}
      height={52}
      horizontalCenter={0}
      radius={26}
      color={familyColor.accentInk}
      lineColor={color.edge}
      lineWidth={2}
      states={{
        selected: { color: familyColor.accentFrom, colorTo: familyColor.accentTo, lineColor: 0xffffff },
      }}
    />
    <Image
      id="artImg"
      width={30}
      height={30}
      top={11}
      horizontalCenter={0}
      tint={familyColor.accent}
      states={{ selected: { tint: familyColor.accentInk } }}
    />
    <Group horizontalCenter={0} top={50} height={24}>
      <Rectangle fill radius={12} color={familyColor.accentInk} fillAlpha={0.86} />
      <Group layout={columns({ align: 'middle', padding: { left: 8, right: 8 } })} verticalCenter={0}>
        <Label id="labelDisplay" style="text" bold />
      </Group>
    </Group>
    <Image id="iconDisplay" width={16} height={16} horizontalCenter={20} top={-3} />
  </Skin>
);

/** Higher than the others, with an edge below that it is pressed down on. */
const main = (
  <Skin minWidth={230} height={58}>
    <Rectangle
      left={0}
      right={0}
      top={6}
      bottom={-3}
      radius={10}
      color={0x0d3a33}
      states={{
        door: { color: mix(plates.slate.to, 0, 0.45) },
        later: { fillAlpha: 0 },
        disabled: { fillAlpha: 0 },
      }}
    />
    <Rectangle
      fill
      radius={10}
      color={0x3fbb9b}
      colorTo={0x1d6b5b}
      lineColor={plates.jade.line}
      lineWidth={2}
      states={{
        down: { color: 0x2b8f78 },
        door: DOOR,
        later: LATER,
        disabled: { color: 0x2f3c47, colorTo: 0x212c35, lineColor: 0x4a5763 },
      }}
    />
    <Label
      id="labelDisplay"
      style="button"
      size={25}
      shadow={2}
      left={12}
      right={12}
      verticalCenter={0}
      textAlign="center"
      maxLines={1}
      shrinks
      states={{ later: { textColor: color.quiet }, disabled: { textColor: color.quiet } }}
    />
  </Skin>
);

/** A disc smaller than the area that takes the touch. */
function Disc({ size, children }: { size: number; children?: SkinData }): SkinData {
  const inset = (size - 34) / 2;
  return (
    <Skin width={size} height={size}>
      <Rectangle fill color={0} fillAlpha={0} />
      <Rectangle
        left={inset}
        right={inset}
        top={inset}
        bottom={inset}
        radius={size}
        color={0x2a3743}
        lineColor={color.panelLine}
        lineWidth={1.5}
        states={{ down: { color: 0x1a242d } }}
      />
      {children}
    </Skin>
  );
}

const checkBox = (
  <Skin height={40}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={24}
      height={24}
      verticalCenter={0}
      radius={6}
      color={0x0d141a}
      lineColor={0x4a5763}
      lineWidth={1.5}
      states={{ selected: { lineColor: color.good } }}
    />
    <Rectangle
      left={6}
      width={12}
      height={12}
      verticalCenter={0}
      radius={3}
      color={plates.jade.line}
      colorTo={plates.jade.from}
      visible={false}
      states={{ selected: { visible: true } }}
    />
    <Label id="labelDisplay" style="text" left={34} verticalCenter={0} />
  </Skin>
);

/** Names of neighbours never touch. */
const ENTRY_TEXT = 58;

const entry = (
  <Skin width={58} height={62}>
    <RoundPlate size={44} states={{ down: { color: 0x141c24 } }} />
    <Image id="artImg" width={28} height={28} top={8} horizontalCenter={0} />
    <Label
      id="labelDisplay"
      style="count"
      stroke={3}
      maxLines={1}
      shrinks
      maxWidth={ENTRY_TEXT}
      horizontalCenter={0}
      top={45}
    />
    <Image id="iconDisplay" width={16} height={16} horizontalCenter={18} top={-3} />
  </Skin>
);

/** How high the track is below figures. */
const TRACK = 8;

/** A track with its filling. When there is room for figures, they stand at the right above it, where they can be read. */
function Bar({ from, to, height }: { from: number; to: number; height: number }): SkinData {
  const hasFigures = height >= 18;
  return (
    <Skin minWidth={80} height={height}>
      <Group left={0} right={0} {...(hasFigures ? { height: TRACK } : { top: 0 })} bottom={0}>
        <Rectangle fill radius={height / 2} color={0x0d141a} lineColor={0x4a5763} />
        <Group left={1.5} right={1.5} top={1.5} bottom={1.5}>
          <Rectangle id="thumb" left={0} top={0} bottom={0} radius={height / 2} color={from} colorTo={to} />
        </Group>
      </Group>
      {hasFigures && <Label id="labelDisplay" style="text" size={16} right={2} bottom={TRACK} />}
    </Skin>
  );
}

const picture = (
  <Skin>
    <Image id="seleletDisplay" />
    <Label id="labelDisplay" style="button" horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

const jadeBar = { from: 0x63d2b4, to: 0x2b8f78 };
const plain = <Plate plate="slate" />;
const primary = <Plate plate="jade" />;

export const controls: Record<string, SkinData> = {
  'Button.plain': plain,
  'Button.primary': primary,
  'Button.main': main,
  'Button.gold': <Plate plate="gold" />,
  'Button.small': <Plate plate="slate" height={36} reach={2} minWidth={78} size={18} />,
  'Button.step': <Plate plate="slate" height={36} reach={2} minWidth={42} size={18} style="digits" />,
  'Button.smallPrimary': <Plate plate="jade" height={36} reach={2} minWidth={78} size={18} />,
  'Button.pill': (
    <Skin minWidth={84} height={40}>
      <Rectangle fill color={0} fillAlpha={0} />
      <Rectangle
        left={0}
        right={0}
        top={5}
        bottom={5}
        radius={15}
        color={color.card}
        fillAlpha={0.72}
        lineColor={color.panelLine}
        states={{ down: { fillAlpha: 0.9 } }}
      />
      <Group layout={columns({ padding: { left: 14, right: 14 } })} horizontalCenter={0} verticalCenter={0}>
        <Label id="labelDisplay" style="text" size={17} />
      </Group>
    </Skin>
  ),
  'Button.bare': (
    <Skin>
      <Rectangle fill color={0} fillAlpha={0} />
    </Skin>
  ),
  'Button.round': (
    <Disc size={44}>
      <Label id="labelDisplay" style="button" horizontalCenter={0} verticalCenter={0} />
    </Disc>
  ),
  'Button.entry': entry,
  'Button.close': (
    <Skin width={46} height={46}>
      <Rectangle
        fill
        radius={23}
        color={0x2b2528}
        colorTo={0x171316}
        lineColor={color.edge}
        lineWidth={2}
        states={{ down: { color: 0x171316 } }}
      />
      <Path d="M16.5 16.5 L29.5 29.5 M29.5 16.5 L16.5 29.5" lineColor={color.text} lineWidth={2} />
    </Skin>
  ),
  'ToggleButton.plain': tab,
  'ToggleButton.tab': tab,
  'ToggleButton.bare': picture,
  'CheckBox.plain': checkBox,
  'ProgressBar.plain': <Bar {...jadeBar} height={20} />,
  'ProgressBar.family': <Bar from={familyColor.accentFrom} to={familyColor.accentTo} height={14} />,
  'ProgressBar.thin': <Bar {...jadeBar} height={12} />,
  'ProgressBar.life': <Bar from={0xff8d6b} to={0xb8352a} height={12} />,
  'ProgressBar.gold': <Bar from={0xf3cf7c} to={0xa8762a} height={12} />,
  'Panel.plain': (
    <Skin>
      <Image id="titleBgDisplay" horizontalCenter={0} />
      <Image id="titleDisplay" horizontalCenter={0} />
      <Group id="content" fill />
    </Skin>
  ),
};

// The names by which code asks for shared buttons.
Object.assign(controls, {
  SimpleButton_1: primary,
  SimpleButton_2: plain,
  SimpleButton_3: primary,
  SimpleButton_4: controls['Button.gold'],
  SelectedButton_1: picture,
  SelectedButton_2: picture,
  SelectedButton_7: tab,
  SelectedButton_8: tab,
  SelectedButton_9: tab,
  SelectedButton_10: picture,
});

for (const [name, props] of Object.entries(textLooks)) controls[`Label.${name}`] = { kind: 'Skin', props };
for (const family of Object.keys(families) as FamilyName[])
  controls[`ToggleButton.${family}Tab`] = family === 'realm' ? discTab : <FamilyTab family={family} />;
