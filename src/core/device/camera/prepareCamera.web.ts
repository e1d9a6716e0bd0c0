export { loadCameraPermission, prepareStream as prepareCamera } from './cameraStream';
