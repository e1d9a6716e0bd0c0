import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const fr: Translation<
  | EnglishInDeEsFrHiPtTl
  | 'photo'
  | 'reasonSpam'
  | 'inviteUsers'
  | 'modLabel'
  | 'bio'
  | 'microphone'
  | 'notificationGlitterbombed'
> = {
  typeDeleteToConfirm: 'Tape « Supprimer » pour confirmer',
  save: 'Enregistrer',
  noContent: 'Aucun contenu',
  nothingToShow: 'Il n’y a rien à voir ici',
  explore: 'Explorer',
  searchSomething: 'Tu cherches quoi ?',
  pending: 'En attente',
  goToSettingsButton: 'Ouvrir les paramètres',
  createAction: 'Créer',
  continueLabel: 'Continuer',
  postsLabel: 'Publications',
  invitationLinkCopied: 'Lien d’invitation copié !',
  choose: 'Choisir',
  add: 'Ajouter',
  awesome: 'Génial',
  saveChanges: 'Enregistrer',
  congrats: 'Félicitations !',
  usersLower: 'Utilisateurs',
  yesRemove: 'Oui, retirer',
  no: 'Non',
  unknown: 'Inconnu',
  votesCount: (votes) => `${votes} ${plural.fr(votes, 'vote', 'votes')}`,
  views: 'vues',
  viewsCount: (count) => `${count} ${plural.fr(count, 'vue', 'vues')}`,
  edit: 'Modifier',
  circlesCount: (count) => `${count} ${plural.fr(count, 'cercle', 'cercles')}`,
  somethingWentWrong: 'Ça n’a pas marché. Réessaie.',
  chooseOption: 'Choisis une option',
  confirmSelection: 'Confirmer le choix',
  characterCounter: (current, max) => `${current}/${max} caractères`,
  settingsLabel: 'Paramètres',
  doneButton: 'Terminé',
  addMemberAction: 'Ajouter un membre',
  yesDelete: 'Oui, supprimer',
  selectReason: 'Choisis un motif',
  postsCount: (count) => `${count} ${plural.fr(count, 'publication', 'publications')}`,
  cancel: 'Annuler',
  errorTitle: 'Oups !',
  deleteAction: 'Supprimer',
  membersCount: (count) => `${count} ${plural.fr(count, 'membre', 'membres')}`,
  share: 'Partager',
  invite: 'Inviter',
  goToSettings: 'Ouvrir les paramètres',
  leave: 'Quitter',
  confirm: 'Confirmer',
  join: 'Rejoindre',
  search: 'Rechercher',
  closeAction: 'Fermer',
  tryAgain: 'Réessayer',

  today: 'Aujourd’hui',
  yesterday: 'Hier',
  daysAgo: (count) => `Il y a ${count} jours`,
  monthAgo: 'Il y a un mois',
  monthsAgo: (count) => `Il y a ${count} mois`,
  yearAgo: 'Il y a un an',
  yearsAgo: (count) => `Il y a ${count} ans`,

  alreadyHaveAnAccount: 'Tu as déjà un compte ?',
  logIn: 'Connexion',
  signUpWith: (provider) => `S’inscrire avec ${provider}`,
  signInWith: (provider) => `Se connecter avec ${provider}`,
  accountUsesOtherProvider:
    'Tu te connectes à ce compte d’une autre façon. Choisis la même que la dernière fois.',
  invalidCredentials: 'Identifiants incorrects',
  userDisabled: 'Ce compte est désactivé',
  userNotFound: 'Cet utilisateur n’existe pas',
  invalidVerificationCode: 'Code de vérification incorrect',
  notAuthenticated: 'Connecte-toi d’abord',
  phoneNumberProvider: 'un SMS',
  signInWithUsername: 'Se connecter par pseudo',

  selectPrimaryLanguage: 'Choisis la langue principale',
  selectALanguage: 'Choisis une langue',
  usernameNoSpaces: 'Pas d’espaces dans le pseudo',
  usernameMustBeLowercase: 'Le pseudo s’écrit en minuscules',
  inviteFriends: 'Inviter des amis',
  usernameAlreadyExists: 'Ce pseudo est déjà pris',
  diveIntoCommunities: 'Il y a une communauté pour tout ce que tu aimes',
  letsGetStarted: 'C’est parti',
  getYourUsername: 'Choisis ton pseudo',
  yourFullName: 'Prénom et nom',
  errorFetchingLanguages: 'Impossible de charger les langues',
  selectLanguage: 'Choisis une langue',
  whatLanguageDoYouSpeak: 'Tu parles quelle langue ?',
  letsGo: 'On y va',
  usernameMissing: 'Il manque ton pseudo',
  welcomeToOmbrel: 'Bienvenue\nsur Ombrel ✌️',

  shareTo: 'Partager via',
  tapLeftOrRight: 'Appuie à gauche ou à droite',
  yourVote: 'Ton vote',
  like: 'J’aime',
  unlike: 'Je n’aime plus',
  postToCircle: 'Publier dans un cercle',
  noPostsYet: 'Pas encore de publications !',
  beFirstToPost: 'À toi de lancer la première publication !',
  deletePostConfirm: 'Tu veux vraiment supprimer cette publication ? C’est définitif.',
  post: 'Publier',
  likes: 'j’aime',
  deletePost: 'Supprimer la publication',

  soundAttachedToText: 'Son ajouté au texte',
  notALink: 'Ce n’est pas un lien',
  createPoll: 'Créer un sondage',
  askAQuestion: 'Pose une question',
  link: 'lien',
  video: 'vidéo',
  poll: 'sondage',
  thought: 'pensée',
  shareALink: 'Partager un lien',
  changeLink: 'Changer le lien',
  tapToPasteLink: '👆 Appuie pour coller le lien',
  shareAThought: 'Partage une pensée',
  whatsOnYourMindHint: 'À quoi tu penses ? 🤔',

  deleteCollection: 'Supprimer la collection',
  deleteCollectionConfirm: 'Tu veux vraiment supprimer cette collection ? C’est définitif.',
  tapToSelectCollection: 'Appuie pour choisir une collection',
  savedToGeneral: 'Enregistré dans « general »',
  saveToCollection: 'Enregistrer dans une collection',
  collectionName: 'Nom de la collection',
  createNewCollection: 'Créer une collection',
  collectionsTitle: 'Favoris',

  thisComment: 'Ce commentaire',
  commentActions: 'Options du commentaire',
  reply: 'Répondre',
  replyTo: (userName) => `Répondre à ${userName}`,
  addAReply: 'Écris ta réponse… 💭',

  reportDetails: 'Détails du signalement',
  reasonOther: 'Autre',
  reasonSexualContent: 'Contenu sexuel',
  reasonGraphicContent: 'Contenu violent',
  reportToCircleOwners: 'Signaler aux propriétaires du cercle',
  reportReasonTitle: 'Motif du signalement',
  expressYourReportHint: 'Raconte ce qui s’est passé',
  sendReasonButton: 'Envoyer',
  reportReasonOther: 'Autre',
  thankYouTitle: 'Merci !',
  reportSubmittedMessage: 'Ton signalement est bien arrivé. Notre équipe s’en occupe dès que possible.',
  reportAction: 'Signaler',

  membersOnlineCountAlt: (count, onlineCount) =>
    `${count} ${plural.fr(count, 'membre', 'membres')}, ${onlineCount} en ligne`,
  membersOnlineCount: (count, onlineCount) =>
    `${count} ${plural.fr(count, 'membre', 'membres')}, ${onlineCount} en ligne`,
  noRulesYet: 'Pas encore de règles',
  noRulesHere: 'Ici, il n’y a pas de règles !',
  leaveCircleConfirm: 'Tu veux vraiment quitter ce cercle ?',
  editRules: 'Modifier les règles',
  newCircleCreated: 'Ton nouveau cercle est prêt ! Invite des amis et que la fête commence 🎉',
  leaveCircle: 'Quitter le cercle',
  whatsThisCircleCalled: 'Comment s’appelle ce cercle ?',
  whatsTheCircleAbout: 'De quoi parle ce cercle ?',
  pickAGroup: 'Choisis une catégorie',
  circleRules: 'Règles du cercle',
  newCircle: 'Nouveau cercle',
  editRulesHere: 'Modifie les règles ici',
  rules: 'Règles',
  myCircles: 'Mes cercles',
  circlePage: 'Page du cercle',
  setRulesPrompt: 'Fixe les règles de ton cercle ! 🌟',
  createNewCircle: 'Créer un cercle',
  primaryLanguage: 'Langue principale',
  stepNumber: (step) => `Étape ${step}`,
  joinedLabel: 'Rejoint',
  postsLower: 'publications',
  membersLower: 'membres',
  noCirclesFound: 'Aucun cercle trouvé\n\nRejoins au moins un cercle ou crées-en un nouveau',

  editCircleInfoAlt: 'Modifier les infos du cercle',
  sendPushNotificationToCircle: 'Envoyer une notification push',
  pastePostLinkHint: 'Colle le lien de la publication',
  notificationBodyHint: 'Texte de la notification',
  circlePushNotificationInfo:
    'Chaque jour, l’équipe de modération peut envoyer une notification push à tout le cercle.',
  sendCirclePushNotification: 'Envoyer une notification push',
  circleSettingsTitle: 'Paramètres du cercle',
  inviteByUsername: 'Inviter par pseudo',
  copyInviteLink: 'Copier le lien d’invitation',

  modShort: 'modo',
  ownerRole: 'propriétaire',
  modsAndDirector: 'Modos et directeur',
  member: 'membre',
  director: 'directeur',

  deleteWordConfirm: 'Tu veux vraiment supprimer ce mot ?',
  blacklistingAWord: 'Interdire un mot',
  theWord: 'Mot à interdire',
  addWordToBlacklist: 'Ajouter un mot interdit',
  separateWordsWithComma: 'Pour ajouter plusieurs mots à la fois, sépare-les par des virgules',
  reportResolvedOn: 'Ce signalement a été traité le',
  youAreBanned: 'Ton compte est banni ici',
  banUser: 'Bannir l’utilisateur',
  ban: 'Bannir',
  reportActions: 'Options du signalement',
  blacklistedWords: 'Mots interdits',
  deleteWord: 'Supprimer le mot',
  reports: 'Signalements',
  banUsersAction: 'Bannir des utilisateurs',
  unbanAction: 'Débannir',
  bannedUsersTitle: 'Utilisateurs bannis',
  durationPermanently: 'Définitivement',
  duration24Hours: '24 heures',
  postRemovalReasonHint: 'Pourquoi retirer cette publication ?',
  removingReasonTitle: 'Motif du retrait',
  reportedPostLabel: 'Publication signalée',
  reportedCommentLabel: 'Commentaire signalé',
  removePostAction: 'Retirer la publication',
  removeCommentAction: 'Retirer le commentaire',

  sliceNameQuestion: 'Comment s’appelle ce slice ?',
  sliceAboutQuestion: 'De quoi parle ce slice ?',
  slicePrivateOption: 'Privé 🔒',
  privateSliceDescription:
    'Les slices privés restent visibles dans la recherche, mais il faut une invitation ou une approbation pour y entrer.',
  sliceDiscoverableOption: 'Visible 👀',
  discoverableSliceDescription:
    'Tout le monde peut trouver ce slice par la recherche. Sinon, on y entre seulement avec un lien.',
  privateSlice: 'Slice privé',
  privateSliceJoinHint: 'Ce slice est privé. Demande à le rejoindre pour le voir.',
  createNewSlice: 'Créer un slice',
  sliceOf: 'Slice de ',

  insufficientSeeds: 'Pas assez de graines',
  voteForDirectorTitle: 'Vote pour un directeur',
  seeds: 'Graines',
  thisIsASeed: 'Voici une graine !',
  seedsAreCurrency: 'Les graines sont la monnaie des cercles',
  howAreCirclesGoverned: 'Qui dirige les cercles ? ✨',
  whatAreSeeds: 'C’est quoi, les graines ? 🌱',
  howAreDirectorsElected: 'Comment sont élus les directeurs ?',
  directorMakesRules:
    'Le directeur du cercle fixe les règles et nomme les modérateurs. Ceux qui ont des graines votent pour l’élire.',
  moreSeedsMoreVotes:
    'Plus tu as de graines, plus tu as de voix dans les décisions du cercle (choisir le directeur, créer de nouvelles graines, et plus encore !)',
  directorElectionExplained:
    'Une élection a lieu à la fin de chaque mois : les membres du cercle votent pour garder le directeur ou en élire un nouveau. Si tu as la majorité des graines, tu peux continuer à voter pour toi et rester directeur.',
  whoMakesDecisions: 'Qui prend les décisions ?',
  directorLedOption: 'Dirigé par le DIRECTEUR : je décide qui vote, et avec combien de voix',
  democraticLedOption: 'DÉMOCRATIQUE : chaque membre du cercle a 1 voix dans toutes les décisions',
  democraticIsFinalNote:
    'À noter : un cercle démocratique ne peut plus revenir à un directeur. Si aucun détenteur de graines ne vote à l’élection du directeur, le cercle devient automatiquement démocratique.',
  seedsHoldingsTitle: 'Tes graines',
  sendOfferButton: 'Envoyer l’offre',
  hoursRemaining: (hours) => `Encore ${hours} h`,
  whatAreSeedsTitle: 'C’est quoi, les graines ?',
  selectDirector: 'Choisis un directeur',
  directorElectionTitle: 'Élection du directeur',
  seedsInCircle: (seeds) => `Tes graines dans ce cercle : ${seeds}`,
  seedsExplanation: `Avec des graines, tu peux faire plein de choses dans les communautés, comme voter les règles et élire de nouveaux directeurs !

Tu en gagnes en publiant du contenu de qualité, en participant aux discussions et en étant propriétaire.`,

  mute: 'Sourdine',
  chatSettings: 'Paramètres de discussion',
  unmute: 'Activer le son',
  chatSearch: 'Chercher une discussion',
  thisMessage: 'Ce message',
  chatFeed: 'Fil des discussions',
  newMessage: 'Nouveau message',
  sendMessageTo: 'Envoyer un message à :',
  dmsLabel: 'MP',
  groupNameOptional: 'Nom du groupe (facultatif)',
  deleteMessageAction: 'Supprimer le message',
  muteGroupAction: 'Groupe en sourdine 🔇',
  tapToIgnoreNotifications: 'Appuie pour ne plus recevoir de notifications',
  groupNameLabel: 'Nom du groupe',
  addMembersAction: 'Ajouter des membres',
  leaveGroupAction: 'Quitter le groupe',
  yesLeave: 'Oui, quitter',
  leaveGroupConfirm:
    'Tu veux vraiment quitter ce groupe ? Tu ne pourras revenir que si le directeur t’ajoute.',
  removeUserFromGroupChatConfirm: 'Tu veux vraiment retirer cet utilisateur de la discussion de groupe ?',
  leaveChatAction: 'Quitter la discussion',
  leaveChatConfirm: 'Tu veux vraiment quitter cette discussion ?',
  copyText: 'Copier le texte',

  usersResults: 'Utilisateurs trouvés',
  unsavedProfileInfo: 'Profil non enregistré',
  editedProfileInfo: 'Tu as modifié les infos de ton profil',
  searchUser: 'Chercher quelqu’un',
  unblock: 'Débloquer',
  block: 'Bloquer',
  shareProfile: 'Partager le profil',
  editProfile: 'Modifier le profil',
  followAction: 'Suivre',
  unfollowAction: 'Ne plus suivre',
  glitterbombLabel: 'Glitterbombe',
  followersLabel: 'abonnés',
  followersCount: (count) => `${count} ${plural.fr(count, 'abonné', 'abonnés')}`,
  circleResults: 'Cercles trouvés',
  userResults: 'Utilisateurs trouvés',
  followingState: 'Suivi',

  permissionTurnedOff: (permission) => `Accès désactivé : ${permission}`,
  givePermissionAccessHint: (permission) =>
    `Dans les paramètres de ton téléphone, active cet accès pour Ombrel : ${permission}`,
  camera: 'appareil photo',
  fileSizeTooBig: 'Fichier trop lourd',
  gallery: 'galerie',
  giveGalleryAccessHint: 'Dans les paramètres de ton téléphone, autorise Ombrel à accéder à ta galerie',
  noAccessToGallery: 'Pas d’accès à la galerie',

  deleteAccountButton: 'Supprimer le compte',
  notificationSettings: 'Paramètres de notification',
  onlyDmsFromFollowed: 'Recevoir seulement les MP des comptes que tu suis',
  signOut: 'Se déconnecter',
  privacySettingsLabel: 'Confidentialité',
  blockedList: 'Comptes bloqués',
  signOutConfirm: 'Tu veux vraiment te déconnecter d’Ombrel ?',
  yesSignOut: 'Oui, me déconnecter',
  privacySettingsTitle: 'Confidentialité',
  deleteAccountConfirm: 'Tu veux vraiment supprimer ton compte ?',
  deleteAccountAction: 'Supprimer le compte',

  sentYouAnInvite: (userName) => `${userName} t’a envoyé une invitation ✨`,
  notificationsTitle: 'Notifications',
  notificationLeftComment: 'a commenté ta publication',
  notificationStartedFollowing: 'a commencé à te suivre',
  notificationReactedToPost: 'a réagi à ta publication',
  notificationSettingLikes: 'J’aime',
  notificationSettingComments: 'Commentaires',
  notificationSettingNewFollowers: 'Nouveaux abonnés',
  notificationSettingMentions: 'Mentions',
  notificationSettingDirectMessages: 'Messages privés',
  notificationSettingFollowedPosts: 'Publications des comptes que tu suis',
  notificationSettingCircleChats: 'Discussions des cercles',
  notificationSettingGroupChats: 'Discussions de groupe',

  applyForVerification: 'Demander la vérification',
  getVerifiedLower: 'Fais vérifier ton compte',
  getVerifiedTitle: 'Fais vérifier ton compte',
  verificationRequirementsTitle: 'Conditions de vérification sur Ombrel',
  verificationFalseInfoWarning:
    ' si ton compte remplit les conditions ci-dessus. En cas d’informations fausses ou trompeuses, tu perdras ton badge de vérification et ton compte pourra être désactivé.',
  verificationIntroPrefix: 'En plus du respect des ',
  termsOfUseLink: 'Conditions d’utilisation',
  andConnector: ' et des ',
  communityGuidelinesLink: 'Règles de la communauté',
  verificationFactorsIntro:
    ' d’Ombrel, nous examinons les points suivants pour savoir si un compte répond à nos critères de vérification :',
  verificationInfluencerRule:
    'Les influenceurs officiels d’Ombrel qui ont plus de 100 000 abonnés sur n’importe quelle plateforme peuvent faire vérifier leur compte',
  applyForVerificationButton: 'Demande la vérification',
  verificationCriteria: `⭐Authentique :
Ton compte doit représenter une vraie personne, une entreprise enregistrée ou une organisation

⭐Populaire :
Ton compte doit avoir un grand nombre de vrais abonnés et de vues réelles

⭐Actif :
Ton compte doit être actif tous les jours

⭐Cercles :
Tu dois beaucoup participer à la vie d’au moins un cercle

⭐Modérateur :
Faire partie des modos augmente tes chances d’obtenir le badge

⭐Fidèle :
Nous tenons compte du temps que tu as passé sur Ombrel`,
  verificationInfluencersHeading: '⭐Influenceurs d’Ombrel :',

  communityGuidelinesLabel: 'Règles de la communauté',
  communityGuidelinesLower: 'Règles de la communauté',
  guidelinesTitle: 'Règles de la communauté Ombrel',
  guidelinesRespectMembersHeading: 'Respecte les membres de la communauté Ombrel',
  guidelinesRespectHeading: 'Respecte Ombrel',
  guidelinesIntro: `Ombrel est un réseau social fondé sur des communautés. Nous créons des communautés saines et vivantes pour toutes les passions, et un environnement sûr, inclusif, divers et ouvert passe avant tout. Grâce à ces règles, chacun peut créer et partager en toute sécurité.

Elles existent pour que tu puisses nous aider à protéger notre communauté. Nous les respectons nous-mêmes, tout comme la loi. Si tu ne les respectes pas, nous pouvons supprimer ton contenu, te bannir ou limiter ton compte d’une autre façon.

Notre équipe de sécurité fait appliquer ces règles grâce à la technologie et aux signalements des utilisateurs et des modérateurs. Nous retirons les contenus et bannissons les comptes qui les enfreignent. Si tu vois un utilisateur, un message ou un cercle qui les enfreint, signale-le [ICI.](report)`,
  guidelinesRulesConduct: `Ne harcèle personne.
Ne répands pas la haine. N’attaque jamais une personne ou une communauté pour des caractéristiques comme la couleur de peau, l’origine ethnique ou nationale, le sexe, l’identité de genre, l’orientation sexuelle, la religion, l’âge, une maladie grave ou un handicap.
Ne menace personne de violences.
N’utilise pas Ombrel pour l’extrémisme violent.
Ne sexualise les enfants sous aucune forme.
Ne partage pas de contenu sexuellement explicite.
Ne glorifie pas et n’encourage pas le suicide ou l’automutilation.
Ne partage pas d’images réelles sanglantes, d’une violence excessive ou de cruauté envers les animaux.
Respecte la loi.
Ne partage pas d’informations fausses ou trompeuses.
Ne te fais pas passer pour une personne ou une organisation dans le but de tromper.
N’essaie pas d’endommager le compte, le réseau ou le système d’un autre utilisateur, ni d’y entrer sans autorisation.
Partage seulement ton propre contenu, ou celui que tu as le droit de partager.`,
  guidelinesRulesPlatform: `Ne fais pas de spam, ne manipule pas les interactions et ne gâche pas l’expérience des autres.
Ne fais rien d’illégal ou de dangereux, comme la sollicitation sexuelle, la traite d’êtres humains ou la vente de produits interdits ou dangereux (armes à feu, munitions, drogues, substances réglementées). Nous signalons les auteurs aux forces de l’ordre.
N’utilise pas de self-bots ni de user-bots.
N’induis pas en erreur nos équipes d’assistance.`,
  guidelinesClosing: `Aide-nous à garder notre communauté sûre et vivante : signale tout ce qui enfreint ces règles [ICI.](report) Merci !

L’équipe Ombrel`,

  verificationCodeLabel: 'Code de vérification',
  clearLabel: 'Effacer',
  backLabel: 'Retour',
  menuLabel: 'Menu',
  addPostLabel: 'Ajouter une publication',
  loadingLabel: 'Chargement',
  refreshLabel: 'Actualiser',
  unreadCountLabel: (count) => `${count} non ${plural.fr(count, 'lu', 'lus')}`,
  countryCodeLabel: 'Indicatif du pays',
  playLabel: 'Lire',
  pauseLabel: 'Pause',
  replayLabel: 'Revoir',
  fullScreenLabel: 'Plein écran',
  leaveFullScreenLabel: 'Quitter le plein écran',
  pictureLabel: 'Image',
  videoLabel: 'Vidéo',
  videoPositionLabel: 'Position dans la vidéo',
  leftAnswerLabel: 'Réponse de gauche',
  rightAnswerLabel: 'Réponse de droite',
  dislikeLabel: 'Je n’aime pas',
  moreOptionsLabel: 'Plus d’options',
  revealLabel: 'Afficher l’image',
  selectLabel: 'Sélectionner',
  addPictureLabel: 'Ajouter une image',
  hideRepliesLabel: 'Masquer les réponses',
  attachLabel: 'Joindre une image',
  newestMessagesLabel: 'Derniers messages',
  removePictureLabel: 'Retirer l’image',
  changePictureLabel: 'Changer la photo de profil',
  changeCoverLabel: 'Changer la couverture',
  pasteLabel: 'Coller',
  takePictureLabel: 'Prendre une photo',
  recordLabel: 'Enregistrer une vidéo',
  resumeRecordingLabel: 'Reprendre l’enregistrement',
  finishRecordingLabel: 'Terminer l’enregistrement',
  switchCameraLabel: 'Changer de caméra',
  lightOnLabel: 'Allumer la lumière',
  lightOffLabel: 'Éteindre la lumière',
  documentLabel: 'Document',
  removeUserLabel: (userName) => `retirer ${userName}`,
};
