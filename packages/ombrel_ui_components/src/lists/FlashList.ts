import { flashListPatches } from './flashListPatches';

Object.values(flashListPatches).forEach((patch) => patch());

/** The package's own index brings its measuring tools as well. */
export { FlashList } from '@shopify/flash-list/dist/FlashList';
