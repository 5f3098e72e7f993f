/*
 * Describes the look of the rune screen, of the popup for one rune and of the one for chips. The
 * places on the wheel are computed once, and both the slots and the road through the scene are
 * built from them. They are measured in the scene, so Slot and heart subtract LEFT and TOP to get
 * positions within the frame's room. The ids must match the fields that the classes declare, as
 * the code reaches the parts by them.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, familyColor, Gallery, Popup } from '#widgets/look/index';
import { RuneGallery } from '../core/look.tsx';

const WIDTH = 444;
/** The wheel lies in the painted land; its room begins where that ends. */
const BAND = 500;
/**
 * TOP comes to 516, below the wheel, so the slots get negative tops and reach up into the scene.
 */
const [LEFT, TOP] = [14, BAND + 16];
/**
 * The wheel is an ellipse, wider than high. The golden slots are numbered on from its 11 slots, so
 * the first of them is 12, and isGoldSlot has to agree with that.
 */
const WHEEL = { x: 236, y: 286, rx: 186, ry: 160, slots: 11 } as const;
/**
 * The middle is half the width, and also the centre of the halo from the top; the rest of the
 * height is for the name.
 */
const SLOT = { width: 74, height: 88, middle: 37 } as const;

/** The middle of a slot, the first one at the top. */
function place(index: number): readonly [x: number, y: number] {
  // A quarter turn is taken off so that index 0 lies at the top, at (236, 126). As y grows
  // downwards, the next ones follow clockwise: index 1 comes to (337, 151).
  const angle = (2 * Math.PI * index) / WHEEL.slots - Math.PI / 2;
  return [Math.round(WHEEL.x + WHEEL.rx * Math.cos(angle)), Math.round(WHEEL.y + WHEEL.ry * Math.sin(angle))];
}

/**
 * Index 0 belongs to slot 1. The road takes indexes 6 to 10 and then 0 to 6, so it starts and ends
 * at slot 7 and has 12 stops, written as 24 numbers.
 */
const PLACES = Array.from({ length: WHEEL.slots }, (_, index) => place(index));
/** The way comes from below, and goes once around. */
const WAY = [...PLACES.slice(6), ...PLACES.slice(0, 7)].flat();

/**
 * The halo is an arc of radius 32 that ends 0.01 beside its start: an arc with both ends in one
 * point wouldn't be drawn. Its line has no colour here, as RuneSlot sets that by the rune's
 * quality.
 */
const socket = (
  <Skin width={SLOT.width} height={SLOT.height}>
    <Path
      id="haloPath"
      d="M37 5 a32 32 0 1 0 0.01 0 Z"
      color={0x1d1114}
      fillAlpha={0.6}
      lineWidth={4}
      lineAlpha={0.85}
    />
    <Part is="ImageIcon" id="lockImg" width={64} height={64} horizontalCenter={0} top={5} />
    <Image
      id="padlockImg"
      source="goods_json.cell_lock_png"
      width={24}
      height={24}
      horizontalCenter={0}
      top={25}
    />
    <Group id="nameGroup" horizontalCenter={0} bottom={0} height={22} minWidth={34}>
      <Rectangle fill radius={11} color={familyColor.accentInk} fillAlpha={0.9} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 7, right: 7 } })}>
        <Label id="nameLab" style="text" bold size={16} />
      </Group>
    </Group>
    <Image id="iconDisplay" width={17} height={17} right={2} top={2} />
  </Skin>
);

/**
 * Takes the centre of the halo and turns it into the top left corner. For slot 1 at (236, 126)
 * that gives left 185 and top -427.
 */
const Slot = ({ id, slot, x, y }: { id: string; slot: number; x: number; y: number }) => (
  <Part
    is="RuneSlot"
    id={id}
    slot={slot}
    skinName={socket}
    left={x - SLOT.middle - LEFT}
    top={y - SLOT.middle - TOP}
  />
);

/** The golden slots lie in the heart of the wheel. */
const GOLD = { x: 45, y: 47, radius: 108 } as const;

/**
 * Stands before the slots in the group, so that they are drawn on top of it.
 */
