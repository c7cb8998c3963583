namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>Holds the place of the leagues where there are none.</summary>
public sealed class LeaguesDummyPanel : ManagedPanel
{
    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }
}
