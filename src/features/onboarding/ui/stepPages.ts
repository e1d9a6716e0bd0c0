// They come in one file: the network may go while somebody is on the way.
export { PermissionsPage } from './PermissionsPage';
