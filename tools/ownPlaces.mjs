import { dirname } from 'node:path';
import { pathToFileURL } from 'node:url';

/** Compiled files find their neighbours by their source's place, not by their own. */
export const ownPlaces = {
  name: 'own-places',
  transform: {
    filter: { id: { exclude: /\?raw/ }, code: /import\.meta\.(dirname|url)/ },
    handler(code, id) {
      const own = id.replace(/\?.*/, '');
      const places = { dirname: dirname(own), url: pathToFileURL(own).href };
      return {
        code: code.replace(/import\.meta\.(dirname|url)/g, (_, name) => JSON.stringify(places[name])),
        map: null,
      };
    },
  },
};
