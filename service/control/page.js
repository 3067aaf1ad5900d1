/**
 * Runs the control page: forms and buttons become requests to /control, and lists show what the
 * service reports. A submit or click goes through act, which sends the request, writes the outcome
 * to the state line and refreshes the lists; a timer refreshes them every two seconds too. The
 * configuration and store fields are filled only at the start and after a configuration button, so
 * the timer doesn't overwrite what someone is typing. Top-level await means the script must be
 * loaded as a module.
 */
const find = selector => document.querySelector(selector);
const all = selector => document.querySelectorAll(selector);

const showState = (text, isWrong = false) => {
  find('#state').textContent = text;
  find('#state').classList.toggle('isWrong', isWrong);
};

const ask = async (path, method = 'GET', body = undefined) => {
  const response = await fetch(`/control/${path}`, {
    method,
    headers: body && {'Content-Type': 'application/json'},
    body: body && JSON.stringify(body),
  });
  // Read before the status is checked, because a refusal carries its reason in the JSON. Without
  // one the message falls back to, say, "Status 404".
  const answer = await response.json();
  if (!response.ok) {
    throw new Error(answer.Error?.Message ?? `Status ${response.status}`);
  }
  return answer;
};

const act = async (path, method, body) => {
  try {
    const {reached} = await ask(path, method, body);
    // A count of 0 is still shown as a count; only replies without one say "Done".
    showState(reached === undefined ? 'Done' : `Reached ${reached} of the open clients`);
  } catch (error) {
    showState(error.message, true);
  }
  await refresh();
};

/** The filled-in fields; a field named "*" is the whole body. */
const valuesOf = form => {
  const values = {};
  for (const field of form.elements) {
    // Empty fields are left out, so the service uses its default or leaves that setting alone.
    if (field.name && field.value !== '') {
      const value = field.dataset.json === undefined ? field.value : JSON.parse(field.value);
      values[field.name] = field.type === 'number' ? Number(value) : value;
    }
  }
  return values['*'] ?? values;
};

for (const form of all('form')) {
  form.addEventListener('submit', event => {
    event.preventDefault();
    const {post, put} = form.dataset;
    try {
      // valuesOf runs before act, so broken JSON lands in the catch and nothing is sent. Failed
      // requests don't come here: act shows them itself.
      act(post ?? put, post ? 'POST' : 'PUT', valuesOf(form));
    } catch {
      showState('This is no JSON.', true);
    }
  });
}
for (const button of all('button[data-post]')) {
  button.addEventListener('click', () =>
    act(button.dataset.post, 'POST', JSON.parse(button.dataset.body)),
  );
}
for (const button of all('button[data-config]')) {
  button.addEventListener('click', async () => {
    // The PUT replaces the whole configuration, so the button's keys are laid over the current
    // ones.
    const values = {...(await ask('remote-config')), ...JSON.parse(button.dataset.config)};
    await act('remote-config', 'PUT', values);
    await fillIn();
  });
}

/**
 * Sample messages by kind. Those without title and body, such as IncomingCall, carry data alone.
 */
const pushes = {
  Invite: {
    title: 'Invitation',
    body: 'Ann Berger invites you',
    data: {TenantSubdomain: 'highroof', InviteId: '501'},
  },
  PrivateMessage: {
    title: 'Ben Okafor',
    body: 'Can you look at page 3?',
    data: {ContentId: '103', UserId: '12', TopicType: '1'},
  },
  Reminder: {
    title: 'Reminder',
    body: 'A question waits for your answer',
    data: {ContentId: '103', ContentFormId: '1', ControlId: '1', SelectedTabs: ''},
  },
  ReviewStatus: {
    title: 'Review',
    body: 'Your session has been reviewed',
    data: {ContentId: '103', Subdomain: 'highroof'},
  },
  IncomingCall: {data: {ContentId: '103', ContentName: 'Chimney crack', CallUUID: 'call-1'}},
  CancelIncomingCall: {data: {CallUUID: 'call-1'}},
  Call: {title: 'Call', body: 'Ann Berger is calling', data: {SessionId: '103'}},
  MissedCall: {title: 'Missed call', body: 'Ann Berger has called', data: {SessionId: '103'}},
  ApproveOrRejectAnswer: {
    title: 'Answer rejected',
    body: 'Please look at it again',
    data: {ContentId: '103', ContentFormId: '1', ControlId: '1', SelectedTabs: ''},
  },
  TrainingMaterialReminder: {
    title: 'Course',
    body: 'A course waits for you',
    data: {ContentId: '103', TrainingMaterialId: '1', ContentTrainingMaterialId: '1'},
  },
};

