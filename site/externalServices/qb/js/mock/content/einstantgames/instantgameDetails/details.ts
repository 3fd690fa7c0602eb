/*
 * Holds the descriptive texts of the instant games in the escaped form in which the content
 * service sends them. The texts below are typed as plain markup, and document passes each of its
 * three parts through written once, while the table is being built. From then on details is a
 * plain lookup by slug; the request handler beside it reads it and treats a slug without an entry
 * as not found.
 */
import type { EinstantContent } from 'site/externalServices/qb/js/models/EinstantRevealSummary';

/**
 * Picked from the client's own model, so a text field that is renamed there stops compiling here.
 */
type Details = Pick<EinstantContent, 'gameShortDescription' | 'gameOverview' | 'howToPlay'>;

/**
 * Has to cover the same characters as the pattern in written, for one found only there would pass
 * unchanged. Because the replacement is a single pass, the ampersand of a new entity is not
 * escaped again: a three-character p tag becomes nine characters.
 */
const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** As the content service sends markup: written with entities. */
const written = (markup: string) => markup.replace(/[&<>]/g, (character) => entities[character] ?? character);

/**
 * Takes plain markup only, since text that is already escaped would be escaped twice. All three
 * parameters are strings, so the compiler does not notice when two of them are swapped.
 */
const document = (short: string, overview: string, howToPlay: string): Details => ({
  gameShortDescription: written(short),
  gameOverview: written(overview),
  howToPlay: written(howToPlay),
});

/** Of each instant game, by the name of its documents. */
export const details: Record<string, Details | undefined> = {
  'quartz-harbor': document(
    '',
    '<p>Ships come in at night, and every crystal on the quay glows for one of them. Match the harbour lights to win.</p>',
    `<ol><li>Choose your price.</li><li>Uncover your five lights.</li><li>Each one that is also a harbour light pays:</li></ol>
     <table><thead><tr><th>Lights</th><th>Prize</th></tr></thead>
     <tbody><tr><td>3</td><td>your price</td></tr><tr><td>4</td><td>$50.00</td></tr><tr><td>5</td><td>$500.00</td></tr></tbody></table>`,
  ),
  'velvet-canyon': document(
    '',
    '<p>Ride through the canyon at dusk. <b>Three equal signs</b> on the rock, and the prize beside them is yours.</p>',
    '<ol><li>Touch the nine rocks in any order.</li><li>Find the same sign three times.</li></ol><p>Each play can win once.</p>',
  ),
  'ember-drift1': document(
    '<p>Follow the sparks over the river.</p>',
    '<p>Every ember that you catch shows a number. Catch one of the three winning numbers to win its prize.</p>',
    '<ol><li>Touch an ember to catch it.</li><li>Compare its number with the winning ones above the river.</li></ol>',
  ),
  'nimbus-grid': document(
    '<p><b>Nimbus Grid</b></p>',
    '<p>Pick your clouds and see which of them bring rain. The more you meet, the higher the prize.</p>',
    '<ol><li>Choose how many numbers you play.</li><li>Mark them on the grid.</li><li>Twenty clouds are drawn.</li></ol>',
  ),
  'orchid-lane': document(
    '<p>Words in bloom.</p>',
    '<p>Your letters open the words along the lane. Complete three words or more to win.</p>',
    '<ol><li>Uncover your eighteen letters.</li><li>They are filled in wherever they occur.</li></ol>',
  ),
  'cobalt-bells1': document(
    '',
    '<p>Three blue bells in a row ring in the prize above them.</p>',
    '<ol><li>Choose your price.</li><li>Pull the rope, and let the bells come to rest.</li></ol>',
  ),
  'orchid-lane1': document(
    '<p>The long lane: more words, higher prizes.</p>',
    '<p>Fifteen words wait to be completed, with <i>one letter for free</i>.</p>',
    '<ol><li>Choose the free letter.</li><li>Uncover the others.</li><li>Complete three words or more to win.</li></ol>',
  ),
};
