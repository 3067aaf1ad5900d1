const {existsSync} = require('node:fs');

/** Ends the making of a project in one sentence when a file that it needs isn't there. */
exports.neededSetting = (name, file) => {
  const path = process.env[name];
  const problem = path ? `there is no file ${path}` : "it isn't set";
  if (!path || !existsSync(path)) {
    throw new Error(
      `${name} must name the ${file} of your Firebase project, but ${problem}. See "Build for phones" in the README.`,
    );
  }
};
