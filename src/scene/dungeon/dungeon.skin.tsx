import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, color, edgeHandle } from '#widgets/look/index';

const fighter = (
  <Skin width={132} height={48}>
    <Rectangle
      fill
      radius={6}
      color={color.card}
      fillAlpha={0.62}
      states={{ selected: { lineColor: color.title, lineWidth: 2 } }}
    />
    <Part is="HeadCell" id="headCell" width={36} height={36} left={4} top={6} />
    <Part is="SubjectView" id="beastView" tall={40} broad={42} x={22} y={44} />
    <Label id="nameLab" style="text" size={16} left={46} top={4} />
    <Image
      id="familyImg"
      source="icons/seat/house.png"
      tint={color.title}
      width={16}
      height={16}
      right={3}
      top={3}
    />
    <ProgressBar id="proBar" kind="life" left={46} right={5} bottom={6} />
    <Label id="proLab" style="count" size={13} horizontalCenter={21} bottom={4} />
  </Skin>
);

const list = (
  <Skin>
    <Group id="showGroup" width={140} layout={rows({ gap: 4, padding: { left: 4, right: 4 } })}>
      <Label id="teamDescLab" style="count" textColor={color.title} />
      <List id="teamList" itemRenderer="FighterItem" layout={rows({ gap: 4 })} />
    </Group>
    <ToggleButton
      id="swithBtn"
      skinName={edgeHandle}
      selIcon="bar_json.arrow_left_png"
      unselIcon="bar_json.arrow_right_png"
    />
  </Skin>
);

const revive = (
  <Skin width={300}>
    <Rectangle fill radius={8} color={0x1c2a33} />
    <Card fill layout={rows({ gap: 8, align: 'center', padding: 12 })}>
      <Label id="descLab" style="text" />
      <Button id="revivieBtn" kind="gold" />
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  FighterItem: fighter,
  FighterList: list,
  ReviveView: revive,
};
