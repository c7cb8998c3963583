/*
 * Fixes the row data of the list container to FriendsItem, giving both friend screens one list
 * type.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Friends;

public sealed class FriendsList : QovListContainer<FriendsItem>;
