/*
 * Lays out the card of one rune and the gallery that shows many. `RuneCard` builds a skin from the
 * shared card size; parts passed as `more` are placed after the card's own pictures and before the
 * chosen mark and the red dot. `RuneGallery` takes its gap from the same constant, so cards and
 * columns have to be changed together.
 */
import {
  CheckBox,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Chosen, Empty, OnShow, RedDot } from '#widgets/look/index';

/**
 * Four cards and three gaps take 4 * 104 + 3 * 9 = 443 of the gallery's default width of 444, so a
 * card can't grow even by one without a smaller gap or fewer columns.
 */
const RUNE_CARD = { width: 104, height: 112, gap: 9 } as const;
/** Names have two lines. */
const STRIP = 36;

/** The card of a rune, for every class that extends `RuneCell`, with what else stands on it. */
export const RuneCard = (more?: PartChildren): SkinData => (
  <Skin width={RUNE_CARD.width} height={RUNE_CARD.height}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={RUNE_CARD.width / 2} y={74} tall={64} broad={84} />
    <Group left={1.5} right={1.5} bottom={1.5} height={STRIP} touchChildren={false}>
      <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.86} />
      <Label
        id="nameTxt"
        style="text"
        size={14}
        bold
        left={2}
        right={2}
        verticalCenter={0}
        textAlign="center"
        maxLines={2}
        lineSpacing={-2}
      />
    </Group>
    <Group id="gradeGroup" left={4} top={4} width={32} height={20}>
      <Rectangle fill radius={6} color={0x17131a} fillAlpha={0.8} />
      <Label id="gradeLab" style="text" bold size={15} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Image id="lockImg" visible={false} />
    <Image
      id="padlockImg"
      source="goods_json.cell_lock_png"
      width={20}
      height={20}
      left={5}
      bottom={STRIP + 3}
    />
    <Image
      id="wornImg"
      source="goods_json.cell_worn_png"
      width={20}
      height={20}
      right={5}
      bottom={STRIP + 3}
    />
    <Rectangle id="goodItem" left={0} right={0} top={0} bottom={STRIP} color={0} fillAlpha={0} />
    <CheckBox id="checkBtn" right={-1} top={-1} scaleX={0.85} scaleY={0.85} />
    {more}
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);
export const runeCard = RuneCard();

/** Runes side by side, four in a line; `itemRenderer` extends `RuneCell`. The screen fills it by a `RuneList`. */
export function RuneGallery({
  width = 444,
  height,
  emptyKey = 'list_empty',
  ...list
}: PartProps<'List'> & { emptyKey?: PartProps<'Label'>['textKey'] }): PartData {
  // The scroller reaches 6 beyond the group at the left, right and top, and the padding of 6
  // brings the cards back in line; marks that stick out of a card keep room that way. `list` is
  // spread last, so a caller's renderer or layout wins.
  return (
    <Group width={width} height={height}>
      <Scroller left={-6} right={-6} top={-6} bottom={0} horizontal="off">
        <List
          itemRenderer="RuneCell"
          layout={tiles({ columns: 4, gap: RUNE_CARD.gap, padding: 6, virtual: true })}
          {...list}
        />
      </Scroller>
      <Empty textKey={emptyKey} />
    </Group>
  );
}
