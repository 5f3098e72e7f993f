/*
 * Registers the item classes as engine parts, each under its own name, when the module is loaded.
 */
import { registerPart } from '#engine';
import { CornucopiaBuyItem, CornucopiaBuyRwardItem } from './CornucopiaBuyPopUI.ts';
import { CornucopiaItem } from './CornucopiaItem.ts';
import { LotteryRecordItem } from './LotteryRecordPopUI.ts';

/**
 * A class added here gets its entry in PartKinds as well as its registration.
 */
const parts = { CornucopiaBuyItem, CornucopiaBuyRwardItem, CornucopiaItem, LotteryRecordItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
