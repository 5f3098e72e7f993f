import {
  Button,
  columns,
  Group,
  Image,
  Label,
  type Layout,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color } from './tokens.ts';

const MARGIN = 16;
const TAB_HEIGHT = 40;
/** Red dots reach over the corners of their tabs. */
const DOT_ROOM = 8;
/** As round as a rectangle can be. */
const ROUND = 1000;
/** Where the content begins: under the title, and under the tabs. */
const UNDER_TITLE = 62;
const UNDER_TABS = UNDER_TITLE + TAB_HEIGHT + 8;

/** The dark lacquer with its gold line and inner groove, as the ground of frames, bars and popups. */
export function PanelGround({ radius = 10 }: { radius?: number }): PartData {
  const [from, to] = color.panel;
  return (
    <Group fill touchChildren={false}>
      <Rectangle fill radius={radius} color={from} colorTo={to} lineColor={color.panelLine} lineWidth={1.5} />
      <Rectangle
        left={1.5}
        right={1.5}
        top={1.5}
        bottom={1.5}
        radius={radius - 1.5}
        lineColor={color.panelGroove}
        lineWidth={3}
      />
      <Rectangle
        left={4.5}
        right={4.5}
        top={4.5}
        bottom={4.5}
        radius={radius - 4}
        lineColor={color.panelInner}
      />
    </Group>
  );
}

/** Gold in the upper corners of a panel. A close button takes the place of those at the right. */
export function CornerClouds({ both = true }: { both?: boolean }): PartData {
  return (
    <Group left={6} right={6} top={6} touchChildren={false}>
      <Image source="common_json.frame_clouds_left_png" />
      {both && <Image source="common_json.frame_clouds_right_png" right={0} />}
    </Group>
  );
}

/** The round plate of heads and of the buttons that lead into features. Without a size it is as large as what it lies in. */
export function RoundPlate({ size, ...props }: PartProps<'Rectangle'> & { size?: number }): PartData {
  const place = size ? { width: size, height: size, horizontalCenter: 0 } : { fill: true };
  return (
    <Rectangle
      {...place}
      radius={ROUND}
      color={0x2c3b48}
      colorTo={0x141c24}
      gradient="out"
      lineColor={color.panelLine}
      lineWidth={1.5}
      {...props}
    />
  );
}

interface FrameOptions {
  width?: number;
  /** Without it the frame is as high as its content needs. */
  height?: number;
  /** The title, when it is always the same; else code sets `titleLab`. */
  titleKey?: PartProps<'Label'>['textKey'];
  /** With a line for tab buttons, `tabGroup`, and `viewGroup` behind the frame's own parts: what a `TabFrame` fills. */
  tabs?: boolean;
  /** Off: left by its own buttons only. */
  close?: boolean;
  /** How the frame's own parts stand; without it each by its place. */
  layout?: Layout;
  children?: PartChildren;
}

/**
 * A screen's skin: title `titleLab`, `closeBtn`, tabs, and room for its own parts, whose places count from the upper
 * left corner of that room.
 */
export function Frame({
  width = 468,
  height,
  titleKey,
  tabs,
  close = true,
  layout,
  children,
}: FrameOptions): SkinData {
  return (
    <Skin width={width} height={height}>
      <PanelGround />
      <CornerClouds both={!close} />
      <Label id="titleLab" style="title" textKey={titleKey} top={17} horizontalCenter={0} />
      {tabs && <Tabs />}
      <Group
        left={MARGIN}
        right={MARGIN}
        top={tabs ? UNDER_TABS : UNDER_TITLE}
        bottom={MARGIN}
        layout={layout}
      >
        {tabs && <Group id="viewGroup" fill />}
        {children}
      </Group>
      {close && <Button id="closeBtn" kind="close" right={6} top={7} />}
    </Skin>
  );
}

/** A small frame whose parts stand one under the other, and that is as high as they need. */
export function Popup(options: Omit<FrameOptions, 'height' | 'layout'>): SkinData {
  return <Frame width={400} layout={rows({ gap: 16, align: 'center' })} {...options} />;
}

/** The line that tab buttons stand on. */
function Tabs(): PartData {
  return (
    <Group left={MARGIN} right={MARGIN} top={UNDER_TITLE} height={TAB_HEIGHT}>
      <Rectangle left={0} right={0} bottom={0} height={1} color={color.panelLine} />
      <Scroller id="tabScroller" left={0} right={0} top={-DOT_ROOM} bottom={0} vertical="off">
        <Group id="tabGroup" layout={columns({ gap: 4, padding: { top: DOT_ROOM, right: DOT_ROOM } })} />
      </Scroller>
    </Group>
  );
}

/** The main buttons of a frame, side by side at its lower edge. */
export function Actions({ children, ...place }: PartProps<'Group'> & { children?: PartChildren }): PartData {
  return (
    <Group layout={columns({ gap: 12 })} horizontalCenter={0} bottom={0} {...place}>
      {children}
    </Group>
  );
}

interface CardOptions extends PartProps<'Group'> {
  padding?: readonly [x: number, y: number];
  /** Shows when the row that the card stands for is selected. */
  selectable?: boolean;
  /** The source of a picture for its ground. A lower card shows the lower part of it. */
  picture?: string;
  children?: PartChildren;
}

/** A section or row within a panel. Its parts keep the distance of its padding to the edges. */
export function Card({
  children,
  layout,
  padding = [12, 10],
  selectable,
  picture,
  ...place
}: CardOptions): PartData {
  const [x, y] = padding;
  return (
    <Group {...place}>
      {picture ? (
        <Group fill clip touchChildren={false}>
          <Image source={picture} horizontalCenter={0} bottom={0} />
        </Group>
      ) : null}
      <Rectangle
        fill
        radius={8}
        color={picture ? undefined : color.card}
        fillAlpha={0.6}
        lineColor={color.cardLine}
        states={selectable ? { selected: { color: color.chosen, lineColor: color.panelLine } } : undefined}
      />
      {children && (
        <Group left={x} right={x} top={y} bottom={y} layout={layout}>
          {children}
        </Group>
      )}
    </Group>
  );
}

/** A thin line between two groups of things. */
export function Divider({
  vertical = false,
  ...place
}: PartProps<'Rectangle'> & { vertical?: boolean }): PartData {
  const size = vertical ? { width: 1 } : { height: 1 };
  return <Rectangle color={color.panelInner} {...size} {...place} />;
}
