/** Saved posts. */
export const translatedTexts = {
  deleteCollection: 'delete collection',
  collectionNeedsName: 'please give the collection a name',
  deleteCollectionConfirm: 'are you sure you want to delete this collection? this action cannot be undone.',
  tapToSelectCollection: 'tap to select collection',
  savedToGeneral: 'saved to general',
  saveToCollection: 'save to collection',
  collectionName: 'collection name',
  createNewCollection: 'create a new collection',
  collectionsTitle: 'Favorites',
};
