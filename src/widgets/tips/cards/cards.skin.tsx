import {
  Button,
  CheckBox,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartProps,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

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

const goods = (
  <Tip top={20} bottom={73}>
    <Part is="GoodsItemView" id="itemView" width={46} height={46} left={8} top={8} />
    <Label id="tipsLab" textKey="5" style="quiet" left={62} top={20} />
    <Name size={16} top={54} height={36} />
    <Button id="confirmBtn" labelKey="305" kind="smallPrimary" height={40} left={8} right={8} bottom={6} />
  </Tip>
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
