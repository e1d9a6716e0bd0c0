import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { MovingBackground } from './MovingBackground';

type Props = {
  title: string;
  /** Below the title. */
  hint?: string;
  /** Above the title. */
  picture?: ReactNode;
  children: ReactNode;
  /** Stays visible above the keyboard. */
  bottomBar?: ReactNode;
  /** At the right end of the app bar, such as "skip". */
  action?: ReactNode;
  /** Behind the content. */
  backgroundPicture?: ReactNode;
};

/** The layout of the sign-in and sign-up pages. */
export function SignInStep(props: Props) {
  const { title, hint, picture, children, bottomBar, action, backgroundPicture } = props;
  return (
    <View style={styles.background}>
      <MovingBackground />
      {backgroundPicture && (
        <View style={[StyleSheet.absoluteFill, styles.behind]}>
          <View style={styles.page}>{backgroundPicture}</View>
        </View>
      )}
      <AboveKeyboard style={styles.page}>
        <OmbrelAppBar actions={action ? [action] : []} />
        <FormScrollView contentContainerStyle={styles.content}>
          {picture}
          <OmbrelText variant="bold26" role="heading" style={styles.title}>
            {title}
          </OmbrelText>
          {hint && (
            <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={styles.hint}>
              {hint}
            </OmbrelText>
          )}
          {children}
        </FormScrollView>
        {bottomBar}
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1 },
  behind: { pointerEvents: 'none' },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  title: { textAlign: 'center', marginBottom: 16 },
  hint: { ...centeredText, marginBottom: 24 },
});
