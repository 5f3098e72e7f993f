/*
 * Registers the widgets of this folder with the engine under their class names, and tells the type
 * checker which names there are. The registration runs as soon as the module is loaded.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { ClaimRow } from './ClaimRow.ts';
import { FirstPlace } from './FirstPlace.ts';
import { HeadRankRow } from './HeadRankRow.ts';
import { LastRound } from './LastRound.ts';
import { RankBoard } from './RankBoard.ts';
import { RankRow } from './RankRow.ts';
import { RewardTrack } from './RewardTrack.ts';
import { TrackCell } from './TrackCell.ts';
import { TrackRow } from './TrackRow.ts';

/**
 * Skins refer to these keys as text, such as `itemRenderer="RankRow"`, so renaming a class here
 * means changing the skins too.
 */
const parts = {
  ClaimRow,
  FirstPlace,
  HeadRankRow,
  LastRound,
  RankBoard,
  RankRow,
  RewardTrack,
  TrackCell,
  TrackRow,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);

export default defineFeature({});
