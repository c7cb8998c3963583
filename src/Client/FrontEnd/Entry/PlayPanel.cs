/*
 * Shows the session's team on its ribbon each time the panel is prepared, and starts practice from
 * its button.
 */
namespace Zendria.Client.FrontEnd.Entry;

/// <summary>The front end's home.</summary>
public sealed class PlayPanel : ManagedPanel
{
    private PlayView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        if (StaticData.masterClient is not { } session) return;
        View.Ribbon.SetTeam(session.Team, hideRating: true);
        // SetTeam was told to hide the rating; a number is set only if the session has a score.
        if (session.MyGlobalScore is { } score) View.Ribbon.SetRating(score.Rating);
    }

    public override void FullyShown() => UIManager.Fader.Open();

    public override bool HandleBack()
    {
        UIManager.instance?.ShowExitDialog();
        return true;
    }

    protected override void InternalAwake() => View.Practice.Clicked += PracticeMatch.Start;
}
