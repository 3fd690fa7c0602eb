import { answer } from 'site/js/mock/MockHandler';

export const initialize = () => answer({ verb: 'POST', url: /\/api\/v1\/players\/self\/login\/first(\?_=\d+)?$/ });
