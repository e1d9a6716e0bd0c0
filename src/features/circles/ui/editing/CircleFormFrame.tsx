import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import {
  DefaultSystemBarsStyle,
  InvertedSystemBarsStyle,
} from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { strongTextShadow } from 'ombrel_ui_components/src/theme/textShadows';
import type { CircleChanges } from '../../domain/circleChanges';
import { CircleImages } from './CircleImages';

interface Props {
  title: string;
  face: string;
  cover: string;
  onChange: (changes: CircleChanges) => void;
  /** The fields. */
  children: ReactNode;
  /** The button at the foot. */
  foot: ReactNode;
}

/** A page that tells what a circle is, below its pictures. */
export function CircleFormFrame({ title, face, cover, onChange, children, foot }: Props) {
  const hasCover = cover !== '';
  const BarsStyle = hasCover ? InvertedSystemBarsStyle : DefaultSystemBarsStyle;
  return (
    <BarsStyle>
      <AboveKeyboard style={styles.page}>
        <FormScrollView contentContainerStyle={styles.column}>
          <CircleImages face={face} cover={cover} onChange={onChange}>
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
          </CircleImages>
          <View style={styles.fields}>{children}</View>
        </FormScrollView>
        <View style={styles.foot}>{foot}</View>
      </AboveKeyboard>
    </BarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: readingColumn,
  fields: { padding: 16, paddingTop: 32, gap: 16 },
  foot: readingColumn,
});
