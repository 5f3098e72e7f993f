/*
 * Describes how the ark's screens, popups, map panels and list rows look, and registers each under
 * the name of the class that uses it. The classes find their parts by id, so an id here and the
 * field declared there must change together. Most skins are plain constants; camp() and
 * defenders() build those that come in two variants. Sizes are worked out against each other,
 * chiefly from WIDTH, ARK and LAND, so moving one block often means moving its neighbours.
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
  Path,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  CampGround,
  camps,
  color,
  DarkPlate,
  Frame,
  familyColor,
  MainAction,
  MapPanel,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
  Showcase,
} from '#widgets/look/index';

/**
 * Inner width of both tabs. Four stage tiles of 105 with three gaps of 8 fill it exactly: 420 + 24
 * = 444.
 */
const WIDTH = 444;

const frame = <Frame family="battle" titleKey="ark_title" height={790} tabs />;

// The siege

const ARK = 396;

/**
 * Two pictures 650 wide share one place. Shifted by -206, the snow ends exactly at the right edge,
 * as 650 - 206 = 444; the embers lie over it in a clipped group that starts at the middle, 222,
 * where the line is drawn. The stage tiles begin at 408 and are 108 high, so they end at 516, 8
 * above the row of buttons at 524. The list takes no touches, since the tiles only inform.
 */
const siege = (
  <Skin width={WIDTH}>
    <Group width={WIDTH} height={ARK}>
      <Group fill clipRadius={10} touchEnabled={false}>
        <Image
          source="scene/snow-aurora-pine-ark.jpg"
          width={650}
          height={ARK}
          x={-206}
          includeInLayout={false}
        />
        {/* Ice at the left, fire at the right. */}
        <Group left={WIDTH / 2} right={0} top={0} bottom={0} clip>
          <Image
            source="scene/ember-crystal-ark.jpg"
            width={650}
            height={ARK}
            x={-206}
            includeInLayout={false}
          />
        </Group>
        <Path d={`M${WIDTH / 2} 0 V${ARK}`} lineColor={0xfff1d0} lineWidth={3} lineAlpha={0.7} />
      </Group>
      <Image
        source="relic/sky-palace.png"
        width={270}
        height={270}
        horizontalCenter={0}
        top={40}
        touchEnabled={false}
      />
      <Label
        style="title"
        size={25}
        textKey="ark_name"
        horizontalCenter={0}
        top={14}
        stroke={4}
        strokeColor={0x17121f}
        maxWidth={420}
        maxLines={1}
        shrinks
      />
      <Label
        id="waveLab"
        style="text"
        horizontalCenter={0}
        bottom={12}
        stroke={3}
        strokeColor={0x17121f}
        maxWidth={420}
        maxLines={1}
        shrinks
      />
      <Button id="helpBtn" kind="round" label="?" right={8} bottom={34} />
    </Group>
    <List
      id="stageList"
      itemRenderer="InvadeStageItem"
      layout={columns({ gap: 8 })}
      top={ARK + 12}
      left={0}
      touchEnabled={false}
      touchChildren={false}
    />
    <Group
      left={0}
      right={0}
      top={ARK + 128}
      height={44}
      layout={columns({ gap: 10, justify: 'center', align: 'middle' })}
    >
      <Button id="rewardBtn" kind="small" labelKey="ark_rewards" minWidth={150} />
      <Button id="rankBtn" kind="small" labelKey="ark_families" minWidth={150} />
    </Group>
    <Label id="stateLab" style="gold" size={20} horizontalCenter={0} bottom={70} />
    <MainAction id="goBtn" labelKey="ark_go" />
  </Skin>
);

/**
 * One tile of the week. Its width belongs to the sum that fills WIDTH, and its height to the space
 * above the buttons. The labels shrink from 98 on, which leaves a small margin for longer words in
 * other languages.
 */
