import { ElectionsExplainer } from './shared/ElectionsExplainer';

export default function ElectionsInfoPage() {
  return <ElectionsExplainer />;
}
