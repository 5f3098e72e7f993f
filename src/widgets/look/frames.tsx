import {
  Button,
  columns,
  Group,
  Label,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color } from './tokens.ts';

const MARGIN = 16;
/** Where the content begins: under the title, and under the tabs. */
const UNDER_TITLE = 62;
const UNDER_TABS = UNDER_TITLE + 38;

/** The dark lacquer with its gold line and inner groove, as the ground of frames, bars and popups. */
export function PanelGround({ radius = 10 }: { radius?: number }): PartData {
  const [from, to] = color.panel;
  return (
    <Group fill touchChildren={false}>
      <Rectangle
        fill
        radius={radius}
        color={from}
        colorTo={to}
        fillAlpha={0.96}
        lineColor={color.panelLine}
        lineWidth={1.5}
      />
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

interface FrameOptions {
  width?: number;
  /** Without it the frame is as high as its content needs. */
  height?: number;
  /** The title, when it is always the same; code may set `titleLab`. */
  title?: string;
  /** The fields of the tab buttons with their texts, or `true` for buttons that code puts into `tabGroup`. */
  tabs?: true | Record<string, string>;
  /** Off: left by its own buttons only. */
  close?: boolean;
  children?: PartChildren;
}

/**
 * A screen's skin: title `titleLab`, `closeBtn`, tabs, and room for its own parts, whose places count from the upper
 * left corner of that room. Popups are frames that set a width and no height.
 */
export function Frame({ width = 468, height, title, tabs, close = true, children }: FrameOptions): SkinData {
  return (
    <Skin width={width} height={height}>
      <PanelGround />
      <Label id="titleLab" style="title" text={title} top={17} horizontalCenter={0} />
      {tabs && (
        <Group id="tabGroup" layout={columns({ gap: 4 })} left={MARGIN} top={UNDER_TITLE}>
          {Object.entries(tabs === true ? {} : tabs).map(([id, label]) => (
            <ToggleButton id={id} kind="tab" label={label} />
          ))}
        </Group>
      )}
      <Group left={MARGIN} right={MARGIN} top={tabs ? UNDER_TABS : UNDER_TITLE} bottom={MARGIN}>
        {children}
      </Group>
      {close && <Button id="closeBtn" kind="close" right={6} top={7} />}
    </Skin>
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

/** A section or row within a panel. Its parts keep the distance of its padding to the edges. */
export function Card({
  children,
  layout,
  padding = [12, 10],
  ...place
}: PartProps<'Group'> & { padding?: readonly [x: number, y: number]; children?: PartChildren }): PartData {
  const [x, y] = padding;
  return (
    <Group {...place}>
      <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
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
