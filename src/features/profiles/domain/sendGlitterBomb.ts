/** Shows glitter on another user's screen, and leaves a message in the direct chat. */
export { sendGlitterBomb } from '../data/usersRepository';
