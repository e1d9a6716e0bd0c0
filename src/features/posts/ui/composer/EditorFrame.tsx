import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { centredText } from 'ombrel_ui_components/src/text/centredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  title: string;
  /** Without it this kind can't be posted here. */
  onSend?: () => void;
  children: ReactNode;
}

/** What stands around a post that is being written, but for what a camera takes. */
export function EditorFrame({ title, onSend, children }: Props) {
  const { sendAction } = useStrings();
  const send = onSend && (
    <OmbrelImageButton label={sendAction} asset="assets/images/send_post.webp" onTap={onSend} />
  );
  return (
    <View style={styles.frame}>
      <OmbrelAppBar
        titleView={
          // German and Georgian need two lines for it on a small phone.
          <OmbrelText variant="medium18" role="heading" numberOfLines={2} style={centredText}>
            {title}
          </OmbrelText>
        }
        backIcon="assets/images/arrowlefttwo.webp"
        actions={send && [send]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.grey[100] } });
