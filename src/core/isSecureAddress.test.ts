import {isSecureAddress} from './isSecureAddress';

it.each([
  ['https://files.example.com/a.png', true],
  ['HTTPS://files.example.com/a.png', true],
  ['http://localhost:5000/a.png', true],
  ['http://127.0.0.1/a.png', true],
  ['http://[::1]:5000', true],
  ['http://files.example.com/?next=https://b.example.com', false],
  ['http://localhost.example.com/a.png', false],
  ['http://localhost:80@example.com/a.png', false],
  ['https://', false],
  ['', false],
  [null, false],
])('%s is secure: %s', (address, expected) => {
  expect(isSecureAddress(address)).toBe(expected);
});
