const LANDS = [
  'peach-dawn-pavilion-mouse',
  'bamboo-mist-gate-mouse',
  'maple-dusk-stupa-mouse',
  'snow-aurora-pagoda-mouse',
  'ember-crystal-gate-mouse',
];

/** The land that a tunnel of the mouse comes out in. */
export const copyPicture = (copy: number): string => `scene/${LANDS[copy - 1]}.jpg`;
