/*
 * Describes how the pages, pop-ups and list cells of the mines look, as trees of parts without
 * behaviour. The ids are the names by which view classes and tests reach the parts, so an id
 * changed here has to change there too. Pieces that several pop-ups share are small functions
 * returning a part, and the table at the end ties class names to the finished trees. The trees are
 * built while the module loads, so the order of the definitions matters.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Frame,
  familyColor,
  MainAction,
  OnShow,
  OwnPlace,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
  RowOfGoods,
  Showcase,
} from '#widgets/look/index';

/**
 * The frame's scene and ABOVE both depend on this height. With 172 the scene spans from -244 to
 * -72, counted from the top of the room below the tabs, so whatever is placed by ABOVE moves along
 * when the height changes.
 */
const SCENE = 172;
/** From the room below the tabs up to the top of the scene. */
const ABOVE = -(SCENE + 72);

/**
 * The anchor at 17 is half the width of 34, so x names the middle of the lantern and a rotation
 * would turn it about the middle of its top edge. The place is spread last and can override what
 * stands before it. The lanterns take no touches.
 */
const lantern = (id: 'leftImg' | 'rightImg', place: PartProps<'Image'>) => (
  <Image
    id={id}
    source="relic/old-lantern.png"
    width={34}
    height={40}
    anchorX={17}
    touchEnabled={false}
    {...place}
  />
);

/**
 * The children are laid out from the room below the tabs, so they reach the scene with a negative
 * y: the left lantern hangs at -232 and the right one at -240.
 */
const frame = (
  <Frame
    family="clan"
    titleKey="mines_title"
    height={796}
    tabs
    scene={{ view: 'mist-crystal-rock-mines', height: SCENE }}
  >
    {lantern('leftImg', { x: 238, y: ABOVE + 12 })}
    {lantern('rightImg', { x: 272, y: ABOVE + 4 })}
  </Frame>
);

// The floors

const [STEP_WIDTH, STEP_HEIGHT] = [84, 66];

/**
 * Cell of stepList, one for a floor. With the list's gap of 6 the floors follow each other every
 * 72. The list's group is 4 wider than the cell and ends at 88, which leaves 10 before the mines
 * begin at 98.
 */
const step = (
  <Skin width={STEP_WIDTH} height={STEP_HEIGHT}>
    <Card fill />
    <Chosen />
    <Image id="stepImg" width={34} height={34} horizontalCenter={0} top={6} tint={familyColor.accent} />
    <Label id="stepLabel" style="text" size={16} horizontalCenter={0} bottom={5} />
  </Skin>
);

/**
 * Three columns of 110 with gaps of 8 take 346, so the tiles that begin at 98 end at 444. Three
 * rows of 112 take 352 with their gaps, which keeps them above FOOT.
 */
const [MINE_WIDTH, MINE_HEIGHT] = [110, 112];

/**
 * Later parts lie over earlier ones: the light of the protection covers the vein but stays beneath
 * the icons and the words. Its group takes no touches, so a tap goes past it. The house sits at 32
 * because the protection icon above it ends at 29.
 */
const mine = (
  <Skin width={MINE_WIDTH} height={MINE_HEIGHT}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="veinView" x={MINE_WIDTH / 2} y={74} tall={58} broad={80} />
    <Group id="effectGroup" fill touchEnabled={false} touchChildren={false} />
    <Image id="quaImg" width={24} height={24} left={5} top={5} />
    <Image id="protectImg" width={24} height={24} right={5} top={5} />
    <Image id="familyImg" source="icons/sign/house.png" width={22} height={22} right={5} top={32} />
    <Group left={1.5} right={1.5} bottom={12}>
      <Rectangle id="labelBg" left={0} right={0} bottom={0} height={22} color={0x17131a} fillAlpha={0.86} />
      <Group left={0} right={0} bottom={1} layout={rows({ align: 'center' })}>
        <Label id="statusLabel" style="text" size={15} />
        <Label id="capLabel" style="quiet" size={13} />
      </Group>
    </Group>
    <ProgressBar id="proBar" kind="thin" left={4} right={4} bottom={1} />
  </Skin>
);

