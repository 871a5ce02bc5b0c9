import { showToast } from '@/services/showToast';
import { CheckboxGroup, LoadFrame, type LoadStatus, TextBolder } from '@/widgets';
import type { OpenCategory } from './api';

/** `chosenIds` stand in the order of ticking. */
type Ticks = { chosenIds: number[]; onChange: (chosenIds: number[]) => void };

export function CategoryTicks({ categories, chosenIds, onChange }: Ticks & { categories: OpenCategory[] }) {
  const options = categories.map(({ id, topicName = '' }) => ({
    label: topicName,
    value: id,
    checked: chosenIds.includes(id),
  }));

  function toggle(id: number | undefined) {
    if (id === undefined) return;
    onChange(chosenIds.includes(id) ? chosenIds.filter((chosen) => chosen !== id) : [...chosenIds, id]);
  }

  return <CheckboxGroup checkboxGroup={options} onPress={(_, __, place) => toggle(options[place]?.value)} />;
}

type LoadedCategories = {
  data?: { categoryList?: OpenCategory[] };
  status: LoadStatus;
  message?: string;
  reload: () => unknown;
};

/** The categories that have no video yet, to choose those of a new one from. */
export function OpenCategoryTicks({ loaded, ...ticks }: Ticks & { loaded: LoadedCategories }) {
  return (
    <>
      <TextBolder variant="body">Select one or more categories that this Intro Video is for:</TextBolder>
      <LoadFrame status={loaded.status} message={loaded.message} onRetry={loaded.reload}>
        <CategoryTicks categories={loaded.data?.categoryList ?? []} {...ticks} />
      </LoadFrame>
    </>
  );
}

/** False, and the provider is told, when nothing is ticked. */
export function requireCategory(chosenIds: number[]) {
  if (chosenIds.length === 0) showToast('Please select a category for Intro Video');
  return chosenIds.length > 0;
}
