import { defineFeature } from '#core/contributions';
import { MainToolBar } from './MainToolBar.ts';

declare module '#core/App' {
  interface Services {
    mainToolBar: MainToolBar;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    bar_bag: 0;
    bar_charge_card: 0;
    bar_companions: 0;
    bar_forge: 0;
    bar_god_script: 0;
    bar_role: 0;
    bar_smelt_all: 0;
  }
}

export default defineFeature({
  bars: { MainToolBar },
  services: { mainToolBar: () => MainToolBar.instance },
});
