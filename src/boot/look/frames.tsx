import {
  columns,
  Group,
  Image,
  Label,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
} from '#engine/skin/parts';
import { familyColor } from './families.ts';
import { FamilyPlate } from './plates.tsx';
import { color } from './tokens.ts';

export const FRAME_RADIUS = 14;
export const TITLE_HEIGHT = 44;
export const lacquer = { color: familyColor.lacquerFrom, colorTo: familyColor.lacquerTo };

/** The ground of a frame or popup in the lacquer of its family, with its shadow and the gold line around it. */
export function FrameGround({ children }: { children?: PartChildren }): PartData {
  return (
    <Group fill>
      <Rectangle
        left={-3}
        right={-3}
        top={0}
        bottom={-7}
        radius={FRAME_RADIUS + 4}
        color={0}
        fillAlpha={0.35}
        touchEnabled={false}
      />
      {children ?? <Rectangle fill radius={FRAME_RADIUS} {...lacquer} />}
      <Rectangle fill radius={FRAME_RADIUS} lineColor={color.edge} lineWidth={2} touchEnabled={false} />
    </Group>
  );
}

/** The title of a window before the game, over its upper edge. */
export function WindowTitle(title: PartProps<'Label'>): PartData {
  return (
    <Group left={12} top={-TITLE_HEIGHT / 2} height={TITLE_HEIGHT}>
      <FamilyPlate
        family="realm"
        color={familyColor.lacquerFrom}
        colorTo={familyColor.accentInk}
        lineColor={color.edge}
        lineWidth={2}
      />
      <Group fill layout={columns({ align: 'middle', padding: { left: 22, right: 22 } })}>
        <Label style="title" size={24} maxLines={1} shrinks maxWidth={330} {...title} />
      </Group>
    </Group>
  );
}

/** As round as a rectangle can be. */
const ROUND = 1000;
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

/** The main buttons of a frame, side by side at its lower edge. */
export function Actions({ children, ...place }: PartProps<'Group'> & { children?: PartChildren }): PartData {
  return (
    <Group layout={columns({ gap: 12 })} horizontalCenter={0} bottom={0} {...place}>
      {children}
    </Group>
  );
}

/** What a section, a row or anything else within a panel lies on. */
export const CardGround = (place: PartProps<'Rectangle'>): PartData => (
  <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} {...place} />
);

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
      <CardGround
        color={picture ? undefined : color.card}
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
