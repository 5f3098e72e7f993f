import { theme } from '#engine';
import './familyPalettes.ts';
import './inks.ts';
import { controls } from './controls.tsx';

// The game's theme, which has the same looks, comes with the game.
theme.add(controls);