/**
 * Top of the line about the family, with the small buttons 28 further down at 400. A fourth row of
 * mines would begin at 360 and run into it.
 */
const FOOT = 372;
/** Under words that lie on the land. */
const plate = { color: 0x17131a, fillAlpha: 0.66, lineColor: color.cardLine };

/**
 * The page while the mines are open. The timer and the panel of the best player are lifted into
 * the scene through ABOVE: the panel runs from -176 to -80, just short of the scene's lower edge
 * at -72. In that panel noneLabel and firstGroup share the same room, so they would overlap if
 * both were visible.
 */
const mines = (
  <Skin>
    <Group left={0} top={ABOVE + 34} height={26}>
      <Rectangle fill radius={13} {...plate} />
      <Group fill layout={columns({ align: 'middle', padding: { left: 12, right: 12 } })}>
        <Part is="TimeLabel" id="timeLabel" style="gold" size={16} />
      </Group>
    </Group>
    <Group left={0} top={ABOVE + 68} width={236} height={96} touchChildren={false}>
      <Rectangle fill radius={10} {...plate} />
      <Label style="gold" size={15} textKey="mines_best" left={10} top={5} />
      <Label id="noneLabel" style="text" left={10} top={46} />
      <Group id="firstGroup" left={8} top={28}>
        <Part is="HeadCell" id="headIcon" width={50} height={50} left={0} top={6} />
        <Group left={62} top={0} layout={rows({ gap: 0 })}>
          <Label id="nameLabel" style="text" size={17} maxWidth={160} maxLines={1} shrinks />
          <Label id="scoreLabel" style="gold" size={14} />
          <Label id="capLabel" style="quiet" size={13} />
          <Label id="fnameLabel" style="quiet" size={13} maxWidth={160} maxLines={1} shrinks />
        </Group>
      </Group>
    </Group>
    <Group left={0} top={0} width={STEP_WIDTH + 4}>
      <List id="stepList" itemRenderer="DragonCraftItem" requireSelection layout={rows({ gap: 6 })} />
    </Group>
    <List
      id="quaList"
      itemRenderer="DragonMineItem"
      left={98}
      top={0}
      layout={tiles({ columns: 3, gap: 8 })}
    />
    <Group left={0} right={0} top={FOOT} height={24} layout={columns({ gap: 18, align: 'middle' })}>
      <Label id="fcLabel" style="text" size={16} />
      <Label id="fpLabel" style="gold" size={16} />
    </Group>
    <Group left={0} right={0} top={FOOT + 28} layout={columns({ gap: 7, align: 'middle' })}>
      <Button id="mineBtn" kind="small" labelKey="mines_mine" minWidth={96} />
      <Button id="famillyBtn" kind="small" labelKey="mines_family" minWidth={88} />
      <Button id="rankBtn" kind="small" labelKey="mines_ranks" minWidth={88} />
      <Button id="logBtn" kind="small" labelKey="mines_log" minWidth={72} />
      <Button id="infoBtn" kind="round" label="?" />
    </Group>
    <MainAction id="onkeyBtn" labelKey="mines_find">
      <Label id="seizeLabel" style="text" size={16} width={76} maxLines={2} />
      <Button id="addBtn" kind="round" label="+" />
    </MainAction>
  </Skin>
);

/**
 * Together with PRIZES_TOP this sets the height of the middle card: 368 - 40 - 10 gives 318, so it
 * ends at 358 with a gap of 10 above the prizes.
 */
const PODIUM_TOP = 40;
/**
 * The card, the heading and the list of prizes all hang on this value, so changing it moves them
 * together and stretches or shrinks the podium above.
 */
const PRIZES_TOP = 368;

