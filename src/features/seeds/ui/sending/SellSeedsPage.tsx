import { openPage, useClosePage } from '../../../../core/navigation/navigation';
import type { SeedHolding } from '../../domain/seedHolding';
import { SeedHoldingsList } from '../SeedHoldingsList';
import { SellSeedsFrame } from './SellSeedsFrame';

/** The first step of giving seeds away: choosing the circle whose seeds to give. */
export default function SellSeedsPage() {
  const close = useClosePage();
  const choose = async (holding: SeedHolding) => {
    const isFlowFinished = await openPage('SendSeeds', { holding });
    if (isFlowFinished) close();
  };
  return (
    <SellSeedsFrame step={1} onClose={close}>
      <SeedHoldingsList onChoose={(holding) => void choose(holding)} />
    </SellSeedsFrame>
  );
}
