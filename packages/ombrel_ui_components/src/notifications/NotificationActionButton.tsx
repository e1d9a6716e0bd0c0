import { OmbrelButton } from '../buttons/OmbrelButton';

type Props = {
  title: string;
  /** Takes the title's place when it is done. */
  doneTitle: string;
  isDone: boolean;
  onTap: () => void;
};

/** What a notification asks for, such as "join"; once done there is nothing more to tap. */
export function NotificationActionButton({ title, doneTitle, isDone, onTap }: Props) {
  return (
    <OmbrelButton
      title={isDone ? doneTitle : title}
      padding={{ left: 24, top: 10, right: 24, bottom: 10 }}
      onTap={isDone ? undefined : onTap}
    />
  );
}
