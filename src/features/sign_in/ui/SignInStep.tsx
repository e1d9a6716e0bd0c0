import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';

type Props = {
  title: string;
  children: ReactNode;
  /** Stays in sight above the keyboard. */
  bottomBar: ReactNode;
};

/** The frame of each step on the way in. */
export function SignInStep({ title, children, bottomBar }: Props) {
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar />
      <FormScrollView contentContainerStyle={styles.content}>
        <OmbrelText variant="bold26" role="heading" style={styles.title}>
          {title}
        </OmbrelText>
        {children}
      </FormScrollView>
      {bottomBar}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  title: { textAlign: 'center', marginBottom: 16 },
});
