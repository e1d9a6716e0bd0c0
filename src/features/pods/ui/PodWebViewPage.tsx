import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { WebPage } from '../../../core/device/web_page/WebPage';
import { useClosePage } from '../../../core/navigation/navigation';

/** Runs a pod. It closes the page by opening an address that ends in "finish", or in browsers by sending "finish". */
export default function PodWebViewPage({ name, address }: { name: string; address: string }) {
  const close = useClosePage();
  return (
    <View style={styles.page}>
      <PageName>{name}</PageName>
      <OmbrelAppBar
        backIcon="assets/images/close.webp"
        titleView={
          <OmbrelTag text={name} backgroundColor={colors.blue[100]} textStyle={{ color: colors.blue[600] }} />
        }
      />
      <WebPage
        address={address}
        title={name}
        onMessage={(text) => text === 'finish' && close()}
        endsAt={(url) => url.endsWith('finish')}
        onEnd={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
