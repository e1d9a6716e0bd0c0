import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComposerKindTabs } from 'ombrel_ui_components/src/composer/ComposerKindTabs';
import { postKindTextKeys } from 'ombrel_ui_components/src/composer/postKindTextKeys';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { EmptyPostsCard } from 'ombrel_ui_components/src/notices/EmptyPostsCard';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePastedText } from '../../../../core/device/usePastedText';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { mayPost } from '../../../circles/domain/circleRights';
import { useCircle } from '../../../circles/domain/CircleStore';
import { isMediaKind } from '../../domain/composer/composerKinds';
import { isEmptyDraft } from '../../domain/composer/PostDraft';
import { askToDiscard } from './askToDiscard';
import { EditorFrame } from './EditorFrame';
import { LinkEditor } from './LinkEditor';
import { MediaEditor } from './MediaEditor';
import { PollEditor } from './PollEditor';
import { PostComposerPresenter } from './PostComposerPresenter';
import { TextEditor } from './TextEditor';

const titles = {
  LINK: 'shareALink',
  IMAGE: 'image',
  VIDEO: 'video',
  POLL: 'createPoll',
  TEXT: 'shareAThought',
} as const;

/** The page to create a post: tabs for the post types at the bottom, and the selected type's editor above them. */
export default function PostComposerPage({ circleId }: { circleId: Id }) {
  const [viewModel, presenter] = usePresenter(PostComposerPresenter, circleId);
  const { kind, preview, isLinkLoading, people, shakeCount } = viewModel;
  const { draft, postTypes, camera } = presenter;
  const { isRecorderOpen } = useStore(camera);
  const draftState = useStore(draft.state);
  const circle = useCircle(circleId);
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  useAskBeforeLeaving({
    isNeeded: !isEmptyDraft(draftState),
    ask: askToDiscard,
    onLeave: () => draft.clear(),
  });

  const isAllowed = mayPost(circle, kind);
  const isFullScreen = isMediaKind(kind) && isAllowed;
  usePastedText(kind === 'LINK' && isAllowed && !preview, (text) => void presenter.pasteLink(text));
  return (
    <AboveKeyboard style={styles.page}>
      {isFullScreen ? (
        <MediaEditor camera={camera} kind={kind} onMedia={presenter.acceptMedia} />
      ) : (
        <EditorFrame title={texts[titles[kind]]} onSend={isAllowed ? presenter.send : undefined}>
          {!isAllowed && (
            <EmptyPostsCard kind={texts[postKindTextKeys[kind]]} circleName={circle?.name ?? ''} />
          )}
          {isAllowed && kind === 'TEXT' && <TextEditor draft={draft} shakeCount={shakeCount} />}
          {isAllowed && kind === 'LINK' && (
            <LinkEditor
              link={draftState.link}
              preview={preview}
              isLoading={isLinkLoading}
              shakeCount={shakeCount}
              onPaste={() => void presenter.pasteLink()}
              onChange={presenter.changeLink}
            />
          )}
          {isAllowed && kind === 'POLL' && (
            <PollEditor
              draft={draft}
              shakeCount={shakeCount}
              onPickAnswer={(side) => void presenter.pickAnswer(side)}
              people={people}
              onChoosePerson={presenter.setPollPerson}
            />
          )}
        </EditorFrame>
      )}
      {!isRecorderOpen && (
        <View style={[{ paddingBottom: bottom }, isFullScreen && styles.overlay]}>
          <ComposerKindTabs
            kinds={postTypes}
            selected={kind}
            onSelect={presenter.selectKind}
            textColor={isFullScreen ? 'light' : 'dark'}
          />
        </View>
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  overlay: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
