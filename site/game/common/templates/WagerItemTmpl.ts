import { html } from 'site/js/utils/common/html';
import { type Item, ItemTmpl } from './ItemTmpl';
import { PlayCountTmpl } from './PlayCountTmpl';
import { type WagerDetails, WagerDetailsTmpl } from './WagerDetailsTmpl';

interface WagerItem extends WagerDetails, Pick<Item, 'cost' | 'body' | 'actions' | 'isNew'> {
  /** The details are always shown, in the place of a `body`. */
  isUnfolded?: boolean;
  /** Holds a line for `firstDraws`. */
  namesDraw?: boolean;
}

/** A wager with its price; its numbers and what else was chosen unfold. */
export const WagerItemTmpl = ({ cost, body, actions, isNew, isUnfolded, namesDraw, ...wagerDetails }: WagerItem) => {
  const { wager, game } = wagerDetails;
  const details = WagerDetailsTmpl(wagerDetails);
  return ItemTmpl({
    id: wager.cid,
    name: game.displayName,
    classname: game.classname,
    detail: PlayCountTmpl(wager.get('rows')?.length ?? 0),
    cost,
    note: namesDraw && !game.isKeno && html`<p class="wager-item__draw" data-first-draw="${wager.cid}"></p>`,
    actions,
    isNew,
    ...(isUnfolded ? { body: details } : { body, details }),
  });
};
