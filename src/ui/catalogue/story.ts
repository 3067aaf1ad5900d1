import type {ReactElement} from 'react';

export type ArgumentValue = boolean | string | string[];
export type Arguments = Record<string, ArgumentValue>;

/** How an argument is changed, where its first value doesn't tell. */
export type Control = 'color' | {select: string[]};

export type Story<Args extends Arguments = Arguments> = {
  name: string;
  /** The arguments that can be changed, with their first values. */
  args?: Args;
  controls?: {[Name in keyof Args]?: Control};
  /** Draws the control. `log` writes a line into the action log. */
  render: (args: Args, log: LogAction) => ReactElement | null;
};

export type LogAction = (name: string, detail?: unknown) => void;

export type StoryGroup = {title: string; stories: Story[]};

/** Checks a story's arguments against its `render`; the list then holds stories of any arguments. */
export const story = <Args extends Arguments>(definition: Story<Args>): Story =>
  definition as unknown as Story;