/**
 * Puts the kind into data.Type, so Call gives data {Type: 'Call', SessionId: '103'}. Choosing
 * another kind overwrites any edits in the text area.
 */
const showPush = () => {
  const kind = find('#push-kind').value;
  const {data, ...notice} = pushes[kind];
  const message = {...notice, data: {Type: kind, ...data}};
  find('textarea[name=message]').value = JSON.stringify(message, null, 2);
};
find('#push-kind').append(...Object.keys(pushes).map(kind => new Option(kind)));
find('#push-kind').addEventListener('change', showPush);
// Setting up the options fires no change event, so the first sample is filled in by hand.
showPush();

const links = [
  '/session/join?token=welcome-ben&subdomain=highroof',
  '/session/join?token=welcome-nils&subdomain=highroof',
  '/session/join?token=too-late-ben&subdomain=highroof',
  '/whiteboard/plugin?sessionId=103&subdomain=highroof',
  '/',
];
find('#links').append(...links.map(path => new Option(location.origin + path)));
find('[name=url]').value = location.origin + links[0];

const fillIn = async () => {
  find('#remote-config').value = JSON.stringify(await ask('remote-config'), null, 2);
  const store = await ask('store');
  find('[name=version]').value = store.version;
  find('[name=pageAddress]').value = store.pageAddress;
};

const list = (selector, lines) => {
  const items = lines.map(({text, isBad}) => {
    const item = document.createElement('li');
    // Set as text, so markup in notes or messages is shown and not interpreted.
    item.textContent = text;
    item.classList.toggle('isBad', Boolean(isBad));
    return item;
  });
  find(selector).replaceChildren(...items);
};

const showDevices = devices => {
  for (const select of all('[data-devices]')) {
    // The options are rebuilt on each refresh, so the choice is remembered and restored. If that
    // device has gone, the choice falls back to everybody.
    const chosen = select.value;
    const options = devices.map(({device}) => new Option(device.slice(0, 8), device));
    select.replaceChildren(new Option('everybody', ''), ...options);
    select.value = devices.some(({device}) => device === chosen) ? chosen : '';
  }
};

const refresh = async () => {
  // Fetched together before anything is drawn: if one request fails, all lists keep their last
  // contents.
  const [devices, hub, calls, notes, messages] = await Promise.all(
    ['devices', 'hub', 'calls', 'notes', 'messages'].map(path => ask(path)),
  );
  showDevices(devices);
  list('#connected', [
    ...devices.map(({device, topics}) => ({
      text: `browser ${device.slice(0, 8)}, topics: ${topics.join(', ') || 'none'}`,
    })),
    ...hub.map(({user, userId, tenant, contents}) => ({
      text: `${user} (${userId}) in ${tenant}, open sessions: ${contents.join(', ') || 'none'}`,
    })),
  ]);
  // The latest 100 calls, newest first. Status 0 marks a connection that was cut on purpose, so it
  // counts as bad.
  list(
    '#calls',
    calls
      .slice(-100)
      .reverse()
      .map(({method, path, status, tenant, user}) => ({
        text: `${status} ${method} ${path} ${[user, tenant].filter(Boolean).join(' in ')}`,
        isBad: status === 0 || status >= 400,
      })),
  );
  list(
    '#notes',
    notes
      .slice(-100)
      .reverse()
      .map(({kind, detail}) => ({text: `${kind} ${JSON.stringify(detail ?? '')}`})),
  );
  list(
    '#messages',
    messages
      .slice(-100)
      .reverse()
      .map(({kind, to, text, link}) => ({text: `${kind} to ${to}: ${text} ${link}`})),
  );
};

await fillIn();
await refresh();
// A failure doesn't stop the timer, so the lists recover once the service answers again.
setInterval(() => refresh().catch(() => showState('The service is gone.', true)), 2000);
