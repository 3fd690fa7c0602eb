/*
 * Answers requests for an instant game's document by joining its catalogue entry with its texts,
 * both found by the slug in the path.
 */
import { einstantContent } from 'site/externalServices/qb/js/mock/api/v2/einstant-games/games';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';
import { details } from './details';

const detailsOf = ({ parameters: { slug = '' } }: InterceptedRequest) => {
  // The slashes on both sides keep orchid-lane from matching the link of orchid-lane1.
  const game = einstantContent.find(({ linkAction }) => linkAction.includes(`/${slug}/`));
  const texts = details[slug];
  if (!game || !texts) throw new Refusal('NOT_FOUND', 404);
  const { id, versionId, active, requiresVersion, contentType } = game;
  // An id of 480 and a versionId of 498 give the contentId 480-498-reveal.
  return {
    body: { id, versionId, active, requiresVersion, contentType, contentId: `${id}-${versionId}-reveal`, ...texts },
  };
};

/** What the content service has to tell about each instant game. */
export const initialize = () => {
  const folder = '/einstantgames/:slug/jcr:content/einstantscatalog-body';
  // Both document names get the same reply.
  for (const name of ['instantgame', 'einstantkeno']) {
    answer({ verb: 'GET', path: `${folder}/${name}.details.json`, reply: detailsOf });
  }
};
