import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { WebPage } from '../../../core/device/web_page/WebPage';
import { useClosePage } from '../../../core/navigation/navigation';
import type { CaptchaAnswer } from '../registration';

const title = 'reCAPTCHA';

export function CaptchaPage({ address }: { address: string }) {
  const close = useClosePage<CaptchaAnswer>();
  // On phones, the keyboard would stay open and cover half of the captcha's pictures.
  useEffect(() => Keyboard.dismiss(), []);
  const readMessage = (text: string) => {
    const parameters = new URLSearchParams(text);
    const token = parameters.get('response');
    if (token) close({ token });
    else if (parameters.has('error-code')) close('failed');
  };
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={title} />
      <WebPage address={address} title={title} isOwnPage onMessage={readMessage} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
