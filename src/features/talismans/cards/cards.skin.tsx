/*
 * Lays out the page of the cards and the popup of a single card from two ready-made looks.
 */
import { Button, Label, Part, type SkinData } from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { PartSetLook, StarCardLook } from '#widgets/growth/sets/index';

/**
 * Parts are found by their ids, as the tests do when they tap oneKeyBtn, so an id can't change
 * here alone.
 */
const page = PartSetLook({
  words: true,
  spare: 124,
  children: [
    <SceneButtons>
      <Button id="typeBtn" kind="entry" />
      <Button id="goalGiftBtn" kind="entry" />
      <Button id="combineImg" kind="entry" />
    </SceneButtons>,
    <Part is="RaiseAllButton" id="oneKeyBtn" kind="small" labelKey="knight45" right={0} top={3} />,
    <Label id="descLab" style="quiet" size={15} left={4} bottom={134} />,
  ],
});

/**
 * The keys are the names of the views, so a renamed view needs its key renamed too.
 */
export const skins: Record<string, SkinData> = {
  TalismanAuxFrame: page,
  TalismanAuxItemView: StarCardLook({
    titleKey: 'talismans_aids',
    family: 'realm',
    view: 'mist-pine-stones-slips',
  }),
};
