/** The app was built without a Firebase project: its developer reads so at the sign-in. */
export class NoFirebaseAuth extends Error {
  override message = 'No FirebaseAuth available';
}
