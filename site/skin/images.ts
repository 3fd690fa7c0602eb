const files = import.meta.glob<string>('./images/**/*.svg', { eager: true, query: '?url', import: 'default' });

/** The pictures' addresses by file name, whatever folder they lie in. */
const addresses = new Map(Object.entries(files).map(([path, address]) => [stem(path), address]));

/** What content documents and game records also call a picture. */
const otherNames: Record<string, string> = {
  logo: 'qvs_header_logo',
  'gm-lotto': 'lotto',
  pck3: 'pick3',
  pck4: 'pick4',
  mega: 'megamillions',
};

/** `image('no-connection')`: a picture's address. Paths and other file types, as records write them, find it too. */
export function image(name: string): string {
  const plain = stem(name);
  return addresses.get(otherNames[plain] ?? plain) ?? (addresses.get('game-placeholder') as string);
}

/** `gameImage(game)` or `gameImage('powerball')`: a game's logo, or a placeholder where there is none. */
export const gameImage = (game: string | { classname: string }) =>
  image(typeof game === 'string' ? game : game.classname);

/** "site/skin/images/game-images/lotto@2x.png" is "lotto". */
function stem(path: string) {
  return path.replace(/^.*\//, '').replace(/(@2x)?(\.\w+)?$/, '');
}
