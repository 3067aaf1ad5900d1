import type {Phone} from './phone';

/** As a QR code says it. */
export const codeText = 'PUMP-4711';
const rows = [
  '#######.##....#######',
  '#.....#.####..#.....#',
  '#.###.#.###...#.###.#',
  '#.###.#..#.##.#.###.#',
  '#.###.#.#.###.#.###.#',
  '#.....#..##...#.....#',
  '#######.#.#.#.#######',
  '.........##..........',
  '#..######.##.#..#.###',
  '##..#..#.#.###..####.',
  '#.##.###.####..#....#',
  '###.#...##..###.#....',
  '.#...###..########.#.',
  '........##..###.##.##',
  '#######.####...###..#',
  '#.....#.#.#...#.##..#',
  '#.###.#.#.#..###.####',
  '#.###.#.###.###......',
  '#.###.#...####...#.##',
  '#.....#..#.##..#.###.',
  '#######.#.#.##.#..##.',
];

/** Holds the code before the phone's camera, for as long as the page is open. */
export const showCode = ({page}: Pick<Phone, 'page'>) =>
  page.evaluate(code => {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = (code.length + 8) * 8;
    const context = canvas.getContext('2d') as CanvasRenderingContext2D;
    // Again and again: a canvas that nobody draws on sends no pictures.
    setInterval(() => {
      context.fillStyle = '#fff';
      context.fillRect(0, 0, canvas.width, canvas.height);
      context.fillStyle = '#000';
      for (const [y, row] of code.entries()) {
        for (const [x, dot] of [...row].entries()) {
          if (dot === '#') {
            context.fillRect((x + 4) * 8, (y + 4) * 8, 8, 8);
          }
        }
      }
    }, 100);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(10);
  }, rows);
