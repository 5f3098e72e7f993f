/*
 * Lays out the collection's dialog, the overview of its bonuses and one row of that overview. The
 * ids are the names under which the view classes declare their parts, so an id and its field have
 * to be renamed together. What depends on the state, such as the texts, the bar's value and which
 * button shows, is set by those classes.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, MainAction, Popup } from '#widgets/look/index';

/**
 * Shared by the list of the overview and its row, so that a row fills the list exactly.
 */
const WIDTH = 372;

/**
 * The piece cells only show and take no touches. Five columns of 68 with four gaps of 8 make 372;
 * ten cells fill two rows, 144 high, and end at 172, above the progress bar. The mark for a
 * complete suit starts hidden and takes the place of the buttons once updateView finds the top
 * grade.
 */
const frame = (
  <Frame family="forge" scene={{ view: 'pavilion-rock-tailor', height: 176 }} titleKey="role56" height={756}>
    <List id="suitList" requireSelection horizontalCenter={0} top={2} layout={columns({ gap: 16 })} />
    <Card left={0} right={0} top={104} height={218} padding={[14, 10]}>
      <Label id="progressLab" style="text" left={0} right={0} textAlign="center" top={0} />
      <List
        id="equipList"
        itemRenderer="RingCell"
        touchEnabled={false}
        touchChildren={false}
        horizontalCenter={0}
        top={28}
        layout={tiles({ columns: 5, columnWidth: 68, rowHeight: 68, gap: 8 })}
      />
      <ProgressBar id="proBar" left={0} right={0} bottom={0} height={18} />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={330} height={66} />
    <Group id="rewardGroup" left={0} right={0} top={402} height={74}>
      <Card fill padding={[12, 3]}>
        <Part is="GoodsItemView" id="rewardItem" left={0} verticalCenter={0} />
        <Label textKey="collection_reward" style="text" left={76} right={120} verticalCenter={0} />
        <Button id="attrBtn" labelKey="role55" kind="small" right={0} verticalCenter={0} />
      </Card>
    </Group>
    <MainAction is="RaiseButton" id="activateBtn" labelKey="imm11">
      <Button id="gatherBtn" labelKey="gather01" width={150} />
    </MainAction>
    <Image
      id="gotImg"
      source="goods_json.cell_worn_png"
      width={48}
      height={48}
      horizontalCenter={0}
      bottom={8}
      visible={false}
    />
  </Frame>
);

const overview = (
  <Popup titleKey="role51">
    <Label textKey="role52" style="gold" />
    <List id="suitList" width={WIDTH} layout={rows({ gap: 8 })} />
  </Popup>
);

const row = (
  <Skin width={WIDTH} height={68}>
    <Card fill />
    <Part is="ImageIcon" id="iconImg" width={46} height={46} left={10} verticalCenter={0} />
    <Group left={68} right={44} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="attrLab" style="text" size={17} />
      <Label id="condLab" style="quiet" />
    </Group>
    <Image
      id="activeImg"
      source="goods_json.cell_worn_png"
      width={26}
      height={26}
      right={10}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The keys are the class names of the views, so renaming a class means renaming its key here.
 */
export const skins: Record<string, SkinData> = {
  GatherFramePopUi: frame,
  GatherSuitAttributeView: overview,
  GatherFashionItem: row,
};
