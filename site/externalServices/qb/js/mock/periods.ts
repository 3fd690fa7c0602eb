import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';

dayjs.extend(utc);
dayjs.extend(timezone);

/** When the present day, week or month began where the lottery is. */
export const beginOf = (period: 'day' | 'week' | 'month') => dayjs().tz(deployment.timeZone).startOf(period).valueOf();
