import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { color, PlaceGround, Popup } from '#widgets/look/index';

const WIDTH = 436;

const frame = (
  <Popup width={WIDTH + 28}>
    <Group layout={columns({ gap: 8 })}>
      <ToggleButton id="weekBtn" kind="choice" minWidth={150} />
      <ToggleButton id="allBtn" kind="choice" minWidth={150} />
    </Group>
    <Group id="viewGroup" width={WIDTH} height={600} />
  </Popup>
);

const page = (
  <Skin>
    <Scroller id="rankScroller" left={0} right={0} top={0} bottom={56} horizontal="off">
      <List id="rankList" itemRenderer="FamilyRankItem" layout={rows({ gap: 7, virtual: true })} />
    </Scroller>
    <Group left={0} right={0} bottom={0} height={46}>
      <Rectangle fill radius={8} color={0x1d5b50} fillAlpha={0.75} lineColor={color.good} />
      <Label id="myRankLab" style="text" bold left={16} verticalCenter={0} />
      <Label id="myScoreLab" style="text" right={16} verticalCenter={0} maxLines={1} shrinks maxWidth={260} />
    </Group>
  </Skin>
);

const box = (
  <Skin width={54} height={54}>
    <Image source="relic/gift.png" fill />
  </Skin>
);

/** A family or a player of one, by the head of who leads it. */
export const familyPlace = (
  <Skin width={WIDTH} height={84}>
    <PlaceGround />
    <Image id="rankImg" width={44} height={44} left={10} verticalCenter={0} />
    <Label id="rankLab" style="number" size={24} left={10} width={44} textAlign="center" verticalCenter={0} />
    <Part is="HeadCell" id="headCell" width={56} height={56} left={64} verticalCenter={0} />
    <Group left={134} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="familyLab" style="text" size={19} bold maxLines={1} shrinks maxWidth={220} />
      <Label id="bossLab" style="quiet" size={16} maxLines={1} shrinks maxWidth={200} />
      <Label id="scoreLab" style="gold" size={16} />
    </Group>
    <Button id="boxBtn" skinName={box} right={12} verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  FamilyRankingFrame: frame,
  FamilyAllRankView: page,
  FamilyWeekRankView: page,
  FamilyRankItem: familyPlace,
};