const stage = (
  <Skin width={105} height={108}>
    <PlaceGround fill />
    <Image id="signImg" width={40} height={40} horizontalCenter={0} top={10} tint={familyColor.accent} />
    <Label
      id="nameLab"
      style="text"
      size={17}
      bold
      horizontalCenter={0}
      top={56}
      maxLines={1}
      shrinks
      maxWidth={98}
    />
    <Label
      id="timeLab"
      style="quiet"
      size={15}
      horizontalCenter={0}
      top={80}
      maxLines={1}
      shrinks
      maxWidth={98}
    />
  </Skin>
);

const waves = (
  <Popup family="battle" width={472}>
    <List id="rewardList" itemRenderer="ClaimRow" />
  </Popup>
);

/**
 * Has no titleKey, because the popup opens with either of two boards and writes the title itself
 * when it draws.
 */
const ranking = (
  <Popup family="battle" width={472}>
    <Part is="RankBoard" id="board" width={436} height={460} />
  </Popup>
);

// The camps

/** Of a camp, and of the land above it. */
const SIDE = { width: 217, height: 440 } as const;
/**
 * Height of the picture at the top of a camp. Name, reward and the crossed swords are placed from
 * it, so they move along when it changes.
 */
const LAND = 190;

/**
 * Builds one half of the camp screen. Two halves of 217 leave a gap of 10 in the width of 444, red
 * at the left and blue at the right.
 */
const camp = (side: 'red' | 'blue'): PartData => {
  // Becomes the end of every id, as in supprtBtn1 or moneyLab2. The view ties 1 to red and 2 to
  // blue in its taps, odds and rewards, so swapping the numbers would send a support to the other
  // camp.
  const index = side === 'red' ? 1 : 2;
  const land = side === 'red' ? 'ember-rock-camp' : 'snow-pine-camp';
  // The land is 345 wide in a group of 213, so the shift of -66 cuts off 66 at each side and keeps
  // the middle in sight. The reward text starts at 42 to leave room for the icon, which takes 12
  // to 36.
  return (
    <Group {...SIDE} {...(side === 'red' ? { left: 0 } : { right: 0 })}>
      <CampGround camp={side} lineWidth={1.5} />
      <Group left={2} right={2} top={2} height={LAND} clipRadius={9} touchEnabled={false}>
        <Image source={`scene/${land}.jpg`} width={345} height={LAND} x={-66} includeInLayout={false} />
        <Image
          source={side === 'red' ? 'relic/fire-bowl.png' : 'relic/crystal-growth.png'}
          width={140}
          height={140}
          horizontalCenter={0}
          bottom={2}
        />
      </Group>
      <Label id={`nameLab${index}`} style="title" size={25} horizontalCenter={0} top={LAND + 12} />
      <Label
        id={`rewardLab${index}`}
        style="text"
        size={17}
        x={42}
        width={156}
        top={LAND + 50}
        lineSpacing={4}
      />
      <Part is="ImageIcon" id={`bonusImg${index}`} width={24} height={24} x={12} top={LAND + 48} />
      <Button id={`supprtBtn${index}`} kind="plain" width={186} horizontalCenter={0} bottom={38} />
      <Group horizontalCenter={0} bottom={9} layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id={`moneyImg${index}`} width={22} height={22} />
        <Label id={`moneyLab${index}`} style="count" size={17} />
      </Group>
    </Group>
  );
};

/**
 * Heroes and camps have the same top and height because they take turns in one place, and so do
 * goBtn and prepareBtn; the view shows one of each pair. goBtn has no labelKey, as its label
 * changes with the search. The swords come after the camps to lie above them: 58 high from 160,
 * they cover the lower edge of the land at 192. Both groups end at 510, which leaves 14 above the
 * buttons.
 */
