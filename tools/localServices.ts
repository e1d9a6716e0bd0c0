/** Environment variables for a build that uses the local back end, which simulates external services at these paths. */
export const localServices = {
  EXPO_PUBLIC_ANALYTICS_URL: '/2/httpapi',
  EXPO_PUBLIC_GIF_SERVICE_URL: '/gifs',
  EXPO_PUBLIC_DISCORD_URL: '/outside/discord',
  EXPO_PUBLIC_ROBLOX_URL: '/outside/roblox',
  EXPO_PUBLIC_CAPTCHA_URL: '/captcha',
  EXPO_PUBLIC_FEEDBACK_FORM_URL: '/outside/feedback',
};
