/**
 * Builds the GraphQL selection for messages in live events out of reusable lists of fields. The
 * small lists are spliced into larger ones, so each constant must stand above those that use it,
 * and a field added to one appears wherever it is spliced in. The final query spreads its fragment
 * at the top level, so it has to run with a message as its root. The replied-to message gets the
 * same fragment but not its own reply, which ends the nesting after one step.
 */
const person = 'id username fullName bio isVerified profileImage createdAt shareLink coverImage';

/**
 * Shared by a circle's own permissions and by each of its roles, which keeps the two selections
 * equal.
 */
const rights = `canPost canSendMsg canEmbedLinks canAttachFiles canManageCircle canManageUsers canManageReports
  canManagePosts canManageMessages canManageRoles canManageComments`;

const role = `circleId roleId name emoji color ${rights} meta { configurable deletable assignable }`;

const circle = `id name description image imageFile coverImageFile membersCount languageCode rulesText kind isBanned
  iJoined role isVerified shareLink visibility reportsCount viewsCount postsCount group permissions { ${rights} }
  options { name value displayName emoji description }
  roles { roles { ${role} } mainRoleId unassigned { ${role} } }`;

const linkMetaData = 'linkMetaData { title description imageUrl host url }';

/**
 * Carries its full author and circle, so a shared post needs no further request to be shown.
 */
const post = `id createdAt shareLink title type deletedAt
  textContent { text more color } linkContent { url ${linkMetaData} } imageContent { text url }
  videoContent { url thumbnailUrl duration text }
  pollContent { question votesTotal votedAnswer answers { id imageUrl votesCount } }
  context { reaction saved pollAnswerId } counters { saves shares comments impressions reactions }
  author { ${person} } circle { ${circle} }`;

/** Selects a message for live events, with everything that it shows and the message that it replies to. */
export const messageEventQuery = `
  fragment Message on ChatMessage {
    id content type createdAt
    author { ${person} }
    member { userId role }
    reactions { reaction hasReacted count }
    attachmentIds
    attachments { id filename url thumbUrl size fileType createdAt }
    embeds { id status ${linkMetaData} }
    component {
      type
      payload {
        ... on ChatCircleInvite { circleId userId circle { ${circle} } }
        ... on ChatGlitterBomb { sender { id username } }
        ... on ChatMessagePost { postId post { ${post} } }
      }
    }
  }
  query { ...Message replyContent { ...Message } }`;