const war = (
  <Skin width={WIDTH}>
    <Label id="explainLab" style="gold" left={2} top={0} />
    <Label id="descLab" style="text" size={17} left={2} top={22} width={440} />
    <Showcase id="heroesGroup" family="battle" view="dawn-arch-banners-heroes" top={70} height={SIDE.height}>
      <Part is="LastRound" id="lastRound" bottom={0} />
    </Showcase>
    <Group id="campsGroup" left={0} right={0} top={70} height={SIDE.height}>
      {camp('red')}
      {camp('blue')}
      <Group width={58} height={58} horizontalCenter={0} top={LAND - 30} touchEnabled={false}>
        <DarkPlate radius={29} />
        <Image
          source="icons/sign/crossed-swords.png"
          width={38}
          height={38}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
    </Group>
    <Group
      left={0}
      right={0}
      top={524}
      height={44}
      layout={columns({ gap: 10, justify: 'center', align: 'middle' })}
    >
      <Button id="rankBtn" kind="small" labelKey="ark_fighters" minWidth={180} />
      <Button id="heroBtn" kind="small" labelKey="ark_hero" minWidth={130} />
    </Group>
    <Group horizontalCenter={0} bottom={70} layout={rows({ align: 'center' })}>
      <Label id="beginTLab" style="heading" size={22} maxWidth={430} maxLines={1} shrinks />
      <Label id="timeLab" style="gold" size={20} />
    </Group>
    <MainAction id="goBtn" />
    <MainAction id="prepareBtn" labelKey="arena_stronger" />
  </Skin>
);

/**
 * Rows of 76 with gaps of 6 need 404 for five, so a height of 430 lets the sixth peek out and
 * shows that the list goes on.
 */
const members = (
  <Popup family="battle" width={472}>
    <RowList
      id="rankList"
      itemRenderer="DemonsIPvpRankItem"
      virtual
      gap={6}
      width={436}
      height={430}
      emptyKey="list_empty"
    />
  </Popup>
);

/**
 * As wide as the list that holds it. The columns are fixed: the place from 8, the head from 56 to
 * 108, the names from 120, while the value keeps to the right edge.
 */
