/*
 * Importing this module registers the phrase row under its name, by which the chat skin asks for
 * it.
 */
import { registerPart } from '#engine';
import { LeisureQuickItem } from './LeisureQuickItem.ts';

/**
 * Tells the type checker which class belongs to the name.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    LeisureQuickItem: LeisureQuickItem;
  }
}

registerPart('LeisureQuickItem', LeisureQuickItem);
