import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { FieldError } from 'ombrel_ui_components/src/notices/FieldError';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

type Props = Omit<ComponentProps<typeof OmbrelTextField>, 'hint' | 'label'> & {
  label: string;
  error?: string;
};

/** A text field with its label above and its error below. */
export const ProfileField = ({ label, error, ...field }: Props) => (
  <View style={{ gap: 4 }}>
    <OmbrelTextField
      {...field}
      hint={label}
      label={
        <OmbrelText variant="medium14" color={colors.blueGrey[700]}>
          {label}
        </OmbrelText>
      }
      fillColor={colors.blueGrey[200]}
    />
    <FieldError text={error} />
  </View>
);
