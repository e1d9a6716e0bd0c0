import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { growingField } from 'ombrel_ui_components/src/inputs/growingField';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { GifPanel } from '../../media/ui/shared/GifPanel';
import { MediaPickerView } from '../../media/ui/shared/MediaPickerView';
import { RepliedToComment, RepliedToPost } from './RepliedTo';
import { DraftPictures } from './DraftPictures';
import { WriteCommentPresenter } from './WriteCommentPresenter';

interface Props {
  postId: Id;
  parentId?: Id;
  startsWithPicture?: boolean;
}

/** Writes a comment on a post, or with `parentId` a reply to a comment. */
export default function WriteCommentPage({ postId, parentId = '', startsWithPicture = false }: Props) {
  const close = useClosePage<true>();
  const [{ panel }, presenter] = usePresenter(
    WriteCommentPresenter,
    postId,
    parentId,
    startsWithPicture,
    close,
  );
  const { text, pictures, gif, isSending } = useStore(presenter.draft.state);
  const { isWaitingToSend } = useStore(presenter.picker);
  const { user } = useStore(locate(UserStore));
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const field = useRef<ComponentRef<typeof TextInput>>(null);

  useEffect(() => {
    // Wait for the page's opening animation: the keyboard would make it stutter.
    const openingTimer = setTimeout(() => {
      scroller.current?.scrollToEnd({ animated: true });
      if (presenter.viewModel.panel === 'none') field.current?.focus();
    }, 250);
    return () => clearTimeout(openingTimer);
  }, [presenter]);
  const attachedPictures = gif ? [{ uri: gif }] : pictures;
  useEffect(() => {
    if (attachedPictures.length > 0) scroller.current?.scrollToEnd({ animated: true });
  }, [attachedPictures.length]);

  const canPost = text.trim() !== '' && !isSending && !isWaitingToSend;
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleText={texts.postACommentTitle}
        backIcon="assets/images/close.webp"
        onBack={() => close()}
        actions={[
          <OmbrelButton
            key="post"
            title={texts.postCapitalized}
            backgroundColor={pink}
            padding={buttonPadding}
            busy={isWaitingToSend}
            onTap={canPost ? presenter.post : undefined}
          />,
        ]}
      />
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        // Keep the text field in view when the keyboard covers the lower half.
        onLayout={() => scroller.current?.scrollToEnd({ animated: true })}
      >
        {parentId ? <RepliedToComment commentId={parentId} /> : <RepliedToPost postId={postId} />}
        <View style={styles.inputRow}>
          <PersonAvatar person={user} size={32} />
          <OmbrelTextInput
            ref={field}
            label={texts.writeYourResponseHint}
            hint={texts.writeYourResponseHint}
            hintColor={colors.blueGrey[600]}
            value={text}
            onChangeText={(newText) => presenter.draft.write(newText)}
            multiline
            readOnly={isSending || isWaitingToSend}
            // There is no room for the keyboard and a panel.
            onFocus={presenter.closePanel}
            style={[
              styles.field,
              attachedPictures.length === 0 && styles.withMinHeight,
              { maxHeight: height * 0.7 - (attachedPictures.length > 0 ? 140 : 0) },
              growingField,
            ]}
          />
        </View>
        <DraftPictures
          pictures={attachedPictures}
          onRemove={(uri) => (gif ? presenter.draft.chooseGif('') : presenter.draft.removePicture(uri))}
        />
      </ScrollView>
      <View style={[styles.bar, { paddingBottom: 12 + (panel === 'none' ? bottom : 0) }]}>
        <View style={[readingColumn, styles.tools]}>
          {(['pictures', 'gifs'] as const).map((name) => (
            <OmbrelIconButton
              key={name}
              label={name === 'gifs' ? texts.gif : texts.addPictureLabel}
              style="minimal"
              asset={name === 'gifs' ? 'assets/images/gif.webp' : 'assets/images/image_placeholder.webp'}
              iconColor={pink}
              onTap={() => {
                Keyboard.dismiss();
                presenter.togglePanel(name);
              }}
            />
          ))}
        </View>
      </View>
      {panel === 'pictures' && (
        <View style={readingColumn}>
          <MediaPickerView
            picker={presenter.picker}
            attachedUris={pictures.map(({ uri }) => uri)}
            onClose={presenter.closePanel}
          />
        </View>
      )}
      {panel === 'gifs' && (
        <View style={readingColumn}>
          <GifPanel onChoose={({ url }) => presenter.draft.chooseGif(url)} onClose={presenter.closePanel} />
        </View>
      )}
      {isSending && (
        <View style={styles.busy}>
          <OmbrelLoader />
        </View>
      )}
    </AboveKeyboard>
  );
}

const pink = '#FF4593';
const buttonPadding = { left: 16, top: 8, right: 16, bottom: 8 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { paddingVertical: 8, ...readingColumn },
  inputRow: { flexDirection: 'row', gap: 10, paddingHorizontal: 12 },
  field: { paddingVertical: 6 },
  // Only without pictures, which are shown right below the text.
  withMinHeight: { minHeight: 96 },
  bar: { paddingTop: 12, borderTopWidth: 1, borderColor: colors.grey[300] },
  tools: { flexDirection: 'row', gap: 24, paddingHorizontal: 16 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF80',
  },
});
