import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { PrivateCircleNotice } from '../shared/PrivateCircleNotice';

/** What non-members see of a private circle. */
export function PrivateCircle({ header }: { header: ReactNode }) {
  return (
    <RefreshableScrollView>
      {header}
      <View style={styles.notice}>
        <PrivateCircleNotice />
      </View>
    </RefreshableScrollView>
  );
}

const styles = StyleSheet.create({ notice: { paddingTop: 48, paddingHorizontal: 24 } });
