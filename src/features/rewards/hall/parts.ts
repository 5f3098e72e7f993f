/*
 * Registers the hall's item renderers under the names that the skins give as itemRenderer;
 * importing the module is enough to do it.
 */
import { registerPart } from '#engine';
import { ContinueLandItem } from './ContinueLandItem.ts';
import { RewardHallLoginQevItem } from './RewardHallLoginQevItem.ts';
import { RewardHallWeeklyCardItem } from './RewardHallWeeklyCardItem.ts';
import { SignCell } from './SignCell.ts';
import { LargeStepCell, StepCell } from './StepCell.ts';
import { StoneCell } from './StoneCell.ts';

const parts = {
  ContinueLandItem,
  LargeStepCell,
  RewardHallLoginQevItem,
  RewardHallWeeklyCardItem,
  SignCell,
  StepCell,
  StoneCell,
};

/**
 * Derived from the object above, so a renderer added there is typed in PartKinds and registered by
 * the loop without further edits.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
