/*
 * Calls openScreens once, with 1, as the file loads.
 */
import { openScreens } from './openScreens.ts';

openScreens(1);
