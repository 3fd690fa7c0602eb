/*
 * Answers the requests for player groups out of two stores: `held`, with the groups that belong to
 * a player of this device, and `others`, the public ones. `allGroups` joins the two for reading. A
 * handler that changes a group by its id fetches it with `groupToChange`, which first copies a
 * public group into the signed-in player's list. Shares are paid for through `buy` and then noted
 * in the group, and groups go out through `shown`, which adds prizes and leaves out invitations.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { PlayerPart, players, sameName, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { prizesSoFar } from 'site/externalServices/qb/js/mock/prizes';
import { wagerItem } from 'site/externalServices/qb/js/mock/purchases';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { GroupAttributes } from 'site/externalServices/qb/js/models/GroupModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, sale } from 'site/js/mock/MockHandler';
import { demoGroups, type Group, invited, memberNamed, publicGroups } from './demoGroups';

/** Each group stands with one of its players, whoever else is in it. */
const held = new PlayerPart<Group[]>('groups', ({ profile: { userName } }) =>
  userName === 'Demo' ? demoGroups(userName) : [],
);

/** Those in which another player of this device is stay as they are. */
players.handovers.push((before, after) => {
  // A group counts if someone who joined it is a player of this device other than `after`. Names
  // without a player here give undefined and don't count.
  const isOthers = ({ members }: Group) =>
    members.some(({ name, hasAccepted }) => hasAccepted && ![undefined, after].includes(players.find(name)));
  const kept = held.of(before).filter(isOthers);
  // The kept groups go first, and a starting group with the same id is dropped, so no id is in the
  // list twice.
  held.put([...kept, ...held.of(after).filter(({ id }) => !kept.some((group) => group.id === id))], after);
});

/** Those that no player of this device has joined yet. */
let others: Group[] | undefined;

const allGroups = () => {
  const known = players.all.flatMap((player) => held.of(player));
  // Made on the first request and then reused, because ids and members would differ if they were
  // made again.
  others ??= publicGroups();
  // Once a public group has been copied to a player, the copy hides the original, which would
  // otherwise be listed beside it.
  return [...known, ...others.filter(({ id }) => !known.some((group) => group.id === id))];
};

const groupNamed = (id?: string) => recordOf(allGroups(), id, 'GROUP_NOT_FOUND');

/** To be changed, and kept. */
const groupToChange = (id?: string) => {
  const group = groupNamed(id);
  // A group that is already held is returned itself, so callers change the stored record.
  if (!others?.includes(group)) return group;
  // The original stays as it was, and shows again if a handover drops the copy.
  const kept = structuredClone(group);
  held.of().push(kept);
  return kept;
};

/**
 * Open invitations take up no place; only members who have joined count.
 */
const isFull = ({ members, maxMembers }: Group) =>
  members.filter(({ hasAccepted }) => hasAccepted).length >= maxMembers;
/**
 * The deadline itself is already too late.
 */
const isClosed = ({ deadlineToJoin }: Group) => deadlineToJoin <= Date.now();
/** Those that the demonstration begins with say so themselves. */
const isAvailable = (group: Group) => group.available ?? (!isFull(group) && !isClosed(group));

/** With what the shares have won that were bought here. */
const shown = (whole: Group) => {
  const { members, drawSyndicate, ...group } = whole;
  // Prizes are worked out anew for each answer and not written back, so asking twice doesn't add
  // them twice. A group that starts with one win of 1200 and whose shares then win 50 is shown
  // with 2 wins and 1250.
  const prizes = drawSyndicate.groupWagers.flatMap(prizesSoFar).filter(({ amount }) => amount);
  return {
    ...group,
    available: isAvailable(whole),
    drawSyndicate: {
      ...drawSyndicate,
      totalWins: Number(drawSyndicate.totalWins) + prizes.length,
      totalWinningAmount: prizes.reduce((sum, { amount }) => sum + amount, Number(drawSyndicate.totalWinningAmount)),
    },
    members: members.map(({ invitation, ...member }) => member),
  };
};

/**
 * Read on each call, since another player may have signed in meanwhile.
 */
const myName = () => signedIn().profile.userName;
const myAddress = () => signedIn().personalInfo.emails.PERSONAL.address;

const includes = (name: string | undefined, typed: string) =>
  name?.toLowerCase().includes(typed.toLowerCase()) ?? false;
/**
 * Someone who was invited or has declined isn't found here, even under the right name.
 */
const joinedAs = ({ members }: Group, name: string) => members.find((one) => one.hasAccepted && one.name === name);
const priceOf = ({ drawSyndicate }: Group) => drawSyndicate.wager.price ?? 0;

