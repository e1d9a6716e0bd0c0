import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { Problem } from '../graphql/problemOf';

interface Props {
  /** Undefined as long as it may still come in. */
  problem: Problem | undefined;
  /** Says that there is no such thing any more. */
  gone: string;
  onRetry: () => void;
  /** Stands there where only the members of a circle see it. */
  children?: ReactNode;
}

/** In the place of what a page was opened for, until that has come in; or why there is nothing to show. */
export const MissingContent = ({ problem, gone, onRetry, children }: Props) => (
  <View style={styles.middle}>
    {problem === undefined && <OmbrelLoader />}
    {problem === 'notLoaded' && <NotLoadedNotice onRetry={onRetry} />}
    {problem === 'gone' && <OutlinedNotice title={gone} />}
    {problem === 'private' && children}
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
