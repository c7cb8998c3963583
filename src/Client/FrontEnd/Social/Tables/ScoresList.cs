/*
 * Fixes the generic list container's entries to VorizaUserScore, without separators.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Tables;

public sealed class ScoresList : QovListContainer<VorizaUserScore>;
