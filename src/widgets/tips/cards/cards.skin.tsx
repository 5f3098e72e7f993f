import {
  Button,
  CheckBox,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color, plates } from '#widgets/look/index';

/** In up to two lines. */
const Name = (props: PartProps<'Label'>) => (
  <Label
    id="nameTxt"
    style="text"
    size={14}
    left={52}
    right={6}
    height={32}
    textAlign="center"
    verticalAlign="middle"
    maxLines={2}
    {...props}
  />
);

/** What the card does, as a word in it: all of it can be pressed. */
const action = (
  <Skin>
    <Rectangle fill radius={8} color={plates.jade.from} fillAlpha={0} states={{ down: { fillAlpha: 0.4 } }} />
    <Label
      id="labelDisplay"
      style="button"
      size={19}
      textColor={color.good}
      horizontalCenter={0}
      bottom={6}
      maxLines={1}
      shrinks
      maxWidth={78}
    />
  </Skin>
);

/** Small to see, and large enough for a finger. */
const cross = (
  <Skin width={40} height={40}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={20}
      height={20}
      radius={10}
      horizontalCenter={0}
      verticalCenter={0}
      color={color.panel[1]}
      lineColor={color.panelLine}
    />
    <Label style="quiet" bold size={15} text="×" horizontalCenter={0} verticalCenter={-1} />
  </Skin>
);

/** Where the small cards end, in the room that a card has. */
const END = 38;

/**
 * Between the realm's task and the column at the right, where nothing else stands: a line like that of the task, half out
 * of the room that a card has. What needs more grows up over the road.
 */
const Tip = ({ height, children }: { height: number; children: PartChildren }): SkinData => (
  <Skin width={170} height={231}>
    <Group left={-39} top={END - height} width={136} height={height}>
      <Rectangle
        fill
        radius={10}
        color={color.panel[0]}
        colorTo={color.panel[1]}
        lineColor={color.title}
        lineWidth={1.5}
      />
      {children}
      <Button id="closeBtn" skinName={cross} right={-12} top={-20} />
    </Group>
  </Skin>
);

const goods = (
  <Tip height={58}>
    <Part is="GoodsItemView" id="itemView" width={44} height={44} left={7} verticalCenter={0} />
    <Label id="tipsLab" textKey="5" style="quiet" visible={false} />
    <Label id="gainLab" style="gold" bold size={17} left={55} right={6} top={8} textAlign="center" />
    <Name top={3} />
    <Button id="confirmBtn" labelKey="305" skinName={action} left={52} right={0} top={0} bottom={0} />
  </Tip>
);

const boss = (
  <Tip height={112}>
    <Part is="ImageIcon" id="iconView" width={44} height={44} left={7} top={8} />
    <Label textKey="card_boss_back" style="gold" size={14} left={52} right={6} top={6} textAlign="center" />
    <Name top={23} />
    <Button id="confirmBtn" labelKey="103" skinName={action} left={0} right={0} top={0} height={78} />
    <CheckBox id="checkBox" labelKey="public057" left={8} bottom={3} width={124} />
  </Tip>
);

export const skins: Record<string, SkinData> = { SpecialBaseTip: goods, BossReviveTip: boss };
