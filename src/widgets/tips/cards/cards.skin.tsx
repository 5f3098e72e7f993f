import {
  Button,
  CheckBox,
  Label,
  Part,
  type PartChildren,
  type PartProps,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

const Tip = ({ children }: { children: PartChildren }): SkinData => (
  <Skin width={170} height={231}>
    <PanelGround />
    {children}
    <Button id="confirmBtn" kind="smallPrimary" width={118} bottom={16} horizontalCenter={0} />
    <Button id="closeBtn" kind="close" right={2} top={2} />
  </Skin>
);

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
  <Tip>
    <Label id="tipsLab" style="title" size={21} top={15} left={16} />
    <Part is="GoodsItemView" id="itemView" top={54} horizontalCenter={0} />
    <Name top={124} />
  </Tip>
);

const boss = (
  <Tip>
    <Part is="ImageIcon" id="iconView" width={72} height={72} top={20} horizontalCenter={0} />
    <Name style="gold" top={93} />
    <CheckBox id="checkBox" left={14} top={136} width={146} />
  </Tip>
);

export const skins: Record<string, SkinData> = { SpecialBaseTip: goods, BossReviveTip: boss };