/**
 * Keyed by query parameter. The values come as text, so each test converts what it compares.
 */
const tests: Record<string, (group: Group, wanted: string) => boolean> = {
  isMember: (group, wanted) => Boolean(joinedAs(group, myName())) === (wanted === 'true'),
  // For a group the player isn't in, the id is undefined and doesn't match the captain's, so
  // 'false' finds those groups too.
  whereLeader: (group, wanted) => (joinedAs(group, myName())?.id === group.leaderId) === (wanted === 'true'),
  availability: (group, wanted) => isAvailable(group) === (wanted === 'true'),
  // An upper limit, not an exact size: 5 finds groups for 3 or 5 members, but not for 6.
  maxMembers: ({ maxMembers }, wanted) => maxMembers <= Number(wanted),
  type: ({ type }, wanted) => type === wanted,
  activity: ({ activity }, wanted) => activity === wanted,
  leaderName: ({ members, leaderId }, wanted) =>
    members.some(({ id, name }) => id === leaderId && includes(name, wanted)),
  // Invited people have no name yet, and `includes` answers false for them.
  memberName: ({ members }, wanted) => members.some(({ name }) => includes(name, wanted)),
  minPrice: (group, wanted) => priceOf(group) >= Number(wanted),
  maxPrice: (group, wanted) => priceOf(group) <= Number(wanted),
};

const list = (request: InterceptedRequest) => {
  // Parameters without a test, such as those for paging, are passed over. A group has to pass all
  // the others.
  const filters = [...request.query].flatMap(([name, wanted]) => (tests[name] ? [{ test: tests[name], wanted }] : []));
  const groups = allGroups().filter((group) => filters.every(({ test, wanted }) => test(group, wanted)));
  // Filtering comes first, so pages are cut from the matching groups alone.
  const { items, envelope } = pageOf(request, groups);
  return { body: { ...envelope, groups: items.map(shown) } };
};

/** The captain pays for the first share. */
const create = (request: InterceptedRequest) => {
  const plan = bodyOf<GroupAttributes>(request);
  const wager = plan.drawSyndicate?.wager;
  // Refused before anything is bought.
  if (!plan.name || !plan.activity || !wager) throw new Refusal('GROUP_INVALID');
  // One above the highest number in either store, so the id is new: after 212 comes '213-1'. The
  // public groups are in the list too, so there is a highest number.
  const number = 1 + Math.max(...allGroups().map(({ drawSyndicate }) => Number(drawSyndicate.id)));
  const id = `${number}-1`;
  const captain = memberNamed(myName());
  // The plan is spread first, so the id, captain, members and totals set here win over whatever
  // the request says about them.
  const group: Group = {
    ...plan,
    id,
    leaderId: captain.id,
    drawSyndicate: {
      id: String(number),
      type: 'GROUP_PLAY',
      wager: { ...wager, groupId: id },
      groupWagers: [],
      totalWins: 0,
      totalWinningAmount: 0,
    },
    creationDate: Date.now(),
    members: [captain],
    location: { zipCode: signedIn().personalInfo.addresses?.MAILING?.postalCode ?? '' },
  };
  // Payment comes before the group is stored: if `buy` refuses, the error leaves this handler and
  // no group without a paid share remains.
  sellShare(group, captain.id, group.drawSyndicate.wager as SentWager);
  // At the front, so that the newest group leads the player's list.
  held.of().unshift(group);
  return { body: shown(group) };
};

const sellShare = ({ drawSyndicate }: Group, groupMemberId: string, wager: SentWager) => {
  const order = buy({ items: [wagerItem(wager)] });
  // Notes the wager as the order has it, not as it was sent. `shown` later looks for prizes in
  // these shares.
  const share = JSON.parse(order.items[0]?.data ?? '') as SentWager;
  // The member's id goes into the group's copy alone; the share that is returned doesn't have it.
  // `buyShare` uses it to find who has paid.
  drawSyndicate.groupWagers.push({ ...share, groupMemberId });
  return share;
};

const buyShare = (request: InterceptedRequest) => {
  const group = groupToChange(request.parameters.id);
  const member = joinedAs(group, myName());
  if (!member) throw new Refusal('NOT_A_MEMBER');
  // One share for each member. The second attempt gets the same code as joining twice, and it is
  // refused before `buy`.
  const hasShare = group.drawSyndicate.groupWagers.some(({ groupMemberId }) => groupMemberId === member.id);
  if (hasShare) throw new Refusal('ALREADY_A_MEMBER');
  return { body: sellShare(group, member.id, bodyOf<SentWager>(request)) };
};

