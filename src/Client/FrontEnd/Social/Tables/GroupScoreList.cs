using Zendria.Client.Ui.Lists;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Tables;

/// <summary>A table of users. Where there is no score, a line separates those above from those below.</summary>
public sealed class GroupScoreList : QovListContainer<VorizaUserScore?>;
