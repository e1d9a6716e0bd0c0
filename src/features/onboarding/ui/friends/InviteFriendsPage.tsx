import { useDeferredValue } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { ContactAccessPrompt } from 'ombrel_ui_components/src/notices/ContactAccessPrompt';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { bookFontFamily, serifFontFamily } from 'ombrel_ui_components/src/theme/fonts';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { listOf } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { InviteContactRow } from './InviteContactRow';
import { InvitedFriendsStrip } from './InvitedFriendsStrip';
import { InviteFriendsPresenter } from './InviteFriendsPresenter';
import { InviteSearchBar } from './InviteSearchBar';

const requiredInviteCount = 2;

export function InviteFriendsPage() {
  const [{ access, contacts, search, isSearching, invited }, presenter] =
    usePresenter(InviteFriendsPresenter);
  const { next, nothingToShow } = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  // During a search, the list needs the space. On a small phone with a keyboard, it needs all of it.
  const { height } = useWindowDimensions();
  const showsBanner = height > 500 && !isSearching;
  const showsInvited = height > 700 || !isSearching;
  // Shows the typed letters first, then the search results.
  const deferredContacts = useDeferredValue(contacts);
  const invitedIds = new Set(invited.map(({ id }) => id));
  return (
    <View style={styles.background}>
      <AboveKeyboard style={[styles.page, { paddingTop: top + 24 }]}>
        {showsBanner && <InviteOnlyBanner />}
        {showsInvited && <InvitedFriendsStrip invited={invited} onShare={() => void presenter.share()} />}
        <View style={styles.list}>
          <OmbrelPagedListView
            list={listOf(deferredContacts)}
            keyOf={({ id }) => id}
            // Each typed letter can change all rows, so render few of them.
            drawDistance={200}
            empty={
              isAllowed(access) ? (
                <CenteredMessage text={nothingToShow} />
              ) : access === 'unknown' ? undefined : (
                <View style={styles.access}>
                  <ContactAccessPrompt
                    onTap={() => void presenter.allowContacts()}
                    showHint={access === 'permanentlyDenied'}
                  />
                </View>
              )
            }
            renderItem={(contact) => (
              <InviteContactRow
                contact={contact}
                isInvited={invitedIds.has(contact.id)}
                onInvite={() => void presenter.invite(contact)}
              />
            )}
          />
        </View>
        <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
          {invited.length >= requiredInviteCount ? (
            <OmbrelButton title={next} backgroundColor="#0038FF" wide onTap={presenter.goToNextStep} />
          ) : (
            <InviteSearchBar
              search={search}
              invitedCount={invited.length}
              onSearch={presenter.search}
              onFocus={() => void presenter.startSearch()}
              onBlur={presenter.endSearch}
            />
          )}
        </View>
      </AboveKeyboard>
    </View>
  );
}

function InviteOnlyBanner() {
  const { productIs, inviteOnly, inviteFriendsCount } = useStrings();
  return (
    <View style={styles.banner}>
      <OmbrelText variant="regular16" role="heading" style={styles.productIs}>
        {productIs}
      </OmbrelText>
      <OmbrelText variant="regular16" style={styles.inviteOnly}>
        {inviteOnly}
      </OmbrelText>
      <View style={styles.pill}>
        <OmbrelText variant="semiBold14" color="#FFFFFF" style={styles.count}>
          {inviteFriendsCount(requiredInviteCount).toUpperCase()}
        </OmbrelText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: '#EAEAEA' },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  banner: { alignItems: 'center', paddingHorizontal: 24, paddingBottom: 20 },
  productIs: { ...centeredText, fontFamily: serifFontFamily, fontSize: 37, lineHeight: 46 },
  inviteOnly: {
    ...centeredText,
    fontFamily: bookFontFamily,
    fontStyle: 'italic',
    fontSize: 37,
    lineHeight: 46,
  },
  pill: {
    marginTop: 5,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 30,
    backgroundColor: '#1890FF',
  },
  count: { lineHeight: 19.6 },
  list: { flex: 1, marginTop: 10 },
  access: { paddingHorizontal: 24 },
  footer: { paddingHorizontal: 24, paddingTop: 5 },
});
