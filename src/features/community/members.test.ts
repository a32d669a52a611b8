import { ofBlock, ofFollow, ofGroupMember, ofRecommended } from './members';

const author = { displayName: 'Meera', bio: 'Tea, cold' };
const flat = { id: 12, display_name: 'Meera', stats_follower_count: 7, original: 'meera.jpg' };

test.each([
  [
    'somebody who is followed',
    ofFollow({ id: 'a', followingId: 12, following: author }, [{ following_id: 12, count: 7 }]),
  ],
  ['a follower', ofFollow({ id: 'a', followerId: 12, follower: author }, [{ follower_id: 12, count: 7 }])],
  ['a member of a group', ofGroupMember({ id: 'a', memberId: 12, member: author, stats: { followerCount: 7 } })],
  ['somebody to meet', ofRecommended(flat)],
])('%s is one and the same member, with the same followers', (_, member) => {
  expect(member).toMatchObject({ id: 12, name: 'Meera', followers: 7 });
});

test('a blocked row leads to whom it is about, never to the row', () => {
  expect(ofBlock({ id: '1:-4', blockedUserId: -4, blockedUser: { displayName: 'Anonymous' } }).id).toBe(-4);
  expect(ofFollow({ id: 'a', followerId: 3, follower: author }, []).followers).toBe(0);
});
