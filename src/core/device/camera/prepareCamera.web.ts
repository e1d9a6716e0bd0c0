export { readCameraPermission, prepareStream as prepareCamera } from './cameraStream';
