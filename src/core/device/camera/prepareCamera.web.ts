export { learnCameraAccess, prepareStream as prepareCamera } from './cameraStream';
