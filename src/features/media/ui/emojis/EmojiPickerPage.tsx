import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { useStrings } from '../../../../localization/strings';
import { EmojiPicker } from './EmojiPicker';
import { addRecentEmoji } from './recentEmojis';

/** Shows the chosen emoji large, and all others below it. */
export default function EmojiPickerPage({ emoji }: { emoji: string }) {
  const [chosen, setChosen] = useState(emoji);
  const close = useClosePage<string>();
  const { confirm, selectAnEmoji } = useStrings();
  const { height } = useWindowDimensions();
  const choose = () => {
    if (chosen !== emoji) addRecentEmoji(chosen);
    close(chosen);
  };
  return (
    <View style={styles.page}>
      <PageName>{selectAnEmoji}</PageName>
      <OmbrelAppBar
        showBack={false}
        actions={[
          <OmbrelImageButton key="confirm" label={confirm} asset="assets/images/check.webp" onTap={choose} />,
        ]}
      />
      <View style={styles.chosen}>
        <OmbrelAvatar
          image={chosen}
          size={height < 500 ? 72 : 160}
          emojiSize={50}
          backgroundColor={colors.blue[200]}
        />
      </View>
      {/* Without a minimum, a phone in landscape mode would show only two rows. */}
      <View style={{ height: Math.max(height / 3.5, 180) }}>
        <EmojiPicker chosen={chosen} onPick={setChosen} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  chosen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