const update = (request: InterceptedRequest) => {
  // Takes these three fields and ignores the rest of the body, so members, wagers and captain stay
  // as they are.
  const { id, name, maxMembers, avatarId } = bodyOf<Group>(request);
  if (!name) throw new Refusal('GROUP_INVALID');
  return { body: shown(Object.assign(groupToChange(id), { name, maxMembers, avatarId })) };
};

/**
 * Looks for the signed-in player unless an address is given. Accepted invitations are found as
 * well, because `admit` leaves the address in the record.
 */
const invitationIn = ({ members }: Group, address = myAddress()) =>
  members.find(({ invitation }) => invitation && sameName(invitation.address, address));

/** Lets the player in who is signed in, invited or not. */
const admit = (group: Group) => {
  // Membership is checked first, so a member of a closed or full group hears that they are in it
  // already.
  if (joinedAs(group, myName())) throw new Refusal('ALREADY_A_MEMBER');
  if (isClosed(group)) throw new Refusal('DEADLINE_REACHED');
  if (isFull(group)) throw new Refusal('GROUP_MAX_SIZE_REACHED');
  // Sets the new id aside, because an invited member keeps the one they have.
  const { id, ...member } = memberNamed(myName());
  const invitation = invitationIn(group);
  // Fills in the invited record where it stands instead of adding a second one. `invited` is set
  // again since `memberNamed` says false.
  if (invitation) Object.assign(invitation, member, { invited: true });
  else group.members.push({ id, ...member });
};

const join = ({ parameters }: InterceptedRequest) => {
  const group = groupToChange(parameters.id);
  admit(group);
  return { body: shown(group) };
};

const invite = (request: InterceptedRequest) => {
  const { groupId, emailAddresses } = bodyOf<{ groupId: string; emailAddresses: string[] }>(request);
  const group = groupToChange(groupId);
  // An address that has an invitation in this group, open or accepted, doesn't get another.
  const strangers = emailAddresses.filter((address) => !invitationIn(group, address));
  group.members.push(...strangers.map(invited));
  return { body: {} };
};

/** No mail arrives, so the token is the player's own name, and stands for the newest invitation. */
const acceptInvitation = ({ parameters: { token } }: InterceptedRequest) => {
  // The one token with a fixed meaning, so that an expired link can be shown.
  if (token === 'expired') throw new Refusal('TOKEN_EXPIRED');
  const invitations = allGroups().flatMap((group) => {
    const member = invitationIn(group);
    return member ? [{ group, member }] : [];
  });
  // `flatMap` has made a new array, so sorting it leaves the order of the groups alone.
  const [newest] = invitations.sort(
    (one, other) => (other.member.invitation?.time ?? 0) - (one.member.invitation?.time ?? 0),
  );
  if (!newest || !sameName(token, myName())) throw new Refusal('TOKEN_INVALID');
  // Has to come before `admit`, which would answer with `ALREADY_A_MEMBER` instead.
  if (newest.member.hasAccepted) throw new Refusal('TOKEN_ALREADY_VALIDATED');
  // No copy is needed here: public groups start without invitations, and `invite` puts a group
  // among the held ones before it adds any.
  admit(newest.group);
  return {};
};

const withdrawInvitation = ({ parameters: { id, member } }: InterceptedRequest) => {
  const group = groupToChange(id);
  // Someone who has joined stays, even if their id is given; only those who haven't accepted can
  // be removed.
  group.members = group.members.filter((one) => one.id !== member || one.hasAccepted);
  return {};
};

export const initialize = () => {
  answer({ verb: 'GET', path: '/v2/groups/page', reply: list });
  answer({
    verb: 'GET',
    path: '/v2/groups/:id',
    reply: ({ parameters }) => ({ body: shown(groupNamed(parameters.id)) }),
  });
  // `sale` is used for the two requests that end in `buy`, this one and the share of a member.
  sale({ verb: 'POST', path: '/v2/groups/', reply: create });
  answer({ verb: 'PUT', path: '/v2/groups/', reply: update });
  answer({ verb: 'POST', path: '/v2/groups/:id/member', reply: join });
  sale({ verb: 'POST', path: '/draw-games/syndicates/:id/wager', reply: buyShare });
  answer({ verb: 'POST', path: '/groups/invitation/invite', reply: invite });
  answer({ verb: 'PUT', path: '/groups/invitation/:token/ACCEPTED', status: 204, reply: acceptInvitation });
  answer({
    verb: 'DELETE',
    path: '/players/self/groups/:id/member/:member',
    status: 204,
    reply: withdrawInvitation,
  });
};
