import {
  color,
  type FamilyName,
  FRAME_RADIUS,
  FrameGround,
  families,
  familyColor,
  lacquer,
  TITLE_HEIGHT,
} from '#boot/look/index';
import {
  Button,
  columns,
  Group,
  Label,
  type Layout,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';

import { PODIUM, Podium, ROAD_BAND, ROAD_HEIGHT, type RoadLook, roadPicture, Stops } from './bodies.tsx';

const FRAME_WIDTH = 472;
const MARGIN = 14;
const TAB_HEIGHT = 44;
const TAB_GAP = 7;
/** Over the tabs, from the room below them. */
const ARROWS = -58;
/** Beside round tabs on the scene. */
const DISC_ARROWS = -94;
/** Red dots reach over the corners of their tabs. */
const DOT_ROOM = 8;
const PICTURE_HEIGHT = 260;
const SCENE_HEIGHT = 186;
/** From the edge line to what stands below it. */
const UNDER_EDGE = 16;
/** The realm's tabs are round and stand on the scene, if there is one. */
const DISCS_HEIGHT = 76;

type Hour = 'noon' | 'dawn' | 'dusk' | 'aurora' | 'frost' | 'rain' | 'mist';

/** What a frame opens on. Its class can change all of it later, by `setScene`. */
export interface SceneLook {
  /**
   * What stands in the family's land: trees, houses, rocks (`willow-pavilion`), and its hour or weather
   * (`dusk-willow-pavilion`). Any other word only makes it another picture than those of the family's other screens.
   */
  view: string;
  /** Each tab of a frame lies at another hour, in this order. */
  hours?: readonly Hour[];
  height?: number;
  /** The subject: a thing by its name in `relic/`, or the model of a beast. */
  relic?: string;
  beast?: string;
  nameKey?: PartProps<'Label'>['textKey'];
  noteKey?: PartProps<'Label'>['textKey'];
  /** A road through the whole scene, which is then 620 high, with its cells. */
  road?: RoadLook;
  /** The first three of a ranking instead of a subject. */
  podium?: PartProps<'List'>;
}

interface FrameOptions {
  /** Which accent, lacquer, edge, tabs and landscape it has. */
  family: FamilyName;
  scene?: SceneLook;
  /** Without it the frame is as high as its content needs. */
  height?: number;
  /** The title, when it is always the same; else code sets `titleLab`. */
  titleKey?: PartProps<'Label'>['textKey'];
  /**
   * With a line for tab buttons, `tabGroup`, and `viewGroup` behind the frame's own parts: what a `TabFrame` fills. Many
   * discs on a scene are a `row` below its subject, or `beside` its name.
   */
  tabs?: boolean | 'row' | 'beside';
  /** How the frame's own parts stand; without it each by its place. */
  layout?: Layout;
  children?: PartChildren;
}

/**
 * A screen's skin: a painted scene, title `titleLab`, `closeBtn`, tabs, and room for its own parts, 444 wide, whose
 * places count from the upper left corner of that room.
 */
export function Frame({ family, scene, height, titleKey, tabs, layout, children }: FrameOptions): SkinData {
  const band = scene
    ? (scene.height ?? (scene.podium ? PODIUM.band : scene.road ? ROAD_BAND : SCENE_HEIGHT))
    : 0;
  const discs = family === 'realm';
  const onScene = discs && band > 0;
  const names = scene?.podium ? PODIUM.height - PODIUM.band : 0;
  const underEdge = band ? band + names + UNDER_EDGE : TITLE_HEIGHT / 2 + 14;
  const tabTop = onScene ? band - DISCS_HEIGHT - 4 : underEdge;
  const hasTabLine = tabs && !onScene;
  const content = hasTabLine ? underEdge + (discs ? DISCS_HEIGHT : TAB_HEIGHT) + 12 : underEdge;
  // They lead to tabs that find no room.
  const hasArrows = tabs && (!onScene || tabs === 'row');
  const arrowTop = onScene ? DISC_ARROWS : ARROWS;
  return (
    <Skin width={FRAME_WIDTH} height={height}>
      <Part is="FamilyBackdrop" land={families[family].land} />
      <Group id="sheet" fill palette={family}>
        <FrameGround>{scene && <Land family={family} scene={scene} band={band} />}</FrameGround>
        {scene && (
          <Subject
            scene={scene}
            band={onScene && tabs === 'row' ? band - DISCS_HEIGHT : band}
            state={onScene ? (tabs === true ? 'aside' : tabs === 'beside' ? 'aloft' : undefined) : undefined}
          />
        )}
        {scene?.road && <Stops {...scene.road} />}
        {scene?.podium && <Podium left={MARGIN} {...scene.podium} />}
        {tabs && <Tabs family={family} top={tabTop} discs={discs} />}
        <Group
          id={hasTabLine ? 'underTabs' : undefined}
          left={MARGIN}
          right={MARGIN}
          top={content}
          bottom={MARGIN + 2}
          layout={layout}
        >
          {tabs && <Group id="viewGroup" fill />}
          {children}
          {hasArrows && (
            <Button id="leftBtn" kind="round" label="‹" left={-12} top={arrowTop} visible={false} />
          )}
          {hasArrows && (
            <Button id="rightBtn" kind="round" label="›" right={-12} top={arrowTop} visible={false} />
          )}
        </Group>
        <TitlePlate titleKey={titleKey} />
        <Button id="closeBtn" kind="close" right={-7} top={-22} />
      </Group>
    </Skin>
  );
}

/** The landscape, lacquer below it, and the family's edge between them. */
function Land({ family, scene, band }: { family: FamilyName; scene: SceneLook; band: number }): PartData {
  const { land, edge, rise } = families[family];
  // High ones show less of the land's sides.
  const scale = scene.road ? 1 : Math.max((band + 10) / PICTURE_HEIGHT, 1);
  const lands = scene.hours?.map((hour) => ({ source: `scene/${land}-${hour}-${scene.view}.jpg` }));
  return (
    <Group fill clipRadius={FRAME_RADIUS - 1}>
      <Part
        is={lands ? 'TabLand' : 'Image'}
        id="landImg"
        {...(lands && { lands })}
        source={
          scene.road
            ? roadPicture(family, scene.view, scene.road.stops)
            : (lands?.[0].source ?? `scene/${land}-${scene.view}.jpg`)
        }
        width={FRAME_WIDTH * scale}
        height={scene.road ? ROAD_HEIGHT : PICTURE_HEIGHT * scale}
        x={(FRAME_WIDTH * (1 - scale)) / 2}
        includeInLayout={false}
      />
      <Rectangle left={0} right={0} top={band + 18} bottom={0} {...lacquer} />
      <Path d={`${edge} V19 H0 Z`} top={band} color={familyColor.lacquerFrom} />
      <Path
        d={edge}
        top={band + 5 + (rise ? 0 : 1)}
        lineColor={familyColor.accent}
        lineWidth={1.5}
        lineAlpha={0.45}
      />
      <Path d={edge} top={band + 1.5} lineColor={0x17100c} lineWidth={3} lineAlpha={0.8} />
      <Path d={edge} top={band} lineColor={color.edge} lineWidth={2} />
      {family === 'shop' && <Awning />}
    </Group>
  );
}

const STRIPES = 12;
const STRIPE = FRAME_WIDTH / STRIPES;

/** The striped cloth over a shop. */
function Awning(): PartData {
  const stripes = Array.from({ length: STRIPES }, (_, i) => i);
  return (
    <Group touchChildren={false}>
      <Rectangle width={FRAME_WIDTH} height={50} color={0} fillAlpha={0.22} includeInLayout={false} />
      {stripes.map((i) => (
        <Rectangle
          x={i * STRIPE}
          width={STRIPE}
          height={44}
          radius={STRIPE / 2}
          round="bottom"
          color={i % 2 ? 0xf6e3b8 : 0xc9503c}
          colorTo={i % 2 ? 0xe4c894 : 0xa83c2c}
        />
      ))}
      <Rectangle width={FRAME_WIDTH} height={5} color={0} fillAlpha={0.25} />
    </Group>
  );
}

/** Beside tabs that stand on the scene it moves to the middle, or above them where they are many. */
function Subject({
  scene,
  band,
  state,
}: {
  scene: SceneLook;
  band: number;
  state: 'aside' | 'aloft' | undefined;
}): PartData {
  const { relic, beast, nameKey, noteKey } = scene;
  return (
    <Part
      is="SceneView"
      id="sceneView"
      width={FRAME_WIDTH}
      height={band}
      skinState={scene.podium ? 'hidden' : scene.road ? 'above' : state}
      relic={relic}
      beast={beast}
      nameKey={nameKey}
      noteKey={noteKey}
    />
  );
}

/**
 * The one thing to do, over the whole width, with its cost or another note in `children` at the left. `is` names a button
 * that does it by itself.
 */
export function MainAction({
  is = 'Button',
  children,
  ...button
}: PartProps<'Button'> & {
  is?: 'Button' | 'RaiseButton' | 'LookButton';
  /** A `RaiseButton` that goes on for as long as it is held. */
  holds?: boolean;
  children?: PartChildren;
}): PartData {
  return (
    <Group left={0} right={0} bottom={0} height={62}>
      <Group left={4} width={126} verticalCenter={-2} layout={columns({ gap: 8, align: 'middle' })}>
        {children}
      </Group>
      <Part is={is} kind="main" left={children ? 136 : 52} right={children ? 0 : 52} top={0} {...button} />
    </Group>
  );
}

/** The golden line around a frame. */
const LINE = 2;

/** Under a track, across the whole frame: what is paid for, and at the right the button that buys it. */
export function PaidBar({
  children,
  ...place
}: PartProps<'Group'> & {
  children: readonly [PartChildren, PartChildren, PartChildren, PartChildren];
}): PartData {
  const [sign, label, area, button] = children;
  return (
    <Group left={LINE - MARGIN} right={LINE - MARGIN} height={54} {...place}>
      <Rectangle fill color={0x2b2013} colorTo={0x1f170e} />
      <Group left={MARGIN - LINE} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        {sign}
        {label}
      </Group>
      {area}
      <Group right={MARGIN - LINE} verticalCenter={0}>
        {button}
      </Group>
    </Group>
  );
}

/** The family's sign and the title, over the frame's upper edge. */
export function TitlePlate({ titleKey }: { titleKey?: PartProps<'Label'>['textKey'] }): PartData {
  return (
    <Group left={12} top={-TITLE_HEIGHT / 2} height={TITLE_HEIGHT}>
      <Part is="FamilyTitle" fill />
      <Group fill layout={columns({ align: 'middle', padding: { left: 50, right: 22 } })}>
        <Label id="titleLab" style="title" size={24} textKey={titleKey} maxLines={1} shrinks maxWidth={330} />
      </Group>
    </Group>
  );
}

function Tabs({ family, top, discs }: { family: FamilyName; top: number; discs: boolean }): PartData {
  const height = discs ? DISCS_HEIGHT : TAB_HEIGHT;
  return (
    <Scroller
      id="tabScroller"
      left={discs ? undefined : MARGIN - 2}
      right={MARGIN - DOT_ROOM}
      maxWidth={FRAME_WIDTH - 2 * MARGIN + DOT_ROOM}
      top={top - DOT_ROOM}
      height={height + DOT_ROOM}
      vertical="off"
    >
      <Group
        id="tabGroup"
        palette={family}
        layout={columns({ gap: discs ? 2 : TAB_GAP, padding: { top: DOT_ROOM, left: 2, right: DOT_ROOM } })}
      />
    </Scroller>
  );
}

/** A small frame whose parts stand one under the other, and that is as high as they need. */
export function Popup({
  width = 420,
  family,
  titleKey,
  close = true,
  children,
}: Pick<FrameOptions, 'titleKey' | 'children'> & {
  width?: number;
  /** Only for what opens from anywhere, and still belongs to one. A popup otherwise follows the screen below it. */
  family?: FamilyName;
  /** Off: left by its own buttons only. */
  close?: boolean;
}): SkinData {
  return (
    <Skin width={width}>
      <Group fill palette={family}>
        <FrameGround />
        <Group
          left={MARGIN}
          right={MARGIN}
          top={TITLE_HEIGHT / 2 + 16}
          bottom={MARGIN + 4}
          layout={rows({ gap: 16, align: 'center' })}
        >
          {children}
        </Group>
        <TitlePlate titleKey={titleKey} />
        {close && <Button id="closeBtn" kind="close" right={-7} top={-22} />}
      </Group>
    </Skin>
  );
}
