/*
 * Gives the look of a tab with a sign and a name, and a row to put such tabs in. What a caller
 * sets on the row is spread last, so it wins over the defaults here.
 */
import {
  columns,
  Group,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
} from '#engine/skin/parts';
import { color, familyColor, RedDot } from '#widgets/look/index';

/**
 * Sign, gap and the longest name take 36 + 8 + 90 = 134 of the 143, so more room for the name
 * needs a wider tab.
 */
const TAB = { width: 143, height: 54 } as const;
/** Of a line of such tabs. */
export const SIGN_TABS = TAB.height;

/** The look of a `SignTab`. */
export const signTab = (
  <Skin width={TAB.width} height={TAB.height}>
    <Rectangle
      fill
      radius={12}
      color={color.card}
      fillAlpha={0.8}
      lineColor={color.cardLine}
      states={{ selected: { color: familyColor.accent, fillAlpha: 1, lineColor: 0xffffff } }}
    />
    <Group fill layout={columns({ gap: 8, align: 'middle', justify: 'center' })}>
      <Part is="ImageIcon" id="signImg" width={36} height={36} />
      <Label
        id="nameLab"
        style="button"
        size={18}
        maxLines={1}
        shrinks
        maxWidth={90}
        states={{ selected: { textColor: familyColor.accentInk } }}
      />
    </Group>
    <RedDot id="redPointImg" />
  </Skin>
);

/** A line of them. */
export const SignTabs = (list: PartProps<'List'>): PartData => (
  <List left={0} right={0} top={0} requireSelection layout={columns({ gap: 8 })} {...list} />
);
