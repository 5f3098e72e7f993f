/*
 * Lays out the egg's window and its three popups. The ids match the fields the classes declare,
 * and the exported keys are the names of those classes.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { CardGround, Frame, Popup, RowList } from '#widgets/look/index';

/**
 * Height of the scene. Parts placed at minus BAND stand in it: the egg's 264 - 380 = -116 is above
 * the cards, which start at 2.
 */
const BAND = 380;

/**
 * The order of the parts is their depth: the light lies behind the egg, and the cradle's paths
 * come later, so the egg sits inside it. The egg has a group around it because the window rocks
 * that group and swaps only the picture within. Its x of 222 is also the middle of the cradle,
 * whose rim runs from 92 to 352.
 */
const cradle = (
  <Frame
    family="companions"
    titleKey="hatch_title"
    scene={{ view: 'dusk-bamboo-house-cradle', height: BAND }}
    height={760}
  >
    <Part is="SubjectView" id="flashImg" relic="sparkles" tall={240} x={222} y={262 - BAND} />
    <Group id="eggGroup" x={222} y={264 - BAND} touchChildren={false}>
      <Part is="SubjectView" id="eggImg" relic="egg" tall={210} />
    </Group>
    <Path
      d="M92 268 Q222 356 352 268 L336 336 Q222 384 108 336 Z"
      color={0x9a6238}
      lineColor={0x3c2212}
      lineWidth={4}
      top={-BAND - 54}
    />
    <Path d="M100 352 Q222 404 344 352" lineColor={0x3c2212} lineWidth={10} top={-BAND - 54} />
    <Path d="M112 296 Q222 368 332 296" lineColor={0xe8c48a} lineWidth={4} top={-BAND - 54} />
    <Group right={0} top={48 - BAND} width={92}>
      <Button id="rewardBtn" kind="small" labelKey="hatch_growth" right={0} top={0} width={92} />
      <Button id="boxBtn" kind="small" labelKey="wealthDish10" right={0} top={46} width={92} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" right={0} top={92} width={92} />
      <Button id="helpBtn" kind="small" label="?" right={0} top={138} width={40} />
    </Group>
    <Group left={0} right={0} top={2} height={70}>
      <CardGround />
      <Label id="levelNameLab" style="gold" size={20} left={14} top={8} />
      <Label id="culTxt" style="text" right={14} top={10} />
      <ProgressBar id="culPro" kind="family" left={14} right={14} bottom={10} />
    </Group>
    <Group left={0} right={0} top={80} height={60}>
      <CardGround />
      <Part is="WonRecords" id="records" left={14} top={6} width={416} height={48} />
    </Group>
    <Part is="PreviewList" id="previewRewGroup" rolling left={0} right={0} top={150} />
    <Label textKey="luckyEggs03" style="text" textAlign="center" left={0} right={0} top={218} />
    <DrawButtons />
  </Frame>
);

/**
 * The buttons stand in the order in which LuckyEggPreviewPopui adds them to its group, 5 down to
 * 1. If only one of the two orders changed, the tabs would no longer be numbered from left to
 * right.
 */
const preview = (
  <Popup titleKey="lgp1" width={460}>
    <Group layout={columns({ gap: 5 })}>
      <ToggleButton id="quaBtn5" kind="choice" labelKey="hatch_quality_5" minWidth={80} />
      <ToggleButton id="quaBtn4" kind="choice" labelKey="hatch_quality_4" minWidth={80} />
      <ToggleButton id="quaBtn3" kind="choice" labelKey="hatch_quality_3" minWidth={80} />
      <ToggleButton id="quaBtn2" kind="choice" labelKey="hatch_quality_2" minWidth={80} />
      <ToggleButton id="quaBtn1" kind="choice" labelKey="hatch_quality_1" minWidth={80} />
    </Group>
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={tiles({ columns: 5, gap: 14 })} />
  </Popup>
);

/**
 * The reward list names no renderer here, since LuckyEggRewardPopui sets its own row class in
 * initView. The rank view has its size from here, and its ranking from the popup's code.
 */
export const skins: Record<string, SkinData> = {
  LuckyEggsFrame: cradle,
  LuckyEggPreviewPopui: preview,
  LuckyEggRankPopui: (
    <Popup titleKey="teamcopy10" width={472}>
      <Part is="DrawRankView" id="rankView" width={444} height={600} />
    </Popup>
  ),
  LuckyEggRewardPopui: (
    <Popup titleKey="lgp2" width={472}>
      <Group width={444} height={480}>
        <RowList id="itemGroup" />
      </Group>
    </Popup>
  ),
};
