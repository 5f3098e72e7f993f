/*
 * Registers the widgets of this folder by name as soon as it is loaded, so that a skin can ask for
 * one by a string such as `itemRenderer="DropdownCell"`. The object `parts` feeds both the
 * registration and the types, so a new widget is added there once.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { ChoiceCell } from './ChoiceCell.ts';
import { Dropdown, DropdownCell } from './Dropdown.ts';
import { EmptyNote } from './EmptyNote.ts';
import { GalleryCell } from './GalleryCell.ts';
import { Laurels } from './Laurels.ts';
import { PodiumCell } from './PodiumCell.ts';
import { RingCell } from './RingCell.ts';
import { RoadCell } from './RoadCell.ts';
import { StripList } from './StripList.ts';

const parts = {
  ChoiceCell,
  Dropdown,
  DropdownCell,
  EmptyNote,
  GalleryCell,
  Laurels,
  PodiumCell,
  RingCell,
  RoadCell,
  StripList,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);

export default defineFeature({});
