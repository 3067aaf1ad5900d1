import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('look', async ({openPhone}) => {
  const phone = await openPhone();
  phone.page.on('console', m => m.type() === 'error' && console.log(m.text()));
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Chimney crack, Mill Lane 7, /);
  await phone.press('Users');
  await phone.page.evaluate('globalThis.__name ??= named => named');
  const set = (count: number) =>
    phone.page.evaluate(count => {
      const store = (globalThis as any).__store;
      const put = (type: string, payload?: any) => store.dispatch({type, payload});
      const names = ['Ann Berger','Ben Okafor','Tuan','Maximiliane von Hohenstein-Rattenberg','Eve Sander','Dr. Chidi Anagonye','李小龙','Gus Lindqvist','Ida','Jon Doe','Kim Possible','Lea Thompson'];
      const own = store.getState().currentUser.Id;
      const owner = store.getState().session.content.ownerId;
      const ids = names.map((_, i) => (i === 0 ? own : 900 + i));
      put('SET_CONTENT_USERS', names.map((Name, i) => ({Id: ids[i], Name, Role: i ? 0 : 1, IsOwner: ids[i] === owner, AvatarUrl: null})));
      put('[SESSION]JOIN_SESSION_CONFERENCE');
      put('[JITSI]LOCAL_PARTICIPANT_LEFT');
      for (let i = 0; i < count; i++) {
        const id = `${ids[i]}-x`;
        put('[JITSI]PARTICIPANT_JOINED', {participant: {id, vorlanUserId: ids[i], local: i === 0}});
        put('SET_MOBILE_USER', {userId: ids[i], deviceType: 2, value: true});
        const canvas = document.createElement('canvas');
        canvas.width = i % 2 ? 480 : 270; canvas.height = i % 2 ? 270 : 480;
        const context = canvas.getContext('2d')!;
        let n = 0;
        const draw = () => {
          context.fillStyle = `hsl(${i * 40} 60% 40%)`; context.fillRect(0, 0, 480, 480);
          context.fillStyle = '#fff'; context.font = '60px sans-serif'; context.fillText(`${i + 1}`, 100, 150);
          context.beginPath(); context.arc(130 + 60 * Math.sin(n / 10), 210, 30, 0, 7); context.fill(); n++;
        };
        draw(); setInterval(draw, 60);
        const stream = (canvas as any).captureStream(10);
        for (const mediaType of ['video', 'audio'])
        put('[JITSI]TRACK_ADDED', {track: {trackId: id + mediaType, jitsiTrack: {getOriginalStream: () => stream}, local: i === 0, mediaType, muted: i % 4 === 2, participantId: id, videoStarted: false}});
        put('[JITSI]JITSI_CONNECTION_QUALITY_CHANGED', {participantId: id, data: {connectionQuality: 20 + 20 * i}});
      }
      put('[JITSI]CONFERENCE_JOINED', {conference: {}});
    }, count);
  const look = async (name: string, sizes = [[390, 844], [320, 568], [600, 900], [844, 390], [568, 320]]) => {
    for (const [width, height] of sizes) {
      await phone.page.setViewportSize({width, height});
      await phone.page.waitForTimeout(700);
      await phone.takePicture(`look-${name}-${width}`).catch(e => console.log(String(e.message)));
    }
  };
  await set(1);
  await phone.page.waitForTimeout(500);
  await look('tab', [[390, 844]]);
  await phone.press('Back to the call');
  for (const count of (process.env.COUNTS ?? '1,2,5,9,12').split(',').map(Number)) {
    await set(count);
    await look(`${count}`);
  }
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Participants');
  await look('sheet', [[390, 844]]);
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Participants');
  await phone.page.waitForTimeout(800);
  await phone.page.evaluate(() => {
      const store = (globalThis as any).__store;
      store.dispatch({type: '[JITSI]LARGE_VIDEO_PARTICIPANT_CHANGED', payload: '901-x'});
  });
  await phone.press('Menu of Ben Okafor');
  await look('menu');
  await phone.press('Full screen');
  await look('full');
});
