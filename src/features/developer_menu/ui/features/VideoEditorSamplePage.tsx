import { showNotImplemented } from '../../../../core/overlays/showNotImplemented';
import { SamplePage } from './SamplePage';

export default function VideoEditorSamplePage() {
  return (
    <SamplePage
      title="Video editor sample page"
      action="# Edit Video"
      onTap={() => void showNotImplemented()}
    />
  );
}
