import { frameDrawn } from 'site/js/utils/common/motion';
import type { BaseView } from 'site/js/views/BaseView';
import { attempts } from './attempts';

/** For the page that tells of a purchase, when it is drawn. Who leaves it as it comes hears of it another time. */
export const forgetOnceSeen = async (page: Pick<BaseView, 'during'>, id?: string | null) => {
  await page.during(frameDrawn());
  attempts.forgetSettled(id);
};
