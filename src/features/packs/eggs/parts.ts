/*
 * Registers the four item renderers under their class names, by which the skins refer to them, and
 * adds the same names to the part types of the engine.
 */
import { registerPart } from '#engine';
import { MascotEggItem } from './MascotEggItem.ts';
import { MascotItem } from './MascotItem.ts';
import { MascotVoItem } from './MascotVoItem.ts';
import { TriggerBoxItem } from './TriggerBoxItem.ts';

const parts = { MascotEggItem, MascotItem, MascotVoItem, TriggerBoxItem };

/**
 * Derived from the object above, so a renderer added there gets its type here too.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Runs on import; a skin can name these renderers only after that.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
