import { color } from '#boot/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Scroller,
  Skin,
  ToggleButton,
} from '#engine/skin/parts';
import { Empty } from './bodies.tsx';

// What most lists of people, prizes and places are put together from.

interface RowListProps extends PartProps<'List'> {
  gap?: number;
  /** Around the rows, where lights or dots reach over them. */
  padding?: number;
  /** Only the rows in sight exist: for lists that may grow long. */
  virtual?: boolean;
  scrollerId?: string;
  /** What it says while there is nothing to show. */
  emptyKey?: PartProps<'Label'>['textKey'];
}

/**
 * Rows that scroll. It takes all the room there is but for the edges given, or with a `height` as much of that as its rows
 * need:
 *
 *     <RowList id="memberList" itemRenderer="FamilyMemberItem" gap={7} top={192} bottom={76} />
 */
export function RowList({
  width,
  height,
  left = width === undefined ? 0 : undefined,
  right = width === undefined ? 0 : undefined,
  top = height === undefined ? 0 : undefined,
  bottom = height === undefined ? 0 : undefined,
  gap,
  padding,
  virtual,
  scrollerId,
  emptyKey,
  ...list
}: RowListProps): PartData {
  const place = { left, right, top, bottom, width, maxHeight: height };
  const layout = rows({ gap, padding, virtual });
  const scroller = (at: PartProps<'Scroller'>) => (
    <Scroller id={scrollerId} {...at} horizontal="off">
      <List layout={layout} {...list} />
    </Scroller>
  );
  if (!emptyKey) return scroller(place);
  return (
    <Group {...place}>
      {scroller({ left: 0, right: 0, top: 0, bottom: 0 })}
      <Empty textKey={emptyKey} />
    </Group>
  );
}

interface PlaceMarkProps {
  size?: number;
  left?: number;
  /** Of the number. */
  textSize?: number;
  labelId?: string;
}

/** At the left of a row of a ranking: the medals of the first three, `rankImg`, and the number of others. `showPlace` fills them. */
export const PlaceMark = ({
  size = 38,
  left = 10,
  textSize,
  labelId = 'rankLab',
}: PlaceMarkProps): PartData => (
  <>
    <Image id="rankImg" width={size} height={size} left={left} verticalCenter={0} />
    <Label
      id={labelId}
      style="digits"
      size={textSize}
      width={size}
      left={left}
      textAlign="center"
      verticalCenter={0}
    />
  </>
);

/** Under a ranking: how the player stands himself. */
export const OwnPlace = ({
  rankId = 'myRankLab',
  scoreId = 'myScoreLab',
}: {
  rankId?: string;
  scoreId?: string;
}): PartData => (
  <Group left={0} right={0} bottom={0} height={46}>
    <Rectangle fill radius={8} color={0x1d5b50} fillAlpha={0.75} lineColor={color.good} />
    <Label id={rankId} style="text" bold left={16} verticalCenter={0} />
    <Label id={scoreId} style="text" right={16} verticalCenter={0} maxLines={1} shrinks maxWidth={260} />
  </Group>
);

type LabelKey = PartProps<'Button'>['labelKey'];

/** What the pages of a `PageArea` are called: a button for each, `pageBtn1` and so on. */
export const PageButtons = ({
  labelKeys,
  minWidth = 120,
  ...place
}: PartProps<'Group'> & { labelKeys: readonly LabelKey[] }): PartData => (
  <Group layout={columns({ gap: 8 })} {...place}>
    {labelKeys.map((labelKey, index) => (
      <ToggleButton id={`pageBtn${index + 1}`} kind="choice" labelKey={labelKey} minWidth={minWidth} />
    ))}
  </Group>
);

/** An area to tap over what a screen shows itself, with its dot, which a button of the kind "bare" doesn't have. */
export const DottedArea = ({
  width,
  height,
  ...button
}: PartProps<'Button'> & { width: number; height: number }): PartData => (
  <Button
    skinName={
      <Skin width={width} height={height}>
        <Rectangle fill color={0} fillAlpha={0} />
        <Image id="iconDisplay" width={18} height={18} right={0} top={0} />
      </Skin>
    }
    {...button}
  />
);

interface PictureProps extends PartProps<'Button'> {
  source: string;
  /** Of the picture. */
  size: number;
  /** How far around it a tap counts, too. */
  margin?: number;
}

/** A button that is nothing but its picture, with its dot: `<PictureButton id="boxBtn" source="relic/gift.png" size={54} />`. */
export const PictureButton = ({ source, size, margin = 0, ...button }: PictureProps): PartData => (
  <Button
    skinName={
      <Skin width={size + 2 * margin} height={size + 2 * margin}>
        <Rectangle fill color={0} fillAlpha={0} />
        <Image source={source} width={size} height={size} horizontalCenter={0} verticalCenter={0} />
        <Image id="iconDisplay" width={18} height={18} right={-2} top={-2} />
      </Skin>
    }
    {...button}
  />
);
