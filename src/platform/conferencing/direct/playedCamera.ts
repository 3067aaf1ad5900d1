/*
 * Draws a moving picture on a canvas that is never put in the page and offers it as a video
 * stream. The constructor draws once, starts the capture and then a timer for further drawings.
 * Each drawing reads `camera` afresh, so a value assigned there shows at the next tick. The timer
 * runs until `close`.
 */
import type {PlayedCamera} from './messages';

const [WIDTH, HEIGHT] = [480, 360];
const FRAME_TIME = 100;
const colours = ['#2a6f97', '#9c6644', '#588157', '#7b2cbf', '#bc4749', '#3d5a80'];

/** Phones have no canvas. */
export const canDraw = typeof document !== 'undefined';

/** The camera of a participant whom the service only plays: a sun that goes over a roof, with a name. */
export class PlayedPicture {
  camera: PlayedCamera = {zoom: 100, isLit: false};
  readonly stream: MediaStream;
  private readonly context: CanvasRenderingContext2D;
  private readonly timer: ReturnType<typeof setInterval>;

  constructor(
    private readonly name: string,
    private readonly userId: number,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = WIDTH;
    canvas.height = HEIGHT;
    this.context = canvas.getContext('2d') as CanvasRenderingContext2D;
    this.draw();
    this.stream = canvas.captureStream(1000 / FRAME_TIME);
    this.timer = setInterval(() => this.draw(), FRAME_TIME);
  }

  close() {
    clearInterval(this.timer);
  }

  private draw() {
    const {context, camera} = this;
    const scale = camera.zoom / 100;
    // Goes from 0 to 1 every four seconds. Users are sevenths of a round apart, so 0 and 7 move in
    // step.
    const time = (Date.now() / 4000 + this.userId / 7) % 1;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.fillStyle = camera.isLit ? '#fff3b0' : '#a9cce3';
    context.fillRect(0, 0, WIDTH, HEIGHT);
    // Zooms about the centre: at 200 percent the shift is -240 and -180, which keeps the point
    // 240, 180 in its place.
    context.setTransform(scale, 0, 0, scale, (WIDTH * (1 - scale)) / 2, (HEIGHT * (1 - scale)) / 2);
    context.fillStyle = '#ffb703';
    context.beginPath();
    context.arc(WIDTH * time, 110 - 60 * Math.sin(Math.PI * time), 24, 0, 2 * Math.PI);
    context.fill();
    context.fillStyle = colours[this.userId % colours.length];
    context.beginPath();
    context.moveTo(60, 220);
    context.lineTo(WIDTH / 2, 110);
    context.lineTo(WIDTH - 60, 220);
    context.fill();
    context.fillRect(100, 220, WIDTH - 200, 110);
    context.fillStyle = '#ffffff';
    context.font = '24px sans-serif';
    context.textAlign = 'center';
    context.fillText(this.name.slice(0, 18), WIDTH / 2, 285);
  }
}
