import { plural } from './plural';
import type { EnglishInDeEsFrHiPtTl, Translation } from './translation';

export const tl: Translation<
  | EnglishInDeEsFrHiPtTl
  | 'viewsCount'
  | 'followersCount'
  | 'notALink'
  | 'link'
  | 'video'
  | 'poll'
  | 'reasonSpam'
  | 'chatFeed'
  | 'unblock'
  | 'bio'
  | 'glitterbombLabel'
  | 'verificationInfluencersHeading'
  | 'camera'
  | 'gallery'
> = {
  typeDeleteToConfirm: 'I-type ang “Burahin” para kumpirmahin',
  save: 'I-save',
  noContent: 'Walang content',
  nothingToShow: 'Walang makikita dito',
  explore: 'Mag-explore',
  searchSomething: 'Ano ang hanap mo?',
  pending: 'Pending',
  goToSettingsButton: 'Buksan ang settings',
  createAction: 'Gumawa',
  continueLabel: 'Ituloy',
  postsLabel: 'Post',
  invitationLinkCopied: 'Nakopya na ang invite link!',
  choose: 'Pumili',
  add: 'Idagdag',
  awesome: 'Ang galing!',
  saveChanges: 'I-save ang binago',
  congrats: 'Congrats!',
  usersLower: 'Mga user',
  yesRemove: 'Oo, alisin',
  no: 'Hindi',
  unknown: 'Hindi alam',
  votesCount: (votes) => `${votes} boto`,
  views: 'Views',
  edit: 'I-edit',
  circlesCount: (count) => `${count} circle`,
  somethingWentWrong: 'Nagkaproblema. Subukan mo ulit.',
  noPermissionToDoThis: 'Wala kang pahintulot na gawin ito.',
  noLongerAvailable: 'Hindi na ito available.',
  clipboardRefused:
    'Hindi ipinapakita sa amin ng browser mo ang kinopya mo. Payagan ito, o i-paste gamit ang keyboard.',
  chooseOption: 'Pumili ng isa',
  confirmSelection: 'Kumpirmahin ang pinili',
  characterCounter: (current, max) => `${current}/${max} characters`,
  settingsLabel: 'Settings',
  doneButton: 'Tapos na',
  addMemberAction: 'Magdagdag ng miyembro',
  yesDelete: 'Oo, burahin',
  selectReason: 'Pumili ng dahilan',
  postsCount: (count) => `${count} ${plural.tl(count, 'post', 'na post')}`,
  cancel: 'I-cancel',
  errorTitle: 'Naku!',
  deleteAction: 'Burahin',
  membersCount: (count) => `${count} ${plural.tl(count, 'miyembro', 'na miyembro')}`,
  share: 'I-share',
  invite: 'Imbitahan',
  goToSettings: 'Buksan ang settings',
  leave: 'Umalis',
  confirm: 'Kumpirmahin',
  join: 'Sumali',
  search: 'Maghanap',
  closeAction: 'Isara',
  tryAgain: 'Subukan ulit',

  today: 'Ngayon',
  yesterday: 'Kahapon',
  daysAgo: (count) => `${count} ${plural.tl(count, 'araw', 'na araw')} ang nakalipas`,
  monthAgo: 'Isang buwan ang nakalipas',
  monthsAgo: (count) => `${count} ${plural.tl(count, 'buwan', 'na buwan')} ang nakalipas`,
  yearAgo: 'Isang taon ang nakalipas',
  yearsAgo: (count) => `${count} ${plural.tl(count, 'taon', 'na taon')} ang nakalipas`,

  alreadyHaveAnAccount: 'May account ka na?',
  logIn: 'Mag-sign in',
  signUpWith: (provider) => `Sign up gamit ang ${provider}`,
  signInWith: (provider) => `Sign in gamit ang ${provider}`,
  accountUsesOtherProvider: 'Iba ang gamit mong pang-sign in sa account na ito. Iyon ang gamitin mo.',
  invalidCredentials: 'Mali ang sign-in details',
  userDisabled: 'Naka-disable ang account na ito',
  userNotFound: 'Walang ganitong user',
  invalidVerificationCode: 'Mali ang verification code',
  codeHasExpired: 'Expired na ang verification code',
  notAuthenticated: 'Mag-sign in ka muna',
  phoneNumberProvider: 'phone',
  signInWithUsername: 'Sign in gamit ang username',

  selectPrimaryLanguage: 'Piliin ang pangunahing wika',
  selectALanguage: 'Pumili ng wika',
  usernameNoSpaces: 'Bawal ang space sa username',
  usernameMustBeLowercase: 'Maliliit na letra lang sa username',
  inviteFriends: 'Mag-imbita ng kaibigan',
  usernameAlreadyExists: 'May gumagamit na ng username na ito',
  diveIntoCommunities: 'Tuklasin ang mga komunidad para sa lahat ng hilig mo',
  letsGetStarted: 'Simulan na natin',
  getYourUsername: 'Kunin ang username mo',
  yourFullName: 'Buong pangalan mo',
  errorFetchingLanguages: 'Hindi ma-load ang mga wika',
  selectLanguage: 'Pumili ng wika',
  whatLanguageDoYouSpeak: 'Anong wika ang gamit mo?',
  letsGo: 'Tara na',
  usernameMissing: 'Lagyan mo muna ng username',
  welcomeToOmbrel: 'Welcome\nsa Ombrel ✌️',

  shareTo: 'I-share sa',
  tapLeftOrRight: 'I-tap ang kaliwa o kanan',
  yourVote: 'Boto mo',
  like: 'I-like',
  unlike: 'I-unlike',
  postToCircle: 'Mag-post sa circle',
  noPostsYet: 'Wala pang post!',
  beFirstToPost: 'Ikaw na ang maunang mag-post dito',
  deletePostConfirm: 'Sigurado ka bang buburahin mo ang post na ito? Hindi na ito maibabalik.',
  post: 'Mag-post',
  likes: 'Likes',
  deletePost: 'Burahin ang post',

  soundAttachedToText: 'Sound na kasama ng post',
  createPoll: 'Gumawa ng poll',
  askAQuestion: 'Magtanong',
  photo: 'picture',
  thought: 'thoughts',
  shareALink: 'Mag-share ng link',
  changeLink: 'Palitan ang link',
  tapToPasteLink: '👆 I-tap para i-paste ang link',
  shareAThought: 'I-share ang thoughts mo',
  whatsOnYourMindHint: 'Ano ang nasa isip mo? 🤔',

  deleteCollection: 'Burahin ang koleksyon',
  collectionNeedsName: 'Bigyan ng pangalan ang koleksyon',
  deleteCollectionConfirm: 'Sigurado ka bang buburahin mo ang koleksyong ito? Hindi na ito maibabalik.',
  tapToSelectCollection: 'I-tap para pumili ng koleksyon',
  savedToGeneral: 'Na-save sa “general”',
  saveToCollection: 'I-save sa koleksyon',
  collectionName: 'Pangalan ng koleksyon',
  createNewCollection: 'Gumawa ng bagong koleksyon',
  collectionsTitle: 'Mga paborito',

  thisComment: 'Ang comment na ito',
  noCommentsYet: 'Wala pang comment',
  commentActions: 'Mga option sa comment',
  reply: 'Mag-reply',
  replyTo: (userName) => `Reply kay ${userName}`,
  addAReply: 'Mag-reply... 💭',

  reportDetails: 'Detalye ng report',
  reasonOther: 'Iba pa',
  reasonSexualContent: 'Sekswal na content',
  reasonGraphicContent: 'Marahas na content',
  reportToCircleOwners: 'I-report sa mga may-ari ng circle',
  reportReasonTitle: 'Dahilan ng report',
  expressYourReportHint: 'Ikuwento mo ang nangyari',
  sendReasonButton: 'Ipadala ang dahilan',
  reportReasonOther: 'Iba pa',
  thankYouTitle: 'Salamat!',
  reportSubmittedMessage: 'Natanggap na namin ang report mo. Aaksyunan ito agad ng team namin.',
  reportAction: 'I-report',

  membersOnlineCountAlt: (count, onlineCount) =>
    `${count} ${plural.tl(count, 'miyembro', 'na miyembro')}, ${onlineCount} online`,
  membersOnlineCount: (count, onlineCount) =>
    `${count} ${plural.tl(count, 'miyembro', 'na miyembro')}, ${onlineCount} online`,
  noRulesYet: 'Wala pang patakaran',
  noRulesHere: 'Walang patakaran dito!',
  leaveCircleConfirm: 'Sigurado ka bang aalis ka sa circle na ito?',
  editRules: 'I-edit ang patakaran',
  inviteUsers: 'Mag-imbita ng mga user',
  newCircleCreated: 'May bago ka nang circle! Imbitahan ang mga kaibigan mo at simulan ang party 🎉',
  leaveCircle: 'Umalis sa circle',
  whatsThisCircleCalled: 'Ano ang pangalan ng circle na ito?',
  whatsTheCircleAbout: 'Tungkol saan ang circle na ito?',
  pickAGroup: 'Pumili ng kategorya',
  circleRules: 'Patakaran ng circle',
  newCircle: 'Bagong circle',
  editRulesHere: 'I-edit dito ang patakaran',
  rules: 'Patakaran',
  myCircles: 'Mga circle ko',
  circlePage: 'Page ng circle',
  setRulesPrompt: 'Gumawa ng patakaran para sa circle mo! 🌟',
  createNewCircle: 'Gumawa ng bagong circle',
  primaryLanguage: 'Pangunahing wika',
  stepNumber: (step) => `Hakbang ${step}`,
  joinedLabel: 'Kasali na',
  postsLower: 'mga post',
  membersLower: 'Miyembro',
  noCirclesFound: 'Walang nahanap na circle\n\nSumali sa kahit isang circle o gumawa ng bago',

  editCircleInfoAlt: 'I-edit ang info ng circle',
  sendPushNotificationToCircle: 'Magpadala ng push notification',
  pastePostLinkHint: 'I-paste dito ang link ng post',
  notificationBodyHint: 'Text ng notification',
  circlePushNotificationInfo:
    'Bawat araw, puwedeng magpadala ang mod team ng isang push notification sa lahat ng nasa circle.',
  sendCirclePushNotification: 'Magpadala ng push notification',
  circleSettingsTitle: 'Circle settings',
  inviteByUsername: 'Imbitahan gamit ang username',
  copyInviteLink: 'Kopyahin ang invite link',

  noDiscordWebhook: 'Hindi ito address ng webhook ng Discord',
  circleTextReplaced:
    'May ibang nagbago ng text na ito habang nagsusulat ka. I-save ulit para ipalit ang sa iyo.',
  webhookNotConnected: 'Hindi pa nakakonekta ang webhook. Mawawala ito kapag umalis ka.',
  modShort: 'Mod',
  ownerRole: 'May-ari',
  modsAndDirector: 'Mga mod at direktor',
  deleteRoleConfirm: 'Mawawala ang role na ito sa lahat ng mayroon nito. Hindi na ito maibabalik.',
  onlyOwnRights: 'Ang mga pahintulot lang na mayroon ka ang maibibigay mo',
  member: 'Miyembro',
  modLabel: 'Mod',
  director: 'Direktor',

  deleteWordConfirm: 'Sigurado ka bang buburahin mo ang salitang ito?',
  blacklistingAWord: 'Ipagbawal ang salita',
  theWord: 'Salita',
  addWordToBlacklist: 'Magdagdag ng bawal na salita',
  separateWordsWithComma: 'Kung maraming salita, lagyan ng comma sa pagitan',
  reportResolvedOn: 'Naayos ang report na ito noong',
  youAreBanned: 'Naka-ban ka',
  banUser: 'I-ban ang user',
  ban: 'I-ban',
  reportActions: 'Mga option sa report',
  blacklistedWords: 'Mga bawal na salita',
  deleteWord: 'Burahin ang salita',
  reports: 'Mga report',
  banUsersAction: 'Mag-ban ng user',
  unbanAction: 'I-unban',
  bannedUsersTitle: 'Mga naka-ban na user',
  durationPermanently: 'Permanente',
  duration24Hours: '24 oras',
  postRemovalReasonHint: 'Bakit aalisin ang post?',
  removalReasonHint: 'Bakit ito aalisin?',
  removingReasonTitle: 'Dahilan ng pag-aalis',
  reportedPostLabel: 'Ni-report na post',
  reportedCommentLabel: 'Ni-report na comment',
  removePostAction: 'Alisin ang post',
  removeCommentAction: 'Alisin ang comment',

  sliceNameQuestion: 'Ano ang pangalan ng slice na ito?',
  sliceAboutQuestion: 'Tungkol saan ang slice na ito?',
  slicePrivateOption: 'Pribado 🔒',
  privateSliceDescription:
    'Makikita pa rin sa search ang mga pribadong slice, pero kailangan ng imbitasyon o approval para makasali.',
  sliceDiscoverableOption: 'Searchable 👀',
  discoverableSliceDescription:
    'Mahahanap ng mga tao ang slice na ito sa search. Sa mga slice na hindi searchable, sa link lang puwedeng sumali.',
  privateSlice: 'Pribadong slice',
  privateSliceJoinHint: 'Pribado ang slice na ito. Mag-request na sumali kung gusto mo itong makita.',
  createNewSlice: 'Gumawa ng bagong slice',
  sliceOf: 'Slice ng ',

  insufficientSeeds: 'Kulang ang seeds',
  voteForDirectorTitle: 'Bumoto ng direktor',
  seeds: 'Seeds',
  thisIsASeed: 'Seed ito!',
  seedsAreCurrency: 'Seeds ang pera sa mga circle',
  howAreCirclesGoverned: 'Paano pinapatakbo ang mga circle? ✨',
  whatAreSeeds: 'Ano ang seeds? 🌱',
  howAreDirectorsElected: 'Paano inihahalal ang mga direktor?',
  directorMakesRules:
    'Ang direktor ng circle ang gumagawa ng patakaran at pumipili ng mga moderator. Ang mga may seeds ang bumoboto sa direktor.',
  moreSeedsMoreVotes:
    'Kapag mas marami kang seeds, mas marami kang boto sa mga desisyon ng circle (pagpili ng direktor, paggawa ng bagong seeds, at iba pa!)',
  directorElectionExplained:
    'May halalan ng direktor sa katapusan ng bawat buwan. Boboto ang mga miyembro ng circle kung mananatili ang direktor o maghahalal ng bago. Kung nasa iyo ang karamihan ng seeds, puwede mong laging iboto ang sarili mo para manatiling direktor.',
  whoMakesDecisions: 'Sino ang magdedesisyon?',
  directorLedOption: 'DIREKTOR ang namumuno: ako ang pipili kung sino ang boboto at ilan ang boto nila',
  democraticLedOption: 'DEMOKRATIKO: may 1 boto ang bawat miyembro ng circle sa lahat ng desisyon',
  democraticIsFinalNote:
    'Paalala: kapag naging demokratiko na ang circle, hindi na ito maibabalik sa pamumuno ng direktor. Kapag walang may seeds na bumoto sa halalan ng direktor, awtomatikong magiging demokratiko ang circle.',
  seedsHoldingsTitle: 'Seeds mo',
  sendOfferButton: 'Ipadala ang alok',
  hoursRemaining: (hours) => `${hours} oras na lang`,
  whatAreSeedsTitle: 'Ano ang seeds?',
  selectDirector: 'Pumili ng direktor',
  directorElectionTitle: 'Halalan ng direktor',
  seedsInCircle: (seeds) => `May ${seeds} ${seeds === '1' ? 'seed' : 'seeds'} ka sa circle na ito`,
  seedsExplanation: `Sa seeds, marami kang magagawa sa mga komunidad, tulad ng pagboto sa patakaran at pagpili ng bagong direktor!

Nakakakuha ka ng seeds kapag maganda ang mga post mo, aktibo ka sa chat, o may-ari ka ng circle.`,

  sortPodsBy: 'Ayusin ang mga pod',
  mute: 'I-mute',
  chatSettings: 'Chat settings',
  unmute: 'I-unmute',
  noMessagesYet: 'Wala pang sumusulat',
  chatSearch: 'Maghanap ng chat',
  thisMessage: 'Ang mensaheng ito',
  newMessage: 'Bagong mensahe',
  sendMessageTo: 'Padalhan ng mensahe:',
  dmsLabel: 'DMs',
  groupNameOptional: 'Pangalan ng grupo (optional)',
  deleteMessageAction: 'Burahin ang mensahe',
  muteGroupAction: 'I-mute ang grupo 🔇',
  tapToIgnoreNotifications: 'I-tap para hindi ka ma-notify',
  groupNameLabel: 'Pangalan ng grupo',
  addMembersAction: 'Magdagdag ng miyembro',
  leaveGroupAction: 'Umalis sa grupo',
  yesLeave: 'Oo, umalis',
  leaveGroupConfirm:
    'Sigurado ka bang aalis ka sa grupong ito? Makakabalik ka lang kapag idinagdag ka ng direktor.',
  removeUserLabel: (userName) => `alisin si ${userName}`,
  removeUserFromGroupChatConfirm: 'Sigurado ka bang aalisin mo ang user na ito sa group chat?',
  leaveChatAction: 'Umalis sa chat',
  leaveChatConfirm: 'Sigurado ka bang aalis ka sa chat na ito?',
  copyText: 'Kopyahin ang text',

  usersResults: 'Mga nahanap na user',
  unsavedProfileInfo: 'Hindi pa na-save ang profile',
  editedProfileInfo: 'May binago ka sa profile mo',
  searchUser: 'Maghanap ng user',
  block: 'I-block',
  shareProfile: 'I-share ang profile',
  editProfile: 'I-edit ang profile',
  followAction: 'I-follow',
  unfollowAction: 'I-unfollow',
  followersLabel: 'Followers',
  circleResults: 'Mga nahanap na circle',
  userResults: 'Mga nahanap na user',
  followingState: 'Naka-follow',

  microphone: 'mic',
  permissionTurnedOff: (permission) => `Naka-off ang ${permission}`,
  givePermissionAccessHint: (permission) =>
    `Sa settings ng phone mo, payagan ang Ombrel na gamitin ang ${permission}`,
  fileSizeTooBig: 'Masyadong malaki ang file',
  fileUnreadable: 'Hindi mabuksan ang file na ito',
  fileUnreadableHint: 'Baka sira ito, o hindi kilala rito ang format nito. Pumili ng iba.',
  noCameraToUse: 'Walang magagamit na camera ngayon',
  giveGalleryAccessHint: 'Sa settings ng phone mo, payagan ang Ombrel na buksan ang gallery mo',
  noAccessToGallery: 'Walang access sa gallery',

  deleteAccountButton: 'Burahin ang account',
  notificationSettings: 'Notification settings',
  onlyDmsFromFollowed: 'Tumanggap lang ng DM mula sa mga fina-follow mo',
  signOut: 'Mag-sign out',
  privacySettingsLabel: 'Privacy settings',
  blockedList: 'Mga naka-block',
  signOutConfirm: 'Sigurado ka bang magsa-sign out ka sa Ombrel?',
  yesSignOut: 'Oo, mag-sign out',
  privacySettingsTitle: 'Privacy settings',
  deleteAccountConfirm: 'Sigurado ka bang buburahin mo ang account mo?',
  deleteAccountAction: 'Burahin ang account',
  notDeletedWithoutApple: 'Hindi nabura: magpatuloy kapag nagtanong ang Apple',
  aboutLabel: 'Tungkol sa Ombrel',
  aboutTitle: 'Hello, ito ang Ombrel',
  aboutIntro:
    'Ang Ombrel ay social network na gawa sa mga circle, bawat isa para sa mga taong iisa ang hilig.',
  aboutGuidelines:
    'Pinapanatiling masaya ang lahat ng aming [mga alituntunin ng komunidad](guidelines). [Basahin mo](guidelines) bago ang una mong post.',
  aboutElections: 'Ang mga miyembro ng circle ang pumipili kung sino ang mamumuno.',
  aboutTeam: 'Maliit na team kami, at lumalago ang Ombrel dahil sa mga sinasabi mo.',
  aboutFeedback: 'May kulang ba o hindi gumagana? [Sumulat ka sa amin.](feedback)',
  giveFeedback: 'Magbigay ng feedback',

  sentYouAnInvite: (userName) => `Inimbitahan ka ni ${userName} ✨`,
  notificationsTitle: 'Mga notification',
  notificationLeftComment: 'nag-comment sa post mo',
  notificationStartedFollowing: 'nag-follow sa iyo',
  notificationGlitterbombed: 'nagpadala sa iyo ng Glitterbomb',
  notificationReactedToPost: 'nag-react sa post mo',
  notificationSettingLikes: 'Mga like',
  notificationSettingComments: 'Mga comment',
  notificationSettingNewFollowers: 'Mga bagong follower',
  notificationSettingMentions: 'Mga mention',
  notificationSettingDirectMessages: 'Mga direct message',
  notificationSettingFollowedPosts: 'Mga post ng fina-follow mong account',
  notificationSettingCircleChats: 'Mga circle chat',
  notificationSettingGroupChats: 'Mga group chat',

  applyForVerification: 'Mag-apply para ma-verify',
  getVerifiedLower: 'Magpa-verify',
  getVerifiedTitle: 'Magpa-verify',
  verificationRequirementsTitle: 'Mga requirement para ma-verify sa Ombrel',
  verificationFalseInfoWarning:
    ' kung pasok ang account mo sa mga requirement sa itaas. Kapag mali o nakakalinlang ang ibinigay mong impormasyon, mawawala ang verified badge mo at puwedeng ma-disable ang account mo.',
  verificationIntroPrefix: 'Bukod sa pagsunod sa ',
  termsOfUseLink: 'Mga Tuntunin ng Paggamit',
  andConnector: ' at ',
  communityGuidelinesLink: 'Mga Alituntunin ng Komunidad',
  verificationFactorsIntro:
    ' ng Ombrel, tinitingnan namin ang mga sumusunod para malaman kung pasok ang isang account sa pamantayan namin sa verification:',
  verificationInfluencerRule:
    'Puwedeng ma-verify ang mga opisyal na Ombrel Influencer na may mahigit 100k followers sa kahit anong platform',
  applyForVerificationButton: 'Mag-apply para ma-verify',
  verificationCriteria: `⭐Totoo:
Dapat totoong tao, rehistradong negosyo, o organisasyon ang nasa likod ng account mo

⭐Sikat:
Dapat marami kang totoong followers at views

⭐Aktibo:
Dapat aktibo ang account mo araw-araw

⭐Mga circle:
Dapat aktibo ka at malaki ang ambag mo sa kahit isang circle

⭐Moderator:
Mas malaki ang tsansa mong ma-verify kung moderator ka

⭐Matagal nang user:
Tinitingnan din namin kung gaano ka na katagal sa Ombrel`,

  communityGuidelinesLabel: 'Mga alituntunin ng komunidad',
  communityGuidelinesLower: 'Mga alituntunin ng komunidad',
  guidelinesTitle: 'Mga Alituntunin ng Komunidad ng Ombrel',
  guidelinesRespectMembersHeading: 'Igalang ang mga miyembro ng komunidad ng Ombrel',
  guidelinesRespectHeading: 'Igalang ang Ombrel',
  guidelinesIntro: `Ang Ombrel ay social network na nakabatay sa mga komunidad. Bumubuo kami ng maayos at masiglang mga komunidad para sa bawat hilig, at inuuna namin ang lugar na ligtas, bukas, at may puwang para sa lahat. Dahil sa mga alituntuning ito, ligtas na makakagawa at makakapagbahagi ang lahat.

Nandito ang mga ito para matulungan mo kaming protektahan ang komunidad natin. Sinusunod din namin ang mga ito at ang batas. Kung hindi ka susunod, puwede naming burahin ang content mo, i-ban ka, o limitahan ang account mo sa ibang paraan.

Ipinapatupad ng safety team namin ang mga alituntuning ito gamit ang teknolohiya at ang mga report ng mga user at moderator. Inaalis namin ang content at bina-ban ang mga account na lumalabag. Kung may makita kang user, mensahe, o circle na lumalabag, i-report mo ito [DITO.](report)`,
  guidelinesRulesConduct: `Huwag mang-harass ng kahit sino.
Huwag magkalat ng poot. Huwag kailanman atakihin ang isang tao o komunidad dahil sa lahi, etnisidad, bansang pinagmulan, kasarian, gender identity, sexual orientation, relihiyon, edad, malubhang sakit, o kapansanan.
Huwag magbanta ng karahasan sa kahit sino.
Huwag gamitin ang Ombrel para sa marahas na ekstremismo.
Huwag gawing sekswal ang mga bata sa anumang paraan.
Huwag magbahagi ng hayagang sekswal na content.
Huwag purihin o hikayatin ang pagpapakamatay o pananakit sa sarili.
Huwag magbahagi ng totoong larawan o video ng madugong eksena, sobrang karahasan, o pananakit sa hayop.
Sumunod sa batas.
Huwag magbahagi ng mali o nakakalinlang na impormasyon.
Huwag magpanggap na ibang tao o organisasyon para manlinlang.
Huwag subukang sirain ang account, network, o system ng ibang user, o pasukin ito nang walang pahintulot.
Ibahagi lang ang sarili mong content, o content na may karapatan kang ibahagi.`,
  guidelinesRulesPlatform: `Huwag mag-spam, mandaya sa engagement, o manggulo sa ibang tao.
Huwag gumawa ng ilegal o mapanganib, tulad ng pag-aalok o paghingi ng sex, human trafficking, o pagbebenta ng bawal o mapanganib na produkto (baril, bala, droga, kontroladong substance). Nire-report namin sa mga awtoridad ang gumagawa nito.
Huwag gumamit ng self-bot o user-bot.
Huwag linlangin ang mga support team namin.`,
  guidelinesClosing: `Tulungan mo kaming panatilihing ligtas at masigla ang komunidad natin: i-report ang lumalabag sa mga alituntuning ito [DITO.](report) Salamat!

Ang Ombrel team`,

  verificationCodeLabel: 'Verification code',
  clearLabel: 'I-clear',
  backLabel: 'Bumalik',
  addPostLabel: 'Mag-post',
  loadingLabel: 'Naglo-load',
  refreshLabel: 'I-refresh',
  unreadCountLabel: (count) => `${count} ang hindi pa nababasa`,
  countryCodeLabel: 'Country code',
  playLabel: 'I-play',
  pauseLabel: 'I-pause',
  replayLabel: 'I-play ulit',
  fullScreenLabel: 'Full screen',
  leaveFullScreenLabel: 'Umalis sa full screen',
  pictureLabel: 'Picture',
  videoPositionLabel: 'Posisyon sa video',
  leftAnswerLabel: 'Sagot sa kaliwa',
  rightAnswerLabel: 'Sagot sa kanan',
  dislikeLabel: 'I-dislike',
  moreOptionsLabel: 'Iba pang option',
  revealLabel: 'Ipakita ang picture',
  selectLabel: 'Piliin',
  addPictureLabel: 'Magdagdag ng picture',
  chooseAnotherLabel: 'Pumili ng iba',
  hideRepliesLabel: 'Itago ang mga reply',
  attachLabel: 'Mag-attach ng picture',
  newestMessagesLabel: 'Mga pinakabagong mensahe',
  closeKeyboardLabel: 'Isara ang keyboard',
  showAsCardsLabel: 'Magkasunod pababa',
  showAsGridLabel: 'Magkatabi',
  removePictureLabel: 'Alisin ang picture',
  changePictureLabel: 'Palitan ang profile picture',
  changeCoverLabel: 'Palitan ang cover',
  pasteLabel: 'I-paste',
  takePictureLabel: 'Kumuha ng litrato',
  recordLabel: 'Mag-record',
  resumeRecordingLabel: 'Ituloy ang pag-record',
  finishRecordingLabel: 'Tapusin ang pag-record',
  switchCameraLabel: 'Magpalit ng camera',
  lightOnLabel: 'Buksan ang ilaw',
  lightOffLabel: 'Patayin ang ilaw',
  documentLabel: 'Dokumento',
  openAccountLabel: (platform) => `Buksan ang ${platform} account`,
  unlinkAccountLabel: (platform) => `I-unlink ang ${platform}`,
  monthLabel: 'Buwan',
  yearLabel: 'Taon',
  foundLabel: (count, hasMore) =>
    count === 0 ? 'Walang nahanap' : `${count}${hasMore ? ' o higit pa' : ''} ang nahanap`,
};
