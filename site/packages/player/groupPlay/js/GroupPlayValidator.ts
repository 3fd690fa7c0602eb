import $ from 'jquery';
import { deadlineOf } from 'site/externalServices/qb/js/models/GroupModel';
import { common } from 'site/nls/i18n';

const texts = common.groupPlay;

const groupName = { required: true, trimSpaces: true, rangelength: [4, 20], regex: texts.groupNameRegex };

export const GroupPlayValidator = () => {
  // A day counts until the group would no longer take members.
  $.validator.addMethod('dateInPast', (value) => !(deadlineOf(value) <= Date.now()), texts.pastStartDateMsg);
  return {
    rules: { groupName, activity: { required: true }, groupStartDate: { required: true, dateInPast: true } },
    messages: {
      groupName: {
        required: texts.groupNameReq,
        rangelength: texts.groupNameLength,
        regex: texts.groupNameRegexMsg,
      },
      activity: { required: texts.gameTypeReq },
      groupStartDate: { required: texts.groupStratDateReq },
    },
  };
};

/** Of a group that exists its game and its date are fixed. */
export const GroupEditValidator = () => ({
  rules: { groupName },
  messages: { groupName: { required: texts.groupNameRequired, rangelength: texts.groupNameLength } },
});
