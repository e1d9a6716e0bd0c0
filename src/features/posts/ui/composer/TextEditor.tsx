import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelTextInput } from 'ombrel_ui_components/src/inputs/OmbrelTextInput';
import { useFieldFocus } from 'ombrel_ui_components/src/inputs/useFieldFocus';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelShake } from 'ombrel_ui_components/src/motion/OmbrelShake';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { PostDraft } from '../../domain/composer/PostDraft';

const maxTextLength = 10_000;

export function TextEditor({ draft, shakeCount }: { draft: PostDraft; shakeCount: number }) {
  const { text } = useStore(draft.state);
  const { whatsOnYourMindHint, closeKeyboardLabel } = useStrings();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const { isFocused, focusProps } = useFieldFocus();
  return (
    <OmbrelShake trigger={shakeCount} style={styles.editor}>
      <OmbrelTextInput
        ref={field}
        label={whatsOnYourMindHint}
        hint={whatsOnYourMindHint}
        hintColor={colors.blueGrey[600]}
        value={text}
        onChangeText={(next) => draft.change({ text: next })}
        {...focusProps}
        maxLength={maxTextLength}
        multiline
        style={styles.field}
      />
      {isFocused && (
        <View style={styles.tools}>
          <OmbrelIconButton
            label={closeKeyboardLabel}
            style="minimal"
            asset="assets/images/close.webp"
            iconColor={colors.blueGrey[600]}
            iconSize={20}
            onTap={() => field.current?.blur()}
          />
        </View>
      )}
    </OmbrelShake>
  );
}

const styles = StyleSheet.create({
  editor: { ...readingColumn, flex: 1 },
  field: { paddingHorizontal: 24, paddingVertical: 8, fontSize: 18, lineHeight: 25 },
  tools: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 20, paddingVertical: 12 },
});
