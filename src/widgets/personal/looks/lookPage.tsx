import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { Actions, Card, Gallery } from '#widgets/look/index';
import { InUse } from './marks.tsx';

const WIDTH = 436;
/** The height of the frame's scene, where the chosen look stands, and how far above the page it begins. */
export const SCENE = 158;
const SCENE_ABOVE = SCENE + 72;
const TEXTS = 88;
const WAYS = 66;
const BUTTONS = 54;

interface LookPageOptions {
  /** In the scene, 128 x 160. */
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

/** A page of looks: the chosen one in the scene of the frame, the others below it, and what can be done at the foot. */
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
      <Group left={0} right={0} top={-SCENE_ABOVE} height={SCENE} touchEnabled={false}>
        <Group right={40} top={0} width={128} height={SCENE}>
          {preview}
        </Group>
        <Group left={6} bottom={16} layout={rows({ gap: 6 })}>
          <Group height={22} layout={columns({ gap: 8, align: 'middle' })}>
            <InUse id="useImg" />
            <Image id="maxImg" source="unique_json.unique_max_png" width={45} height={20} />
          </Group>
          <Label id="nameLab" style="scene" maxLines={1} maxWidth={260} />
        </Group>
      </Group>
      <Part is="PowerView" id="fightView" right={0} top={0} />
      <Label id="attrLabel" style="text" size={17} left={4} right={170} top={0} />
      <Label id="descLabel" style="quiet" left={4} right={4} top={44} lineSpacing={2} />
      {pages && (
        <Group left={0} right={0} top={TEXTS} layout={columns({ gap: 8 })}>
          {Object.entries(pages).map(([id, labelKey]) => (
            <ToggleButton id={id} labelKey={labelKey} kind="choice" />
          ))}
        </Group>
      )}
      <Group
        left={0}
        right={0}
        top={TEXTS + (pages ? 46 : 0)}
        bottom={WAYS + BUTTONS + 10}
        states={{ highest: { bottom: BUTTONS + 10 } }}
      >
        <Gallery layout={tiles({ columns: across, columnWidth, rowHeight, gap, padding: 6 })} {...list} />
      </Group>
      <Card id="wayGroup" left={0} right={0} bottom={BUTTONS} height={WAYS}>
        <Group left={0} verticalCenter={0} layout={rows({ gap: 4 })}>
          <Label id="channel_1" style="text" size={17} />
          <Label id="channel_2" style="quiet" />
        </Group>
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
