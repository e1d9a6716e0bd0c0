import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { CapturedMediaPreview } from 'ombrel_ui_components/src/composer/CapturedMediaPreview';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { isPickingFiles } from '../../../../core/device/isPickingFiles';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { kindOfMedia } from '../../domain/composer/composerKinds';
import { askToDiscard } from './askToDiscard';
import { UploadMediaPresenter } from './UploadMediaPresenter';

/** The page to add a caption to a picture or video and post it. */
export default function UploadMediaPage({ circleId }: { circleId: Id }) {
  const [, { draft, post, replace }] = usePresenter(UploadMediaPresenter, circleId);
  const { media, caption } = useStore(draft.state);
  const isReplacing = useStore(isPickingFiles);
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  useAskBeforeLeaving({
    isNeeded: true,
    ask: askToDiscard,
    onLeave: () => draft.change({ media: undefined, caption: '' }),
  });
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={texts.uploadMedia} backIcon="assets/images/close.webp" />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        <OmbrelTextInput
          label={texts.addYourThoughts}
          hint={texts.addYourThoughts}
          hintColor={colors.blueGrey[600]}
          value={caption}
          onChangeText={(next) => draft.change({ caption: next })}
          multiline
          // iOS keeps the cursor in view only by scrolling within the field, so the field needs a maximum height.
          style={[styles.field, { maxHeight: height * 0.25 }, growingField]}
        />
        {media && (
          <View style={{ height: height * 0.55 }}>
            <CapturedMediaPreview
              kind={kindOfMedia(media)}
              uri={media.uri}
              onReplace={() => void replace()}
            />
          </View>
        )}
        <OmbrelButton
          title={texts.post}
          leadingIcon="assets/images/post.webp"
          contentColor={colors.grey[100]}
          busy={isReplacing}
          onTap={() => void post()}
        />
      </ScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, paddingHorizontal: 24, paddingTop: 8, gap: 24 },
  field: { flex: 0, flexBasis: 'auto', minHeight: 48, fontSize: 18, lineHeight: 25 },
});
