/*
 * Binds the general list to scores that can't be null, so unlike GroupScoreList it has no
 * separating lines.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

public sealed class ScoresList : QovListContainer<VorizaUserScore>;
