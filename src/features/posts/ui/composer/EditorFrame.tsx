import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  title: string;
  /** Undefined if this type of post isn't allowed in the circle. */
  onSend?: () => void;
  children: ReactNode;
}

/** The title bar with the send button, for all post types except pictures and videos. */
export function EditorFrame({ title, onSend, children }: Props) {
  const { sendAction } = useStrings();
  const send = onSend && (
    <OmbrelImageButton label={sendAction} asset="assets/images/send_post.webp" onTap={onSend} />
  );
  return (
    <View style={styles.frame}>
      <OmbrelAppBar
        titleView={
          // In German and Georgian, the title needs two lines on a small phone.
          <OmbrelText variant="medium18" role="heading" numberOfLines={2} style={centeredText}>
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
