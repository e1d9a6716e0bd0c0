import type { SearchedList } from '../../../../core/lists/SearchedList';
import type { GifItem } from '../../domain/gif';
import { GifGrid } from './GifGrid';

interface Props {
  gifs: SearchedList<GifItem, unknown>;
  onChoose: (gif: GifItem) => void;
}

export const GifResults = ({ gifs, onChoose }: Props) => (
  <GifGrid
    list={gifs}
    pictureOf={({ url }) => url}
    labelOf={({ contentDescription }) => contentDescription}
    onChoose={onChoose}
  />
);
