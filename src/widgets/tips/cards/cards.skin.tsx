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
import { color, PanelGround, plates } from '#widgets/look/index';

/** The rows of buttons at the lower edge stay free: a card that needs less ends above them. */
const Tip = ({ top = 0, bottom = 0, children }: TipProps): SkinData => (
  <Skin width={170} height={231}>
    <Group left={0} right={0} top={top} bottom={bottom}>
      <PanelGround />
      {children}
      <Button id="closeBtn" kind="close" right={2} top={2} />
    </Group>
  </Skin>
);

interface TipProps {
  top?: number;
  bottom?: number;
  children: PartChildren;
}

/** In up to two lines. */
const Name = (props: PartProps<'Label'>) => (
  <Label
    id="nameTxt"
    style="text"
    size={17}
    left={10}
    right={10}
    height={42}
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

/**
 * Between the realm's task and the column at the right, where nothing else stands: a line like that of the task, half out
 * of the room that a card has.
 */
const goods = (
  <Skin width={170} height={231}>
    <Group left={-39} top={-20} width={136} height={58}>
      <Rectangle
        fill
        radius={10}
        color={color.panel[0]}
        colorTo={color.panel[1]}
        fillAlpha={0.92}
        lineColor={color.title}
        lineWidth={1.5}
      />
      <Part is="GoodsItemView" id="itemView" width={44} height={44} left={7} verticalCenter={0} />
      <Label id="tipsLab" textKey="5" style="quiet" visible={false} />
      <Label id="gainLab" style="gold" bold size={17} left={55} right={6} top={8} textAlign="center" />
      <Name size={14} left={52} right={6} top={3} height={32} />
      <Button id="confirmBtn" labelKey="305" skinName={action} left={52} right={0} top={0} bottom={0} />
      <Button id="closeBtn" skinName={cross} right={-12} top={-20} />
    </Group>
  </Skin>
);

const boss = (
  <Tip>
    <Part is="ImageIcon" id="iconView" width={72} height={72} top={20} horizontalCenter={0} />
    <Name style="gold" top={93} />
    <CheckBox id="checkBox" labelKey="public057" left={14} top={136} width={146} />
    <Button id="confirmBtn" labelKey="103" kind="smallPrimary" width={118} bottom={16} horizontalCenter={0} />
  </Tip>
);

export const skins: Record<string, SkinData> = { SpecialBaseTip: goods, BossReviveTip: boss };
