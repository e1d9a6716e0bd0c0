/** Every text of the app in English. A text with values is a function, so that other languages can order them anew. */
export const en = {
  errorTitle: 'oops!',
  somethingWentWrong: 'Something went wrong, please try again',
  okay: 'okay',
  close: 'close',
  connectedToInternet: 'connected to the internet',
  noInternetConnection: 'no internet connection',
  tryingToReconnect: 'trying to reconnect',
};
