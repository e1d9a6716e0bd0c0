/*
 * Lets the director of a circle connect, check and disconnect a Discord webhook. Each resolver
 * obtains the map of addresses through `webhooksFor`, which hands it out only after checking the
 * viewer's role, so permission is settled before anything is read or written.
 */
import { declareState } from '../../data/declareState.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';

/** Webhook addresses by circle id. They are never returned, because anybody who knows one can post to it. */
const webhooks = declareState(() => new Map<string, string>());

export const discord: Resolvers = {
  queries: {
    getDiscordConfig({ circleId }: { circleId: string }, context) {
      return { webhookConfigured: webhooksFor(circleId, context).has(circleId) };
    },
  },

  mutations: {
    configureDiscordWebhook(
      {
        configureDiscordWebhookInput: input,
      }: { configureDiscordWebhookInput: { circleId: string; webhookUrl: string } },
      context,
    ) {
      // Comes before the address check, so somebody other than the director gets PermissionDenied
      // even for a malformed address.
      const known = webhooksFor(input.circleId, context);
      if (!isWebhook(input.webhookUrl)) throw new Refusal('InvalidArgument', 'no webhook of Discord');
      known.set(input.circleId, input.webhookUrl.trim());
      return done;
    },

    revokeDiscordWebhook(
      { revokeDiscordWebhookInput: { circleId } }: { revokeDiscordWebhookInput: { circleId: string } },
      context,
    ) {
      webhooksFor(circleId, context).delete(circleId);
      return done;
    },
  },
};

function webhooksFor(circleId: string, { data, viewerId }: Context) {
  const circle = requireFound(data.circles.get(circleId), 'circle');
  if (circle.members.get(viewerId)?.role !== 'DIRECTOR')
    throw new Refusal('PermissionDenied', 'only its director connects a circle');
  return webhooks(data);
}

function isWebhook(text: string) {
  // `URL.parse` returns null for text that is no URL. The optional chaining then makes the first
  // comparison fail, so `url.host` isn't reached.
  const url = URL.parse(text.trim());
  // The patterns are anchored at both ends: 'discord.com' and 'ptb.discord.com' match,
  // 'discord.com.example.org' doesn't. `host` includes any non-default port, so an address with
  // one is refused.
  return (
    url?.protocol === 'https:' &&
    /^(\w+\.)?discord(app)?\.com$/.test(url.host) &&
    /^\/api\/(v\d+\/)?webhooks\/\d+\/[\w-]+$/.test(url.pathname)
  );
}
