import { common } from 'site/nls/i18n';

const questions: Record<string, string | undefined> = common.secutityQuestions;

/** By its key; nothing where the key is not one of ours. */
export const securityQuestion = (key = '') => questions[key] ?? '';