/**
 * The page without floors, with the last round and the prizes. The wagon and lastRound stand in
 * the same group, and since lastRound comes later it is drawn over the wagon where they meet.
 */
const closed = (
  <Skin>
    <Part is="TimeLabel" id="timeLabel" style="heading" size={24} horizontalCenter={0} top={0} />
    <Group left={0} right={0} top={PODIUM_TOP} height={PRIZES_TOP - PODIUM_TOP - 10}>
      <Card fill />
      <Image
        id="wagonImg"
        source="relic/mine-wagon.png"
        width={220}
        height={220}
        horizontalCenter={0}
        top={50}
      />
      <Part is="LastRound" id="lastRound" bottom={0} />
    </Group>
    <Card left={0} right={0} top={PRIZES_TOP} height={100} />
    <Label style="quiet" textKey="mines_to_win" left={16} top={PRIZES_TOP + 6} />
    <Part is="PreviewList" id="prizeList" left={14} width={416} top={PRIZES_TOP + 30} />
    <MainAction id="gotoBtn" labelKey="mines_to_artifacts">
      <Button id="rankBtn" kind="small" labelKey="mines_ranks" minWidth={118} />
    </MainAction>
  </Skin>
);

// A mine

const WIDTH = 420;

/**
 * Cell of 108 by 30 with the text 6 to the right of the icon. It has no nameLab, which is why
 * MineReward tests for that label before writing to it. The rectangle is invisible but spans the
 * whole cell.
 */
const reward = (
  <Skin width={108} height={30}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="icon" width={26} height={26} left={0} verticalCenter={0} />
    <Label id="label" style="text" size={17} left={32} verticalCenter={0} />
  </Skin>
);

/** The same with its name. */
const namedReward = (
  <Skin width={128} height={46}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="icon" width={34} height={34} left={0} verticalCenter={0} />
    <Label id="label" style="text" size={17} left={40} top={2} />
    <Label id="nameLab" style="quiet" size={14} left={40} top={24} maxLines={1} shrinks maxWidth={88} />
  </Skin>
);

/**
 * The prefix is taken out of the props so that it shapes the ids and does not reach the group. An
 * empty one gives reward1 to reward3, and 'n' gives nreward1 to nreward3. The cells name no skin,
 * so they look like the plain reward.
 */
const Rewards = ({ prefix = '', ...place }: PartProps<'Group'> & { prefix?: '' | 'n' }): PartData => (
  <Group {...place}>
    {([1, 2, 3] as const).map((one) => (
      <Part is="MineReward" id={`${prefix}reward${one}`} />
    ))}
  </Group>
);

/**
 * Uses the same ids as VeinPopUI declares, but hands each cell the skin with a name. Three cells
 * of 128 and two gaps of 4 make 392, exactly WIDTH - 28, so a wider cell would stick out past the
 * blocks above.
 */
const NamedRewards = (): PartData => (
  <Group layout={columns({ gap: 4 })}>
    {([1, 2, 3] as const).map((one) => (
      <Part is="MineReward" id={`reward${one}`} skinName={namedReward} />
    ))}
  </Group>
);

/** The vein in its cave, with its name, and what guards it. */
const Vein = ({ children }: { children?: PartData }): PartData => (
  <Showcase family="forge" view="mist-crystal-vein" width={WIDTH - 28} height={150}>
    <Group left={8} top={8} height={56}>
      <Rectangle fill radius={9} {...plate} />
      <Group fill layout={columns({ gap: 8, align: 'middle', padding: { left: 8, right: 12 } })}>
        <Image id="quaImg" width={34} height={34} />
        <Group layout={rows({ gap: 0 })}>
          <Label id="nameLabel" style="text" size={17} bold />
          <Part is="TimeLabel" id="timeLabel" style="quiet" size={16} />
        </Group>
      </Group>
    </Group>
    <Group id="effectGroup" fill touchEnabled={false} touchChildren={false} />
    <Image id="protectImg" width={44} height={44} left={12} bottom={12} />
    {children}
  </Showcase>
);

