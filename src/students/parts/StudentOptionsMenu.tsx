import { Theme } from '@/theme';
import { OptionsMenu } from '@/widgets';

type Props = {
  isArchived: boolean | undefined;
  studentEditAction: () => void;
  archiveAction: () => void;
  unArchiveAction: () => void;
};

export function StudentOptionsMenu({ isArchived, studentEditAction, archiveAction, unArchiveAction }: Props) {
  return (
    <OptionsMenu
      color={Theme.MEDIUM_TXT_COLOR}
      options={[
        { label: 'Edit', icon: 'edit', onPress: studentEditAction },
        isArchived
          ? { label: 'Unarchive', icon: 'unarchive', onPress: unArchiveAction }
          : { label: 'Archive', icon: 'archive', onPress: archiveAction },
      ]}
    />
  );
}
