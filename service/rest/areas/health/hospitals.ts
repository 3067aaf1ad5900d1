import type {Area} from '../../calls';
import {Refusal} from '../../refusal';

const pageSize = 20;
const kinds = ['General Hospital', 'Clinic', "Children's Hospital", 'Heart Centre', 'Eye Hospital'];
const parts = ['Harbour', 'Mill Road', 'Old Town', 'Parkview', 'Riverside'];
const streets = ['Quay Lane', 'Mill Road', 'Station Street', 'Park Avenue', 'Old Market'];

/** Around the place of the search. Two share a house, some have no phone or no picture. */
const hospitalNear = (index: number, latitude: number, longitude: number, address: string) => {
  const house = index === 1 ? 0 : index;
  const turn = house * 2.4;
  const distance = 0.008 + house * 0.0014;
  return {
    Id: `hospital-${index + 1}`,
    Name: `${parts[Math.floor(index / kinds.length)]} ${kinds[index % kinds.length]}`,
    Address: `${streets[house % streets.length]} ${house + 3}, Harbour`,
    PhoneNumber: index % 7 === 2 ? undefined : `+49 40 555 ${100 + index}`,
    Geolocation: {
      Latitude: latitude + distance * Math.sin(turn),
      Longitude: longitude + 1.6 * distance * Math.cos(turn),
    },
    Photos:
      index % 4 === 3
        ? []
        : [{Url: `${address}/files/sessions/facade.jpg`, Width: 640, Height: 480}],
  };
};

export const hospitalCalls: Area = ({tenant}) => {
  tenant.get('/api/places/hospitals', ({query, service}) => {
    const [latitude, longitude, radius] = [query.latitude, query.longitude, query.radius].map(
      Number,
    );
    if (![latitude, longitude, radius].every(Number.isFinite)) {
      throw new Refusal(400, 'Say where to look.');
    }
    const hospitals = Array.from({length: 25}, (_, index) =>
      hospitalNear(index, latitude, longitude, service.address),
    );
    const isSecond = query.pageToken === 'more';
    return {
      Items: isSecond ? hospitals.slice(pageSize) : hospitals.slice(0, pageSize),
      NextPageToken: isSecond ? '' : 'more',
    };
  });
};
