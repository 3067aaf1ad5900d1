/** Only Android takes the microphone away from a call that is out of sight. */
export const keepMicrophone = async () => undefined;