/**
 * The bar stops 46 before the right edge to leave room for the label, so it is 346 wide within
 * 392. A place given by the caller is spread last and wins over the size set here.
 */
const Strength = (place: PartProps<'Group'>): PartData => (
  <Group width={WIDTH - 28} height={24} {...place}>
    <ProgressBar id="proBar" kind="life" left={0} right={46} verticalCenter={0} />
    <Label id="hpLabel" style="text" size={17} right={0} verticalCenter={0} />
  </Group>
);

/**
 * Both labels are left without a text here, since VeinPopUI.showFamily writes them as flows with
 * the numbers in them.
 */
const Family = (): PartData => (
  <Group layout={columns({ gap: 18 })}>
    <Label id="fcLabel" style="text" size={16} />
    <Label id="fpLabel" style="gold" size={16} />
  </Group>
);

/**
 * A mine looked at from the list. The power goes into capGroup beside the holder's name. attackBtn
 * has no words here, so they have to be set from code. The three buttons with their gaps need at
 * least 474, more than the width of 420, so they fit only while one of them is hidden.
 */
const info = (
  <Popup titleKey="mines_title" width={WIDTH}>
    <Vein>
      <Image id="markImg" width={30} height={30} right={12} top={12} />
    </Vein>
    <Group id="holderGroup" width={WIDTH - 28} height={74}>
      <Card fill />
      <Part is="HeadCell" id="headIcon" width={54} height={54} left={10} verticalCenter={0} />
      <Group left={76} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="userLabel" style="text" bold />
        <Label id="fnameLabel" style="quiet" size={15} />
      </Group>
      <Group id="capGroup" right={12} width={140} height={28} verticalCenter={0} />
    </Group>
    <Strength />
    <Family />
    <NamedRewards />
    <Group layout={columns({ gap: 12 })}>
      <Button id="attackBtn" kind="primary" minWidth={170} />
      <Button id="giveUpBtn" kind="plain" labelKey="dragoncraft08" minWidth={130} />
      <Button id="protectedBtn" kind="primary" labelKey="dragoncraft09" minWidth={150} />
    </Group>
  </Popup>
);

/**
 * The player's own mine, built from the same pieces as info but with the power on a line of its
 * own and the income added. The id of the protecting button is spelled differently in the two
 * trees, so code that serves both cannot reach it by one name.
 */
const own = (
  <Popup titleKey="dragoncraft05" width={WIDTH}>
    <Vein />
    <Strength />
    <Group id="capGroup" width={160} height={26} />
    <Family />
    <NamedRewards />
    <Income />
    <Label id="descLabel" style="quiet" textKey="dragoncraft38" />
    <Group layout={columns({ gap: 12 })}>
      <Button id="giveUpBtn" kind="plain" labelKey="dragoncraft08" minWidth={140} />
      <Button id="protecedBtn" kind="primary" labelKey="dragoncraft09" minWidth={170} />
    </Group>
  </Popup>
);

/**
 * This has to stay a function declaration. It is hoisted, so the tree of own above can use it
 * while the module loads, whereas a const at this place would throw there.
 */
function Income(): PartData {
  // The cells of DragonAwardItem are 108 wide, so three of them with gaps of 14 take 352 of the
  // 392 available.
  return (
    <Group width={WIDTH - 28} height={74}>
      <Card fill />
      <Label id="totalDesc" style="gold" size={17} textKey="dragoncraft07" horizontalCenter={0} top={8} />
      <List
        id="itemList"
        itemRenderer="DragonAwardItem"
        horizontalCenter={0}
        bottom={8}
        layout={columns({ gap: 14 })}
      />
    </Group>
  );
}

/**
 * Shown instead of own when the player holds no mine. The income stays, and its words are those
 * that protectMine gives as a tip in the same case.
 */
