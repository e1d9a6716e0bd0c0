'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAvatar } from '../src/avatars/OmbrelAvatar';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { OmbrelSwitch } from '../src/inputs/OmbrelSwitch';
import { OmbrelAnchoredMenu } from '../src/layout/OmbrelAnchoredMenu';
import { ContactInviteList } from '../src/people/ContactInviteList';
import { TagFriendPicker } from '../src/people/TagFriendPicker';
import { VerificationInfoContent, type VerificationTexts } from '../src/unused/VerificationInfoContent';
import { UserFollowListItem } from '../src/people/UserFollowListItem';
import { AuthorLine } from '../src/rows/AuthorLine';
import { OmbrelListTile } from '../src/rows/OmbrelListTile';
import { OmbrelToggleListTile } from '../src/unused/OmbrelToggleListTile';
import { NotificationActionButton } from '../src/notifications/NotificationActionButton';
import {
  NotificationAvatar,
  NotificationInfoIcon,
  NotificationThumbnail,
} from '../src/notifications/NotificationPictures';
import { NameWithBadges } from '../src/signs/NameWithBadges';
import { VerifiedMark } from '../src/signs/VerifiedMark';
import { OmbrelText } from '../src/text/OmbrelText';
import { colors } from '../src/theme/colors';
import { photo } from './photo';
import { useSamples } from './samples';
import { Stage } from './Stage';

const nothing = () => {};
const loadNothing = async () => {};
const asCompleteList = <Item,>(items: Item[]) => ({
  items,
  pageInfo: { hasNextPage: false, needsRetry: false },
});

const verification: VerificationTexts = {
  getVerifiedTitle: 'Get verified',
  verificationRequirementsTitle: 'Requirements',
  verificationIntroPrefix: 'Read the ',
  termsOfUseLink: 'Terms of Use ',
  andConnector: 'and ',
  communityGuidelinesLink: 'Community Guidelines',
  verificationFactorsIntro: ', and be:',
  verificationCriteria: '⭐Authentic:\na real person',
  verificationInfluencersHeading: '⭐Influencers:',
  verificationInfluencerRule: 'have many followers',
  applyForVerificationButton: 'Apply',
  verificationFalseInfoWarning: ' if all of this is so.',
  applyForVerification: 'apply for verification',
};

export function People() {
  const { person, circle } = useSamples();
  const [isFollowing, setFollowing] = useState(false);
  const [isInvited, setInvited] = useState(false);
  const [isOn, setOn] = useState(true);
  const [search, setSearch] = useState('');
  const avatar = <OmbrelAvatar image={photo} size={40} />;
  const user = { id: '1', username: person, profileImage: photo, isVerified: true };
  const contact = { id: '1', name: person, phoneNumber: '+1 202 555 0100', photo: '', isInvited };
  return (
    <ScrollView>
      <Stage title="OmbrelListTile">
        <View style={styles.list}>
          <OmbrelListTile
            title={circle}
            titleBadge={<VerifiedMark size={14} />}
            leading={avatar}
            height={60}
          />
          <OmbrelListTile
            title={person}
            subtitle="last seen in "
            subtitleSuffix={circle}
            subtitleSuffixStyle={{ color: colors.blue[600] }}
            leading={avatar}
            height={60}
            onTap={nothing}
          />
          <OmbrelListTile
            title="notifications"
            height={56}
            trailing={<OmbrelSwitch label="notifications" value={isOn} onChanged={setOn} />}
          />
        </View>
      </Stage>
      <Stage title="OmbrelToggleListTile, notifications">
        <View style={styles.list}>
          <OmbrelToggleListTile
            title={person}
            leading={avatar}
            isOn={isOn}
            activeTitle="remove"
            inactiveTitle="add"
            onToggle={() => setOn(!isOn)}
          />
          <OmbrelListTile
            title={person}
            subtitle="invited you to join a circle"
            leading={<NotificationAvatar imageUrl={photo} />}
            trailing={
              <NotificationActionButton
                title="join"
                doneTitle="joined"
                isDone={!isOn}
                onTap={() => setOn(!isOn)}
              />
            }
          />
          <OmbrelListTile
            title="your post was removed"
            leading={<NotificationInfoIcon />}
            trailing={<NotificationThumbnail imageUrl={photo} />}
            height={56}
          />
        </View>
      </Stage>
      <Stage title="Follow, invite, tag">
        <View style={styles.list}>
          <UserFollowListItem
            user={user}
            isFollowing={isFollowing}
            onFollowTap={() => setFollowing(!isFollowing)}
            onOpen={nothing}
          />
          <UserFollowListItem user={{ ...user, id: 'me' }} isFollowing={false} onOpen={nothing} />
        </View>
        <View style={[styles.list, styles.contacts]}>
          <ContactInviteList
            contacts={asCompleteList([contact, { ...contact, id: '2', isInvited: !isInvited }])}
            onLoadMore={loadNothing}
            onInvite={() => setInvited(!isInvited)}
          />
        </View>
        <TagFriendPicker
          onSelected={nothing}
          search={{ text: search, onChanged: setSearch }}
          entries={[
            { id: '1', name: person, avatarUrl: photo, source: 'ombrel', followers: 1500 },
            {
              id: '2',
              name: person,
              detail: 'mobile',
              avatarUrl: '',
              source: 'contact',
              phoneLabel: 'invite',
            },
          ]}
        />
        <OmbrelAnchoredMenu
          label="tag a friend"
          anchor={<OmbrelText variant="medium16">a menu under its anchor</OmbrelText>}
        >
          {(close) => (
            <View style={styles.menu}>
              <OmbrelTextButton title="first" onTap={close} />
              <OmbrelTextButton title="second" onTap={close} />
            </View>
          )}
        </OmbrelAnchoredMenu>
      </Stage>
      <Stage title="AuthorLine, NameWithBadges">
        <AuthorLine name={person} avatar={avatar} subtitle="2 hours ago" viewsCount={1500} onTap={nothing} />
        <AuthorLine name={person} avatar={avatar} nameBadge={<VerifiedMark size={14} />} />
        <AuthorLine name={person} avatar={avatar} subtitle="2 hours ago" viewsCount={1500} sideBySide />
        <NameWithBadges name={`@${person}`} isVerified isModerator />
      </Stage>
      <Stage title="VerificationInfoContent">
        <View style={styles.page}>
          <VerificationInfoContent texts={verification} onGuidelinesTap={nothing} onApply={nothing} />
        </View>
      </Stage>
      <Stage title="Over a picture" dark>
        <AuthorLine
          name={person}
          avatar={avatar}
          nameColor="#FFFFFF"
          subtitleColor="#FFFFFF"
          subtitle="2 hours ago"
          viewsCount={12}
          onTap={nothing}
        />
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { height: 560, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.grey[100] },
  list: { paddingVertical: 8, borderRadius: 16, backgroundColor: colors.grey[100] },
  contacts: { paddingHorizontal: 16 },
  menu: { padding: 8, alignItems: 'flex-start' },
});
