import type { PushMessage } from '../../src/models/noticeOf.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';

export const pushPart: Part = {
  mutations: {
    updateDeviceToken: ({ token }, { world, viewer }) => {
      world.pushes.register(token, viewer.id);
      return viewer;
    },
    awardCreditsToUser: ({ userID, credits }, { viewer }) => {
      if (userID !== viewer.id) throw new Refusal('You can only earn coins for yourself');
      if (viewer.credits > 0) throw new Refusal('You have already earned your coins');
      viewer.credits = credits;
      return true;
    },
  },
  commands: {
    /** { phone, data: { message: "shard-generated" }, notification: { title, body } } */
    sendPush: ({ phone, data = {}, notification }, world) => ({
      phones: world.pushes.toPlayer(accountWithPhone(world, phone).id, { data, notification } as PushMessage),
    }),
    /** For the played phone, whose push service this is too. */
    deletePushToken: ({ token }, { pushes }) => pushes.remove(String(token)),
    followTopic: ({ token, topic, isFollowed }, { pushes }) =>
      pushes.follow(String(topic), String(token), Boolean(isFollowed)),
  },
};