const heart = (
  <Rectangle
    left={WHEEL.x - GOLD.radius - LEFT}
    top={WHEEL.y - GOLD.radius - TOP + 4}
    width={2 * GOLD.radius}
    height={2 * GOLD.radius}
    radius={GOLD.radius}
    color={0x2b2016}
    colorTo={0x14100e}
    gradient="out"
    fillAlpha={0.72}
    lineColor={0xd9a441}
    lineWidth={2}
  />
);

/**
 * The slots have to be direct children of wheelGroup, since RuneFrame looks for them there. The
 * four golden ones form two rows around the wheel's centre: even indexes go left and odd ones
 * right, the first two above and the others below.
 */
const frame = (
  <Frame
    family="forge"
    scene={{ view: 'rune-altar', height: BAND, road: { stops: WAY, touchEnabled: false } }}
    titleKey="runes_title"
    height={BAND + 176}
  >
    <Group id="wheelGroup" left={0} right={0} top={0} height={0}>
      {heart}
      {PLACES.map(([x, y], index) => (
        <Slot id={`wheelItem_${index + 1}`} slot={index + 1} x={x} y={y} />
      ))}
      {[0, 1, 2, 3].map((index) => (
        <Slot
          id={`momentBtn${index + 1}`}
          slot={WHEEL.slots + index + 1}
          x={WHEEL.x + (index % 2 ? GOLD.x : -GOLD.x)}
          y={WHEEL.y + (index < 2 ? -GOLD.y : GOLD.y)}
        />
      ))}
    </Group>
    <Part is="PowerView" id="fightView" left={0} top={40 - TOP} />
    <Label id="descLab2" style="text" size={18} horizontalCenter={0} top={0} />
    <Group left={0} right={0} top={32} height={42} layout={columns({ gap: 10 })}>
      <Button id="synthesisBtn" width={186} />
      <Button id="composeBtn" width={248} />
    </Group>
    <Group horizontalCenter={0} width={260} height={58} bottom={2}>
      <Button id="bagBtn" kind="main" fill />
      <Label id="fullImg" textKey="runes_bag_full" style="gold" right={12} verticalCenter={0} />
    </Group>
  </Frame>
);

/**
 * Three buttons of 142 with two gaps of 9 fill the WIDTH of 444 exactly, so a wider label has no
 * room to grow into.
 */
const info = (
  <Popup width={472}>
    <Part is="RunePanel" id="runePanel" width={WIDTH} height={264} />
    <Group width={WIDTH} height={42}>
      <Label id="expTxt" style="quiet" size={17} left={2} top={0} />
      <Label id="proTxt" style="text" size={17} right={2} top={0} />
      <ProgressBar id="proBar" kind="family" left={0} right={0} bottom={0} />
    </Group>
    <Group layout={columns({ gap: 9 })}>
      <Button id="lockBtn" width={142} />
      <Button id="replaceBtn" width={142} />
      <Button id="upstarBtn" width={142} />
    </Group>
    <Button id="intensifyBtn" kind="main" width={260} />
  </Popup>
);

/**
 * This synthesisBtn gets its label from the skin, while the button of the same id on the rune
 * screen gets it from initView.
 */
const synthesis = (
  <Popup width={472}>
    <Group width={WIDTH} height={146}>
      <Gallery id="choiceList" />
    </Group>
    <Part is="CountPicker" id="countPicker" />
    <RuneGallery id="itemList" itemRenderer="RuneSynthesisItem" height={236} emptyKey="runes_not_shaped" />
    <Group width={WIDTH} height={58} layout={columns({ gap: 12, align: 'middle', justify: 'center' })}>
      <Part is="CostLine" id="costLine" />
      <Button id="synthesisBtn" kind="main" labelKey="runes_synthesise" width={260} />
    </Group>
  </Popup>
);

/**
 * The keys are the names of the frame classes, so renaming a class means renaming its key.
 */
export const skins: Record<string, SkinData> = {
  RuneFrame: frame,
  RunesInfoFrame: info,
  RuneSynthesisFrame: synthesis,
};
