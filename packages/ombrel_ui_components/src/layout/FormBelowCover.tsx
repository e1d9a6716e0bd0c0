import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from '../bars/OmbrelAppBar';
import { SystemBarsStyle } from '../bars/SystemBarsStyle';
import { CoverWithAvatar, type CoverWithAvatarProps } from '../images/CoverWithAvatar';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';
import { AboveKeyboard } from './AboveKeyboard';
import { FormFields } from './FormFields';
import { FormScrollView } from './FormScrollView';
import { readingColumn } from './readingColumn';

type Props = Omit<CoverWithAvatarProps, 'children'> & {
  title: string;
  /** The form's fields. */
  children: ReactNode;
  /** The button at the bottom of the page. */
  footer: ReactNode;
};

/** A page to edit a circle or a profile: the cover picture and avatar, with a form below them. */
export function FormBelowCover({ title, children, footer, ...pictures }: Props) {
  const hasCover = pictures.cover !== '';
  return (
    <SystemBarsStyle icons={hasCover ? 'light' : 'dark'}>
      <AboveKeyboard style={styles.page}>
        <FormScrollView contentContainerStyle={styles.column}>
          <CoverWithAvatar {...pictures}>
            <OmbrelAppBar
              iconColor={hasCover ? '#FFFFFF' : undefined}
              titleView={
                <OmbrelText
                  variant="medium18"
                  role="heading"
                  numberOfLines={1}
                  color={hasCover ? '#FFFFFF' : colors.grey[900]}
                  style={hasCover && strongTextShadow}
                >
                  {title}
                </OmbrelText>
              }
            />
          </CoverWithAvatar>
          <FormFields isSaving={pictures.isSaving} style={styles.fields}>
            {children}
          </FormFields>
        </FormScrollView>
        <View style={styles.footer}>{footer}</View>
      </AboveKeyboard>
    </SystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: readingColumn,
  fields: { padding: 16, paddingTop: 32, gap: 16 },
  footer: readingColumn,
});
