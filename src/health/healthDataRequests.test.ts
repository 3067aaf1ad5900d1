import {getAllMeasureModels, metricBodyMeasureModels, SystemOfMeasure} from './healthCodes';
import {healthDataRequests} from './healthDataRequests';

it('names the wanted measures and units in the path', () => {
  const request = healthDataRequests.getHealthDataLatestRequest({
    measureModels: metricBodyMeasureModels,
  });
  expect(request.url).toBe(
    '/health-device-service/api/healthData/v2/latest?measureModels[0].MeasureId=8&measureModels[0].MeasureUnitId=12&measureModels[1].MeasureId=7&measureModels[1].MeasureUnitId=7',
  );
});

it('asks for a history with the times that are given', () => {
  const measureModels = getAllMeasureModels(SystemOfMeasure.Metric).slice(0, 2);
  const path =
    '/health-device-service/api/healthData/v2?MeasureModels[0].MeasureId=3&MeasureModels[0].MeasureUnitId=4&MeasureModels[1].MeasureId=2&MeasureModels[1].MeasureUnitId=4';
  const startTime = '2024-03-05T08:15:00.000Z';
  const ask = (times: {startTime?: string; endTime?: string}) =>
    healthDataRequests.getAllHealthDataHistoryRequest({measureModels, userId: 11, ...times});
  expect(ask({}).url).toBe(path);
  expect(ask({startTime}).url).toBe(`${path}&StartTime=${startTime}`);
  expect(ask({startTime, endTime: startTime})).toMatchObject({
    url: `${path}&StartTime=${startTime}&EndTime=${startTime}`,
    params: {PatientId: 11},
  });
});
