import config from '../config/values.ts';
import { defineContent } from '../define.ts';
import de_de from '../texts/de_de.ts';
import en_us from '../texts/en_us.ts';
import { phrases_de } from '../texts/phrases_de.ts';

/** The texts and configuration values that all features share. */
export default defineContent({ config, texts: { en_us, de_de }, phrases: { de_de: phrases_de } });
