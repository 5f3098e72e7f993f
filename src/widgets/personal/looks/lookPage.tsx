import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card } from '#widgets/look/index';
import { InUse } from './marks.tsx';

const WIDTH = 436;
const PREVIEW = 188;
const WAYS = 66;
const BUTTONS = 54;

interface LookPageOptions {
  /** At the upper left, 128 wide. */
  preview: PartData;
  /** The list's field, its rows, and how many of them stand side by side. */
  list: PartProps<'List'>;
  columns: number;
  rowHeight: number;
  /** The fields of the buttons for several pages, with the keys of their texts. */
  pages?: Record<string, PartProps<'Button'>['labelKey']>;
  /** Stands before the main buttons. */
  extra?: PartChildren;
}

/** A page of looks: the chosen one above, the others below it, and what can be done at the foot. */
export function LookPage({
  preview,
  list,
  columns: across,
  rowHeight,
  pages,
  extra,
}: LookPageOptions): SkinData {
  const gap = 8;
  const columnWidth = (WIDTH - gap * (across - 1)) / across;
  return (
    <Skin width={WIDTH}>
      <Card left={0} right={0} top={0} height={PREVIEW}>
        {preview}
        <Group left={142} right={0} top={0} layout={columns({ gap: 8, align: 'middle' })}>
          <Label id="nameLab" style="heading" />
          <InUse id="useImg" />
          <Image id="maxImg" source="unique_json.unique_max_png" width={45} height={20} />
        </Group>
        <Part is="PowerView" id="fightView" left={142} top={36} />
        <Label id="attrLabel" style="text" size={17} left={142} right={0} top={80} />
        <Label id="descLabel" style="quiet" left={142} right={0} top={126} lineSpacing={2} />
      </Card>
      {pages && (
        <Group left={0} right={0} top={PREVIEW + 10} layout={columns({ gap: 8 })}>
          {Object.entries(pages).map(([id, labelKey]) => (
            <ToggleButton id={id} labelKey={labelKey} kind="choice" />
          ))}
        </Group>
      )}
      <Scroller
        left={0}
        right={0}
        top={PREVIEW + (pages ? 56 : 10)}
        bottom={WAYS + BUTTONS + 10}
        horizontal="off"
      >
        <List layout={tiles({ columns: across, columnWidth, rowHeight, gap })} {...list} />
      </Scroller>
      <Card id="wayGroup" left={0} right={0} bottom={BUTTONS} height={WAYS}>
        <Label id="channel_1" style="text" size={17} left={0} top={0} />
        <Label id="channel_2" style="quiet" left={0} bottom={0} />
        <Button id="showLink" labelKey="renown17" kind="small" right={0} verticalCenter={0} />
      </Card>
      <Group left={0} bottom={1} layout={columns({ gap: 12, align: 'middle' })}>
        {extra}
      </Group>
      <Actions {...(extra && { horizontalCenter: undefined, right: 0 })}>
        <Button id="stepBtn" labelKey="food23" />
        <Button id="sureBtn" kind="primary" />
      </Actions>
    </Skin>
  );
}
