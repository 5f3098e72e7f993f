import { defineFeature } from '#core/contributions';
import { workRules } from './rules.ts';

export default defineFeature({ rules: workRules });
