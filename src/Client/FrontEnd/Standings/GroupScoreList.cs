using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>A table of users. Where there is no score, a line separates those above from those below.</summary>
public sealed class GroupScoreList : QovListContainer<VorizaUserScore?>;
