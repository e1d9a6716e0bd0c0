import { OmbrelButton } from '../buttons/OmbrelButton';

type Props = {
  title: string;
  doneTitle: string;
  isDone: boolean;
  onTap: () => void;
};

/** The action button of a notification, such as "join". Disabled when the action is done. */
export function NotificationActionButton({ title, doneTitle, isDone, onTap }: Props) {
  return (
    <OmbrelButton
      title={isDone ? doneTitle : title}
      padding={{ left: 24, top: 10, right: 24, bottom: 10 }}
      onTap={isDone ? undefined : onTap}
    />
  );
}
