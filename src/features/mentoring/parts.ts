/*
 * Registers the item classes of the mentoring screens with the engine when it is imported, each
 * under its own name.
 */
import { registerPart } from '#engine';
import { ApprenticeShipGraduteItem } from './ApprenticeShipGraduteItem.ts';
import { ApprenticeShipScoreItem } from './ApprenticeShipScoreItem.ts';
import { ApprenticeShipStudentItem } from './ApprenticeShipStudentItem.ts';
import { ApprenticeShipTaskItem } from './ApprenticeShipTaskItem.ts';
import { ApprenticeShipWallItem } from './ApprenticeShipWallItem.ts';

const parts = {
  ApprenticeShipGraduteItem,
  ApprenticeShipScoreItem,
  ApprenticeShipStudentItem,
  ApprenticeShipTaskItem,
  ApprenticeShipWallItem,
};

/**
 * Derived from the object above, so a class added there is both registered and typed.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
