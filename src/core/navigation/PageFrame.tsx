import { Component, useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { strings } from '../../localization/strings';
import { splash } from '../device/splash';
import { logError } from '../logging/logger';
import { reloadApp } from '../device/reloadApp';
import { MissingCode } from './lazyPage';
import { usePageHeard } from './usePageHeard';

/** A page that can't be drawn says so and can be tried again; the rest of the app runs on. */
export class PageFrame extends Component<{ children: ReactNode }, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError = (error: unknown) => ({ error });

  override componentDidCatch(error: unknown) {
    splash.hide();
    logError(error, 'a page could not be drawn');
    // A later version of the app has taken its place. What is half written is kept.
    if (this.#hasTriedAgain && error instanceof MissingCode) reloadApp();
  }

  #hasTriedAgain = false;

  #tryAgain = () => {
    this.#hasTriedAgain = true;
    this.setState({ error: undefined });
  };

  override render() {
    if (!this.state.error) return <HeardPage>{this.props.children}</HeardPage>;
    return (
      <View style={[styles.page, styles.failed]}>
        <OmbrelText variant="medium16" style={styles.text}>
          {strings().somethingWentWrong}
        </OmbrelText>
        <OmbrelButton title={strings().tryAgain} onTap={this.#tryAgain} />
      </View>
    );
  }
}

function HeardPage({ children }: { children: ReactNode }) {
  const page = useRef<ComponentRef<typeof View>>(null);
  usePageHeard(page);
  return (
    <View ref={page} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  failed: { justifyContent: 'center', alignItems: 'center', padding: 32 },
  text: { textAlign: 'center', marginBottom: 24 },
});
