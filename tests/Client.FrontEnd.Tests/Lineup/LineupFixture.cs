using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Tests.Team;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests.Lineup;

/// <summary>The line-up editor: Mika kicks off, Yuki, Drew and Blake play before Sam in goal; Theo, Ravi, Ole and the keeper Kit wait.</summary>
internal sealed class LineupFixture : IDisposable
{
    public TeamScreens<TeamEditPanel> Screens { get; } = new();

    public TeamEditPanel Editor => Screens.Screen;

    public SampleSession Session => Screens.Session;

    public TeamFormation Formation => Session.TeamManager.DefaultFormation;

    public List<LineupItemController> Tiles =>
        [.. Editor.Object.GetComponentInChildren<LineupItemList>(includeInactive: true)!.ItemControllers.Cast<LineupItemController>()];

    public TeamPlayer this[string name] => Session.Team.Players.First(player => player.Name == name);

    public PlayerManager ViewOf(string name) => Editor.playerWrangler.teamMgrs[0].First(view => view.BasePlayer?.Name == name);

    public void Choose(string name)
    {
        Editor.SetSelection(this[name]);
        Screens.Settle();
    }

    public void Swap(string name, string partner)
    {
        Choose(name);
        Editor.OnStartSwap();
        Editor.SetSelection(this[partner]);
        Screens.Settle();
    }

    /// <summary>Carries a player over tiles of the whole field, and lets go over the last.</summary>
    public void Carry(string name, params ReadOnlySpan<FPoint> cells)
    {
        Choose(name);
        Editor.SpecialDragStart(0, 0);
        foreach (var cell in cells) Editor.SpecialDragTile(cell.X, cell.Y);
        Editor.SpecialDragEnd(0, 0);
        Screens.Settle();
    }

    public void Leave()
    {
        UIManager.SwitchToPanel("team");
        Screens.Settle();
    }

    /// <summary>Closes the box that is shown, if there is one.</summary>
    public bool CloseBox()
    {
        Screens.Host.Step(40);
        var wasOpen = UIManager.DialogMgr.DialogActive;
        UIManager.DialogMgr.CancelAll();
        Screens.Host.Step(40);
        return wasOpen;
    }

    public void Dispose() => Screens.Dispose();
}
