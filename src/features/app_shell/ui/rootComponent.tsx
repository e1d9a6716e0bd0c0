export { RootApp as rootComponent } from './RootApp';
