/**
 * Draws a 3D model on a canvas for the app or frame that embeds the page. The page announces
 * itself, answers an asset list with pageLoaded, and then fetches and shows the address it gets in
 * a dataUrl message. Text models are drawn with faces, binary glTF scans as dots; dragging turns
 * them.
 */
const canvas = document.querySelector('canvas');
const state = document.querySelector('#state');

const readObject = text => {
  const lines = text.split('\n').map(line => line.trim().split(/\s+/));
  const points = lines.filter(([kind]) => kind === 'v').map(([, ...xyz]) => xyz.map(Number));
  // Corners count from 1 in the file and may carry more indices: "f 1/4 2/5 3/6" becomes [0, 1,
  // 2].
  const faces = lines
    .filter(([kind]) => kind === 'f')
    .map(([, ...corners]) => corners.map(corner => Number.parseInt(corner, 10) - 1));
  return {points, faces};
};

/** The positions of the first shape in a binary glTF file. */
const readScan = bytes => {
  const view = new DataView(bytes);
  // The JSON length stands at byte 12 and its text starts at 20. The binary chunk follows after
  // its own 8-byte header, so 1000 bytes of JSON put the data at 1028.
  const jsonLength = view.getUint32(12, true);
  const {accessors, bufferViews, meshes} = JSON.parse(
    new TextDecoder().decode(new Uint8Array(bytes, 20, jsonLength)),
  );
  const {bufferView, count} = accessors[meshes[0].primitives[0].attributes.POSITION];
  const start = 20 + jsonLength + 8 + (bufferViews[bufferView].byteOffset ?? 0);
  const at = index => view.getFloat32(start + index * 4, true);
  const points = Array.from({length: count}, (_, i) => [at(i * 3), at(i * 3 + 1), at(i * 3 + 2)]);
  return {points, faces: []};
};

const show = ({points, faces}) => {
  const middle = [0, 1, 2].map(axis => {
    const values = points.map(point => point[axis]);
    return (Math.min(...values) + Math.max(...values)) / 2;
  });
  // The farthest point from the middle sets the scale, so no rotation can push the model out of
  // view.
  const radius = Math.max(
    ...points.map(point => Math.hypot(...point.map((v, i) => v - middle[i]))),
  );
  const look = {turn: 0.6, tilt: 0.4};
  const draw = () => {
    const {clientWidth: width, clientHeight: height} = canvas;
    // Setting the size also clears the canvas and resets its transform, so the pixel scale is
    // applied anew on each draw.
    canvas.width = width * devicePixelRatio;
    canvas.height = height * devicePixelRatio;
    const pen = canvas.getContext('2d');
    pen.scale(devicePixelRatio, devicePixelRatio);
    const scale = (Math.min(width, height) * 0.42) / radius;
    const places = points.map(point => {
      const [x, y, z] = point.map((value, axis) => value - middle[axis]);
      const across = x * Math.cos(look.turn) + z * Math.sin(look.turn);
      const depth = z * Math.cos(look.turn) - x * Math.sin(look.turn);
      // Tilts after turning. Depth only feeds the tilt, so there is no perspective.
      const up = y * Math.cos(look.tilt) - depth * Math.sin(look.tilt);
      return [width / 2 + across * scale, height / 2 - up * scale];
    });
    pen.strokeStyle = '#1f4e79';
    pen.fillStyle = faces.length > 0 ? 'rgba(31, 78, 121, 0.12)' : '#1f4e79';
    for (const face of faces) {
      pen.beginPath();
      for (const corner of face) {
        pen.lineTo(...places[corner]);
      }
      pen.closePath();
      pen.fill();
      pen.stroke();
    }
    if (faces.length === 0) {
      for (const [x, y] of places) {
        pen.fillRect(x - 1, y - 1, 2, 2);
      }
    }
  };
  canvas.onpointerdown = event => canvas.setPointerCapture(event.pointerId);
  canvas.onpointermove = event => {
    // Without a pressed button this is mere hovering. A drag of 100 pixels turns by one radian.
    if (event.buttons) {
      look.turn += event.movementX / 100;
      look.tilt += event.movementY / 100;
      draw();
    }
  };
  // Observing also reports the initial size, which triggers the first drawing.
  new ResizeObserver(draw).observe(canvas);
};

const open = async address => {
  const answer = await fetch(address);
  const bytes = await answer.arrayBuffer();
  const text = new TextDecoder().decode(bytes);
  const model = text.startsWith('glTF') ? readScan(bytes) : readObject(text);
  show(model);
  state.textContent = `${model.points.length} points${parts > 1 ? `, ${parts} files` : ''}`;
};

let parts = 1;

// In a phone's web view the app calls this; a browser's frame is sent the same text.
window.onMessageFromMobile = text => {
  const {action, payload} = JSON.parse(text);
  if (action === 'assetList') {
    parts = payload?.length ?? 1;
    post({action: 'pageLoaded'});
  } else if (action === 'dataUrl') {
    open(payload).catch(() => {
      state.textContent = 'The model can’t be read.';
    });
  }
};
window.addEventListener('message', ({source, data}) => {
  // Unframed, window.parent is the window itself, and the page would otherwise receive its own
  // posts.
  if (source === window.parent && source !== window) {
    window.onMessageFromMobile(data);
  }
});

const post = message => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(text);
  } else {
    // The text names only what the page is ready for.
    window.parent.postMessage(text, '*');
  }
};

// Comes last, so the handlers are in place before the host can reply.
post({action: 'typeIdentified'});
