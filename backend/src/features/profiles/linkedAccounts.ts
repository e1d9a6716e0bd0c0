/*
 * Links the viewer to Discord and Roblox accounts, lists those links and removes them. Linking by
 * authorization code goes through linkAccount, which redeems the code, checks that nobody else
 * owns the account and stores it; a formatter then shapes the result for the client. Linking
 * Roblox by name alone takes a separate path with a weekly limit. Both paths store at most one
 * account of a kind for each person.
 */
import { type LinkedAccount, linkedAccountsOf, ownerOfAccount } from '../../data/linkedAccounts.ts';
import { redeemAuthorizationCode } from '../../data/outsideAccounts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';

interface LinkRequest {
  request: { code: string; redirectUri: string };
}

/**
 * In milliseconds, to match the difference of two Date.parse results.
 */
const week = 7 * 24 * 3600_000;

/** Formats "2024-06-14T…" as "14.06.2024". */
const formatDay = (time: string) => time.slice(0, 10).split('-').reverse().join('.');

/**
 * The name is encoded because it becomes part of a path: a name such as "a/b" turns into "a%2Fb"
 * and stays one segment.
 */
const toDiscordAccount = ({ name, linkedAt }: LinkedAccount) => ({
  username: name,
  discriminator: '0',
  profileURL: `https://discord.com/users/${encodeURIComponent(name)}`,
  linkedDate: formatDay(linkedAt),
});

/**
 * One stored name fills all three name fields. createdAt comes from the account's own `since`,
 * while linkedDate is the day it was linked here.
 */
const toRobloxAccount = ({ name, linkedAt, since }: LinkedAccount) => ({
  name,
  nickname: name,
  preferredUsername: name,
  createdAt: since,
  profileURL: `https://www.roblox.com/search/users?keyword=${encodeURIComponent(name)}`,
  linkedDate: formatDay(linkedAt),
});

function linkAccount(
  kind: 'discord' | 'roblox',
  { code, redirectUri }: LinkRequest['request'],
  { data, viewer }: Context,
) {
  const account = redeemAuthorizationCode(data, kind, code, redirectUri);
  if (!account) throw new Refusal('InvalidArgument', 'no such code, or one for another address');
  const owner = ownerOfAccount(data, kind, account.name);
  // The viewer may link an account again that is already theirs; this stores it anew with a fresh
  // linkedAt.
  if (owner && owner !== viewer.id)
    throw new Refusal('AlreadyExists', 'somebody else has linked this account');
  return (linkedAccountsOf(data, viewer.id)[kind] = { ...account, linkedAt: data.now() });
}

export const linkedAccounts: Resolvers = {
  queries: {
    getLinkedAccounts(_, { data, viewer }) {
      const { discord, roblox } = linkedAccountsOf(data, viewer.id);
      // A kind that is not linked stays undefined, and its formatter is not called.
      return { discord: discord && toDiscordAccount(discord), roblox: roblox && toRobloxAccount(roblox) };
    },
  },

  mutations: {
    linkDiscordAccount: ({ request }: LinkRequest, context) => ({
      account: toDiscordAccount(linkAccount('discord', request, context)),
    }),
    linkRobloxAccount: ({ request }: LinkRequest, context) => ({
      account: toRobloxAccount(linkAccount('roblox', request, context)),
    }),

    unlinkDiscordAccount(_, { data, viewer }) {
      delete linkedAccountsOf(data, viewer.id).discord;
      return done;
    },
    // Leaves robloxNameChangedAt in place, so unlinking does not shorten the wait in
    // linkRobloxAccountSimplified.
    unlinkRobloxAccount(_, { data, viewer }) {
      delete linkedAccountsOf(data, viewer.id).roblox;
      return done;
    },

    linkRobloxAccountSimplified({ request }: { request: { username: string } }, { data, viewer }) {
      const accounts = linkedAccountsOf(data, viewer.id);
      const name = request.username.trim();
      if (!name) throw new Refusal('InvalidArgument', 'a name is missing');
      // Repeating the current name succeeds without touching the dates, so it neither meets the
      // weekly limit nor restarts it.
      if (name === accounts.roblox?.name) return done;
      const now = data.now();
      const { robloxNameChangedAt: lastChange } = accounts;
      // After six days and 23 hours a change is still refused; at exactly seven days the
      // difference equals `week` and it goes through. Without an earlier change there is no wait.
      if (lastChange && Date.parse(now) - Date.parse(lastChange) < week)
        throw new Refusal('PermissionDenied', 'it was changed less than a week ago');
      accounts.roblox = { name, since: '', linkedAt: now };
      accounts.robloxNameChangedAt = now;
      return done;
    },
  },
};
