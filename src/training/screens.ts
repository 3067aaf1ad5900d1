import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const trainingScreens = {
  [routes.TrainingMaterialsTile]: lazyScreen(() => import('./HomePageTrainingMaterialsContainer')),
  [routes.SessionTariningMaterials]: lazyScreen(
    () => import('./session/SessionTrainingMaterialsNavigation'),
  ),
  [routes.SessionTariningMaterialsList]: lazyScreen(
    () => import('./session/SessionTariningMaterialsContainer'),
  ),
  [routes.AttachSessionTariningMaterials]: lazyScreen(
    () => import('./session/AttachSessionTrainingMaterialsContainer'),
  ),
} satisfies ScreenTable;
