import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const de: Translation<
  | EnglishInDeEsFrHiPtTl
  | 'congrats'
  | 'characterCounter'
  | 'usernameNoSpaces'
  | 'reasonSpam'
  | 'reasonSexualContent'
  | 'reasonGraphicContent'
  | 'modLabel'
  | 'glitterbombLabel'
> = {
  typeDeleteToConfirm: 'Zum Bestätigen „Löschen“ eingeben',
  save: 'Speichern',
  noContent: 'Keine Inhalte',
  nothingToShow: 'Hier gibt es nichts zu sehen',
  explore: 'Entdecken',
  searchSomething: 'Suchen …',
  pending: 'Ausstehend',
  goToSettingsButton: 'Zu den Einstellungen',
  createAction: 'Erstellen',
  continueLabel: 'Weiter',
  postsLabel: 'Beiträge',
  invitationLinkCopied: 'Einladungslink kopiert!',
  choose: 'Auswählen',
  add: 'Hinzufügen',
  awesome: 'Super',
  saveChanges: 'Änderungen speichern',
  usersLower: 'Nutzer',
  yesRemove: 'Ja, entfernen',
  no: 'Nein',
  unknown: 'Unbekannt',
  votesCount: (votes) => `${votes} ${plural.de(votes, 'Stimme', 'Stimmen')}`,
  views: 'Aufrufe',
  viewsCount: (count) => `${count} ${plural.de(count, 'Aufruf', 'Aufrufe')}`,
  edit: 'Bearbeiten',
  circlesCount: (count) => `${count} ${plural.de(count, 'Circle', 'Circles')}`,
  somethingWentWrong: 'Das hat nicht geklappt. Bitte noch einmal versuchen.',
  noPermissionToDoThis: 'Dafür fehlt dir die Berechtigung.',
  noLongerAvailable: 'Das gibt es nicht mehr.',
  clipboardRefused:
    'Der Browser zeigt uns das Kopierte nicht. Bitte erlauben oder mit der Tastatur einfügen.',
  chooseOption: 'Option auswählen',
  confirmSelection: 'Auswahl bestätigen',
  settingsLabel: 'Einstellungen',
  doneButton: 'Fertig',
  addMemberAction: 'Mitglied hinzufügen',
  yesDelete: 'Ja, löschen',
  selectReason: 'Grund auswählen',
  postsCount: (count) => `${count} ${plural.de(count, 'Beitrag', 'Beiträge')}`,
  cancel: 'Abbrechen',
  errorTitle: 'Ups!',
  deleteAction: 'Löschen',
  membersCount: (count) => `${count} ${plural.de(count, 'Mitglied', 'Mitglieder')}`,
  share: 'Teilen',
  invite: 'Einladen',
  goToSettings: 'Zu den Einstellungen',
  leave: 'Verlassen',
  confirm: 'Bestätigen',
  join: 'Beitreten',
  search: 'Suchen',
  closeAction: 'Schließen',
  tryAgain: 'Erneut versuchen',

  today: 'Heute',
  yesterday: 'Gestern',
  daysAgo: (count) => `Vor ${count} Tagen`,
  monthAgo: 'Vor einem Monat',
  monthsAgo: (count) => `Vor ${count} Monaten`,
  yearAgo: 'Vor einem Jahr',
  yearsAgo: (count) => `Vor ${count} Jahren`,

  alreadyHaveAnAccount: 'Schon ein Konto?',
  logIn: 'Anmelden',
  signUpWith: (provider) => `Mit ${provider} registrieren`,
  signInWith: (provider) => `Mit ${provider} anmelden`,
  accountUsesOtherProvider:
    'Zu diesem Konto gehört eine andere Anmeldung. Bitte wie beim letzten Mal anmelden.',
  invalidCredentials: 'Ungültige Anmeldedaten',
  userDisabled: 'Dieses Konto ist deaktiviert',
  userNotFound: 'Diesen Nutzer gibt es nicht',
  invalidVerificationCode: 'Ungültiger Bestätigungscode',
  codeHasExpired: 'Der Bestätigungscode ist abgelaufen',
  notAuthenticated: 'Sie sind nicht angemeldet',
  phoneNumberProvider: 'SMS-Code',
  signInWithUsername: 'Mit @Name anmelden',

  selectPrimaryLanguage: 'Hauptsprache auswählen',
  selectALanguage: 'Sprache auswählen',
  usernameMustBeLowercase: 'Bitte nur Kleinbuchstaben verwenden',
  inviteFriends: 'Freunde einladen',
  usernameAlreadyExists: 'Diesen Benutzernamen gibt es schon',
  diveIntoCommunities: 'Für alles, was Spaß macht, gibt es hier eine Community',
  letsGetStarted: 'Jetzt loslegen',
  getYourUsername: 'Benutzernamen sichern',
  yourFullName: 'Vor- und Nachname',
  errorFetchingLanguages: 'Fehler beim Laden der Sprachen',
  selectLanguage: 'Sprache auswählen',
  whatLanguageDoYouSpeak: 'Welche Sprache sprechen Sie?',
  letsGo: 'Los geht’s',
  usernameMissing: 'Es fehlt noch der Benutzername',
  welcomeToOmbrel: 'Willkommen\nbei Ombrel ✌️',

  shareTo: 'Teilen mit',
  tapLeftOrRight: 'Links oder rechts tippen',
  yourVote: 'Ihre Stimme',
  like: 'Gefällt mir',
  unlike: 'Like entfernen',
  postToCircle: 'Im Circle posten',
  noPostsYet: 'Noch keine Beiträge!',
  beFirstToPost: 'Machen Sie den Anfang!',
  deletePostConfirm: 'Diesen Beitrag wirklich löschen? Das lässt sich nicht rückgängig machen.',
  post: 'Posten',
  likes: 'Likes',
  deletePost: 'Beitrag löschen',

  soundAttachedToText: 'Sound zum Text',
  notALink: 'Kein Link',
  createPoll: 'Umfrage erstellen',
  askAQuestion: 'Frage stellen',
  link: 'Link',
  photo: 'Foto',
  video: 'Video',
  poll: 'Umfrage',
  thought: 'Gedanke',
  shareALink: 'Link teilen',
  changeLink: 'Link ändern',
  tapToPasteLink: '👆 Tippen, um den Link einzufügen',
  shareAThought: 'Teilen Sie einen Gedanken',
  whatsOnYourMindHint: 'Was geht Ihnen durch den Kopf? 🤔',

  deleteCollection: 'Sammlung löschen',
  collectionNeedsName: 'Bitte gib der Sammlung einen Namen',
  deleteCollectionConfirm: 'Diese Sammlung wirklich löschen? Das lässt sich nicht rückgängig machen.',
  tapToSelectCollection: 'Tippen, um eine Sammlung zu wählen',
  savedToGeneral: 'In „general“ gespeichert',
  saveToCollection: 'In Sammlung speichern',
  collectionName: 'Name der Sammlung',
  createNewCollection: 'Neue Sammlung erstellen',
  collectionsTitle: 'Favoriten',

  thisComment: 'Dieser Kommentar',
  noCommentsYet: 'Noch keine Kommentare',
  commentActions: 'Optionen zum Kommentar',
  reply: 'Antworten',
  replyTo: (userName) => `Antwort an ${userName}`,
  addAReply: 'Antwort schreiben … 💭',

  reportDetails: 'Details zur Meldung',
  reasonOther: 'Sonstiges',
  reportToCircleOwners: 'Den Circle-Inhabern melden',
  reportReasonTitle: 'Grund der Meldung',
  expressYourReportHint: 'Was ist passiert?',
  sendReasonButton: 'Absenden',
  reportReasonOther: 'Sonstiges',
  thankYouTitle: 'Vielen Dank!',
  reportSubmittedMessage:
    'Ihre Meldung ist angekommen. Unser Team kümmert sich so schnell wie möglich darum.',
  reportAction: 'Melden',

  membersOnlineCountAlt: (count, onlineCount) =>
    `${count} ${plural.de(count, 'Mitglied', 'Mitglieder')}, ${onlineCount} online`,
  membersOnlineCount: (count, onlineCount) =>
    `${count} ${plural.de(count, 'Mitglied', 'Mitglieder')}, ${onlineCount} online`,
  noRulesYet: 'Noch keine Regeln',
  noRulesHere: 'Hier gibt es keine Regeln!',
  leaveCircleConfirm: 'Diesen Circle wirklich verlassen?',
  editRules: 'Regeln bearbeiten',
  inviteUsers: 'Nutzer einladen',
  newCircleCreated: 'Ihr neuer Circle steht! Jetzt fehlen nur noch Ihre Freunde 🎉',
  leaveCircle: 'Circle verlassen',
  whatsThisCircleCalled: 'Wie heißt dieser Circle?',
  whatsTheCircleAbout: 'Worum geht es in diesem Circle?',
  pickAGroup: 'Kategorie wählen',
  circleRules: 'Circle-Regeln',
  newCircle: 'Neuer Circle',
  editRulesHere: 'Regeln hier bearbeiten',
  rules: 'Regeln',
  myCircles: 'Meine Circles',
  circlePage: 'Circle-Seite',
  setRulesPrompt: 'Legen Sie fest, welche Regeln in Ihrem Circle gelten! 🌟',
  createNewCircle: 'Neuen Circle erstellen',
  primaryLanguage: 'Hauptsprache',
  stepNumber: (step) => `Schritt ${step}`,
  joinedLabel: 'Beigetreten',
  postsLower: 'Beiträge',
  membersLower: 'Mitglieder',
  noCirclesFound: 'Keine Circles gefunden\n\nJetzt einem beitreten oder selbst einen erstellen',

  editCircleInfoAlt: 'Circle-Infos bearbeiten',
  sendPushNotificationToCircle: 'Push-Mitteilung senden',
  pastePostLinkHint: 'Link zum Beitrag hier einfügen',
  notificationBodyHint: 'Text der Mitteilung',
  circlePushNotificationInfo:
    'Das Mod-Team des Circles kann jeden Tag eine Push-Mitteilung an alle im Circle senden.',
  sendCirclePushNotification: 'Push-Mitteilung senden',
  circleSettingsTitle: 'Circle-Einstellungen',
  inviteByUsername: 'Per Benutzername einladen',
  copyInviteLink: 'Einladungslink kopieren',

  noDiscordWebhook: 'Das ist keine Adresse eines Discord-Webhooks',
  circleTextReplaced:
    'Diesen Text hat inzwischen jemand anderes neu geschrieben. Noch einmal speichern ersetzt ihn durch Ihren.',
  webhookNotConnected: 'Der Webhook ist noch nicht verbunden. Beim Verlassen der Seite geht er verloren.',
  modShort: 'Mod',
  ownerRole: 'Inhaber',
  modsAndDirector: 'Mods und Direktor',
  deleteRoleConfirm: 'Alle, die diese Rolle haben, verlieren sie. Das lässt sich nicht rückgängig machen.',
  onlyOwnRights: 'Weitergeben lassen sich nur Rechte, die man selbst hat',
  member: 'Mitglied',
  director: 'Direktor',

  deleteWordConfirm: 'Dieses Wort wirklich löschen?',
  blacklistingAWord: 'Wort sperren',
  theWord: 'Wort eingeben',
  addWordToBlacklist: 'Wort auf die Sperrliste setzen',
  separateWordsWithComma: 'Mehrere Wörter bitte mit Kommas trennen',
  reportResolvedOn: 'Meldung erledigt am',
  youAreBanned: 'Sie sind gesperrt',
  banUser: 'Nutzer sperren',
  ban: 'Sperren',
  reportActions: 'Optionen zur Meldung',
  blacklistedWords: 'Gesperrte Wörter',
  deleteWord: 'Wort löschen',
  reports: 'Meldungen',
  banUsersAction: 'Nutzer sperren',
  unbanAction: 'Entsperren',
  bannedUsersTitle: 'Gesperrte Nutzer',
  durationPermanently: 'Dauerhaft',
  duration24Hours: '24 Stunden',
  postRemovalReasonHint: 'Warum wird der Beitrag entfernt?',
  removalReasonHint: 'Warum wird das entfernt?',
  removingReasonTitle: 'Grund für das Entfernen',
  reportedPostLabel: 'Gemeldeter Beitrag',
  reportedCommentLabel: 'Gemeldeter Kommentar',
  removePostAction: 'Beitrag entfernen',
  removeCommentAction: 'Kommentar entfernen',

  sliceNameQuestion: 'Wie heißt dieser Slice?',
  sliceAboutQuestion: 'Worum geht es in diesem Slice?',
  slicePrivateOption: 'Privat 🔒',
  privateSliceDescription:
    'Private Slices lassen sich trotzdem finden. Hinein kommt man nur mit Einladung oder Zustimmung.',
  sliceDiscoverableOption: 'Sichtbar 👀',
  discoverableSliceDescription:
    'Alle finden diesen Slice über die Suche. Sonst kommt man nur per Link hinein.',
  privateSlice: 'Privater Slice',
  privateSliceJoinHint: 'Dieser Slice ist privat. Um ihn zu sehen, senden Sie eine Beitrittsanfrage.',
  createNewSlice: 'Neuen Slice erstellen',
  sliceOf: 'Slice von ',

  insufficientSeeds: 'Zu wenige Seeds',
  voteForDirectorTitle: 'Direktor wählen',
  seeds: 'Seeds',
  thisIsASeed: 'Das ist ein Seed!',
  seedsAreCurrency: 'Seeds sind die Währung in Circles',
  howAreCirclesGoverned: 'Wie werden Circles geleitet? ✨',
  whatAreSeeds: 'Was sind Seeds? 🌱',
  howAreDirectorsElected: 'Wie werden Direktoren gewählt?',
  directorMakesRules:
    'Der Direktor des Circles legt die Regeln fest und ernennt Moderatoren. Gewählt wird er von allen, die Seeds haben.',
  moreSeedsMoreVotes:
    'Je mehr Seeds, desto mehr Stimmen bei Entscheidungen im Circle: Direktor wählen, neue Seeds schaffen und vieles mehr!',
  directorElectionExplained:
    'Am Ende jedes Monats stimmen die Mitglieder des Circles ab, ob der Direktor bleibt oder ein neuer kommt. Wenn Sie die Mehrheit der Seeds haben, können Sie sich immer wieder selbst wählen und Direktor bleiben.',
  whoMakesDecisions: 'Wer trifft die Entscheidungen?',
  directorLedOption:
    'Vom DIREKTOR geleitet – ich bestimme, wer abstimmen darf und wie viele Stimmen jeder hat',
  democraticLedOption:
    'DEMOKRATISCH geleitet – jedes Mitglied des Circles hat bei jeder Entscheidung 1 Stimme',
  democraticIsFinalNote:
    'Hinweis: Ein demokratischer Circle kann nicht wieder vom Direktor geleitet werden. Stimmt bei einer Wahl des Direktors niemand ab, der Seeds hat, wird der Circle automatisch demokratisch.',
  seedsHoldingsTitle: 'Ihre Seeds',
  sendOfferButton: 'Angebot senden',
  hoursRemaining: (hours) => `Noch ${hours} Std.`,
  whatAreSeedsTitle: 'Was sind Seeds?',
  selectDirector: 'Direktor auswählen',
  directorElectionTitle: 'Wahl des Direktors',
  seedsInCircle: (seeds) => `Ihre Seeds in diesem Circle: ${seeds}`,
  seedsExplanation: `Mit Seeds können Sie in Communitys richtig etwas bewegen: über Regeln abstimmen und neue Direktoren wählen!

Seeds verdienen Sie mit guten Beiträgen, beim Chatten und als Inhaber.`,

  sortPodsBy: 'Pods sortieren',
  mute: 'Stumm',
  chatSettings: 'Chat-Einstellungen',
  unmute: 'Ton an',
  noMessagesYet: 'Noch hat niemand geschrieben',
  chatSearch: 'Chat-Suche',
  thisMessage: 'Diese Nachricht',
  chatFeed: 'Chat-Feed',
  newMessage: 'Neue Nachricht',
  sendMessageTo: 'Nachricht an:',
  dmsLabel: 'DMs',
  groupNameOptional: 'Gruppenname (optional)',
  deleteMessageAction: 'Nachricht löschen',
  muteGroupAction: 'Gruppe 🔇 stumm schalten',
  tapToIgnoreNotifications: 'Tippen, um keine Mitteilungen mehr zu bekommen',
  groupNameLabel: 'Gruppenname',
  addMembersAction: 'Mitglieder hinzufügen',
  leaveGroupAction: 'Gruppe verlassen',
  yesLeave: 'Ja, verlassen',
  leaveGroupConfirm:
    'Diese Gruppe wirklich verlassen? Zurück geht es nur, wenn der Direktor Sie wieder hinzufügt.',
  removeUserLabel: (userName) => `${userName} entfernen`,
  removeUserFromGroupChatConfirm: 'Diesen Nutzer wirklich aus dem Gruppenchat entfernen?',
  leaveChatAction: 'Chat verlassen',
  leaveChatConfirm: 'Diesen Chat wirklich verlassen?',
  copyText: 'Text kopieren',

  usersResults: 'Gefundene Nutzer',
  unsavedProfileInfo: 'Profil nicht gespeichert',
  editedProfileInfo: 'Sie haben Ihr Profil geändert',
  searchUser: 'Nutzer suchen',
  unblock: 'Entblocken',
  block: 'Blockieren',
  bio: 'Über mich',
  shareProfile: 'Profil teilen',
  editProfile: 'Profil bearbeiten',
  followAction: 'Folgen',
  unfollowAction: 'Nicht mehr folgen',
  followersLabel: 'Follower',
  followersCount: (count) => `${count} Follower`,
  circleResults: 'Gefundene Circles',
  userResults: 'Gefundene Nutzer',
  followingState: 'Gefolgt',

  microphone: 'Mikrofon',
  permissionTurnedOff: (permission) => `Zugriff ausgeschaltet: ${permission}`,
  givePermissionAccessHint: (permission) =>
    `Erlauben Sie Ombrel in den Handy-Einstellungen diesen Zugriff: ${permission}`,
  camera: 'Kamera',
  fileSizeTooBig: 'Die Datei ist zu groß',
  fileUnreadable: 'Diese Datei lässt sich nicht öffnen',
  fileUnreadableHint:
    'Vielleicht ist sie beschädigt, oder ihr Format ist hier nicht bekannt. Bitte eine andere auswählen.',
  noCameraToUse: 'Gerade ist keine Kamera verfügbar',
  gallery: 'Galerie',
  giveGalleryAccessHint: 'Erlauben Sie Ombrel in den Handy-Einstellungen den Zugriff auf Ihre Galerie',
  noAccessToGallery: 'Kein Zugriff auf die Galerie',

  deleteAccountButton: 'Konto löschen',
  notificationSettings: 'Mitteilungen',
  onlyDmsFromFollowed: 'DMs nur von Personen, denen Sie folgen',
  signOut: 'Abmelden',
  privacySettingsLabel: 'Privatsphäre',
  blockedList: 'Blockierte Nutzer',
  signOutConfirm: 'Wirklich von Ombrel abmelden?',
  yesSignOut: 'Ja, abmelden',
  privacySettingsTitle: 'Privatsphäre',
  deleteAccountConfirm: 'Konto wirklich löschen?',
  deleteAccountAction: 'Konto löschen',
  notDeletedWithoutApple: 'Nicht gelöscht: Bitte fortfahren, wenn Apple fragt',
  aboutLabel: 'Über Ombrel',
  aboutTitle: 'Hallo, das ist Ombrel',
  aboutIntro: 'Ombrel ist ein soziales Netzwerk aus Circles, jeder für Menschen, die dasselbe lieben.',
  aboutGuidelines:
    'Mit unseren [Community-Richtlinien](guidelines) bleibt es freundlich. [Bitte lesen](guidelines), bevor der erste Beitrag entsteht.',
  aboutElections: 'Die Mitglieder eines Circles wählen, wer ihn leitet.',
  aboutTeam: 'Wir sind ein kleines Team, und Ombrel wächst mit dem, was Sie uns sagen.',
  aboutFeedback: 'Fehlt etwas oder geht etwas nicht? [Schreiben Sie uns.](feedback)',
  giveFeedback: 'Feedback geben',

  sentYouAnInvite: (userName) => `${userName} hat Ihnen eine Einladung geschickt ✨`,
  notificationsTitle: 'Mitteilungen',
  notificationLeftComment: 'hat Ihren Beitrag kommentiert',
  notificationStartedFollowing: 'folgt Ihnen jetzt',
  notificationGlitterbombed: 'hat Ihnen eine Glitterbomb geschickt',
  notificationReactedToPost: 'hat auf Ihren Beitrag reagiert',
  notificationSettingLikes: 'Likes',
  notificationSettingComments: 'Kommentare',
  notificationSettingNewFollowers: 'Neue Follower',
  notificationSettingMentions: 'Erwähnungen',
  notificationSettingDirectMessages: 'Direktnachrichten',
  notificationSettingFollowedPosts: 'Beiträge von Konten, denen Sie folgen',
  notificationSettingCircleChats: 'Circle-Chats',
  notificationSettingGroupChats: 'Gruppenchats',

  applyForVerification: 'Verifizierung beantragen',
  getVerifiedLower: 'Verifizieren lassen',
  getVerifiedTitle: 'Verifizieren lassen',
  verificationRequirementsTitle: 'Voraussetzungen für die Verifizierung bei Ombrel',
  verificationFalseInfoWarning:
    ', wenn Ihr Konto die oben genannten Voraussetzungen erfüllt. Bei falschen oder irreführenden Angaben verlieren Sie Ihr Verifizierungsabzeichen, und wir können Ihr Konto deaktivieren.',
  verificationIntroPrefix: 'Neben der Einhaltung der ',
  termsOfUseLink: 'Nutzungsbedingungen',
  andConnector: ' und ',
  communityGuidelinesLink: 'Community-Richtlinien',
  verificationFactorsIntro:
    ' von Ombrel achten wir auf die folgenden Punkte, wenn wir prüfen, ob ein Konto unsere Kriterien für die Verifizierung erfüllt:',
  verificationInfluencerRule:
    'Offizielle Ombrel-Influencer mit über 100.000 Followern auf einer beliebigen Plattform können sich verifizieren lassen',
  applyForVerificationButton: 'Beantragen Sie die Verifizierung',
  verificationCriteria: `⭐Echt:
Ihr Konto muss zu einer echten Person, einem eingetragenen Unternehmen oder einer Organisation gehören

⭐Beliebt:
Ihr Konto muss viele echte Follower und Aufrufe haben

⭐Aktiv:
Ihr Konto muss täglich aktiv sein

⭐Circles:
Sie müssen in mindestens einem Circle aktiv sein und viel dazu beitragen

⭐Moderator:
Als Moderator haben Sie bessere Chancen, verifiziert zu werden

⭐Lange dabei:
Wir berücksichtigen, wie lange Sie schon bei Ombrel sind`,
  verificationInfluencersHeading: '⭐Ombrel-Influencer:',

  communityGuidelinesLabel: 'Community-Richtlinien',
  communityGuidelinesLower: 'Community-Richtlinien',
  guidelinesTitle: 'Community-Richtlinien von Ombrel',
  guidelinesRespectMembersHeading: 'Respektieren Sie die Mitglieder der Ombrel-Community',
  guidelinesRespectHeading: 'Respektieren Sie Ombrel',
  guidelinesIntro: `Ombrel ist ein soziales Netzwerk, das auf Communitys aufbaut. Wir schaffen gesunde und lebendige Communitys für jedes Interesse. Ein sicheres, inklusives, vielfältiges und offenes Umfeld steht dabei an erster Stelle. Mit diesen Richtlinien können alle unbesorgt Inhalte erstellen und teilen.

Es gibt sie, damit Sie uns helfen können, unsere Community zu schützen. Wir selbst halten uns an sie und an das Gesetz. Wenn Sie sich nicht daran halten, können wir Ihre Inhalte löschen, Sie sperren oder Ihr Konto auf andere Weise einschränken.

Unser Sicherheitsteam setzt diese Richtlinien mit technischen Mitteln und mithilfe von Meldungen der Nutzer und Moderatoren durch. Wir entfernen Inhalte und sperren Konten, die dagegen verstoßen. Wenn Ihnen ein Verstoß durch einen Nutzer, eine Nachricht oder einen Circle auffällt, melden Sie ihn bitte [HIER.](report)`,
  guidelinesRulesConduct: `Belästigen Sie niemanden.
Verbreiten Sie keinen Hass. Greifen Sie nie eine Person oder Gemeinschaft wegen Merkmalen wie Hautfarbe, ethnischer oder nationaler Herkunft, Geschlecht, Geschlechtsidentität, sexueller Orientierung, Religion, Alter, schwerer Krankheit oder Behinderung an.
Drohen Sie niemandem mit Gewalt.
Nutzen Sie Ombrel nicht für gewalttätigen Extremismus.
Sexualisieren Sie Kinder in keiner Form.
Teilen Sie keine sexuell expliziten Inhalte.
Verherrlichen oder fördern Sie weder Suizid noch Selbstverletzung.
Teilen Sie keine echten Aufnahmen von Blut und Verstümmelung, exzessiver Gewalt oder Tierquälerei.
Halten Sie sich an das Gesetz.
Teilen Sie keine falschen oder irreführenden Informationen.
Geben Sie sich nicht als andere Person oder Organisation aus, um zu täuschen.
Versuchen Sie nicht, Konten, Netzwerke oder Systeme anderer zu beschädigen oder unerlaubt in sie einzudringen.
Teilen Sie nur eigene Inhalte oder solche, die Sie teilen dürfen.`,
  guidelinesRulesPlatform: `Verschicken Sie keinen Spam, manipulieren Sie keine Interaktionen und stören Sie andere nicht.
Tun Sie nichts Illegales oder Gefährliches, etwa sexuelle Dienste anbieten oder suchen, Menschenhandel betreiben oder verbotene oder gefährliche Waren verkaufen (Schusswaffen, Munition, Drogen, kontrollierte Substanzen). Wer das tut, den melden wir den Strafverfolgungsbehörden.
Verwenden Sie keine Self-Bots oder User-Bots.
Führen Sie unseren Support nicht in die Irre.`,
  guidelinesClosing: `Helfen Sie uns, unsere Community sicher und lebendig zu halten: Melden Sie Verstöße gegen diese Richtlinien [HIER.](report) Vielen Dank!

Ihr Ombrel-Team`,

  verificationCodeLabel: 'Bestätigungscode',
  clearLabel: 'Leeren',
  backLabel: 'Zurück',
  menuLabel: 'Menü',
  addPostLabel: 'Beitrag hinzufügen',
  loadingLabel: 'Wird geladen',
  refreshLabel: 'Aktualisieren',
  unreadCountLabel: (count) => `${count} ungelesen`,
  countryCodeLabel: 'Ländervorwahl',
  playLabel: 'Abspielen',
  pauseLabel: 'Pause',
  replayLabel: 'Noch einmal abspielen',
  fullScreenLabel: 'Vollbild',
  leaveFullScreenLabel: 'Vollbild beenden',
  pictureLabel: 'Bild',
  videoLabel: 'Video',
  videoPositionLabel: 'Position im Video',
  leftAnswerLabel: 'Linke Antwort',
  rightAnswerLabel: 'Rechte Antwort',
  dislikeLabel: 'Gefällt mir nicht',
  moreOptionsLabel: 'Weitere Optionen',
  postLabel: 'Beitrag',
  revealLabel: 'Bild zeigen',
  selectLabel: 'Auswählen',
  addPictureLabel: 'Bild hinzufügen',
  chooseAnotherLabel: 'Anderes auswählen',
  hideRepliesLabel: 'Antworten ausblenden',
  attachLabel: 'Bild anhängen',
  newestMessagesLabel: 'Neueste Nachrichten',
  closeKeyboardLabel: 'Tastatur schließen',
  showAsCardsLabel: 'Untereinander',
  showAsGridLabel: 'Nebeneinander',
  removePictureLabel: 'Bild entfernen',
  changePictureLabel: 'Profilbild ändern',
  changeCoverLabel: 'Titelbild ändern',
  pasteLabel: 'einfügen',
  takePictureLabel: 'Foto aufnehmen',
  recordLabel: 'Aufnehmen',
  resumeRecordingLabel: 'Aufnahme fortsetzen',
  finishRecordingLabel: 'Aufnahme beenden',
  switchCameraLabel: 'Kamera wechseln',
  lightOnLabel: 'Licht einschalten',
  lightOffLabel: 'Licht ausschalten',
  documentLabel: 'Dokument',
  openAccountLabel: (platform) => `${platform}-Konto öffnen`,
  unlinkAccountLabel: (platform) => `${platform} trennen`,
  monthLabel: 'Monat',
  yearLabel: 'Jahr',
  foundLabel: (count, hasMore) =>
    count === 0 ? 'Nichts gefunden' : `${count}${hasMore ? ' oder mehr' : ''} gefunden`,
};