const none = (
  <Popup titleKey="dragoncraft05" width={WIDTH}>
    <Image source="relic/mine-wagon.png" width={150} height={150} />
    <Label style="text" textKey="dragoncraft80" />
    <Income />
    <Button id="gotoBtn" kind="primary" labelKey="dragoncraft51" minWidth={180} />
  </Popup>
);

/**
 * Two sides and the gap of 12 between them make 416, which leaves 30 of the 446 that the pop-up
 * measures.
 */
const SIDE = 202;

/** One of two mines to choose from. */
const Side = ({
  prefix,
  textKey,
}: {
  /**
   * Goes in front of the ids, so the second mine has nquaImg, nhpLabel and so on. Without it the
   * two sides would carry the same ids and could not be told apart.
   */
  prefix: '' | 'n';
  /**
   * Being limited to these two keys, a wrong heading is caught by the type check.
   */
  textKey: 'dragoncraft36' | 'dragoncraft37';
}): PartData => (
  <Group width={SIDE} height={322}>
    <Card fill />
    <Group left={10} right={10} top={10} layout={rows({ gap: 7, align: 'center' })}>
      <Label style="gold" textKey={textKey} />
      <Image id={`${prefix}quaImg`} width={40} height={40} />
      <Label id={`${prefix}nameLabel`} style="text" bold />
      <ProgressBar id={`${prefix}proBar`} kind="life" width={SIDE - 24} />
      <Label id={`${prefix}hpLabel`} style="quiet" size={15} />
      <Label id={`${prefix}fcLabel`} style="text" size={14} width={SIDE - 16} textAlign="center" />
      <Label id={`${prefix}fpLabel`} style="text" size={14} width={SIDE - 16} textAlign="center" />
      <Rewards prefix={prefix} layout={rows({ gap: 0 })} />
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Label id={`${prefix}longLabel`} style="quiet" size={14} textKey="dragoncraft17" />
        <Part is="TimeLabel" id={`${prefix}timeLabel`} style="text" size={15} />
      </Group>
    </Group>
  </Group>
);

/**
 * Asks which mine to keep when the player holds one and wants another. okBtn is the plain button
 * and bears the same words as the giving-up buttons, while cancelBtn is the primary one, so a
 * handler has to go by the id and not by the looks.
 */
const choice = (
  <Popup titleKey="dragoncraft05" width={446}>
    <Label style="text" textKey="dragoncraft54" />
    <Group layout={columns({ gap: 12 })}>
      <Side prefix="" textKey="dragoncraft36" />
      <Side prefix="n" textKey="dragoncraft37" />
    </Group>
    <Label style="quiet" textKey="dragoncraft65" width={400} textAlign="center" />
    <Group layout={columns({ gap: 12 })}>
      <Button id="okBtn" kind="plain" labelKey="dragoncraft08" minWidth={170} />
      <Button id="cancelBtn" kind="primary" labelKey="dragoncraft63" minWidth={170} />
    </Group>
  </Popup>
);

/**
 * requireSelection keeps one kind of protection chosen, so there is a choice for the cost line and
 * the button to work with. Three cells of 120 with two gaps of 10 and the padding of 5 take 390,
 * and a fourth would not fit the width.
 */
const protection = (
  <Popup titleKey="mines_protect" width={WIDTH}>
    <List
      id="itemList"
      itemRenderer="DragonProtectedItem"
      requireSelection
      layout={columns({ gap: 10, padding: 5 })}
    />
    <Part is="CostLine" id="costLine" />
    <Button id="okBtn" kind="primary" labelKey="dragoncraft09" minWidth={180} />
  </Popup>
);

/**
 * Cell of the list in protection. The name may run over two lines within 108, which leaves 6 on
 * either side.
 */
const guard = (
  <Skin width={120} height={126}>
    <Card fill />
    <Chosen />
    <Image id="iconImg" width={62} height={62} tint={familyColor.accent} horizontalCenter={0} top={12} />
    <Label
      id="nameLabel"
      style="text"
      size={16}
      width={108}
      textAlign="center"
      maxLines={2}
      horizontalCenter={0}
      bottom={8}
    />
  </Skin>
);

