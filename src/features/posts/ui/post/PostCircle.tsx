import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { CirclePill } from 'ombrel_ui_components/src/circles/CirclePill';
import type { Id } from '../../../../core/paging';
import { useCircle } from '../../../circles/domain/CircleStore';

type Props = { circleId: Id; onTap: () => void; onJoin: () => void; isBordered?: boolean };

/** The circle that a post was posted in. Nothing for a post on a profile. */
export function PostCircle({ circleId, ...rest }: Props) {
  const circle = useCircle(circleId);
  if (!circle) return null;
  return (
    <PlainView style={styles.circle}>
      <CirclePill circle={circle} {...rest} />
    </PlainView>
  );
}

// Keeps a long name from covering the buttons next to it.
const styles = StyleSheet.create({ circle: { maxWidth: '100%' } });
