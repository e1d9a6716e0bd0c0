import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const es: Translation<
  | EnglishInDeEsFrHiPtTl
  | 'link'
  | 'video'
  | 'reasonSpam'
  | 'modShort'
  | 'modLabel'
  | 'director'
  | 'bio'
  | 'continueLabel'
  | 'inviteUsers'
  | 'camera'
  | 'glitterbombLabel'
> = {
  typeDeleteToConfirm: 'Escribe “Eliminar” para confirmar',
  save: 'Guardar',
  noContent: 'Sin contenido',
  nothingToShow: 'No hay nada que mostrar',
  explore: 'Explorar',
  searchSomething: '¿Qué buscas?',
  pending: 'Pendiente',
  goToSettingsButton: 'Ir a ajustes',
  createAction: 'Crear',
  postsLabel: 'Publicaciones',
  invitationLinkCopied: '¡Enlace de invitación copiado!',
  choose: 'Elegir',
  add: 'Añadir',
  awesome: '¡Genial!',
  saveChanges: 'Guardar cambios',
  congrats: '¡Felicidades!',
  usersLower: 'Usuarios',
  yesRemove: 'Sí, quitar',
  no: 'No',
  unknown: 'Desconocido',
  votesCount: (votes) => `${votes} ${plural.es(votes, 'voto', 'votos')}`,
  views: 'vistas',
  viewsCount: (count) => `${count} ${plural.es(count, 'vista', 'vistas')}`,
  edit: 'Editar',
  circlesCount: (count) => `${count} ${plural.es(count, 'círculo', 'círculos')}`,
  somethingWentWrong: 'Algo salió mal. Inténtalo de nuevo.',
  noPermissionToDoThis: 'No tienes permiso para hacer esto.',
  noLongerAvailable: 'Esto ya no está disponible.',
  chooseOption: 'Elige una opción',
  confirmSelection: 'Confirmar selección',
  characterCounter: (current, max) => `${current}/${max} caracteres`,
  settingsLabel: 'Ajustes',
  doneButton: 'Listo',
  addMemberAction: 'Añadir miembro',
  yesDelete: 'Sí, eliminar',
  selectReason: 'Elige un motivo',
  postsCount: (count) => `${count} ${plural.es(count, 'publicación', 'publicaciones')}`,
  cancel: 'Cancelar',
  errorTitle: '¡Uy!',
  deleteAction: 'Eliminar',
  membersCount: (count) => `${count} ${plural.es(count, 'miembro', 'miembros')}`,
  share: 'Compartir',
  invite: 'Invitar',
  goToSettings: 'Ir a ajustes',
  leave: 'Salir',
  confirm: 'Confirmar',
  join: 'Unirme',
  search: 'Buscar',
  closeAction: 'Cerrar',
  tryAgain: 'Reintentar',

  today: 'Hoy',
  yesterday: 'Ayer',
  daysAgo: (count) => `${count} días atrás`,
  monthAgo: 'Un mes atrás',
  monthsAgo: (count) => `${count} meses atrás`,
  yearAgo: 'Un año atrás',
  yearsAgo: (count) => `${count} años atrás`,

  alreadyHaveAnAccount: '¿Ya tienes cuenta?',
  logIn: 'Entrar',
  signUpWith: (provider) => `Crear cuenta con ${provider}`,
  signInWith: (provider) => `Entrar con ${provider}`,
  accountUsesOtherProvider: 'Sueles entrar en esta cuenta de otra forma. Usa la misma que la última vez.',
  invalidCredentials: 'Datos de acceso incorrectos',
  userDisabled: 'Esta cuenta está desactivada',
  userNotFound: 'Ese usuario no existe',
  invalidVerificationCode: 'Código de verificación incorrecto',
  notAuthenticated: 'No has iniciado sesión',
  phoneNumberProvider: 'tu número',
  signInWithUsername: 'Entrar con usuario',

  selectPrimaryLanguage: 'Elige el idioma principal',
  selectALanguage: 'Elige un idioma',
  usernameNoSpaces: 'El nombre de usuario no puede llevar espacios',
  usernameMustBeLowercase: 'El nombre de usuario va en minúsculas',
  inviteFriends: 'Invitar a amigos',
  usernameAlreadyExists: 'Ese nombre de usuario ya existe',
  diveIntoCommunities: 'Descubre comunidades para todo lo que te apasiona',
  letsGetStarted: 'Empecemos',
  getYourUsername: 'Tu nombre de usuario',
  yourFullName: 'Tu nombre completo',
  errorFetchingLanguages: 'No se pudieron cargar los idiomas',
  selectLanguage: 'Elige un idioma',
  whatLanguageDoYouSpeak: '¿Qué idioma hablas?',
  letsGo: 'Vamos',
  usernameMissing: 'Te falta el nombre de usuario',
  welcomeToOmbrel: '¡Hola!\nEsto es Ombrel ✌️',

  shareTo: 'Compartir en',
  tapLeftOrRight: 'Elige un lado',
  yourVote: 'Tu voto',
  like: 'Me gusta',
  unlike: 'Ya no me gusta',
  postToCircle: 'Publicar en un círculo',
  noPostsYet: '¡Aún no hay publicaciones!',
  beFirstToPost: 'Sé la primera persona en publicar aquí',
  deletePostConfirm: '¿Seguro que quieres eliminar esta publicación? No podrás deshacerlo.',
  post: 'Publicar',
  likes: 'me gusta',
  deletePost: 'Eliminar publicación',

  soundAttachedToText: 'Sonido del texto',
  notALink: 'No es un enlace',
  createPoll: 'Crear encuesta',
  askAQuestion: 'Haz una pregunta',
  photo: 'foto',
  poll: 'encuesta',
  thought: 'pensamiento',
  shareALink: 'Compartir un enlace',
  changeLink: 'Cambiar enlace',
  tapToPasteLink: '👆 Toca para pegar el enlace',
  shareAThought: 'Compartir un pensamiento',
  whatsOnYourMindHint: '¿Qué estás pensando? 🤔',

  deleteCollection: 'Eliminar colección',
  collectionNeedsName: 'Ponle un nombre a la colección',
  deleteCollectionConfirm: '¿Seguro que quieres eliminar esta colección? No podrás deshacerlo.',
  tapToSelectCollection: 'Toca para elegir una colección',
  savedToGeneral: 'Guardado en “general”',
  saveToCollection: 'Guardar en una colección',
  collectionName: 'Nombre de la colección',
  createNewCollection: 'Crear una colección',
  collectionsTitle: 'Favoritos',

  thisComment: 'Este comentario',
  commentActions: 'Opciones del comentario',
  reply: 'Responder',
  replyTo: (userName) => `Responder a ${userName}`,
  addAReply: 'Añade una respuesta... 💭',

  reportDetails: 'Detalles de la denuncia',
  reasonOther: 'Otro',
  reasonSexualContent: 'Contenido sexual',
  reasonGraphicContent: 'Contenido violento',
  reportToCircleOwners: 'Avisar a los propietarios del círculo',
  reportReasonTitle: 'Motivo de la denuncia',
  expressYourReportHint: 'Cuéntanos qué pasó',
  sendReasonButton: 'Enviar',
  reportReasonOther: 'Otro',
  thankYouTitle: '¡Gracias!',
  reportSubmittedMessage: 'Recibimos tu denuncia. Nuestro equipo se ocupará de ella lo antes posible.',
  reportAction: 'Denunciar',

  membersOnlineCountAlt: (count, onlineCount) =>
    `${count} ${plural.es(count, 'miembro', 'miembros')}, ${onlineCount} en línea`,
  membersOnlineCount: (count, onlineCount) =>
    `${count} ${plural.es(count, 'miembro', 'miembros')}, ${onlineCount} en línea`,
  noRulesYet: 'Aún no hay normas',
  noRulesHere: '¡Aquí no hay normas!',
  leaveCircleConfirm: '¿Seguro que quieres salir de este círculo?',
  editRules: 'Editar normas',
  newCircleCreated: '¡Tu nuevo círculo está listo! Invita a tus amigos y que empiece la fiesta 🎉',
  leaveCircle: 'Salir del círculo',
  whatsThisCircleCalled: '¿Cómo se llama este círculo?',
  whatsTheCircleAbout: '¿De qué trata este círculo?',
  pickAGroup: 'Elige una categoría',
  circleRules: 'Normas del círculo',
  newCircle: 'Nuevo círculo',
  editRulesHere: 'Edita las normas aquí',
  rules: 'Normas',
  myCircles: 'Mis círculos',
  circlePage: 'Página del círculo',
  setRulesPrompt: '¡Pon las normas de tu círculo! 🌟',
  createNewCircle: 'Crear un círculo',
  primaryLanguage: 'Idioma principal',
  stepNumber: (step) => `Paso ${step}`,
  joinedLabel: 'Te uniste',
  postsLower: 'publicaciones',
  membersLower: 'miembros',
  noCirclesFound: 'No hay círculos\n\nÚnete al menos a un círculo o crea uno nuevo',

  editCircleInfoAlt: 'Editar datos del círculo',
  sendPushNotificationToCircle: 'Enviar notificación push',
  pastePostLinkHint: 'Pega el enlace de la publicación',
  notificationBodyHint: 'Texto de la notificación',
  circlePushNotificationInfo:
    'Cada día, el equipo de mods puede enviar una notificación push a todo el círculo.',
  sendCirclePushNotification: 'Enviar notificación push',
  circleSettingsTitle: 'Ajustes del círculo',
  inviteByUsername: 'Invitar por nombre de usuario',
  copyInviteLink: 'Copiar enlace de invitación',

  ownerRole: 'propietario',
  modsAndDirector: 'Mods y director',
  member: 'miembro',

  deleteWordConfirm: '¿Seguro que quieres eliminar esta palabra?',
  blacklistingAWord: 'Bloquear una palabra',
  theWord: 'La palabra',
  addWordToBlacklist: 'Añadir palabra bloqueada',
  separateWordsWithComma: 'Para añadir varias palabras a la vez, sepáralas con comas',
  reportResolvedOn: 'Esta denuncia se resolvió el',
  youAreBanned: 'Te expulsaron',
  banUser: 'Expulsar usuario',
  ban: 'Expulsar',
  reportActions: 'Opciones de la denuncia',
  blacklistedWords: 'Palabras bloqueadas',
  deleteWord: 'Eliminar palabra',
  reports: 'Denuncias',
  banUsersAction: 'Expulsar usuarios',
  unbanAction: 'Readmitir',
  bannedUsersTitle: 'Usuarios expulsados',
  durationPermanently: 'Para siempre',
  duration24Hours: '24 horas',
  postRemovalReasonHint: '¿Por qué retiras la publicación?',
  removalReasonHint: '¿Por qué lo retiras?',
  removingReasonTitle: 'Motivo de la retirada',
  reportedPostLabel: 'Publicación denunciada',
  reportedCommentLabel: 'Comentario denunciado',
  removePostAction: 'Retirar publicación',
  removeCommentAction: 'Retirar comentario',

  sliceNameQuestion: '¿Cómo se llama este slice?',
  sliceAboutQuestion: '¿De qué trata este slice?',
  slicePrivateOption: 'Privado 🔒',
  privateSliceDescription:
    'Los slices privados aparecen en las búsquedas, pero para entrar hace falta una invitación o aprobación.',
  sliceDiscoverableOption: 'Visible 👀',
  discoverableSliceDescription:
    'Cualquiera puede encontrar este slice en las búsquedas. A los slices no visibles solo se entra con un enlace.',
  privateSlice: 'Slice privado',
  privateSliceJoinHint: 'Este slice es privado. Pide unirte si quieres verlo.',
  createNewSlice: 'Crear un slice',
  sliceOf: 'Slice de ',

  insufficientSeeds: 'Te faltan semillas',
  voteForDirectorTitle: 'Vota para elegir director',
  seeds: 'Semillas',
  thisIsASeed: '¡Esto es una semilla!',
  seedsAreCurrency: 'Las semillas son la moneda de los círculos',
  howAreCirclesGoverned: '¿Cómo se gobiernan los círculos? ✨',
  whatAreSeeds: '¿Qué son las semillas? 🌱',
  howAreDirectorsElected: '¿Cómo se elige a los directores?',
  directorMakesRules:
    'El director del círculo pone las normas y nombra a los moderadores. Quienes tienen semillas votan para elegirlo.',
  moreSeedsMoreVotes:
    'Cuantas más semillas tengas, más votos tendrás en las decisiones del círculo (elegir al director, crear semillas nuevas, ¡y mucho más!)',
  directorElectionExplained:
    'Al final de cada mes hay una elección: los miembros del círculo votan si sigue el director actual o eligen a otro. Si tienes la mayoría de las semillas, puedes reelegirte las veces que quieras.',
  whoMakesDecisions: '¿Quién toma las decisiones?',
  directorLedOption: 'Dirigido por el DIRECTOR: yo decido quién vota y cuántos votos tiene cada persona',
  democraticLedOption: 'DEMOCRÁTICO: cada miembro del círculo tiene 1 voto en todas las decisiones',
  democraticIsFinalNote:
    'Nota: un círculo democrático no puede volver a manos de un director. Si nadie con semillas vota en una elección de director, el círculo pasa a ser democrático automáticamente.',
  seedsHoldingsTitle: 'Tus semillas',
  sendOfferButton: 'Enviar oferta',
  hoursRemaining: (hours) => `Termina en ${hours} h`,
  whatAreSeedsTitle: '¿Qué son las semillas?',
  selectDirector: 'Elige un director',
  directorElectionTitle: 'Elección de director',
  seedsInCircle: (seeds) => `Tienes ${seeds} ${plural.es(seeds, 'semilla', 'semillas')} en este círculo`,
  seedsExplanation: `Con las semillas puedes hacer cosas geniales en las comunidades, como votar las normas y elegir nuevos directores.

Ganas semillas con buenas publicaciones, participando en los chats y como propietario.`,

  mute: 'Silenciar',
  chatSettings: 'Ajustes del chat',
  unmute: 'Activar sonido',
  noMessagesYet: 'Nadie ha escrito todavía',
  chatSearch: 'Buscar chats',
  thisMessage: 'Este mensaje',
  chatFeed: 'Feed de chats',
  newMessage: 'Nuevo mensaje',
  sendMessageTo: 'Enviar mensaje a:',
  dmsLabel: 'DMs',
  groupNameOptional: 'Nombre del grupo (opcional)',
  deleteMessageAction: 'Eliminar mensaje',
  muteGroupAction: 'Silenciar grupo 🔇',
  tapToIgnoreNotifications: 'Toca para no recibir notificaciones',
  groupNameLabel: 'Nombre del grupo',
  addMembersAction: 'Añadir miembros',
  leaveGroupAction: 'Salir del grupo',
  yesLeave: 'Sí, salir',
  leaveGroupConfirm: '¿Seguro que quieres salir de este grupo? Solo podrás volver si un admin te añade.',
  removeUserLabel: (userName) => `quitar a ${userName}`,
  removeUserFromGroupChatConfirm: '¿Seguro que quieres quitar a este usuario del chat de grupo?',
  leaveChatAction: 'Salir del chat',
  leaveChatConfirm: '¿Seguro que quieres salir de este chat?',
  copyText: 'Copiar texto',

  usersResults: 'Usuarios encontrados',
  unsavedProfileInfo: 'Cambios sin guardar',
  editedProfileInfo: 'Cambiaste datos de tu perfil',
  searchUser: 'Buscar usuario',
  unblock: 'Desbloquear',
  block: 'Bloquear',
  shareProfile: 'Compartir perfil',
  editProfile: 'Editar perfil',
  followAction: 'Seguir',
  unfollowAction: 'Dejar de seguir',
  followersLabel: 'seguidores',
  followersCount: (count) => `${count} ${plural.es(count, 'seguidor', 'seguidores')}`,
  circleResults: 'Círculos encontrados',
  userResults: 'Usuarios encontrados',
  followingState: 'Siguiendo',

  microphone: 'micrófono',
  permissionTurnedOff: (permission) => `Acceso desactivado: ${permission}`,
  givePermissionAccessHint: (permission) =>
    `En los ajustes de tu teléfono, dale a Ombrel acceso a: ${permission}`,
  fileSizeTooBig: 'El archivo pesa demasiado',
  gallery: 'galería',
  giveGalleryAccessHint: 'En los ajustes de tu teléfono, dale a Ombrel acceso a tu galería',
  noAccessToGallery: 'Sin acceso a la galería',

  deleteAccountButton: 'Eliminar cuenta',
  notificationSettings: 'Notificaciones',
  onlyDmsFromFollowed: 'Recibir DMs solo de personas que sigues',
  signOut: 'Cerrar sesión',
  privacySettingsLabel: 'Ajustes de privacidad',
  blockedList: 'Bloqueados',
  signOutConfirm: '¿Seguro que quieres cerrar sesión en Ombrel?',
  yesSignOut: 'Sí, cerrar sesión',
  privacySettingsTitle: 'Ajustes de privacidad',
  deleteAccountConfirm: '¿Seguro que quieres eliminar tu cuenta?',
  deleteAccountAction: 'Eliminar cuenta',
  aboutLabel: 'Sobre Ombrel',
  aboutTitle: 'Hola, esto es Ombrel',
  aboutIntro: 'Ombrel es una red social hecha de círculos, cada uno para personas que aman lo mismo.',
  aboutGuidelines:
    'Nuestras [normas de la comunidad](guidelines) mantienen el buen ambiente. [Léelas](guidelines) antes de tu primera publicación.',
  aboutElections: 'Los miembros de un círculo eligen quién lo dirige.',
  aboutTeam: 'Somos un equipo pequeño, y Ombrel crece con lo que nos cuentas.',
  aboutFeedback: '¿Falta algo o algo no funciona? [Escríbenos.](feedback)',
  giveFeedback: 'Dar mi opinión',

  sentYouAnInvite: (userName) => `${userName} te envió una invitación ✨`,
  notificationsTitle: 'Notificaciones',
  notificationLeftComment: 'comentó tu publicación',
  notificationStartedFollowing: 'empezó a seguirte',
  notificationGlitterbombed: 'te lanzó una Glitterbomb',
  notificationReactedToPost: 'reaccionó a tu publicación',
  notificationSettingLikes: 'Me gusta',
  notificationSettingComments: 'Comentarios',
  notificationSettingNewFollowers: 'Nuevos seguidores',
  notificationSettingMentions: 'Menciones',
  notificationSettingDirectMessages: 'Mensajes directos',
  notificationSettingFollowedPosts: 'Publicaciones de cuentas que sigues',
  notificationSettingCircleChats: 'Chats de círculos',
  notificationSettingGroupChats: 'Chats de grupo',

  applyForVerification: 'Solicitar verificación',
  getVerifiedLower: 'Verifica tu cuenta',
  getVerifiedTitle: 'Verifica tu cuenta',
  verificationRequirementsTitle: 'Requisitos para la verificación en Ombrel',
  verificationFalseInfoWarning:
    ' si tu cuenta cumple los requisitos anteriores. Si das información falsa o engañosa durante el proceso, perderás la insignia de verificación y podríamos desactivar tu cuenta.',
  verificationIntroPrefix: 'Además del cumplimiento de los ',
  termsOfUseLink: 'Términos de uso',
  andConnector: ' y las ',
  communityGuidelinesLink: 'Normas de la comunidad',
  verificationFactorsIntro:
    ' de Ombrel, valoramos los siguientes factores para decidir si una cuenta cumple nuestros criterios de verificación:',
  verificationInfluencerRule:
    'Los influencers oficiales de Ombrel con más de 100 mil seguidores en cualquier plataforma pueden verificar su cuenta',
  applyForVerificationButton: 'Solicita la verificación',
  verificationCriteria: `⭐Auténtica:
Tu cuenta debe representar a una persona real, una empresa registrada o una entidad

⭐Popular:
Tu cuenta debe tener un número considerable de seguidores y vistas reales

⭐Activa:
Tu cuenta debe estar activa a diario

⭐Círculos:
Debes participar activamente y aportar mucho en al menos un círculo

⭐Moderador:
Ser moderador aumenta tus posibilidades de conseguir la verificación

⭐Antigüedad:
También tenemos en cuenta el tiempo que llevas en Ombrel`,
  verificationInfluencersHeading: '⭐Influencers de Ombrel:',

  communityGuidelinesLabel: 'Normas de la comunidad',
  communityGuidelinesLower: 'Normas de la comunidad',
  guidelinesTitle: 'Normas de la comunidad de Ombrel',
  guidelinesRespectMembersHeading: 'Respeta a los miembros de la comunidad de Ombrel',
  guidelinesRespectHeading: 'Respeta Ombrel',
  guidelinesIntro: `Ombrel es una red social basada en comunidades. Creamos comunidades sanas y participativas para todos los intereses, y lo primero es un entorno seguro, inclusivo, diverso y abierto. Estas normas permiten que todo el mundo cree y comparta con seguridad.

Existen para que puedas ayudarnos a proteger nuestra comunidad. Nosotros también cumplimos estas normas y la ley. Si no las cumples, podemos eliminar tu contenido, expulsarte o restringir tu cuenta de otras maneras.

Nuestro equipo de seguridad hace cumplir estas normas con ayuda de la tecnología y de las denuncias de usuarios y moderadores. Retiramos el contenido y expulsamos las cuentas que las incumplen. Si ves un usuario, un mensaje o un círculo que las incumple, denúncialo [AQUÍ.](report)`,
  guidelinesRulesConduct: `No acoses a nadie.
No difundas odio. Nunca ataques a una persona o comunidad por atributos como la raza, la etnia, el origen nacional, el sexo, la identidad de género, la orientación sexual, la religión, la edad, una enfermedad grave o una discapacidad.
No amenaces a nadie con violencia.
No uses Ombrel para el extremismo violento.
No sexualices a menores de ninguna forma.
No compartas contenido sexual explícito.
No glorifiques ni promuevas el suicidio ni las autolesiones.
No compartas imágenes reales sangrientas, de violencia excesiva o de maltrato animal.
Cumple la ley.
No compartas información falsa o engañosa.
No te hagas pasar por una persona u organización para engañar a los demás.
No intentes dañar la cuenta, la red o el sistema de otro usuario, ni entrar en ellos sin permiso.
Comparte solo contenido tuyo o que tengas derecho a compartir.`,
  guidelinesRulesPlatform: `No envíes spam, no manipules las interacciones y no arruines la experiencia de los demás.
No hagas nada ilegal o peligroso, como ofrecer o pedir servicios sexuales, traficar con personas o vender productos prohibidos o peligrosos (armas de fuego, munición, drogas, sustancias controladas). Denunciamos a las autoridades a quienes lo hacen.
No uses self-bots ni user-bots.
No engañes a nuestros equipos de soporte.`,
  guidelinesClosing: `Ayúdanos a mantener nuestra comunidad segura y llena de vida: denuncia [AQUÍ](report) cualquier actividad que incumpla estas normas. ¡Gracias!

El equipo de Ombrel`,

  verificationCodeLabel: 'Código de verificación',
  clearLabel: 'Borrar',
  backLabel: 'Atrás',
  menuLabel: 'Menú',
  addPostLabel: 'Nueva publicación',
  loadingLabel: 'Cargando',
  refreshLabel: 'Actualizar',
  unreadCountLabel: (count) => `${count} sin leer`,
  countryCodeLabel: 'Prefijo del país',
  playLabel: 'Reproducir',
  pauseLabel: 'Pausar',
  replayLabel: 'Volver a reproducir',
  fullScreenLabel: 'Pantalla completa',
  leaveFullScreenLabel: 'Salir de pantalla completa',
  pictureLabel: 'Imagen',
  videoLabel: 'Video',
  videoPositionLabel: 'Posición en el video',
  leftAnswerLabel: 'Respuesta de la izquierda',
  rightAnswerLabel: 'Respuesta de la derecha',
  dislikeLabel: 'No me gusta',
  moreOptionsLabel: 'Más opciones',
  postLabel: 'Publicación',
  revealLabel: 'Mostrar la imagen',
  selectLabel: 'Seleccionar',
  addPictureLabel: 'Añadir una imagen',
  hideRepliesLabel: 'Ocultar las respuestas',
  attachLabel: 'Adjuntar una imagen',
  newestMessagesLabel: 'Mensajes más recientes',
  removePictureLabel: 'Quitar la imagen',
  changePictureLabel: 'Cambiar la foto de perfil',
  changeCoverLabel: 'Cambiar la portada',
  pasteLabel: 'Pegar',
  takePictureLabel: 'Hacer una foto',
  recordLabel: 'Grabar',
  resumeRecordingLabel: 'Seguir grabando',
  finishRecordingLabel: 'Terminar la grabación',
  switchCameraLabel: 'Cambiar de cámara',
  lightOnLabel: 'Encender la luz',
  lightOffLabel: 'Apagar la luz',
  documentLabel: 'Documento',
};
