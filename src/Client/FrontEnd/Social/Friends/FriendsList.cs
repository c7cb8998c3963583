/*
 * Fixes the generic list container's entries to FriendsItem, nothing more.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Social.Friends;

public sealed class FriendsList : QovListContainer<FriendsItem>;