const member = (
  <Skin width={436} height={76}>
    <PlaceGround fill />
    <PlaceMark size={38} left={8} />
    <Part is="HeadCell" id="headCell" width={52} height={52} left={56} verticalCenter={0} />
    <Group left={120} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="nameTxt" style="text" bold />
      <Label id="mnameTxt" style="quiet" size={15} />
    </Group>
    <Label id="capTxt" style="gold" size={17} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The button's label is fixed here; the popup only shows or hides it. campLab and countLab are
 * filled by the class, and campLab stays blank while there is no hero.
 */
const hero = (
  <Popup family="battle" titleKey="ark_worship" width={440}>
    <Showcase family="battle" view="dawn-gate-rock-hero" width={404} height={230}>
      <Part is="FirstPlace" id="firstPlace" left={0} right={0} top={0} bottom={8} />
    </Showcase>
    <Label id="campLab" style="title" size={24} />
    <Label id="countLab" style="text" />
    <Button id="worshipBtn" kind="primary" labelKey="ark_bow" minWidth={170} />
  </Popup>
);

// On the ark

const left = (
  <MapPanel palette="battle" width={140}>
    <Label id="numLab" style="text" size={15} width={126} textAlign="center" />
    <Label id="addLab" style="text" size={16} textColor={color.good} />
    <Label id="inspireLab2" style="quiet" size={15} />
    <Group width={110} height={26}>
      <Part is="NumberView" id="numView" x={10} />
      <Label id="perCentImg" text="%" style="number" size={22} />
    </Group>
    <Button id="privateInspireBtn" kind="smallPrimary" labelKey="familyghost3" width={120} />
  </MapPanel>
);

const right = (
  <MapPanel palette="battle" width={134}>
    <Label id="inspireLab1" style="quiet" size={15} />
    <Label id="timeLab" style="number" size={24} textColor={color.text} />
    <Button id="rankBtn" kind="pill" labelKey="demonsinvade9" width={120} />
    <Button id="rewardBtn" kind="pill" labelKey="107" width={120} />
  </MapPanel>
);

/**
 * Both lines share a height of 48: proLab hangs from the top and numLab stands on the bottom, so a
 * larger font in either brings them together.
 */
const top = (
  <Skin width={250} height={48}>
    <Group fill palette="battle">
      <DarkPlate radius={12} fillAlpha={0.85} />
      <Label
        id="proLab"
        style="title"
        size={21}
        textColor={familyColor.accent}
        horizontalCenter={0}
        top={2}
      />
      <Label id="numLab" style="text" size={15} horizontalCenter={0} bottom={3} />
    </Group>
  </Skin>
);

/**
 * A radius of 42, half the height of 84, rounds the ends fully. The sign ends at 78 and the words
 * start at 96; at most 260 wide, they stop at 356, and longer translations shrink before they
 * reach the curve.
 */
const tip = (
  <Skin width={380} height={84}>
    <Group fill palette="battle">
      <DarkPlate radius={42} lineColor={camps.red.light} />
      <Image
        source="icons/sign/daemon-skull.png"
        width={52}
        height={52}
        left={26}
        verticalCenter={0}
        tint={camps.red.light}
      />
      <Label
        style="title"
        size={30}
        textKey="ark_greater"
        left={96}
        verticalCenter={0}
        maxWidth={260}
        maxLines={1}
        shrinks
      />
    </Group>
  </Skin>
);

/**
 * inspireBtn has neither label nor labelKey here, so its words must come from the class, as must
 * the two lines above the cost.
 */
const inspire = (
  <Popup family="battle" width={400}>
    <Image source="relic/drum.png" width={110} height={104} />
    <Label id="nowLab" style="heading" textColor={color.good} />
    <Label id="nextLab" style="quiet" />
    <Part is="CostLine" id="costLine" />
    <Button id="inspireBtn" kind="gold" minWidth={170} />
  </Popup>
);

/**
 * One layout for the results at the end and for the ranking during the siege. Only with isEnd do
 * the title, countLab and timeLab exist, so the class of the other popup must not count on them.
 * The list gives up 80 of its height, 260 instead of 340, to make room for those lines.
 */
const defenders = (
  itemRenderer: 'DemonsInvadeOverItem' | 'DemonsInvadeArkRankItem',
  isEnd: boolean,
): SkinData => (
  <Popup family="battle" titleKey={isEnd ? 'ark_siege' : undefined} width={450}>
    {isEnd && <Label id="countLab" style="title" size={26} textColor={familyColor.accent} />}
    <Group width={416} height={22}>
      <Label id="rankLab" style="quiet" left={12} />
      <Label id="nameLab" style="quiet" left={68} />
      <Label id="damageLab" style="quiet" right={14} />
    </Group>
    <RowList
      id="itemList"
      itemRenderer={itemRenderer}
      gap={5}
      width={416}
      height={isEnd ? 260 : 340}
      emptyKey="list_empty"
    />
    {isEnd && <Label id="timeLab" style="gold" />}
  </Popup>
);

/**
 * Serves both lists of defenders. The name at 68 and the damage 14 from the right stand under the
 * headings in defenders(), so a column has to be moved in both places.
 */
const defender = (
  <Skin width={416} height={46}>
    <PlaceGround fill />
    <PlaceMark size={34} left={10} />
    <Label id="nameLab" style="text" left={68} verticalCenter={0} maxLines={1} shrinks maxWidth={200} />
    <Label id="damageLab" style="count" size={18} right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The keys are looked up as names: DemonsInvadePvpView passes its own to its base class, and the
 * lists name their rows through itemRenderer. Renaming a class therefore means renaming its key
 * here. The last two entries share one description, so a change to it shows in both popups.
 */
export const skins: Record<string, SkinData> = {
  DemonsInvadeFrame: frame,
  DemonsInvadePveView: siege,
  InvadeStageItem: stage,
  DemonsInvadePveSocrePopUi: waves,
  DemonsInvadeRankPopUi: ranking,
  DemonsInvadePvpView: war,
  DemonsIPvpRankPopUi: members,
  DemonsIPvpRankItem: member,
  DemonsInvadeWorshipPopUi: hero,
  DemonsInvadeMapLeftView: left,
  DemonsInvadeMapRightView: right,
  DemonsInvadeMapTopView: top,
  DemonsInvadeMapBossTipsPopUi: tip,
  DemonsInvadeInspirePopUi: inspire,
  DemonsInvadeOverPopUi: defenders('DemonsInvadeOverItem', true),
  DemonsInvadeArkRankPopUi: defenders('DemonsInvadeArkRankItem', false),
  DemonsInvadeOverItem: defender,
  DemonsInvadeArkRankItem: defender,
};
