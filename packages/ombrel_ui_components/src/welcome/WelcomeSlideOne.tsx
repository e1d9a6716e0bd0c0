import { ScrollView, StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';

export function WelcomeSlideOne() {
  return (
    <ScrollView contentContainerStyle={styles.column} showsVerticalScrollIndicator={false}>
      <OmbrelImageAsset name="assets/images/welcome_slide_1_top.webp" />
      <OmbrelImageAsset name="assets/images/welcome_slide_1_main.webp" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: 10 } });
