import { Component, useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { strings } from '../../localization/strings';
import { splash } from '../device/splash';
import { logError } from '../logging/logger';
import { useAnnouncePage } from './useAnnouncePage';

/** The error boundary of a page, with a retry button. The rest of the app keeps working. */
export class PageErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    splash.hide();
    logError(error, 'rendering a page');
  }

  override render() {
    if (!this.state.hasFailed) return <AnnouncedPage>{this.props.children}</AnnouncedPage>;
    return (
      <View style={styles.page}>
        <OmbrelAppBar />
        <View style={styles.failed}>
          <OmbrelText variant="medium16" style={styles.text}>
            {strings().somethingWentWrong}
          </OmbrelText>
          <OmbrelButton title={strings().tryAgain} onTap={() => this.setState({ hasFailed: false })} />
        </View>
      </View>
    );
  }
}

function AnnouncedPage({ children }: { children: ReactNode }) {
  const page = useRef<ComponentRef<typeof View>>(null);
  useAnnouncePage(page);
  return (
    <View ref={page} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  failed: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 32 },
  text: { textAlign: 'center', marginBottom: 24 },
});
