/** Thrown if the app was built without a Firebase project. The sign-in page shows the message to the developer. */
export class NoFirebaseAuth extends Error {
  override message = 'No FirebaseAuth available';
}
