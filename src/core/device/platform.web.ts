import type { DevicePlatform } from './platform';

export const currentDevicePlatform: DevicePlatform = 'OTHER';
