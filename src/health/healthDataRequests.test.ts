import {metricBodyMeasureModels} from './healthCodes';
import {healthDataRequests} from './healthDataRequests';

it('names the wanted measures and units in the path', () => {
  const request = healthDataRequests.getHealthDataLatestRequest({
    measureModels: metricBodyMeasureModels,
  });
  expect(request.url).toBe(
    '/health-device-service/api/healthData/v2/latest?measureModels[0].MeasureId=8&measureModels[0].MeasureUnitId=12&measureModels[1].MeasureId=7&measureModels[1].MeasureUnitId=7',
  );
});
