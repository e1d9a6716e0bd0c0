import { prepareStream } from './cameraStream';

export const prepareCamera = prepareStream;
