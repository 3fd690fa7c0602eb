/*
 * Turns a message's timestamp into text, or into nothing without one.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';

/**
 * The loose comparison catches null and undefined, while 0 still counts as a date.
 */
export const messageTime = (date: number | null | undefined) =>
  date == null ? '' : commonutils.formatDate(date, 'DD/MM/YYYY [at] HH:mm');
