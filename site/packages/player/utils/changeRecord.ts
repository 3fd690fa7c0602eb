import { showWork } from 'site/js/utils/loader/Loader';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';

/** How a record of the player's is read and written, whole both times. */
export interface RecordSource<R> {
  read(): Promise<R>;
  /** Gives the record as the platform has it now. */
  write(record: R): Promise<R>;
}

/**
 * Puts the player's own changes into the record as it is now: since it was shown, other parts of it may have been changed
 * on another device. Where it cannot be read again, nothing is sent; nor is it sent for the next player on this phone.
 * The player sees one wait, not one for each request.
 */
export const changeRecord = <R>({ read, write }: RecordSource<R>, change: (present: R) => R): Promise<R> =>
  showWork(async () => write(change(await whilePlayerStays(read))));
