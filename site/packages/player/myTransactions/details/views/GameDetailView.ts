/*
 * Fills the entry page for a single wager: the id is passed to the external service, and the model
 * in the reply goes unchanged to the template. Waiting, failure and trying again are inherited
 * from `EntryView`.
 */
import type { PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { common } from 'site/nls/i18n';
import { GameDetailTmpl } from '../templates/GameDetailTmpl';
import { EntryView } from './EntryView';

/** A wager, a prize, a cancellation or the play of an instant game. */
export class GameDetailView extends EntryView<PlayerWagerModel> {
  override readonly title = common.myTransactions.gameDetailsTitle;
  override readonly backUrl = '#player/mytransactions/games';
  override readonly getTemplate = GameDetailTmpl;

  override async read(id: string) {
    return (await externalservicemanager.getPlayerWagerData(id)).model;
  }
}
