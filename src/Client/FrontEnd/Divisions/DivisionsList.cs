using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>The best division first, the rookies last.</summary>
public sealed class DivisionsList : QovListContainer<Division>
{
    /// <summary>Place of a division in the list. Ids count from the bottom, where the rookies have -1.</summary>
    public int IndexOf(int id) => Count - id - 2;

    public DivisionController? FindRung(int id) => IndexOf(id) is >= 0 and var index && index < Count ? (DivisionController)ItemControllers[index] : null;
}
