/** Short texts of the map and resource code. */
export const GConst = {
  EFF: 'eff',
  NULL_STRING: '',
  STR_: '_',
  STR_DIR: '/',
  TOF_OBJ: 'object',
  TOF_STR: 'string',
} as const;
