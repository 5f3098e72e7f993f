import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  CheckBox,
  columns,
  Group,
  Label,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, color, Frame, Popup, RowList } from '#widgets/look/index';

const NEST = { width: 444, height: 236 };

const nest = (
  <Skin {...NEST}>
    <Part is="SubjectView" relic="nest" tall={120} x={222} y={222} />
    <Part is="SubjectView" id="flashView" relic="sparkles" tall={150} x={222} y={190} />
    <Part is="SubjectView" id="eggView" relic="egg" tall={140} x={222} y={180} />
    <Part is="SubjectView" id="hammerView" relic="hammer" tall={110} x={330} y={150} />
  </Skin>
);

const smash = (
  <Skin>
    <Group left={0} right={0} top={0} height={NEST.height}>
      <Rectangle fill radius={26} color={0x7c2f3a} colorTo={0xf0a24a} lineColor={0xffe0a0} lineWidth={3} />
      <Path
        d="M222 10 L250 90 L330 40 L286 112 L420 118 L292 140 L360 214 L84 214 L152 140 L24 118 L158 112 L114 40 L194 90 Z"
        color={0xffe9a8}
        fillAlpha={0.28}
      />
      <Part is="SubjectView" beast="phoenix_5" tall={56} x={82} y={94} />
      <Part is="EggNest" id="machine" {...NEST} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" right={6} top={6} width={92} />
      <Button id="previewBtn" kind="small" labelKey="wealthDish10" right={6} bottom={6} width={92} />
    </Group>
    <Group horizontalCenter={0} top={NEST.height + 8} layout={columns({ gap: 8 })}>
      <ToggleButton id="goldBtn" kind="choice" labelKey="egg_gold" minWidth={120} />
      <ToggleButton id="platinumBtn" kind="choice" labelKey="egg_platinum" minWidth={120} />
      <ToggleButton id="diamondBtn" kind="choice" labelKey="egg_diamond" minWidth={120} />
    </Group>
    <Label
      id="tipLab"
      style="quiet"
      size={14}
      horizontalCenter={0}
      top={NEST.height + 54}
      maxWidth={436}
      maxLines={1}
      shrinks
    />
    <Part is="PreviewList" id="previewRewSc1" rolling left={0} width={216} top={NEST.height + 78} />
    <Part is="PreviewList" id="previewRewSc2" rolling right={0} width={216} top={NEST.height + 78} />
    <Group left={0} right={0} top={NEST.height + 148} height={46}>
      <Rectangle fill radius={9} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
      <ProgressBar id="culPro" kind="thin" left={14} width={180} verticalCenter={0} />
      <Label id="curLab" style="text" left={204} verticalCenter={0} />
      <Button id="haveBtn" kind="small" labelKey="egg_award" right={8} width={104} verticalCenter={0} />
    </Group>
    <CheckBox id="effctChecbox" labelKey="wealthDish21" horizontalCenter={0} bottom={92} />
    <DrawButtons />
  </Skin>
);

const tower = (
  <Skin>
    <Card left={0} right={0} top={0} height={96} />
    <Part is="GoodsItemView" id="itemView" width={66} height={66} left={14} top={15} />
    <Label id="floorLab" style="gold" size={21} left={94} top={16} />
    <Label id="wayLab" style="quiet" size={14} left={94} top={48} width={200} maxLines={2} />
    <Button id="bigImg" kind="gold" labelKey="104" right={14} top={26} width={120} height={44} />
    <RowList id="bagList" itemRenderer="GoldEggsTreasuryItem" gap={8} top={106} />
  </Skin>
);

const ware = (
  <Skin width={436} height={88}>
    <Card fill />
    <Part is="GoodsItemView" id="itemView" width={62} height={62} left={13} verticalCenter={0} />
    <Label id="nameLab" style="text" left={88} top={14} width={210} maxLines={1} />
    <Label id="priceLab" style="quiet" left={88} top={46} />
    <Label id="countLab" style="quiet" left={186} top={46} />
    <Button id="buyBtn" kind="small" labelKey="shop6" right={14} width={106} verticalCenter={0} />
  </Skin>
);

const bags = (
  <Skin>
    <RowList id="bagList" itemRenderer="BagRow" />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  GoldEggsFrame: (
    <Frame
      family="festival"
      titleKey="egg_title"
      scene={{ view: 'dawn-rock-pine-nest', height: 140 }}
      height={800}
      tabs
    />
  ),
  GoldEggsView: smash,
  EggNest: nest,
  GoldEggsTreasuryView: tower,
  GoldEggsTreasuryItem: ware,
  GoldEggsBagView: bags,
  GoldEggsBuyView: bags,
  GoldEggsRankPop: (
    <Popup titleKey="teamcopy10" width={472}>
      <Part is="DrawRankView" id="rankView" width={444} height={600} />
    </Popup>
  ),
};
