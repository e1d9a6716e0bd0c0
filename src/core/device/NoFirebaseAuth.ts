/** The app was built without a Firebase project. The sign-in page shows this message to the developer. */
export class NoFirebaseAuth extends Error {
  override message = 'No FirebaseAuth available';
}
