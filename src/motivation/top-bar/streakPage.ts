import type {ComponentType} from 'react';

type StreakPageProps = {
  streak: number;
  visible: boolean;
  onClose: () => void;
  earnedStreakSaver: number;
  correctVariantAndLabel: {variant: string; label: string};
};

let page: ComponentType<StreakPageProps> | undefined;

/** The page behind the streak counter stands above this folder and is handed in at start. */
export function configureStreakPage(component: ComponentType<StreakPageProps>) {
  page = component;
}

export function getStreakPage() {
  return page;
}
