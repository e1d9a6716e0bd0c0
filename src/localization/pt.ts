import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const pt: Translation<
  | EnglishInDeEsFrHiPtTl
  | 'postsLabel'
  | 'postsLower'
  | 'postsCount'
  | 'views'
  | 'viewsCount'
  | 'link'
  | 'video'
  | 'reasonSpam'
  | 'modShort'
  | 'modLabel'
  | 'glitterbombLabel'
  | 'notificationGlitterbombed'
  | 'expressYourReportHint'
  | 'camera'
> = {
  typeDeleteToConfirm: 'Digite “Excluir” para confirmar',
  save: 'Salvar',
  noContent: 'Sem conteúdo',
  nothingToShow: 'Não há nada por aqui',
  explore: 'Explorar',
  searchSomething: 'O que você procura?',
  pending: 'Pendente',
  goToSettingsButton: 'Abrir configurações',
  createAction: 'Criar',
  continueLabel: 'Continuar',
  invitationLinkCopied: 'Link do convite copiado!',
  choose: 'Escolher',
  add: 'Adicionar',
  awesome: 'Que legal!',
  saveChanges: 'Salvar alterações',
  congrats: 'Parabéns!',
  usersLower: 'Usuários',
  yesRemove: 'Sim, remover',
  no: 'Não',
  unknown: 'Desconhecido',
  votesCount: (votes) => `${votes} ${votes === '1' ? 'voto' : 'votos'}`,
  edit: 'Editar',
  circlesCount: (count) => `${count} ${count === '1' ? 'círculo' : 'círculos'}`,
  somethingWentWrong: 'Algo deu errado. Tente de novo.',
  noPermissionToDoThis: 'Você não tem permissão para fazer isso.',
  noLongerAvailable: 'Isso não está mais disponível.',
  clipboardRefused: 'Seu navegador não nos mostra o que você copiou. Permita isso ou cole com o teclado.',
  chooseOption: 'Escolha uma opção',
  confirmSelection: 'Confirmar seleção',
  characterCounter: (current, max) => `${current}/${max} caracteres`,
  settingsLabel: 'Configurações',
  doneButton: 'Pronto',
  addMemberAction: 'Adicionar membro',
  yesDelete: 'Sim, excluir',
  selectReason: 'Escolha um motivo',
  cancel: 'Cancelar',
  errorTitle: 'Ops!',
  deleteAction: 'Excluir',
  membersCount: (count) => `${count} ${plural.pt(count, 'membro', 'membros')}`,
  share: 'Compartilhar',
  invite: 'Convidar',
  goToSettings: 'Abrir configurações',
  leave: 'Sair',
  confirm: 'Confirmar',
  join: 'Participar',
  search: 'Buscar',
  closeAction: 'Fechar',
  tryAgain: 'Tentar de novo',

  today: 'Hoje',
  yesterday: 'Ontem',
  daysAgo: (count) => `${count} dias atrás`,
  monthAgo: 'Um mês atrás',
  monthsAgo: (count) => `${count} meses atrás`,
  yearAgo: 'Um ano atrás',
  yearsAgo: (count) => `${count} anos atrás`,

  alreadyHaveAnAccount: 'Já tem uma conta?',
  logIn: 'Entrar',
  signUpWith: (provider) => `Criar conta com ${provider}`,
  signInWith: (provider) => `Entrar com ${provider}`,
  accountUsesOtherProvider: 'Você costuma entrar nesta conta de outro jeito. Use o mesmo da última vez.',
  invalidCredentials: 'Dados de acesso incorretos',
  userDisabled: 'Esta conta está desativada',
  userNotFound: 'Este usuário não existe',
  invalidVerificationCode: 'Código de verificação incorreto',
  codeHasExpired: 'O código de verificação expirou',
  notAuthenticated: 'Entre na sua conta primeiro',
  phoneNumberProvider: 'seu número',
  signInWithUsername: 'Entrar com usuário',

  selectPrimaryLanguage: 'Escolha o idioma principal',
  selectALanguage: 'Escolha um idioma',
  usernameNoSpaces: 'O nome de usuário não pode ter espaços',
  usernameMustBeLowercase: 'Use letras minúsculas',
  inviteFriends: 'Convidar amigos',
  usernameAlreadyExists: 'Este nome de usuário já existe',
  diveIntoCommunities: 'Mergulhe em comunidades sobre tudo o que você ama',
  letsGetStarted: 'Vamos começar',
  getYourUsername: 'Seu nome de usuário',
  yourFullName: 'Seu nome completo',
  errorFetchingLanguages: 'Não foi possível carregar os idiomas',
  selectLanguage: 'Escolha um idioma',
  whatLanguageDoYouSpeak: 'Que idioma você fala?',
  letsGo: 'Vamos lá',
  usernameMissing: 'Faltou o nome de usuário',
  welcomeToOmbrel: 'Boas-vindas\nao Ombrel ✌️',

  shareTo: 'Compartilhar em',
  tapLeftOrRight: 'Toque à esquerda ou à direita',
  yourVote: 'Seu voto',
  like: 'Curtir',
  unlike: 'Descurtir',
  postToCircle: 'Postar em um círculo',
  noPostsYet: 'Nenhum post ainda!',
  beFirstToPost: 'Seja a primeira pessoa a postar aqui',
  deletePostConfirm: 'Quer mesmo excluir este post? Não dá para desfazer.',
  post: 'Postar',
  likes: 'curtidas',
  deletePost: 'Excluir post',

  soundAttachedToText: 'Som do texto',
  notALink: 'Não é um link',
  createPoll: 'Criar enquete',
  askAQuestion: 'Faça uma pergunta',
  photo: 'foto',
  poll: 'enquete',
  thought: 'pensamento',
  shareALink: 'Compartilhar um link',
  changeLink: 'Trocar link',
  tapToPasteLink: '👆 Toque para colar o link',
  shareAThought: 'Compartilhar um pensamento',
  whatsOnYourMindHint: 'No que você está pensando? 🤔',

  deleteCollection: 'Excluir coleção',
  collectionNeedsName: 'Dê um nome à coleção',
  deleteCollectionConfirm: 'Quer mesmo excluir esta coleção? Não dá para desfazer.',
  tapToSelectCollection: 'Toque para escolher uma coleção',
  savedToGeneral: 'Salvo em “general”',
  saveToCollection: 'Salvar em uma coleção',
  collectionName: 'Nome da coleção',
  createNewCollection: 'Criar uma coleção',
  collectionsTitle: 'Favoritos',

  thisComment: 'Este comentário',
  noCommentsYet: 'Nenhum comentário ainda',
  commentActions: 'Opções do comentário',
  reply: 'Responder',
  replyTo: (userName) => `Responder a ${userName}`,
  addAReply: 'Escreva uma resposta... 💭',

  reportDetails: 'Detalhes da denúncia',
  reasonOther: 'Outro',
  reasonSexualContent: 'Conteúdo sexual',
  reasonGraphicContent: 'Conteúdo violento',
  reportToCircleOwners: 'Avisar os donos do círculo',
  reportReasonTitle: 'Motivo da denúncia',
  sendReasonButton: 'Enviar',
  reportReasonOther: 'Outro',
  thankYouTitle: 'Obrigado!',
  reportSubmittedMessage: 'Recebemos sua denúncia. Nossa equipe vai cuidar disso o quanto antes.',
  reportAction: 'Denunciar',

  membersOnlineCountAlt: (count, onlineCount) =>
    `${count} ${plural.pt(count, 'membro', 'membros')}, ${onlineCount} online`,
  membersOnlineCount: (count, onlineCount) =>
    `${count} ${plural.pt(count, 'membro', 'membros')}, ${onlineCount} online`,
  noRulesYet: 'Nenhuma regra ainda',
  noRulesHere: 'Aqui não tem regras!',
  leaveCircleConfirm: 'Quer mesmo sair deste círculo?',
  editRules: 'Editar regras',
  inviteUsers: 'Convidar usuários',
  newCircleCreated: 'Seu novo círculo está pronto! Convide os amigos e faça a festa 🎉',
  leaveCircle: 'Sair do círculo',
  whatsThisCircleCalled: 'Como se chama este círculo?',
  whatsTheCircleAbout: 'Sobre o que é este círculo?',
  pickAGroup: 'Escolha uma categoria',
  circleRules: 'Regras do círculo',
  newCircle: 'Novo círculo',
  editRulesHere: 'Edite as regras aqui',
  rules: 'Regras',
  myCircles: 'Meus círculos',
  circlePage: 'Página do círculo',
  setRulesPrompt: 'Defina as regras do seu círculo! 🌟',
  createNewCircle: 'Criar um círculo',
  primaryLanguage: 'Idioma principal',
  stepNumber: (step) => `Passo ${step}`,
  joinedLabel: 'Participando',
  membersLower: 'membros',
  noCirclesFound: 'Nenhum círculo encontrado\n\nParticipe de pelo menos um círculo ou crie um novo',

  editCircleInfoAlt: 'Editar dados do círculo',
  sendPushNotificationToCircle: 'Enviar notificação push',
  pastePostLinkHint: 'Cole aqui o link do post',
  notificationBodyHint: 'Texto da notificação',
  circlePushNotificationInfo:
    'A equipe de mods pode enviar uma notificação push por dia para todos do círculo.',
  sendCirclePushNotification: 'Enviar notificação push',
  circleSettingsTitle: 'Configurações do círculo',
  inviteByUsername: 'Convidar por nome de usuário',
  copyInviteLink: 'Copiar link do convite',

  noDiscordWebhook: 'Este não é o endereço de um webhook do Discord',
  circleTextReplaced:
    'Enquanto isso, outra pessoa mudou este texto. Salve de novo para colocar o seu no lugar.',
  webhookNotConnected: 'O webhook ainda não está conectado. Se você sair, ele será perdido.',
  ownerRole: 'dono',
  modsAndDirector: 'Mods e diretor',
  deleteRoleConfirm: 'Quem tem esta função vai perdê-la. Não dá para desfazer.',
  onlyOwnRights: 'Você só pode dar as permissões que tem',
  member: 'membro',
  director: 'diretor',

  deleteWordConfirm: 'Quer mesmo excluir esta palavra?',
  blacklistingAWord: 'Bloquear uma palavra',
  theWord: 'A palavra',
  addWordToBlacklist: 'Adicionar palavra bloqueada',
  separateWordsWithComma: 'Para adicionar várias palavras de uma vez, separe com vírgulas',
  reportResolvedOn: 'Esta denúncia foi resolvida em',
  youAreBanned: 'Você foi banido',
  banUser: 'Banir usuário',
  ban: 'Banir',
  reportActions: 'Opções da denúncia',
  blacklistedWords: 'Palavras bloqueadas',
  deleteWord: 'Excluir palavra',
  reports: 'Denúncias',
  banUsersAction: 'Banir usuários',
  unbanAction: 'Desbanir',
  bannedUsersTitle: 'Usuários banidos',
  durationPermanently: 'Para sempre',
  duration24Hours: '24 horas',
  postRemovalReasonHint: 'Por que o post será removido?',
  removalReasonHint: 'Por que isso será removido?',
  removingReasonTitle: 'Motivo da remoção',
  reportedPostLabel: 'Post denunciado',
  reportedCommentLabel: 'Comentário denunciado',
  removePostAction: 'Remover post',
  removeCommentAction: 'Remover comentário',

  sliceNameQuestion: 'Como se chama este slice?',
  sliceAboutQuestion: 'Sobre o que é este slice?',
  slicePrivateOption: 'Privado 🔒',
  privateSliceDescription:
    'Slices privados aparecem na busca, mas os membros precisam de convite ou aprovação.',
  sliceDiscoverableOption: 'Visível 👀',
  discoverableSliceDescription:
    'Qualquer pessoa pode encontrar este slice pela busca. Nos slices não visíveis, só se entra por um link.',
  privateSlice: 'Slice privado',
  privateSliceJoinHint: 'Este slice é privado. Peça para participar se quiser ver.',
  createNewSlice: 'Criar um slice',
  sliceOf: 'Slice de ',

  insufficientSeeds: 'Sementes insuficientes',
  voteForDirectorTitle: 'Vote para diretor',
  seeds: 'Sementes',
  thisIsASeed: 'Isto é uma semente!',
  seedsAreCurrency: 'As sementes são a moeda dos círculos',
  howAreCirclesGoverned: 'Como os círculos são governados? ✨',
  whatAreSeeds: 'O que são sementes? 🌱',
  howAreDirectorsElected: 'Como os diretores são eleitos?',
  directorMakesRules:
    'O diretor do círculo cria as regras e nomeia os moderadores. Quem tem sementes vota para escolher o diretor.',
  moreSeedsMoreVotes:
    'Quanto mais sementes você tem, mais votos pode dar nas decisões do círculo (escolher o diretor, criar novas sementes e muito mais!)',
  directorElectionExplained:
    'No fim de cada mês há uma eleição: os membros do círculo votam para manter o diretor atual ou eleger um novo. Se você tem a maioria das sementes, pode se reeleger quantas vezes quiser.',
  whoMakesDecisions: 'Quem toma as decisões?',
  directorLedOption: 'Liderado pelo DIRETOR: eu decido quem vota e quantos votos cada pessoa tem',
  democraticLedOption: 'DEMOCRÁTICO: cada membro do círculo tem 1 voto em todas as decisões',
  democraticIsFinalNote:
    'Observação: um círculo democrático não pode voltar a ser liderado por um diretor. Se ninguém com sementes votar em uma eleição de diretor, o círculo vira democrático automaticamente.',
  seedsHoldingsTitle: 'Suas sementes',
  sendOfferButton: 'Enviar oferta',
  hoursRemaining: (hours) => `Termina em ${hours} h`,
  whatAreSeedsTitle: 'O que são sementes?',
  selectDirector: 'Escolha um diretor',
  directorElectionTitle: 'Eleição de diretor',
  seedsInCircle: (seeds) => `Você tem ${seeds} ${seeds === '1' ? 'semente' : 'sementes'} neste círculo`,
  seedsExplanation: `Com sementes você faz coisas legais nas comunidades, como votar nas regras e escolher novos diretores!

Você ganha sementes postando conteúdo de qualidade, participando dos chats e sendo dono de um círculo.`,

  sortPodsBy: 'Ordenar os pods',
  mute: 'Silenciar',
  chatSettings: 'Configurações do chat',
  unmute: 'Ativar som',
  noMessagesYet: 'Ninguém escreveu ainda',
  chatSearch: 'Buscar chats',
  thisMessage: 'Esta mensagem',
  chatFeed: 'Feed de chats',
  newMessage: 'Nova mensagem',
  sendMessageTo: 'Enviar mensagem para:',
  dmsLabel: 'DMs',
  groupNameOptional: 'Nome do grupo (opcional)',
  deleteMessageAction: 'Excluir mensagem',
  muteGroupAction: 'Silenciar grupo 🔇',
  tapToIgnoreNotifications: 'Toque para não receber notificações',
  groupNameLabel: 'Nome do grupo',
  addMembersAction: 'Adicionar membros',
  leaveGroupAction: 'Sair do grupo',
  yesLeave: 'Sim, sair',
  leaveGroupConfirm: 'Quer mesmo sair deste grupo? Você só pode voltar se um admin adicionar você.',
  removeUserLabel: (userName) => `remover ${userName}`,
  removeUserFromGroupChatConfirm: 'Quer mesmo remover este usuário do chat em grupo?',
  leaveChatAction: 'Sair do chat',
  leaveChatConfirm: 'Quer mesmo sair deste chat?',
  copyText: 'Copiar texto',

  usersResults: 'Usuários encontrados',
  unsavedProfileInfo: 'Alterações não salvas',
  editedProfileInfo: 'Você mudou os dados do seu perfil',
  searchUser: 'Buscar usuário',
  unblock: 'Desbloquear',
  block: 'Bloquear',
  bio: 'Bio',
  shareProfile: 'Compartilhar perfil',
  editProfile: 'Editar perfil',
  followAction: 'Seguir',
  unfollowAction: 'Deixar de seguir',
  followersLabel: 'seguidores',
  followersCount: (count) => `${count} ${count === '1' ? 'seguidor' : 'seguidores'}`,
  circleResults: 'Círculos encontrados',
  userResults: 'Usuários encontrados',
  followingState: 'Seguindo',

  microphone: 'microfone',
  permissionTurnedOff: (permission) => `Acesso desativado: ${permission}`,
  givePermissionAccessHint: (permission) =>
    `Nas configurações do celular, dê ao Ombrel acesso a: ${permission}`,
  fileSizeTooBig: 'O arquivo é grande demais',
  fileUnreadable: 'Não dá para abrir este arquivo',
  fileUnreadableHint: 'Ele pode estar danificado, ou o formato não é conhecido aqui. Escolha outro.',
  noCameraToUse: 'Nenhuma câmera disponível agora',
  gallery: 'galeria',
  giveGalleryAccessHint: 'Nas configurações do celular, dê ao Ombrel acesso à sua galeria',
  noAccessToGallery: 'Sem acesso à galeria',

  deleteAccountButton: 'Excluir conta',
  notificationSettings: 'Notificações',
  onlyDmsFromFollowed: 'Receber DMs só de quem você segue',
  signOut: 'Sair',
  privacySettingsLabel: 'Privacidade',
  blockedList: 'Bloqueados',
  signOutConfirm: 'Quer mesmo sair da sua conta do Ombrel?',
  yesSignOut: 'Sim, sair',
  privacySettingsTitle: 'Privacidade',
  deleteAccountConfirm: 'Quer mesmo excluir sua conta?',
  deleteAccountAction: 'Excluir conta',
  notDeletedWithoutApple: 'Não foi excluída: continue quando a Apple pedir',
  aboutLabel: 'Sobre o Ombrel',
  aboutTitle: 'Oi, aqui é o Ombrel',
  aboutIntro: 'O Ombrel é uma rede social feita de círculos, cada um para pessoas que amam a mesma coisa.',
  aboutGuidelines:
    'Nossas [diretrizes da comunidade](guidelines) mantêm o clima bom. [Leia](guidelines) antes do seu primeiro post.',
  aboutElections: 'Os membros de um círculo escolhem quem o dirige.',
  aboutTeam: 'Somos uma equipe pequena, e o Ombrel cresce com o que você nos conta.',
  aboutFeedback: 'Falta algo ou algo não funciona? [Escreva para nós.](feedback)',
  giveFeedback: 'Dar minha opinião',

  sentYouAnInvite: (userName) => `${userName} enviou um convite para você ✨`,
  notificationsTitle: 'Notificações',
  notificationLeftComment: 'comentou no seu post',
  notificationStartedFollowing: 'começou a seguir você',
  notificationReactedToPost: 'reagiu ao seu post',
  notificationSettingLikes: 'Curtidas',
  notificationSettingComments: 'Comentários',
  notificationSettingNewFollowers: 'Novos seguidores',
  notificationSettingMentions: 'Menções',
  notificationSettingDirectMessages: 'Mensagens diretas',
  notificationSettingFollowedPosts: 'Posts de contas que você segue',
  notificationSettingCircleChats: 'Chats de círculos',
  notificationSettingGroupChats: 'Chats em grupo',

  applyForVerification: 'Solicitar verificação',
  getVerifiedLower: 'Verifique sua conta',
  getVerifiedTitle: 'Verifique sua conta',
  verificationRequirementsTitle: 'Requisitos para a verificação no Ombrel',
  verificationFalseInfoWarning:
    ' se sua conta atende aos requisitos acima. Quem dá informações falsas ou enganosas durante o processo perde o selo de verificação e pode ter a conta desativada.',
  verificationIntroPrefix: 'Além do cumprimento dos ',
  termsOfUseLink: 'Termos de uso',
  andConnector: ' e das ',
  communityGuidelinesLink: 'Diretrizes da comunidade',
  verificationFactorsIntro:
    ' do Ombrel, consideramos os seguintes fatores para avaliar se uma conta atende aos nossos critérios de verificação:',
  verificationInfluencerRule:
    'Influenciadores oficiais do Ombrel com mais de 100 mil seguidores em qualquer plataforma podem ter a conta verificada',
  applyForVerificationButton: 'Solicite a verificação',
  verificationCriteria: `⭐Autêntica:
Sua conta precisa representar uma pessoa real, uma empresa registrada ou uma organização

⭐Popular:
Sua conta precisa ter um número significativo de seguidores e views reais

⭐Ativa:
Sua conta precisa estar ativa todos os dias

⭐Círculos:
Você precisa participar ativamente e contribuir bastante em pelo menos um círculo

⭐Moderador:
Ser moderador aumenta suas chances de ter a conta verificada

⭐Tempo de casa:
O tempo que você tem de Ombrel também conta`,
  verificationInfluencersHeading: '⭐Influenciadores do Ombrel:',

  communityGuidelinesLabel: 'Diretrizes da comunidade',
  communityGuidelinesLower: 'Diretrizes da comunidade',
  guidelinesTitle: 'Diretrizes da comunidade do Ombrel',
  guidelinesRespectMembersHeading: 'Respeite os membros da comunidade do Ombrel',
  guidelinesRespectHeading: 'Respeite o Ombrel',
  guidelinesIntro: `O Ombrel é uma rede social baseada em comunidades. Criamos comunidades saudáveis e participativas para todos os interesses, e um ambiente seguro, inclusivo, diverso e aberto vem em primeiro lugar. Com estas diretrizes, todo mundo pode criar e compartilhar com segurança.

Elas existem para que você possa nos ajudar a proteger nossa comunidade. Nós também seguimos estas diretrizes e a lei. Se você não fizer o mesmo, podemos excluir seu conteúdo, banir você ou restringir sua conta de outras formas.

Nossa equipe de segurança aplica estas diretrizes com tecnologia e com as denúncias de usuários e moderadores. Removemos o conteúdo e banimos as contas que quebram as regras. Se você encontrar um usuário, uma mensagem ou um círculo que faça isso, denuncie [AQUI.](report)`,
  guidelinesRulesConduct: `Não assedie ninguém.
Não espalhe ódio. Nunca ataque uma pessoa ou comunidade por características como raça, etnia, origem nacional, sexo, identidade de gênero, orientação sexual, religião, idade, doença grave ou deficiência.
Não ameace ninguém com violência.
Não use o Ombrel para o extremismo violento.
Não sexualize crianças de forma alguma.
Não compartilhe conteúdo sexual explícito.
Não glorifique nem incentive o suicídio ou a automutilação.
Não compartilhe imagens reais com sangue, violência excessiva ou maus-tratos a animais.
Cumpra a lei.
Não compartilhe informações falsas ou enganosas.
Não finja ser outra pessoa ou organização para enganar os outros.
Não tente danificar a conta, a rede ou o sistema de outro usuário, nem entrar neles sem permissão.
Compartilhe apenas conteúdo seu ou que você tenha o direito de compartilhar.`,
  guidelinesRulesPlatform: `Não faça spam, não manipule o engajamento e não atrapalhe a experiência dos outros.
Não faça nada ilegal ou perigoso, como oferecer ou pedir serviços sexuais, traficar pessoas ou vender produtos proibidos ou perigosos (armas de fogo, munição, drogas, substâncias controladas). Denunciamos às autoridades quem faz isso.
Não use self-bots nem user-bots.
Não engane nossas equipes de suporte.`,
  guidelinesClosing: `Ajude a manter nossa comunidade segura e cheia de vida: denuncie [AQUI](report) o que violar estas diretrizes. Obrigado!

Equipe do Ombrel`,

  verificationCodeLabel: 'Código de verificação',
  clearLabel: 'Limpar',
  backLabel: 'Voltar',
  menuLabel: 'Menu',
  addPostLabel: 'Novo post',
  loadingLabel: 'Carregando',
  refreshLabel: 'Atualizar',
  unreadCountLabel: (count) => `${count} não ${plural.pt(count, 'lida', 'lidas')}`,
  countryCodeLabel: 'Código do país',
  playLabel: 'Reproduzir',
  pauseLabel: 'Pausar',
  replayLabel: 'Ver de novo',
  fullScreenLabel: 'Tela cheia',
  leaveFullScreenLabel: 'Sair da tela cheia',
  pictureLabel: 'Imagem',
  videoLabel: 'Vídeo',
  videoPositionLabel: 'Posição no vídeo',
  leftAnswerLabel: 'Resposta da esquerda',
  rightAnswerLabel: 'Resposta da direita',
  dislikeLabel: 'Não gostei',
  moreOptionsLabel: 'Mais opções',
  revealLabel: 'Mostrar a imagem',
  selectLabel: 'Selecionar',
  addPictureLabel: 'Adicionar uma imagem',
  chooseAnotherLabel: 'Escolher outra',
  hideRepliesLabel: 'Ocultar as respostas',
  attachLabel: 'Anexar uma imagem',
  newestMessagesLabel: 'Mensagens mais recentes',
  closeKeyboardLabel: 'Fechar o teclado',
  showAsCardsLabel: 'Um abaixo do outro',
  showAsGridLabel: 'Lado a lado',
  removePictureLabel: 'Remover a imagem',
  changePictureLabel: 'Mudar a foto de perfil',
  changeCoverLabel: 'Mudar a capa',
  pasteLabel: 'Colar',
  takePictureLabel: 'Tirar uma foto',
  recordLabel: 'Gravar',
  resumeRecordingLabel: 'Continuar a gravar',
  finishRecordingLabel: 'Terminar a gravação',
  switchCameraLabel: 'Trocar de câmera',
  lightOnLabel: 'Acender a luz',
  lightOffLabel: 'Apagar a luz',
  documentLabel: 'Documento',
  openAccountLabel: (platform) => `Abrir a conta do ${platform}`,
  unlinkAccountLabel: (platform) => `Desvincular ${platform}`,
  monthLabel: 'Mês',
  yearLabel: 'Ano',
  foundLabel: (count, hasMore) =>
    count === 0
      ? 'Nada encontrado'
      : `${count}${hasMore ? ' ou mais' : ''} ${hasMore ? 'resultados' : plural.pt(count, 'resultado', 'resultados')}`,
};
