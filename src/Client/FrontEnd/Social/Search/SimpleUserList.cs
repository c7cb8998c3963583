/*
 * Fixes the generic list container's entries to SimpleUser, nothing more.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Search;

public sealed class SimpleUserList : QovListContainer<SimpleUser>;
