/*
 * Lays out the weapon and wing pages and the two popups that refine them. Both pairs are built by
 * one function each, `page` and `levels`, and differ in scenery, texts and war order. A change in
 * either function therefore reaches weapons and wings alike.
 */
import { Button, Label, Part, type SkinData } from '#engine/skin/parts';
import { LookPageLook } from '#widgets/growth/looks/index';
import { type FamilyName, Popup, Showcase } from '#widgets/look/index';

interface Land {
  family: FamilyName;
  view: string;
}

const FORGE: Land = { family: 'forge', view: 'anvil-blades' };
const SKY: Land = { family: 'clan', view: 'pavilion-feathers' };
/** The chapter from which on the war orders show. */
const ORDERS_FROM = 4;

/**
 * The ids must stay those of the buttons that `ArmsPage` hangs its doors on; what they show and
 * open is set there.
 */
const page = (land: Land, warOrder: number): SkinData => (
  <LookPageLook land={land} warOrder={warOrder} chapter={ORDERS_FROM}>
    <Button id="refinementBtn" kind="entry" />
    <Button id="groupBtn" kind="entry" />
    <Button id="suitBtn" kind="entry" />
    <Button id="goalGiftBtn" kind="entry" />
  </LookPageLook>
);

/**
 * Shared by the scene, the level bar and the comparison, so that their edges line up.
 */
const WIDTH = 392;

/**
 * `titleKey` serves twice, as the popup's title and as the label of its button. That button is
 * called `refinementBtn`, like the one on the page that leads here.
 */
const levels = (
  land: Land,
  titleKey: 'artifact2' | 'pinion2',
  textKey: 'artifact6' | 'pinion17',
): SkinData => (
  <Popup titleKey={titleKey}>
    <Showcase {...land} width={WIDTH} height={190} />
    <Part is="LevelBar" id="culPro" width={WIDTH} />
    <Part is="NowNext" id="nowNext" width={WIDTH} height={84} />
    <Label textKey={textKey} style="quiet" />
    <Part is="CostLine" id="costIcon" partly />
    <Part is="RaiseButton" id="refinementBtn" kind="main" width={260} labelKey={titleKey} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  ArtifactView: page(FORGE, 5),
  PinionView: page(SKY, 6),
  RefinementFrame: levels(FORGE, 'artifact2', 'artifact6'),
  FixsoulFrame: levels(SKY, 'pinion2', 'pinion17'),
};
