/*
 * Fixes the row data of the list container to SimpleUser, for lists of users.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Friends;

public sealed class SimpleUserList : QovListContainer<SimpleUser>;
