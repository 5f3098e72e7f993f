/*
 * Lays out the frame of the hunt and the button of a stage. The frame stacks the strip of stages,
 * the scrolling tasks and the prize action. The ids are the names of fields that MonterRecordFrame
 * and MonterRecordBtnItem declare, so they must change together.
 */
import {
  columns,
  Image,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PrizeAction } from '#widgets/gifts/index';
import { Chosen, color, Frame, familyColor, RedDot, Veil } from '#widgets/look/index';

/**
 * Side of a medallion and height of the strip at once. The tasks begin 12 below the strip, at 92.
 */
const STAGE = 80;

const frame = (
  <Frame family="battle" scene={{ view: 'mist-pine-rocks-hunt' }} titleKey="monsters_title" height={764}>
    <List
      id="stageList"
      itemRenderer="MonterRecordBtnItem"
      requireSelection
      left={0}
      right={0}
      height={STAGE}
      layout={columns({ gap: 11, justify: 'center' })}
    />
    <Scroller left={0} right={0} top={STAGE + 12} bottom={76} horizontal="off">
      <List id="taskList" itemRenderer="ClaimRow" layout={rows({ align: 'center', virtual: true })} />
    </Scroller>
    <PrizeAction get="monsters_prize" />
  </Frame>
);

/** A medallion of the hunt. */
const stage = (
  <Skin width={STAGE} height={STAGE}>
    <Rectangle
      fill
      radius={12}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      lineColor={color.edge}
      lineWidth={1.5}
    />
    <Part is="ImageIcon" id="iconImg" width={56} height={56} horizontalCenter={0} verticalCenter={0} />
    <Veil id="lockImg" sign="goods_json.cell_lock_png" radius={12} />
    <Image id="getImg" source="goods_json.cell_worn_png" width={26} height={26} right={5} bottom={5} />
    <Chosen radius={12} />
    <RedDot id="redImg" />
  </Skin>
);

/**
 * The keys are the class names of the frame and the item.
 */
export const skins: Record<string, SkinData> = { MonterRecordFrame: frame, MonterRecordBtnItem: stage };
