import type { Id, UserId } from '@contract/types';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { slice } from '@/foundation/store/slice';
import type { Group } from './types';

/** A group that the user has joined. */
export interface MyGroup {
  groupId: Id;
  group: Group;
}

export const setBlockUserStatus = routine<void>('COMMUNITY/BLOCK_USER_STATUS');
export const setMyGroupList = routine<MyGroup[]>('COMMUNITY/MY_GROUP_LIST');
export const setMyFollowingMemberList = routine<UserId[]>('COMMUNITY/MY_MYFOLOWING_MEMBER_LIST');

interface Community {
  /** Grows each time somebody is blocked or unblocked: what shows their words is asked for anew. */
  blockUserStatus: number;
  /** Missing until the server has said it. */
  myGroupList?: MyGroup[];
  myFollowingMemberList?: UserId[];
}

/** What all community screens must agree on at once. */
export const communitySlice = slice<Community>(
  REDUCER_KEYS.COMMUNITY_REDUCER,
  { blockUserStatus: 0, myGroupList: undefined, myFollowingMemberList: undefined },
  {
    [setBlockUserStatus.TRIGGER]: ({ blockUserStatus }) => ({ blockUserStatus: blockUserStatus + 1 }),
    [setMyGroupList.TRIGGER]: (_, myGroupList) => ({ myGroupList }),
    [setMyFollowingMemberList.TRIGGER]: (_, myFollowingMemberList) => ({ myFollowingMemberList }),
  },
);
export const { blockUserStatusSelector, myGroupListSelector, myFollowingMemberListSelector } = communitySlice.selectors;