// The family, and what else opens

const land = (
  <Popup titleKey="dragoncraft03" width={WIDTH}>
    <Group id="landBg" width={WIDTH - 28} height={200}>
      <Image source="relic/mountain-cave.png" width={140} height={140} horizontalCenter={0} top={0} />
      <Label style="text" textKey="mines_nowhere" horizontalCenter={0} bottom={6} />
    </Group>
    <Label id="currLabel" style="gold" />
    <List id="itemList" itemRenderer="DragonLandItem" layout={rows({ gap: 7 })} />
    <Button id="inviteBtn" kind="primary" labelKey="dragoncraft04" minWidth={180} />
  </Popup>
);

/**
 * A floor in the list of land, with two labels stacked on the left and the profit from 124 on. The
 * button's "103" is a key to a text, like the other label keys, and is not shown as it stands.
 */
const landRow = (
  <Skin width={WIDTH - 28} height={62}>
    <Card fill />
    <Label id="stepLabel" style="gold" left={14} top={8} />
    <Label id="countLabel" style="text" size={16} left={14} bottom={8} />
    <Label id="fpLabel" style="text" size={16} left={124} verticalCenter={0} />
    <Button id="gotoBtn" kind="small" labelKey="103" right={10} verticalCenter={0} minWidth={80} />
  </Skin>
);

/**
 * The anchor of 55 is half of 110, so x and y name the middle of the glass. No position is given
 * here, so until code moves it the picture is centred on the upper left corner.
 */
const glass = (
  <Skin width={320} height={640}>
    <Image
      id="glassImg"
      source="dragonanimation_json.dragonanimation_fdj_png"
      width={110}
      height={110}
      anchorX={55}
      anchorY={55}
    />
  </Skin>
);

/**
 * close is false, which leaves confirmBtn as the way out. That matters because the handler of this
 * button also returns from the map of the fight. The picture and the words are empty until
 * DragonResultPopUi.draw sets them.
 */
const result = (
  <Popup family="clan" titleKey="5" width={360} close={false}>
    <Image id="resultImg" width={150} height={150} />
    <Label id="textLabel" style="heading" size={21} width={310} textAlign="center" />
    <Button id="confirmBtn" kind="primary" labelKey="7" minWidth={170} />
  </Popup>
);

/**
 * Width of the rows in the rankings and the logs. The pop-ups around them add 28, the same margin
 * that WIDTH - 28 leaves in the others.
 */
const LIST = 436;

/**
 * One list serves the scores and the rankings. It names no itemRenderer, so the class has to
 * choose one: the rows of score are 112 high and those of place 62. The toggles are separate
 * buttons without a group here, so keeping just one of them pressed is up to the code as well.
 */
const ranks = (
  <Popup width={LIST + 28} titleKey="mines_ranking">
    <Group layout={columns({ gap: 7 })}>
      <ToggleButton id="scoreBtn" kind="choice" labelKey="dragoncraft12" minWidth={112} />
      <ToggleButton id="pzRankBtn" kind="choice" labelKey="dragoncraft13" minWidth={112} />
      <ToggleButton id="fRankBtn" kind="choice" labelKey="dragoncraft14" minWidth={112} />
    </Group>
    <Group width={LIST} height={24}>
      <Label id="condLabel" style="text" left={4} verticalCenter={0} />
      <Label id="timeLabel" style="text" right={4} verticalCenter={0} />
    </Group>
    <Group id="rankGroup" width={LIST} height={82}>
      <Label style="gold" size={17} textKey="mines_prize" left={4} top={2} />
      <Part is="MineReward" id="rewardIcon" left={92} top={-3} />
      <OwnPlace />
    </Group>
    <RowList id="itemList" scrollerId="itemScroller" gap={7} virtual width={LIST} height={420} />
  </Popup>
);

