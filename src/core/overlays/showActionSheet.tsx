import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { ChoiceSheet } from 'ombrel_ui_components/src/sheets/ChoiceSheet';
import { openSheet } from './overlays';

interface ActionSheetItem {
  readonly label: string;
  readonly icon?: ImageName;
  /** Runs when the sheet has closed, so that it may open another. */
  readonly action: () => unknown;
}

/** Shows a list of actions and runs the chosen one. Items that are `false` are left out. */
export async function showActionSheet(items: readonly (ActionSheetItem | false)[]) {
  const chosen = await openSheet<ActionSheetItem>((close) => (
    <ChoiceSheet
      choices={items.filter((item) => item !== false).map((item) => ({ ...item, onTap: () => close(item) }))}
      onCancel={() => close()}
    />
  ));
  await chosen?.action();
}
