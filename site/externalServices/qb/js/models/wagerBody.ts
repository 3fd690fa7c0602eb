/** The text of all elements of that name, wherever they stand in the document of a transaction. */
export const textIn = (body: Document, name: string) =>
  [...body.getElementsByTagName(name)].map(({ textContent }) => textContent).join('');

/** "2018-05-30Z" is "2018-05-30". */
export const dateIn = (body: Document, name: string) => textIn(body, name).slice(0, 10);

/** One for each play. */
export const boardsIn = (body: Document) => [...body.getElementsByTagName('board-data')];
