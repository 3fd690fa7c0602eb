/*
 * Runs createGroup against the demo player's account, with switches that make single requests
 * fail. The tests follow what happens when the answer to a purchase is lost: the player must not
 * pay twice, an older group must not pass for the new one, and the purchase stays on record until
 * its success has been seen. Each test starts with fresh switches and a new login.
 */
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { GroupAttributes } from 'site/externalServices/qb/js/models/GroupModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { attempts } from 'site/game/common/utils/buying/attempts';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { createGroup } from './createGroup';
import { GroupPlayUtils } from './GroupPlayUtils';
import '../views/GroupPlaySuccessPopupView';

/**
 * In cents, straight from the demo account and not from what the page shows.
 */
const money = () => signedIn().account.balances.default.balance;

let switches: ReturnType<typeof startSelling>;

beforeEach(async () => {
  switches = startSelling();
  await session.login('Demo', 'sunshine');
});

/** Of one place, which is its captain's. */
const create = () => {
  const wager = new WagerModel({ gameName: 'pwrb', price: 200, stake: 200, multiplier: false, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  wagermanager.putWagerModel(wager);
  // A day has 86,400,000 ms, so this is tomorrow in UTC; the part before the T is the bare date.
  const [day] = new Date(Date.now() + 86_400_000).toISOString().split('T');
  GroupPlayUtils.getGroupPlayModel().set({ name: 'Only me', type: 'Public', maxMembers: 1, startDate: day });
  return createGroup();
};

/**
 * Both are needed for an unconfirmed purchase. If only the first answer were lost, createGroup
 * could still find the new group in the list.
 */
const loseAnswers = (isOn: boolean) => {
  for (const name of ['noResponseOnWagerSubmission', 'GET /v2/groups']) switches[name] = isOn;
};

it('pays once for a group that takes no more members, after a lost answer', async () => {
  loseAnswers(true);
  await create();
  await shows(common.cannotConfirmWagerError);
  loseAnswers(false);
  // Read after the first try and before the second, to tell which of them took the money.
  const paid = money();
  await create();
  await shows('Your Group has been created!');
  // The first try took the 200 although its answer was lost, which leaves 20,632. The second finds
  // that group and takes nothing.
  expect([paid, money()]).toEqual([20_832 - 200, paid]);
});

it('takes no older group of the same name and plays for the one whose answer was lost', async () => {
  await create();
  await shows('Your Group has been created!');
  popupviewmanager.getCurrentPopup()?.close();
  const [older] = signedIn().parts.groups as GroupAttributes[];
  // Changes the demo player's own record, so the group seems to have been made a week before the
  // next try.
  Object.assign(older ?? {}, { creationDate: Date.now() - 7 * 86_400_000 });
  switches['POST /v2/groups'] = true;
  await create();
  // The groups can be read this time, so the message shows that the older group was looked at and
  // not taken for the new one.
  await shows(common.cannotConfirmWagerError);
});

it('keeps in mind what was bought until the player sees it: the app may be left before', async () => {
  await create();
  // Has to come before the popup is awaited, since showing it is what clears the record.
  expect(attempts.ofPlayer()).toHaveLength(1);
  await shows('Your Group has been created!');
  await vi.waitFor(() => expect(attempts.ofPlayer()).toEqual([]));
});
