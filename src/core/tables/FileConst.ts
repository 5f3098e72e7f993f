/** File suffixes. */
export const FileConst = {
  exml: '.exml',
  jpg: '.jpg',
  json: '.json',
  png: '.png',
} as const;
