import { pickImage } from '../../../media/ui/shared/pickImage';
import { SamplePage } from './SamplePage';

export default function ImagePickPage() {
  return (
    <SamplePage
      title="Pick an image to edit"
      action="Pick image from gallery"
      onTap={() => void pickImage()}
    />
  );
}
