import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';

const smileys = ['😃', '😄', '☺️', '😊', '🙂', '🙃'] as const;

type Props = {
  size?: number;
  /** Selects the smiley. Any integer works. If omitted, the smiley is random but doesn't change. */
  index?: number;
};

/** The smiley that replaces a missing picture of a person. */
export function EmojiAvatar({ size = 40, index }: Props) {
  const [randomIndex] = useState(() => Math.floor(Math.random() * smileys.length));
  const fontSize = size / 2;
  return (
    <PlainView style={styles.container}>
      <OmbrelText variant="regular16" style={{ fontSize, lineHeight: fontSize * 1.25 }}>
        {smileys.at((index ?? randomIndex) % smileys.length)}
      </OmbrelText>
    </PlainView>
  );
}

const styles = StyleSheet.create({ container: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
