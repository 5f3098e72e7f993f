/*
 * Reads the screens in German in one go, share 1 of 1.
 */
import { readScreens } from './openScreens.ts';

readScreens(1, 1, 'de_de');
