/*
 * Stores one Discord webhook address per circle and reports only whether there is one. The query
 * and both mutations go through `getWebhooksAsDirector`, which refuses unknown circles and viewers
 * who aren't the director before it returns the shared map. Configuring again overwrites the
 * earlier address.
 */
import { declareState } from '../../data/declareState.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';

/** Webhook addresses by circle id. They are never returned, because anybody who knows one can post to it. */
const webhooks = declareState(() => new Map<string, string>());

export const discordWebhooks: Resolvers = {
  queries: {
    getDiscordConfig({ circleId }: { circleId: string }, context) {
      return { webhookConfigured: getWebhooksAsDirector(circleId, context).has(circleId) };
    },
  },

  mutations: {
    configureDiscordWebhook(
      {
        configureDiscordWebhookInput: input,
      }: { configureDiscordWebhookInput: { circleId: string; webhookUrl: string } },
      context,
    ) {
      const webhookUrls = getWebhooksAsDirector(input.circleId, context);
      if (!isDiscordWebhook(input.webhookUrl)) throw new Refusal('InvalidArgument', 'no webhook of Discord');
      // Stores the trimmed text, since the check trimmed it as well and so accepts surrounding
      // spaces.
      webhookUrls.set(input.circleId, input.webhookUrl.trim());
      return done;
    },

    revokeDiscordWebhook(
      { revokeDiscordWebhookInput: { circleId } }: { revokeDiscordWebhookInput: { circleId: string } },
      context,
    ) {
      // Deleting a missing entry does nothing, so revoking twice also succeeds.
      getWebhooksAsDirector(circleId, context).delete(circleId);
      return done;
    },
  },
};

function getWebhooksAsDirector(circleId: string, { data, viewerId }: Context) {
  const circle = requireFound(data.circles.get(circleId), 'circle');
  if (circle.members.get(viewerId)?.role !== 'DIRECTOR')
    throw new Refusal('PermissionDenied', 'only its director connects a circle');
  // This is the whole map, not the entry of one circle, so callers must use the same `circleId`
  // that was checked here.
  return webhooks(data);
}

function isDiscordWebhook(text: string) {
  const url = URL.parse(text.trim());
  return (
    url?.protocol === 'https:' &&
    /^(\w+\.)?discord(app)?\.com$/.test(url.host) &&
    /^\/api\/(v\d+\/)?webhooks\/\d+\/[\w-]+$/.test(url.pathname)
  );
}
