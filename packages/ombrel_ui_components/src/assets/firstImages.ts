// Built by tools/assets from its assets.json.
import { icons } from './firstIcons';

/**
 * Each entry is either an icon, with an SVG path and optionally a view box and a color, or a
 * picture, which needs its source and both dimensions. `useImage` looks here before it turns to
 * the full set, so a name listed here is available in the first render and starts no download. The
 * home icons of the navigation bar are such names. The crown of an avatar is not, so the first
 * view that shows one makes `useImage` load the full set, and gets undefined until that arrives.
 */
export const firstImages = {
  'assets/images/apple_white.webp': { path: icons['brand/apple'], viewBox: '0 0 24 24', color: '#FFFFFF' },
  'assets/images/arrow_down.webp': { path: icons['bold/caret-down'], color: '#6E7E91' },
  'assets/images/back_arrow.webp': { path: icons['bold/arrow-left'] },
  'assets/images/chat_filled_icon.webp': { path: icons['fill/chat-circle-dots'] },
  'assets/images/chat_outlined_icon.webp': { path: icons['regular/chat-circle-dots'] },
  'assets/images/check.webp': { path: icons['bold/check'] },
  'assets/images/circle_example_1.webp': {
    source: require('../../assets/images/circle_example_1.webp'),
    width: 112,
    height: 112,
  },
  'assets/images/circle_example_2.webp': {
    source: require('../../assets/images/circle_example_2.webp'),
    width: 112,
    height: 112,
  },
  'assets/images/circle_example_3.webp': {
    source: require('../../assets/images/circle_example_3.webp'),
    width: 112,
    height: 112,
  },
  'assets/images/circle_example_4.webp': {
    source: require('../../assets/images/circle_example_4.webp'),
    width: 112,
    height: 112,
  },
  'assets/images/close.webp': { path: icons['bold/x'] },
  'assets/images/discord_white.webp': {
    path: icons['brand/discord'],
    viewBox: '0 0 24 24',
    color: '#FFFFFF',
  },
  'assets/images/discover_filled_icon.webp': { path: icons['fill/compass'] },
  'assets/images/discover_outlined_icon.webp': { path: icons['regular/compass'] },
  'assets/images/home_filled_icon.webp': { path: icons['fill/house'] },
  'assets/images/home_outlined_icon.webp': { path: icons['regular/house'] },
  'assets/images/loader-icon.webp': { path: icons['bold/circle-notch'], color: '#A0AABD' },
  'assets/images/notifications_filled_icon.webp': { path: icons['fill/bell'] },
  'assets/images/notifications_outlined_icon.webp': { path: icons['regular/bell'] },
  'assets/images/phone.webp': { path: icons['bold/phone'] },
  'assets/images/plus_post_icon.webp': {
    source: require('../../assets/images/plus_post_icon.webp'),
    width: 42,
    height: 28,
  },
  'assets/images/search_glass.webp': { path: icons['regular/magnifying-glass'], color: '#A0AABD' },
  'assets/images/sign_in_google_logo.webp': {
    source: require('../../assets/images/sign_in_google_logo.webp'),
    width: 16,
    height: 16,
  },
  'assets/images/welcome_background.webp': {
    source: require('../../assets/images/welcome_background.webp'),
    width: 390,
    height: 844,
  },
  'assets/images/welcome_circle_1.webp': {
    source: require('../../assets/images/welcome_circle_1.webp'),
    width: 350,
    height: 350,
  },
  'assets/images/welcome_circle_2.webp': {
    source: require('../../assets/images/welcome_circle_2.webp'),
    width: 350,
    height: 350,
  },
  'assets/images/welcome_circle_3.webp': {
    source: require('../../assets/images/welcome_circle_3.webp'),
    width: 350,
    height: 350,
  },
  'assets/images/welcome_circle_4.webp': {
    source: require('../../assets/images/welcome_circle_4.webp'),
    width: 350,
    height: 350,
  },
  'assets/images/welcome_slide_1_main.webp': {
    source: require('../../assets/images/welcome_slide_1_main.webp'),
    width: 350,
    height: 260,
  },
  'assets/images/welcome_slide_1_top.webp': {
    source: require('../../assets/images/welcome_slide_1_top.webp'),
    width: 350,
    height: 90,
  },
};
