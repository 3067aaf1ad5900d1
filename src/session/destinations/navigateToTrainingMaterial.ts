import {navigateToSession} from '@/core/actions/sessionActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {routes} from '@/core/navigation/routes';
import type {Target} from './destinationTypes';

/** Opens an article in its session. The list there gets a record as it has them itself. */
export const navigateToTrainingMaterial = ({id, payload}: Target) => {
  const trainingMaterial = {
    contentId: id,
    contentName: payload.ContentDescription,
    contentTrainingMaterialId: toWholeNumber(payload.ContentTrainingMaterialId),
    trainingMaterialId: toWholeNumber(payload.TrainingMaterialId),
    trainingMaterialName: payload.TrainingMaterialTitle,
    createdOn: new Date().toISOString(),
    isRead: false,
  };
  return navigateToSession({
    contentId: id,
    route: routes.SessionTariningMaterials,
    routeParams: {screen: routes.SessionTariningMaterialsList, params: {trainingMaterial}},
  });
};
