/*
 * Builds the wording that the error tables have in common around the support phone number of the
 * deployment. The constants build on each other from top to bottom: the number goes into the
 * support sentences, and these go into the general texts. Moving one above what it uses would
 * throw on import.
 */
import { deployment } from 'deployment';

/**
 * Read once, on import: the texts below keep this number even if the deployment object changes
 * later. A missing number would not fail here but would show up as the word "undefined" within the
 * texts.
 */
export const phone = deployment.contacts.supportPhone;

/**
 * Stands at the end of other messages, so it is a full sentence and the text before it supplies
 * the space.
 */
export const support = `If the problem persists you can contact customer support on ${phone}.`;
export const supportAt = `If the problem persists you can contact customer support at ${phone}.`;

export const generalError = `Error occurred, please try again. ${support}`;
export const noResults = `Unable to get results, please try again. ${supportAt}`;
export const purchaseLimitReached = 'You have reached your daily, weekly or monthly purchase limit.';
export const cardLimitsReached = `Your card limits reached. You cannot play with cards. please contact the player hot line at ${phone}.`;
export const selfExcluded = 'You have Self Excluded from Playing.';
export const locationRefused = `Our system cannot verify that you are within the borders/boundaries of the State OR you may be using cellular service to access the site, which is prohibited. If you believe that this is in error, please contact the player hot line at ${phone}.`;
export const orderLocationRefused = `Our system cannot verify that you are within the borders/boundaries of the state. If you believe that this is in error, please contact the Player Hotline at ${phone}.`;
export const outsideState = 'You are not within state boundries.';
export const emailNotVerified =
  'Your email address requires verification to use all of our services. Please go to your mailbox and follow instructions provided in the message.';
