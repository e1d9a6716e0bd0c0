import { flashListPatches } from './flashListPatches';

Object.values(flashListPatches).forEach((patch) => patch());

/** Not imported from the package's index, which would add its benchmarking tools to the download. */
export { FlashList } from '@shopify/flash-list/dist/FlashList';
