import { gameCode } from '#boot/gameCode';
import { LoaderManager } from '#core/loading/LoaderManager';
import { LoginManager } from '#core/login/LoginManager';
import { provideServices } from '#core/startUp';
import { EffectSheetCache } from '#scene/presentation/effects/EffectSheetCache';
import { gameFeatures } from './gameFeatures.ts';

// The game's code. It comes on the way from the log-in to the map; what the loading needs of it stands in `gameCode`.
provideServices(gameFeatures);
gameCode.LoaderManager = LoaderManager.instance;
gameCode.LoginManager = LoginManager.instance;
gameCode.EffectSheetCache = EffectSheetCache.instance;
