/*
 * Lays out the page of the paintings, the level badge, the popup of a piece and the exchange. The
 * parts' ids are the names under which the view classes declare them, and the keys of the exported
 * record are the names of those classes. The measures below are shared, so that the buttons and
 * marks stay beside the disc when it moves.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { PartSetLook, StarCardLook } from '#widgets/growth/sets/index';
import { Frame, Laurels, RedDot } from '#widgets/look/index';
import { SIGN_TABS, SignTabs, signTab } from '../signTab.tsx';

/**
 * Top of the disc, below the signs. The buttons and the marks at its foot are reckoned from it
 * too.
 */
const SIGNS = 86;
const SIDE = 360;
const WIDTH = 444;
const LEVEL = { width: 42, height: 42 } as const;
/** Of the levels, on the rim. */
const FAR = SIDE * 0.47;

/** The pieces of a painting, clockwise from the top. */
const eighths = Array.from({ length: 8 }, (_, place) => (place * Math.PI) / 4);

/**
 * Order makes the layers: the picture lies lowest, the lids over it, the levels on top. All lids
 * fill the whole square without an offset of their own. For the levels, sine and cosine turn each
 * eighth into a spot clockwise from the top: place 0 lies at 180, 10.8 and place 2 at 349.2, 180.
 */
const disc = (
  <Group left={(WIDTH - SIDE) / 2} top={SIGNS} width={SIDE} height={SIDE}>
    <Image id="bigIcon" width={SIDE} height={SIDE} touchEnabled={false} />
    <Group id="maskGroup" fill>
      {eighths.map((_, place) => (
        <Part
          is="EightTrigramsMaskItem"
          id={`mask_${place + 1}`}
          source={`icons/eighttrigramsmask/${place + 1}.png`}
          width={SIDE}
          height={SIDE}
        />
      ))}
    </Group>
    <List
      id="partList"
      fill
      itemRenderer="EightTrigramsUpgradeItem"
      requireSelection={false}
      layout={spots(
        eighths.flatMap((turn) => [SIDE / 2 + Math.sin(turn) * FAR, SIDE / 2 - Math.cos(turn) * FAR]),
      )}
    />
  </Group>
);

/** Beside the signs of the paintings. */
const WORDS = 196;

/**
 * The stamp maxImg and autoUpgBtn both sit at the foot of the disc, left and right. The view shows
 * the one or the other, depending on whether the painting is complete.
 */
const painting = PartSetLook({
  spare: WORDS + 8,
  gains: 0,
  instead: <Group />,
  body: (
    <Group fill>
      <Label id="descLab" style="quiet" size={16} right={2} top={14} width={WORDS} maxLines={3} />
      {disc}
      <Button id="goBtn" kind="entry" labelKey="paintings_seek" left={-6} top={SIGNS} />
      <Button id="exchangeBtn" kind="entry" labelKey="paintings_trade" right={-6} top={SIGNS} />
      <Group id="maxImg" left={-6} top={SIGNS + SIDE - 26} rotation={-8} touchEnabled={false}>
        <Rectangle
          width={112}
          height={38}
          radius={6}
          color={0x5c1d1a}
          fillAlpha={0.9}
          lineColor={0xf2b0a0}
          lineWidth={2.5}
        />
        <Label style="heading" size={18} textKey="paintings_complete" width={112} textAlign="center" y={9} />
      </Group>
      <Part
        is="RaiseAllButton"
        id="autoUpgBtn"
        kind="small"
        labelKey="public051"
        right={0}
        top={SIGNS + SIDE - 34}
      />
    </Group>
  ),
  children: <Laurels id="maxGradeLab" horizontalCenter={0} bottom={20} />,
});

/**
 * A radius of 21 on a square of 42 makes a circle. The red point stands outside levelGroup, so
 * hiding the level leaves it alone.
 */
const level = (
  <Skin {...LEVEL}>
    <Group id="levelGroup" fill>
      <Rectangle fill radius={21} color={0x17131a} fillAlpha={0.78} lineColor={0xf2c865} lineWidth={1.5} />
      <Label
        id="levelLab"
        style="text"
        size={14}
        bold
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={1}
      />
    </Group>
    <RedDot id="redPoint" />
  </Skin>
);

/**
 * The signs choose the page, and the view below fills what is left, from ten under the signs to
 * the bottom.
 */
const exchange = (
  <Frame
    family="shop"
    scene={{ view: 'dusk-pavilion-lantern-restorer', relic: 'quill', nameKey: 'paintings_restorer' }}
    titleKey="paintings_trade"
    height={776}
  >
    <SignTabs id="pageList" itemRenderer="EightTrigramsExchangeBtn" />
    <Part
      is="EightTrigramsExchangeView"
      id="exchangeView"
      left={0}
      right={0}
      top={SIGN_TABS + 10}
      bottom={0}
    />
  </Frame>
);

/**
 * Each key must match the name under which its class is known, or that class finds no look here.
 */
export const skins: Record<string, SkinData> = {
  EightTrigramsView: painting,
  EightTrigramsUpgradeItem: level,
  EightTrigramsPopui: StarCardLook({
    titleKey: 'paintings_piece',
    family: 'battle',
    view: 'mist-pavilion-pine-scraps',
    points: true,
    places: 1,
  }),
  EightTrigramsExchangeFrame: exchange,
  EightTrigramsExchangeBtn: signTab,
  EightTrigramsExchangeView: (
    <Skin>
      <Part is="ShopShelf" id="shelf" fill />
    </Skin>
  ),
};
