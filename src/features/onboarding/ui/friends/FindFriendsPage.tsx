import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { AddFriendCard } from './AddFriendCard';
import { FindFriendsPresenter } from './FindFriendsPresenter';

const maxWidth = 480;
const pagePadding = 20;
/** The width of a card without the text on its button. */
const cardWidthWithoutLabel = 44;
const letterWidth = 9.5;

export function FindFriendsPage() {
  const [{ suggestions, isLoading }, presenter] = usePresenter(FindFriendsPresenter);
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  const width = Math.min(useWindowDimensions().width, maxWidth) - 2 * pagePadding;
  // "Add" is a long word in some languages.
  const fitsThreeColumns = texts.addAction.length * letterWidth <= width / 3 - cardWidthWithoutLabel;
  return (
    <View style={styles.background}>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 24 }]}>
        <OmbrelTextButton
          title={texts.done}
          onTap={presenter.goToNextStep}
          style={styles.done}
          textStyle={styles.doneText}
        />
        <OmbrelText variant="bold34" role="heading" style={styles.title}>
          {texts.findFriendsTitle}
        </OmbrelText>
        <OmbrelText variant="regular16" color="#090E15" style={styles.hint}>
          {texts.suggestionsImproveHint}
        </OmbrelText>
        {isLoading && (
          <View style={styles.loader}>
            <OmbrelLoader size={32} color="#1890FF" />
          </View>
        )}
        <View style={styles.grid}>
          {suggestions.map((user) => (
            <View key={user.id} style={[styles.cell, { width: fitsThreeColumns ? '33.33%' : '50%' }]}>
              <AddFriendCard
                user={user}
                onFollow={(shouldFollow) => void presenter.follow(user.id, shouldFollow)}
              />
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: '#EAEAEA' },
  page: { width: '100%', maxWidth, alignSelf: 'center', paddingHorizontal: pagePadding },
  done: { alignSelf: 'flex-end' },
  doneText: { fontSize: 16, lineHeight: 19.2, fontWeight: '600', color: '#585858' },
  title: { ...centeredText, marginTop: 24, fontSize: 40, lineHeight: 48 },
  hint: { ...centeredText, marginTop: 8, marginBottom: 30, paddingHorizontal: 32 },
  loader: { alignItems: 'center', paddingVertical: 48 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  cell: { minHeight: 176, paddingHorizontal: 4 },
});