/**
 * The button and the word for a claimed prize share the lower right corner, so one has to be
 * hidden while the other is shown.
 */
const score = (
  <Skin width={LIST} height={112}>
    <Card fill />
    <Label id="descLabel" style="text" left={14} top={10} />
    <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" left={14} bottom={8} />
    <Button id="getBtn" kind="smallPrimary" labelKey="funny4" right={12} bottom={14} minWidth={100} />
    <Label id="getImg" style="quiet" textKey="goal_claimed" right={20} bottom={26} />
  </Skin>
);

/**
 * The head begins at 58 to leave room for the mark of the place, and the name follows 12 after the
 * head, at 114.
 */
const place = (
  <Skin width={LIST} height={62}>
    <PlaceGround />
    <PlaceMark />
    <Part is="HeadCell" id="headCell" width={44} height={44} left={58} verticalCenter={0} />
    <Label id="nameLab" style="text" left={114} verticalCenter={0} />
    <Label id="valueLab" style="gold" size={17} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The heading takes the upper 28 and the list fills the remaining 222 of the height of 250. The
 * empty case is covered by a text of its own.
 */
const Log = ({ id, textKey, itemRenderer }: LogLook): PartData => (
  <Group width={LIST} height={250}>
    <Label style="gold" textKey={textKey} left={4} top={0} />
    <RowList
      id={id}
      itemRenderer={itemRenderer}
      emptyKey="mines_log_none"
      gap={4}
      virtual
      top={28}
      bottom={0}
    />
  </Group>
);
/**
 * The three unions are not bound to one another, so the type check accepts the family's list with
 * the rows of the personal one. Matching them is up to whoever writes the tag.
 */
interface LogLook {
  id: 'familyList' | 'personList';
  textKey: 'mines_log_family' | 'mines_log_own';
  itemRenderer: 'DragonFLogItem' | 'DragonPLogItem';
}

/**
 * Two logs of 250 one above the other, told apart by their ids and their row classes. Both kinds
 * of row take their looks from entry.
 */
const log = (
  <Popup titleKey="dragoncraft02" width={LIST + 28}>
    <Log id="familyList" textKey="mines_log_family" itemRenderer="DragonFLogItem" />
    <Log id="personList" textKey="mines_log_own" itemRenderer="DragonPLogItem" />
  </Popup>
);

/**
 * The time ends at 94 and the words begin at 100, running to 424 and so leaving 12 on the right.
 * Longer news is cut after two lines.
 */
const entry = (
  <Skin width={LIST} height={46}>
    <Card fill />
    <Label id="timeLabel" style="quiet" size={14} width={84} left={10} verticalCenter={0} />
    <Label id="descLabel" style="text" size={16} left={100} width={324} maxLines={2} verticalCenter={0} />
  </Skin>
);

/**
 * The keys have to match the names of the classes, including those given as itemRenderer above.
 * entry serves both logs, and reward serves two classes. The reward with a name is not listed,
 * because NamedRewards passes it directly as skinName.
 */
export const skins: Record<string, SkinData> = {
  DragonCraftFrame: frame,
  DragonCraftView: mines,
  DragonNoneView: closed,
  DragonCraftItem: step,
  DragonMineItem: mine,
  DragonKInfoPopUi: info,
  DragonHMinePopUI: choice,
  DragonMinePopUI: own,
  DragonMineNonePopUI: none,
  DragonProtectedUi: protection,
  DragonProtectedItem: guard,
  DragonLandPopUi: land,
  DragonLandItem: landRow,
  DragonFindAnimationPopUI: glass,
  DragonResultPopUi: result,
  DragonRankPopUI: ranks,
  DragonRankItem: place,
  DragonScoreItem: score,
  DragonLogPopUI: log,
  DragonFLogItem: entry,
  DragonPLogItem: entry,
  DragonAwardItem: reward,
  MineReward: reward,
};
